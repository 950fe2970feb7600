import { colors, disc, moved, shape, tone } from './ink';

/** A part of a wheel, from one angle to another, in degrees from the top. */
export function wedge(radius: number, from: number, to: number): string {
  const at = (angle: number) => {
    const turn = (angle * Math.PI) / 180;
    return `${Math.round(radius * (1 + Math.sin(turn)))} ${Math.round(radius * (1 - Math.cos(turn)))}`;
  };
  return `M${radius} ${radius}L${at(from)}A${radius} ${radius} 0 0 1 ${at(to)}z`;
}

interface Looks {
  /** Degrees from the top to the first part; they follow each other clockwise. */
  from?: number;
  /** Of the parts, in turn. */
  shades: readonly string[];
}

/** A wheel of fortune that fills a square, with a hub in its middle. */
export function drawWheel(size: number, parts: number, { from = 0, shades }: Looks): string {
  const [rim, step] = [16, 360 / parts];
  const radius = size / 2 - rim;
  const drawn = Array.from({ length: parts }, (_, at) =>
    shape(wedge(radius, from + step * at, from + step * (at + 1)), shades[at % shades.length]!, 3),
  );
  const middle = size / 2;
  return (
    disc(middle, middle, middle - 2, colors.gold, 3) +
    moved(rim, rim, 1, drawn.join('')) +
    disc(middle, middle, size * 0.171, tone(colors.wood, -0.3), 4)
  );
}
