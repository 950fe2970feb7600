/*
 * Collects SVG markup together with the rectangle it covers, so that drawings can be nested and
 * measured without rendering. The shape methods of Pen build their markup and outer points and
 * hand both to _add, which appends the one and widens the box by the other. A finished Drawing can
 * go into another Pen through put, which turns its placing into a matrix for place. Markup order
 * is paint order.
 */
import { colors } from '../pictures/ink';

/** Ink on paper: markup, and the rectangle that it covers. */
export interface Drawing {
  readonly svg: string;
  readonly left: number;
  readonly top: number;
  readonly right: number;
  readonly bottom: number;
}

/**
 * How many values one use of each path command takes; pathPoints cuts its lists by this.
 */
const counts: Record<string, number> = { m: 2, l: 2, h: 1, v: 1, c: 6, s: 4, q: 4, t: 2, a: 7, z: 0 };

/** The points that a path is made of, its handles among them: they enclose whatever is drawn. */
function pathPoints(d: string): [number, number][] {
  const points: [number, number][] = [];
  let x = 0;
  let y = 0;
  let startX = 0;
  let startY = 0;
  for (const [, command, list] of d.matchAll(/([a-z])([^a-z]*)/gi)) {
    // Numbers may stand without a gap, since a minus sign starts a new one: -40-8 gives -40 and
    // -8.
    const values = (list.match(/-?\d*\.?\d+/g) ?? []).map(Number);
    const kind = command.toLowerCase();
    const isRelative = command === kind;
    const size = counts[kind];
    // Closing returns to the start of the outline, from which a relative command after it is
    // measured.
    if (kind === 'z') [x, y] = [startX, startY];
    // A command may carry several sets of values, each starting where the last one ended. The test
    // of size keeps z, with its step of 0, from looping forever.
    for (let at = 0; size && at + size <= values.length; at += size) {
      const baseX = isRelative ? x : 0;
      const baseY = isRelative ? y : 0;
      const part = values.slice(at, at + size);
      if (kind === 'h') x = baseX + part[0];
      else if (kind === 'v') y = baseY + part[0];
      else {
        // The first five values of an arc are radii, rotation and flags, not points.
        const from = kind === 'a' ? 5 : 0;
        for (let i = from; i < size; i += 2) points.push([baseX + part[i], baseY + part[i + 1]]);
        [x, y] = points[points.length - 1];
      }
      points.push([x, y]);
      // Only the first pair of a move opens the outline; further pairs are lines.
      if (kind === 'm' && at === 0) [startX, startY] = [x, y];
    }
  }
  return points;
}

export interface Placing {
  scale?: number;
  scaleX?: number;
  scaleY?: number;
  turn?: number;
  alpha?: number;
}

const short = (value: number): number => +value.toFixed(3);

/** Collects shapes in the order in which they are laid down. */
export class Pen {
  private _svg = '';
  /**
   * Starting inside out lets the first shape set the box. A pen without shapes hands out these
   * infinities.
   */
  private _left = Number.POSITIVE_INFINITY;
  private _top = Number.POSITIVE_INFINITY;
  private _right = Number.NEGATIVE_INFINITY;
  private _bottom = Number.NEGATIVE_INFINITY;

  constructor(private readonly _line = 2.4) {}

  /** A flat colour within an ink line; a line of 0 leaves the colour alone. */
  fill(d: string, color: string, line = this._line): this {
    const ink = line ? ` stroke="${colors.ink}" stroke-width="${line}" stroke-linejoin="round"` : '';
    // A stroke lies half on each side of its path, so half its width widens the box.
    return this._add(`<path d="${d}" fill="${color}"${ink}/>`, pathPoints(d), line / 2);
  }

  line(d: string, color: string = colors.ink, width = this._line): this {
    const ink = `stroke="${color}" stroke-width="${width}" stroke-linejoin="round" stroke-linecap="round"`;
    return this._add(`<path d="${d}" fill="none" ${ink}/>`, pathPoints(d), width / 2);
  }

  disc(x: number, y: number, r: number, color: string, line = this._line): this {
    return this.oval(x, y, r, r, color, line);
  }

  /**
   * Unlike fill and disc, this has no ink line unless one is given, whatever the pen's own width.
   */
  oval(x: number, y: number, rx: number, ry: number, color: string, line = 0, alpha = 1): this {
    const ink = line ? ` stroke="${colors.ink}" stroke-width="${line}"` : '';
    const fade = alpha < 1 ? ` opacity="${alpha}"` : '';
    const corners: [number, number][] = [
      [x - rx, y - ry],
      [x + rx, y + ry],
    ];
    return this._add(
      `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${color}"${ink}${fade}/>`,
      corners,
      line / 2,
    );
  }

  ring(x: number, y: number, r: number, color: string, width: number): this {
    const corners: [number, number][] = [
      [x - r, y - r],
      [x + r, y + r],
    ];
    const svg = `<circle cx="${x}" cy="${y}" r="${short(r)}" fill="none" stroke="${color}" stroke-width="${short(width)}"/>`;
    return this._add(svg, corners, width / 2);
  }

  /** Another drawing, sized, turned clockwise and moved. */
  put(drawing: Drawing, x = 0, y = 0, placing: Placing = {}): this {
    // The single scale is only a default for the two axes. Scaling comes before turning: scaleX 2
    // with a turn of 90 takes the point 1, 0 to 0, 2.
    const { scale = 1, scaleX = scale, scaleY = scale, turn = 0, alpha } = placing;
    const cos = Math.cos((turn * Math.PI) / 180);
    const sin = Math.sin((turn * Math.PI) / 180);
    return this.place(drawing, [cos * scaleX, sin * scaleX, -sin * scaleY, cos * scaleY, x, y], alpha);
  }

  /** Another drawing, through a matrix of a, b, c, d, x and y. */
  place({ svg, left, top, right, bottom }: Drawing, matrix: ArrayLike<number>, alpha = 1): this {
    // Rounded before both uses, so the box is worked out from the same matrix that the markup
    // carries.
    const [a, b, c, d, x, y] = Array.from(matrix, short);
    // Once turned, any of the four corners can be outermost. Line widths are already in the inner
    // box, hence the margin of 0.
    const corners = [left, right].flatMap((px) =>
      [top, bottom].map((py): [number, number] => [a * px + c * py + x, b * px + d * py + y]),
    );
    const fade = alpha < 1 ? ` opacity="${short(alpha)}"` : '';
    return this._add(`<g transform="matrix(${a} ${b} ${c} ${d} ${x} ${y})"${fade}>${svg}</g>`, corners, 0);
  }

  /** Lets everything drawn so far shine through. */
  fade(alpha: number): this {
    // The group fades as one, so overlaps inside it do not show through each other. Shapes added
    // later keep their full strength.
    this._svg = `<g opacity="${short(alpha)}">${this._svg}</g>`;
    return this;
  }

  done(): Drawing {
    // Copies the present values, so the pen can go on drawing without changing this result.
    return { svg: this._svg, left: this._left, top: this._top, right: this._right, bottom: this._bottom };
  }

  private _add(svg: string, points: readonly [number, number][], margin: number): this {
    this._svg += svg;
    for (const [x, y] of points) {
      this._left = Math.min(this._left, x - margin);
      this._top = Math.min(this._top, y - margin);
      this._right = Math.max(this._right, x + margin);
      this._bottom = Math.max(this._bottom, y + margin);
    }
    return this;
  }
}
