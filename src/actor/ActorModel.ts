/** The player's own account: who it is and what it owns. */
export class ActorModel {}
