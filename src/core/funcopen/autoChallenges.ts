/** Which kinds of fights the player lets go on by themselves. It lasts as long as the client runs. */
export const autoChallenges = new Map<number, boolean>();
