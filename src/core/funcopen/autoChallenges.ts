/** Which kinds of fights the player lets go on by themselves. It lasts as long as the client runs. */
export const autoChallenges = new Map<number, boolean>();

/** Of these kinds the player has left a battle by his own wish: their page does not go on by itself at the next visit. */
export const leftBattles = new Set<number>();
