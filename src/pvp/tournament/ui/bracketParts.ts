import { image } from '../../../engine/ui/parts';
import { seatView } from './vlwsHead';

/** The places of a knockout: three columns, each seat in the middle between the two that lead there. */

export const columns = [14, 265, 516] as const;
export const [seatWidth, seatHeight] = [190, 76];
export const gap = columns[1] - columns[0] - seatWidth;
/** Between the seats of the first round. */
const pitch = 88;
/** Lines are as thick as they are drawn. */
const half = 2;

/** `round` counts from 0. */
export const middleOf = (round: number, at: number): number => seatHeight / 2 + pitch * (2 ** round * (at + 0.5) - 0.5);

type Column = 0 | 1 | 2;

export const seats = (column: Column, round: number, count: number) =>
  Array.from({ length: count }, (_, at) => seatView({ x: columns[column], y: middleOf(round, at) - seatHeight / 2 }));

/** Ways from there to the next column. The golden ones lie over the others where somebody has gone on. */
export function ways(column: Column, round: number, count: number, color: '' | '_jin' = '') {
  const height = (pitch * 2 ** round) / 2 + 2 * half;
  return Array.from({ length: count }, (_, at) => {
    const isUpper = at % 2 === 0;
    const middle = middleOf(round, at);
    return image({
      source: `ui_vlws_xian${round}_${isUpper ? 'xia' : 'shang'}${color}`,
      x: columns[column] + seatWidth,
      y: isUpper ? middle - half : middle + half - height,
      width: gap,
      height,
    });
  });
}
