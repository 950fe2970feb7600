import { drawPoses } from '../figures';
import { drawCity } from '../maps';
import { colors, moved, oval } from './ink';

/** Who is about in the city: a figure, where it stands, and whether it looks to the left. */
const people: readonly (readonly [figure: string, x: number, y: number, isLeft?: boolean])[] = [
  ['zhaoyun', 420, 400],
  ['guanyu', 580, 400, true],
  ['zhugeliang', 505, 560],
  ['nanzhujue', 575, 572, true],
  ['nvzhujue', 268, 905],
  ['zhangfei', 520, 1080],
];

/** The main city as a painting. */
export const cityView = (width: number, height: number): string =>
  drawCity(width, height, 1.4) +
  people
    .map(([figure, x, y, isLeft]) => {
      const { svg } = drawPoses(figure, 'steady', [0])[0]!;
      const shade = oval(0, 0, 34, 9, colors.ink, 0.2);
      return moved(x, y, 0.62, shade + (isLeft ? `<g transform="scale(-1 1)">${svg}</g>` : svg));
    })
    .join('');
