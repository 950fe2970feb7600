/*
 * Makes a tab icon and a background for each hunt in the lottery's list, using the sign and colour
 * that looks holds for its type.
 */
import { hunts } from '../../lottery';
import { moved } from '../ink';
import { colors, drawSign, icon, kind, type Pictures, type SignName } from '../kinds';
import { landscape } from '../places';

const { amber, gold, ink, jade, plum, river, vermilion } = colors;
/**
 * The type whose background is taller, 690 instead of 390, and carries no sign.
 */
const books = 12;

/** Land at dusk; what is hunted there shines in its middle, unless the page shows it by itself. */
const land = (height: number, thing?: SignName, color?: string) =>
  kind(696, height, (_, w, h, random) => {
    const light = `<radialGradient id="light"><stop stop-color="${gold}" stop-opacity=".6"/><stop offset="1" stop-color="${gold}" stop-opacity="0"/></radialGradient>`;
    // Land without a sign is veiled more heavily, by 0.7 instead of 0.5.
    const shade = `<rect width="${w}" height="${h}" fill="${ink}" opacity="${thing ? 0.5 : 0.7}"/>`;
    const glow = `<ellipse cx="${w / 2}" cy="${h / 2}" rx="${w * 0.42}" ry="${h * 0.5}" fill="url(#light)"/>`;
    // At 2.4 times its field of 100 the sign is 240 wide, so 120 to the left of the middle centres
    // it. A thing must come with its colour, which the compiler is told to take for granted.
    const shown = thing ? moved(w / 2 - 120, h / 2 - 110, 2.4, drawSign(thing, color!)) : '';
    return landscape(random, w, h) + shade + light + glow + shown;
  });

const looks: Readonly<Record<number, readonly [thing: SignName, color: string]>> = {
  8: ['armor-blueprint', vermilion],
  10: ['open-treasure-chest', amber],
  12: ['book', river],
  13: ['standard', plum],
  14: ['star-formation', jade],
};

export const pictures: Pictures = {
  ...Object.fromEntries(
    hunts.flatMap(({ type }) => {
      // A type without a row in looks would throw here, while the module loads.
      const [thing, color] = looks[type]!;
      return [
        [`ui_xb_tab_${type}`, icon(thing, color)],
        [`ui_xb_bg_${type}`, type === books ? land(690) : land(390, thing, color)],
      ];
    }),
  ),
  ui_xb_tequan: icon('crown', gold),
  ui_xb_baoxiang: icon('locked-chest', amber),
};
