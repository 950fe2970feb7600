/*
 * Draws the warlords' round faces and the dusk page that belongs to them, and maps picture names
 * to these drawings. Each level's figure gives a lit face, ending in -1, and a shaded one, ending
 * in -2. Should two levels share a figure, the later pair takes the same names and replaces the
 * earlier.
 */
import { levels } from '../../dungeons/crossTeams';
import { colors, type Kind, kind, type Pictures, tone } from '../kinds';
import { landscape } from '../places';
import { figureHead } from '../portraits';

const { bronze, gold, ink, vermilion, walnut } = colors;

/** A warlord behind a round window; the chosen one stands in the light. */
const face = (figure: string, isChosen: boolean): Kind =>
  kind(150, 150, (_, w, h) => {
    // At a width of 150 the radius is 67. The rim, 14 wide, reaches 7 beyond it to 74, just inside
    // the edge at 75.
    const [middle, radius] = [w / 2, w / 2 - 8];
    // Left without its closing slash, so that clip, shade and rims can add their own attributes.
    const round = `<circle cx="${middle}" cy="${middle}" r="${radius}"`;
    const shade = isChosen ? '' : `${round} fill="${ink}" opacity=".45"/>`;
    return (
      `<clipPath id="round">${round}/></clipPath><g clip-path="url(#round)">${figureHead(figure, w, h)}</g>${shade}` +
      `${round} fill="none" stroke="${ink}" stroke-width="14"/>` +
      `${round} fill="none" stroke="${isChosen ? gold : tone(bronze, -0.2)}" stroke-width="${isChosen ? 9 : 6}"/>`
    );
  });

/** A camp at dusk, with the warlords' banners on the hills. */
const camp = kind(960, 1390, (_, w, h, random) => {
  const banners = [120, 300, w - 300, w - 120].map(
    (x, at) =>
      `<path d="M${x} 720V250" stroke="${ink}" stroke-width="9"/>` +
      `<path d="M${x} 256h70v130l-35-26-35 26z" fill="${at % 2 ? vermilion : walnut}" stroke="${ink}" stroke-width="4"/>`,
  );
  // The banners come after the dark veil and so keep their full colours; the ground then starts at
  // 720, where their poles end.
  return (
    `${landscape(random, w, 980)}<rect width="${w}" height="${h}" fill="${ink}" opacity=".55"/>${banners.join('')}` +
    `<rect y="720" width="${w}" height="${h}" fill="${tone(walnut, -0.45)}"/>` +
    `<path d="M0 720H${w}" stroke="${ink}" stroke-width="6"/>`
  );
});

export const pictures: Pictures = {
  ui_qxgj_bg: camp,
  ...Object.fromEntries(
    levels.flatMap(({ figure }) => [
      [`ui_qxgj_${figure}-1`, face(figure, true)],
      [`ui_qxgj_${figure}-2`, face(figure, false)],
    ]),
  ),
};
