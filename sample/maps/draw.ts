import { type Area, CELL, type MapPlan, type Picture } from './plan';

/** What is drawn of a map. */
type Scene = Pick<MapPlan, 'paints' | 'sprites' | 'stands'>;

const CHUNK = 512;
const THUMBNAIL = 8;

const svg = (width: number, height: number, view: Area, content: string): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="${view.left} ${view.top} ${view.right - view.left} ${view.bottom - view.top}">${content}</svg>`;

const meets = (one: Area, other: Area): boolean =>
  one.left < other.right && one.right > other.left && one.top < other.bottom && one.bottom > other.top;

/** Everything of the ground that can be seen in an area. Neighbouring areas fit together, as they show one picture. */
function drawArea(plan: Scene, area: Area): string {
  const used = new Set<string>();
  const stands = plan.stands.filter(({ sprite, x, y }) => {
    const { left, right, top, bottom } = plan.sprites[sprite]!;
    const half = Math.max(-left, right);
    const isSeen = meets(area, { left: x - half, right: x + half, top: y + top, bottom: y + bottom });
    if (isSeen) used.add(sprite);
    return isSeen;
  });
  const sprites = [...used].map((name) => `<g id="${name}">${plan.sprites[name]!.svg}</g>`).join('');
  const placed = stands.map(({ sprite, x, y, isFlipped }) => {
    const place = `translate(${Math.round(x)} ${Math.round(y)})${isFlipped ? ' scale(-1 1)' : ''}`;
    return `<use href="#${sprite}" transform="${place}"/>`;
  });
  const paints = plan.paints.filter((paint) => meets(area, paint)).map((paint) => paint.svg);
  return `<defs>${sprites}</defs>${paints.join('')}${placed.join('')}`;
}

/** An area of a map, for a picture in which nobody walks. */
export const drawView = (plan: Scene, view: Area, width: number, height: number): string =>
  svg(width, height, view, drawArea(plan, view));

/** Hard edges: pictures of maps have pixels that are there or not, and nothing between. */
const drawPicture = ({ width, height, svg: content }: Picture): string =>
  svg(
    width,
    height,
    { left: 0, top: 0, right: width, bottom: height },
    `<g shape-rendering="crispEdges">${content}</g>`,
  );

/** A file of the map's folder; nothing when the map has none of that name. */
export function drawMapFile(plan: MapPlan, file: string): string | undefined {
  const picture = plan.pictures?.[file.replace(/\.\w+$/, '')];
  if (picture) return drawPicture(picture);
  const [width, height] = [plan.columns * CELL, plan.rows * CELL];
  if (file === 'small.png') {
    const whole = { left: 0, top: 0, right: width, bottom: height };
    return svg(width / THUMBNAIL, height / THUMBNAIL, whole, drawArea(plan, whole));
  }
  const place = /^image\/(\d+)_(\d+)\./.exec(file);
  if (!place) return undefined;
  const [top, left] = [Number(place[1]) * CHUNK, Number(place[2]) * CHUNK];
  const area = { left, top, right: left + CHUNK, bottom: top + CHUNK };
  return svg(CHUNK, CHUNK, area, drawArea(plan, area));
}
