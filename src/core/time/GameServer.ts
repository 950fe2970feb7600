/** The server's time and its days. */
export class GameServer {}
