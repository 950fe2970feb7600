import { floors, lanes } from '../../../../sample/dungeons/redCliff';
import { slice } from '../../../game/Player';
import { dailySlice, nothingOwed } from '../../../game/terms';
import { untaken } from '../../mail/rest';

/** The red cliff, which begins anew each day. */
export const cliff = dailySlice(
  'redCliff',
  () => ({
    floor: 1,
    /** Challenges and new beginnings that were used. */
    challenges: 0,
    resets: 0,
    /** Whether the first chest of the floor was taken, and how many more were bought. */
    isChestTaken: false,
    chests: 0,
    souls: 0,
    /** How far the player is, lane by lane. */
    progress: lanes.map(() => 0),
    /** What is left of the defenders' life, in percent; by lane and position, where that is not everything. */
    life: {} as Record<string, number>,
  }),
  untaken('赤壁宝箱', { cs_chibibattle_getReward: floors.map((level) => ({ level })) }),
);

/** The most souls that the player ever won there in one go. */
export const mostSouls = slice('redCliffSouls', () => ({ count: 0 }));

/** The pass of Sishui, which begins anew each day. */
export const pass = dailySlice(
  'sishui',
  () => ({
    /** Chapters that were passed. */
    passed: 0,
    /** Who set out, with what is left of his life in percent, and who of them fights. */
    generals: [] as { id: number; life: number }[],
    fighter: 0,
    /** How many of each the player has; by number. */
    buffs: {} as Record<number, number>,
    medicines: {} as Record<number, number>,
    goods: {} as Record<number, number>,
    /** Bosses that were killed at once. */
    kills: 0,
  }),
  nothingOwed,
);
