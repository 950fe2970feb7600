/*
 * Builds the main city: houses with their surroundings, and the plates that name buildings and
 * citizens. A house is a list of sprites placed around a common foot point, with a round sign laid
 * over them. The sprites are made when the module loads, and drawing a house only moves and joins
 * them. Plates come in two states for each id, and both groups end up in one table of names.
 */
import { buildingFoot, buildingSize, buildings, citizens } from '../../cityPlan';
import type { Sprite } from '../../maps/plants';
import { rock } from '../../maps/plants';
import { ruin } from '../../maps/strangeLands';
import { banner, brazier, fence, hall, lantern, stall, tent } from '../../maps/works';
import { medallion } from '../frames';
import { box, glyph, moved } from '../ink';
import { colors, drawSign, type Kind, kind, type Pictures, type SignName, tone } from '../kinds';
import { NameRandom } from '../random';

const { amber, bronze, gold, ink, jade, parchment, plum, river, snow, stone, straw, vermilion, walnut } = colors;

/**
 * The place is an offset from the foot of the building, so a negative y lies higher up; the scale
 * is 1 when left out.
 */
type Part = readonly [sprite: Sprite, x: number, y: number, scale?: number];

/** A house with what stands around it, from back to front, and the sign over its door. */
const house = (sign: SignName, color: string, signY: number, ...parts: readonly Part[]): Kind =>
  kind(buildingSize.width, buildingSize.height, () => {
    const { x: footX, y: footY } = buildingFoot;
    // The order of the parts is kept, and later ones cover earlier ones: banners listed before a
    // hall stand behind it, lanterns listed after it stand in front.
    const drawn = parts.map(([{ svg }, x, y, scale = 1]) => moved(footX + x, footY + y, scale, svg));
    // The medallion is drawn 100 wide, so at 0.58 it measures 58, and moving it left by 29 centres
    // it on the foot. It comes last so that no part hides it.
    return drawn.join('') + moved(footX - 29, footY + signY - 6, 0.58, medallion(drawSign(sign, color), color));
  });

/**
 * Shared by the rocks of fuben and the tents of lianmeng, which are created in the order of the
 * table below. Adding or moving a part that uses it can therefore change the look of those after
 * it.
 */
const random = new NameRandom('town');
const night = tone(ink, 0.2);

/**
 * Each key becomes part of a picture name under image/newMainCity/, so it must stay as it is.
 */
const houses: Record<string, Kind> = {
  zhengzhan: house(
    'crossed-swords',
    gold,
    -196,
    [banner(vermilion), -140, 0],
    [banner(vermilion), 96, 0],
    [hall({ width: 210, floors: 2, tiles: tone(vermilion, -0.2), wall: straw }), 0, 0],
  ),
  paihang: house(
    'tripod',
    gold,
    -236,
    [hall({ width: 190, floors: 3, tiles: '#b88a3c', wall: tone(straw, 0.2) }), 0, 0],
    [lantern(), -130, 10],
    [lantern(), 130, 10],
  ),
  jingji: house(
    'sword-clash',
    gold,
    -130,
    [hall({ width: 250, floors: 1, tiles: tone(jade, -0.25) }), 0, -10],
    [fence(), -112, 18],
    [fence(), 112, 18],
  ),
  kuafu: house(
    'world',
    river,
    -212,
    [hall({ width: 200, floors: 2, tiles: tone(river, -0.3), wall: tone(stone, 0.3) }), 0, 0],
    [banner(river), -146, 4],
    [banner(plum), 96, 4],
  ),
  fuben: house(
    'gate',
    stone,
    -130,
    [rock(tone(stone, 0.1), random), -90, -10, 2.2],
    [rock(stone, random), 84, -10, 2.4],
    [ruin(tone(stone, 0.15)), 0, 4, 1.1],
  ),
  jieshi: house(
    'shop',
    amber,
    -200,
    [hall({ width: 200, floors: 2, tiles: '#5b6a70', wall: parchment }), 0, -20],
    [stall(vermilion), -92, 14, 0.9],
    [stall(river), 92, 14, 0.9],
  ),
  shouling: house(
    'horned-skull',
    vermilion,
    -206,
    [hall({ width: 210, floors: 2, tiles: night, wall: tone(bronze, -0.3) }), 0, 0],
    [brazier(), -140, 8],
    [brazier(), 140, 8],
  ),
  zhaoxian: house(
    'conversation',
    amber,
    -204,
    [hall({ width: 230, floors: 2, tiles: tone(vermilion, -0.1), wall: parchment }), 0, 0],
    [lantern(), -144, 8],
    [lantern(), 144, 8],
  ),
  dianjiang: house(
    'star-formation',
    gold,
    -132,
    [hall({ width: 240, floors: 1, tiles: tone(plum, -0.2), wall: snow }), 0, -6],
    // Low enough not to cover the plates of the back row.
    [banner(gold), -152, 6, 0.72],
    [banner(gold), 110, 6, 0.72],
  ),
  lianmeng: house(
    'standard',
    jade,
    -132,
    [tent(straw, random), -70, -30],
    [tent(tone(river, 0.3), random), 80, -24],
    [tent(tone(jade, 0.25), random), 0, 8],
  ),
};

/** What hangs before a house; its dot lies on the upper left corner. */
const plate = (name: string, isOpen: boolean): Kind => {
  // The plate starts 36 from the left and the top, which leaves that corner free for the dot.
  const [corner, high] = [36, 46];
  // Each letter takes 26, the size it is drawn in, with 30 to spare for the ends. Four letters
  // make a plate of 134 in a picture of 36 + 134 + 2 = 172.
  const wide = name.length * 26 + 30;
  return kind(corner + wide + 2, corner + high + 2, () => {
    const [ground, edge, letters] = isOpen
      ? [tone(vermilion, -0.4), gold, snow]
      : [tone(walnut, 0.1), stone, tone(stone, 0.2)];
    // The inner box is 4 smaller on each side, so the outer one shows as a border.
    return (
      box(corner, corner, wide, high, 8, edge) +
      box(corner + 4, corner + 4, wide - 8, high - 8, 5, ground, 0) +
      glyph(name, corner + wide / 2, corner + high * 0.7, 26, letters, 3)
    );
  });
};

/**
 * Buildings and citizens share one range of names, so their ids must differ: of two equal names
 * the later would replace the earlier.
 */
const plates = [...buildings, ...citizens].flatMap(({ id, name }) => [
  [`ui_zc_mp${id}`, plate(name, true)] as const,
  [`ui_zc_mp${id}_s`, plate(name, false)] as const,
]);

/** The painted main city: its buildings, and the plates with their names. */
export const pictures: Pictures = {
  ...Object.fromEntries(Object.entries(houses).map(([name, picture]) => [`image/newMainCity/${name}*`, picture])),
  ...Object.fromEntries(plates),
};
