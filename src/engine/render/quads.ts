import type { Matrix } from '../display/geometry';
import type { Texture } from '../display/texture';
import type { PictureVisual } from '../display/visuals';

/** Rectangles to draw from one texture source: 8 numbers a corner list, clockwise from the top left. */
export interface Quads {
  positions: number[];
  uvs: number[];
}

/** Part of a picture along one axis: from `from` to `to` in the picture, shown from `start` to `end`. */
interface Span {
  from: number;
  to: number;
  start: number;
  end: number;
}

export function pushQuad(
  { positions, uvs }: Quads,
  left: number,
  top: number,
  right: number,
  bottom: number,
  u0: number,
  v0: number,
  u1: number,
  v1: number,
): void {
  positions.push(left, top, right, top, right, bottom, left, bottom);
  uvs.push(u0, v0, u1, v0, u1, v1, u0, v1);
}

/** A whole texture at its own size. */
export function pushTexture(out: Quads, texture: Texture, x: number, y: number): void {
  const { source, frame, offsetX, offsetY } = texture;
  const left = frame?.x ?? 0;
  const top = frame?.y ?? 0;
  const width = frame?.width ?? source.width;
  const height = frame?.height ?? source.height;
  const startX = x + offsetX;
  const startY = y + offsetY;
  const u0 = left / source.width;
  const v0 = top / source.height;
  const u1 = (left + width) / source.width;
  const v1 = (top + height) / source.height;
  pushQuad(out, startX, startY, startX + width, startY + height, u0, v0, u1, v1);
}

/** A whole texture under a matrix, in the place of the quad that begins at that number. */
export function placeTexture({ positions, uvs }: Quads, at: number, texture: Texture, matrix: Matrix): void {
  const { source, frame, offsetX, offsetY } = texture;
  const { a, b, c, d, tx, ty } = matrix;
  const width = frame?.width ?? source.width;
  const height = frame?.height ?? source.height;
  const x = a * offsetX + c * offsetY + tx;
  const y = b * offsetX + d * offsetY + ty;
  positions[at] = x;
  positions[at + 1] = y;
  positions[at + 2] = x + a * width;
  positions[at + 3] = y + b * width;
  positions[at + 4] = x + a * width + c * height;
  positions[at + 5] = y + b * width + d * height;
  positions[at + 6] = x + c * height;
  positions[at + 7] = y + d * height;
  const left = (frame?.x ?? 0) / source.width;
  const top = (frame?.y ?? 0) / source.height;
  const right = left + width / source.width;
  const bottom = top + height / source.height;
  uvs[at] = uvs[at + 6] = left;
  uvs[at + 1] = uvs[at + 3] = top;
  uvs[at + 2] = uvs[at + 4] = right;
  uvs[at + 5] = uvs[at + 7] = bottom;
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
export function pictureQuads(visual: PictureVisual, out: Quads): void {
  const texture = visual.texture;
  if (!texture) return;
  const { source, frame, offsetX, offsetY } = texture;
  const width = visual.width ?? texture.width;
  const height = visual.height ?? texture.height;
  if (repeatsAlone(visual)) {
    pushQuad(out, 0, 0, width, height, 0, 0, width / source.width, height / source.height);
    return;
  }
  const frameX = (frame?.x ?? 0) - offsetX;
  const frameY = (frame?.y ?? 0) - offsetY;
  const slice = visual.fill === 'scale' ? (visual.slice ?? texture.slice) : undefined;
  const columns = cutAxis(visual.fill, texture.width, width, slice?.[0], slice?.[2]);
  const rows = cutAxis(visual.fill, texture.height, height, slice?.[1], slice?.[3]);
  // Between two repetitions the sheet's neighbours would show through.
  const inset = visual.fill === 'repeat' ? 0.5 : 0;
  for (const whole of rows) {
    const row = trim(whole, offsetY, frame?.height ?? source.height);
    if (!row) continue;
    for (const full of columns) {
      const column = trim(full, offsetX, frame?.width ?? source.width);
      if (!column) continue;
      const u0 = (frameX + column.from + inset) / source.width;
      const v0 = (frameY + row.from + inset) / source.height;
      const u1 = (frameX + column.to - inset) / source.width;
      const v1 = (frameY + row.to - inset) / source.height;
      pushQuad(out, column.start, row.start, column.end, row.end, u0, v0, u1, v1);
    }
  }
}
