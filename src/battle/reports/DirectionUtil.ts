import { FightPlayerDirection } from '../constants/actions';

const { None, Left, Right, Up, Down } = FightPlayerDirection;

export interface Steered {
  playerLeftOrRight: FightPlayerDirection;
  playerUpOrDown: FightPlayerDirection;
}

/** Directions as messages carry them: by the keys of a number pad, from 1. */
const columns = [Left, None, Right];
const rows = [Down, None, Up];
/** The key in the middle. */
export const STANDING = 5;

export const DirectionUtil = {
  updateThingDir(code: number, thing: Steered): void {
    const key = (code >= 1 && code <= 9 ? code : STANDING) - 1;
    thing.playerLeftOrRight = columns[key % 3];
    thing.playerUpOrDown = rows[Math.floor(key / 3)];
  },

  getThingDir({ playerLeftOrRight, playerUpOrDown }: Steered): number {
    return 1 + columns.indexOf(playerLeftOrRight) + 3 * rows.indexOf(playerUpOrDown);
  },
};
