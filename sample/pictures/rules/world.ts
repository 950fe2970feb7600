import { areaOf, type Corner, outlines, provinces } from '../../provinces';
import { colors, glyph, moved, shape, stroke, tone } from '../ink';
import { icon, type Kind, kind, type Pictures, panel, sign } from '../kinds';

const { gold, ink, jade, lacquer, parchment, river, snow, straw, vermilion } = colors;
const size = 700;

const pathOf = (outline: readonly Corner[]): string =>
  `M${outline.map(([x, y]) => `${Math.round(x)} ${Math.round(y)}`).join('L')}z`;

function area(province: number, fill: string, line: string): Kind {
  const { x, y, width, height } = areaOf(province);
  const path = pathOf(outlines[province]!);
  return kind(width, height, () => moved(-x, -y, 1, shape(path, fill, 5) + stroke(path, line, 2)));
}

const waves = Array.from({ length: 18 }, (_, at) => [(at * 173) % 660, 40 + ((at * 97) % 620)] as const)
  .map(([x, y]) => stroke(`M${x} ${y}q8 -8 16 0t16 0`, tone(river, 0.3), 2))
  .join('');

const world = kind(size, size, () => {
  const land = outlines.map((outline) => shape(pathOf(outline), tone(straw, -0.25), 3)).join('');
  return `<rect width="${size}" height="${size}" rx="18" fill="${tone(river, -0.35)}"/>${waves}${land}`;
});

/** The name of a province on its flag; a passed one flies higher. */
const flag = (name: string, cloth: string, height: number): Kind =>
  kind(80, height, (_, w, h) => {
    const top = h - 40;
    const pole = top ? stroke(`M8 ${h}V4`, ink, 6) + stroke(`M8 ${h}V4`, gold, 2.5) : '';
    const cut = shape(`M6 ${top ? 6 : 4}H${w - 4}L${w - 14} ${top ? 24 : 20}L${w - 4} ${top ? 42 : 36}H6z`, cloth, 3);
    return pole + cut + glyph(name, 38, top ? 32 : 28, 24, snow, 4);
  });

export const pictures: Pictures = {
  dt_sjdt: icon('treasure-map', gold),
  tzgk_gqia: icon('crossed-swords', vermilion),
  sl_qm: icon('overlord-helm', vermilion),
  ui_sjdt_ditu: world,
  ui_sjdt_black: panel(lacquer, 80, 28),
  ui_fb_BOSStx: sign('overlord-helm', tone(parchment, -0.3), 90),
  ...Object.fromEntries(
    provinces.flatMap(({ name }, at): [string, Kind][] => [
      [`ui_sjdt_zhou${at + 1}_qi`, flag(name, vermilion, 40)],
      [`ui_sjdt_zhou${at + 1}_qi2`, flag(name, jade, 62)],
      [`ui_sjdt_zhou${at + 1}_zhan`, area(at, tone(vermilion, 0.25), gold)],
      [`ui_sjdt_zhou${at + 1}`, area(at, tone(jade, 0.2), tone(jade, 0.6))],
    ]),
  ),
};
