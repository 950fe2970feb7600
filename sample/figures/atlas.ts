/*
 * Turns a set of named drawings into one SVG sheet, with a table of where each drawing lies on it.
 * Sizes are measured and sorted first, then packed into rows, and the places come back in the
 * order of the sorted cells. Regions are counted in sheet pixels, while the offsets in the
 * pictures stay in the units of the drawings.
 */
import type { AtlasFile, PictureFile } from '../../src/engine/armature/format';
import type { Drawing } from './drawing';

/** Figures are drawn at twice their size, so that they stay sharp in windows. */
const FIGURE_SCALE = 2;
const GAP = 2;

export interface Sheet {
  /** A whole picture of the atlas for each drawing. */
  readonly svg: string;
  readonly atlas: AtlasFile;
  /** How a skeleton names the drawings. */
  readonly pictures: Record<string, PictureFile>;
}

interface Cell {
  name: string;
  drawing: Drawing;
  width: number;
  height: number;
}

/** Lays cells in rows, the highest first; answers their places and the height that they take. */
function pack(cells: readonly Cell[], width: number): { places: [number, number][]; height: number } {
  let [x, y, rowHeight] = [0, 0, 0];
  const places = cells.map((cell): [number, number] => {
    // The gap after the last cell doesn't count, so a cell may end exactly at the edge. The width
    // has to fit the widest cell, or that cell would stick out even from a fresh row.
    if (x + cell.width > width) {
      y += rowHeight + GAP;
      x = rowHeight = 0;
    }
    const place: [number, number] = [x, y];
    x += cell.width + GAP;
    rowHeight = Math.max(rowHeight, cell.height);
    return place;
  });
  return { places, height: y + rowHeight };
}

export function drawSheet(drawings: Record<string, Drawing>, scale = FIGURE_SCALE): Sheet {
  const cells = Object.entries(drawings)
    .map(([name, drawing]) => ({
      name,
      drawing,
      width: Math.ceil((drawing.right - drawing.left) * scale) + 2,
      height: Math.ceil((drawing.bottom - drawing.top) * scale) + 2,
    }))
    .sort((one, other) => other.height - one.height);
  const area = cells.reduce((sum, cell) => sum + (cell.width + GAP) * (cell.height + GAP), 0);
  // The sheet comes out roughly square: an area of 12000 gives a width of 121. The widest cell
  // sets the lower limit that pack relies on.
  const width = Math.max(...cells.map((cell) => cell.width), Math.ceil(Math.sqrt(area) * 1.1));
  const { places, height } = pack(cells, width);
  const atlas: AtlasFile = { scale, regions: {} };
  const pictures: Sheet['pictures'] = {};
  let content = '';
  cells.forEach(({ name, drawing, width: w, height: h }, index) => {
    const [x, y] = places[index];
    const { left, top, svg } = drawing;
    // Leaves a margin of one sheet pixel on the left and top; the 2 added to width and height
    // makes room for it on both sides. A drawing from -10 to 10 at scale 2 gets a cell 42 wide and
    // a box from -10.5 to 10.5.
    const [boxX, boxY] = [left - 1 / scale, top - 1 / scale];
    const view = [boxX, boxY, w / scale, h / scale].map((value) => +value.toFixed(2)).join(' ');
    atlas.regions[name] = [x, y, w, h];
    pictures[name] = [name, +(-boxX).toFixed(2), +(-boxY).toFixed(2)];
    content += `<svg x="${x}" y="${y}" width="${w}" height="${h}" viewBox="${view}">${svg}</svg>`;
  });
  const size = `width="${width}" height="${height}" viewBox="0 0 ${width} ${height}"`;
  return { svg: `<svg xmlns="http://www.w3.org/2000/svg" ${size}>${content}</svg>`, atlas, pictures };
}
