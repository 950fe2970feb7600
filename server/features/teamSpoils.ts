import type { RewardEntry } from '../../src/core/helpers/Util';
import { type Player, slice } from '../game/Player';
import { dailySlice, nothingOwed } from '../game/terms';

/** What may lie there besides comes now and then: one thing for every other victory. */
const luckEvery = 2;

interface Spoils {
  /** For whoever wins there for the first time, and for others. */
  first: readonly RewardEntry[];
  usual: readonly RewardEntry[];
  luck: readonly RewardEntry[];
}

/** What the dungeons of teams give. Some victories a day are rewarded, those after them help others. */
export class TeamSpoils {
  readonly passed;
  readonly today;

  constructor(
    name: string,
    private readonly _most: number,
    private readonly _spoilsOf: (level: number) => Spoils,
  ) {
    this.passed = slice(name, () => ({ levels: [] as number[], wins: 0 }));
    this.today = dailySlice(`${name}Today`, () => ({ rewarded: 0, helped: 0 }), nothingOwed);
  }

  /** Victories left today that are rewarded. */
  left(player: Player): number {
    return Math.max(0, this._most - this.today(player).rewarded);
  }

  /** What a victory is worth to one of the team, which is noted. */
  reward(player: Player, level: number): RewardEntry[] {
    const own = this.passed(player);
    const day = this.today(player);
    if (!this.left(player)) {
      day.helped++;
      return [];
    }
    day.rewarded++;
    const { first, usual, luck } = this._spoilsOf(level);
    const found = ++own.wins % luckEvery ? [] : [luck[own.wins % luck.length]!];
    if (own.levels.includes(level)) return [...usual, ...found];
    own.levels.push(level);
    return [...first, ...found];
  }
}
