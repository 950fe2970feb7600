/** Beneath the player's name and money nothing stands: announcements pass there. */
export const noticeBand = { top: 120, bottom: 162 };
