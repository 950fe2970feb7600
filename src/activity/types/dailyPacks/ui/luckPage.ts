/** The page that the player looked at last, from 0. */
export const luckPage = { index: 0 };
