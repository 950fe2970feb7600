/** How often the player was in a dungeon, or at a boss of his own. */
export class FbModel {
  /** Today. */
  useCount = 0;
  /** Further tries that were bought. */
  vipBuyCount = 0;
  /** Ever. */
  totalCount = 0;

  constructor(
    readonly fbID: number,
    /** The player's level from which on it is open. */
    readonly levelLimit: number,
  ) {}
}
