import { Patch } from '../display/geometry';
import type { PictureVisual } from '../display/visuals';

/** Part of a picture along one axis: from `from` to `to` in the picture, shown from `start` to `end`. */
interface Span {
  from: number;
  to: number;
  start: number;
  end: number;
}

/** Cuts one axis of a picture into the spans that its fill mode and nine-slice ask for. */
function cutAxis(fill: PictureVisual['fill'], size: number, shown: number, near = 0, far = 0): Span[] {
  if (fill === 'clip') return [{ from: 0, to: Math.min(size, shown), start: 0, end: Math.min(size, shown) }];
  if (fill === 'repeat') {
    const spans: Span[] = [];
    for (let start = 0; start < shown; start += size) {
      const length = Math.min(size, shown - start);
      spans.push({ from: 0, to: length, start, end: start + length });
    }
    return spans;
  }
  if (!near && !far) return [{ from: 0, to: size, start: 0, end: shown }];
  // Too small for both edges: they share what there is.
  const share = Math.min(1, shown / (near + far));
  const first = near * share;
  const last = shown - far * share;
  return [
    { from: 0, to: near, start: 0, end: first },
    { from: near, to: size - far, start: first, end: last },
    { from: size - far, to: size, start: last, end: shown },
  ];
}

/** Leaves of a span what lies within the stored frame, as transparent borders are cut off in sheets. */
function trim(span: Span, offset: number, length: number): Span | undefined {
  const from = Math.max(span.from, offset);
  const to = Math.min(span.to, offset + length);
  if (to <= from || span.end <= span.start) return undefined;
  const scale = (span.end - span.start) / (span.to - span.from);
  return { from, to, start: span.start + (from - span.from) * scale, end: span.end - (span.to - to) * scale };
}

/** Whether the graphics card can repeat a picture by itself: when it is all there is in its source. */
export function repeatsAlone({ fill, texture }: PictureVisual): boolean {
  return fill === 'repeat' && texture !== null && !texture.frame && texture.width === texture.source.width;
}

/** Everything that a picture shows, in its own coordinates. */
export function patchesOf(visual: PictureVisual): readonly Patch[] {
  const { texture, fill } = visual;
  if (!texture) return [];
  const { source, frame, offsetX, offsetY } = texture;
  const width = visual.width ?? texture.width;
  const height = visual.height ?? texture.height;
  if (repeatsAlone(visual)) return [new Patch(0, 0, width, height).readFrom(source, 0, 0)];
  const slice = fill === 'scale' ? (visual.slice ?? texture.slice) : undefined;
  if (!slice && width === texture.width && height === texture.height) return [texture.patch];
  const left = (frame?.x ?? 0) - offsetX;
  const top = (frame?.y ?? 0) - offsetY;
  const columns = cutAxis(fill, texture.width, width, slice?.[0], slice?.[2]);
  const rows = cutAxis(fill, texture.height, height, slice?.[1], slice?.[3]);
  // Sheets have other pictures beside this one, which would show through at repeated or stretched edges.
  const insetOf = ({ from, to, start, end }: Span) =>
    fill === 'repeat' || (frame && end - start > to - from) ? 0.5 : 0;
  const patches: Patch[] = [];
  for (const whole of rows) {
    const row = trim(whole, offsetY, frame?.height ?? source.height);
    if (!row) continue;
    for (const full of columns) {
      const column = trim(full, offsetX, frame?.width ?? source.width);
      if (!column) continue;
      const [inX, inY] = [insetOf(column), insetOf(row)];
      const [x, y] = [left + column.from + inX, top + row.from + inY];
      const [across, down] = [column.to - column.from - 2 * inX, row.to - row.from - 2 * inY];
      patches.push(new Patch(column.start, row.start, column.end, row.end).readFrom(source, x, y, across, down));
    }
  }
  return patches;
}
