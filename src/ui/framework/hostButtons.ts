/** What the buttons of small host pages cover in the upper right corner, with the room around them. */
export const hostButtons = { width: 185, height: 100 } as const;
