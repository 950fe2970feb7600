import { floors, isMilestone } from '../../../../sample/dungeons/ladders';
import { slice } from '../../../game/Player';
import { dailySlice, nothingOwed } from '../../../game/terms';

export const milestones = floors.filter(isMilestone);

/** The highest floor that was passed, and the milestones whose reward was taken. */
const newTower = () => ({ top: 0, claimed: [] as number[] });
export const towers = slice('towers', () => ({ book: newTower(), job: newTower() }));

/** The book that the player tries out, 0 for none, and for how many battles he still can. */
export const trial = dailySlice('bookTrial', () => ({ book: 0, left: 5 }), nothingOwed);

/** Also the draws from the wheels, and the sectors of the present one that are gone. */
export const heaven = slice('heaven', () => ({ top: 0, claimed: [] as number[], draws: 0, drawn: [] as number[] }));

export const drill = slice('drill', newTower);

/** Sweeps that are left, and levels that have given what they give each day. */
export const drillToday = dailySlice('drillToday', () => ({ sweeps: 3, done: [] as number[] }), nothingOwed);
