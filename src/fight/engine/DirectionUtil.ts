/*
 * Translates between the two direction fields of a thing and a single code from 1 to 9, with one
 * table serving both ways.
 */
import { FightPlayerDirection } from '../../scene/things/constants/actions';

const { None, Left, Right, Up, Down } = FightPlayerDirection;

/** Laid out like the keys of a number pad, from 1. */
const codes: readonly (readonly [FightPlayerDirection, FightPlayerDirection])[] = [
  ...([
    [Left, Down],
    [None, Down],
    [Right, Down],
  ] as const),
  ...([
    [Left, None],
    [None, None],
    [Right, None],
  ] as const),
  ...([
    [Left, Up],
    [None, Up],
    [Right, Up],
  ] as const),
];
const STANDING = 5;

export interface Steered {
  playerLeftOrRight: FightPlayerDirection;
  playerUpOrDown: FightPlayerDirection;
}

/** Directions as messages carry them. */
export const DirectionUtil = {
  updateThingDir(code: number, thing: Steered): void {
    // Codes count from 1 and the table from 0: code 7 reads index 6, which is left and up. A code
    // outside 1 to 9 means standing still.
    const [sideways, upright] = codes[code - 1] ?? codes[STANDING - 1];
    thing.playerLeftOrRight = sideways;
    thing.playerUpOrDown = upright;
  },

  getThingDir({ playerLeftOrRight, playerUpOrDown }: Steered): number {
    // A pair that the table lacks gives -1 here and goes out as 5, standing.
    const at = codes.findIndex(([sideways, upright]) => sideways === playerLeftOrRight && upright === playerUpOrDown);
    return at < 0 ? STANDING : at + 1;
  },
};
