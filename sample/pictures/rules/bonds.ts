/*
 * Builds the pictures of generals who belong together and the frames and signs of their joint
 * skills. Each yoke becomes a wide picture numbered by its place in the list, starting at 1, so
 * moving a yoke moves its picture to another name. Figures are looked up once when the table is
 * made and drawn when the picture is.
 */
import { yokes } from '../../generals/bonds';
import { kinds } from '../../generals/list';
import { glyph } from '../ink';
import { colors, frame, type Kind, kind, type Pictures, panel, ring, skill, stamp, tone } from '../kinds';
import { landscape } from '../places';
import { figureWhole } from '../portraits';

const { amber, bronze, gold, ink: black, jade, vermilion, walnut } = colors;

/** Generals who belong together, side by side before a landscape. */
function company(name: string, team: readonly number[]): Kind {
  // An id that is not in the list, or a general without a figure, adds nothing, so the others
  // close up instead of leaving a gap.
  const figures = team.flatMap((id) => kinds.find((one) => one.id === id)?.figure ?? []);
  return kind(676, 212, (_, w, h, random) => {
    // Up to four figures get 110 each; more share 440, so five get 88.
    const width = Math.min(110, 440 / figures.length);
    // The row ends 24 before the right edge. Four figures start at 676 - 24 - 440 = 212, and no
    // team starts further left, which leaves that side to the name.
    const first = w - 24 - width * figures.length;
    const standing = figures.map(
      (figure, index) =>
        `<g transform="translate(${first + index * width} 24)">${figureWhole(figure, width, h - 34)}</g>`,
    );
    // Later parts cover earlier ones: the dark veil dims the landscape but not the figures or the
    // name.
    return (
      landscape(random, w, h) +
      `<rect width="${w}" height="${h}" fill="${black}" opacity=".5"/>` +
      standing.join('') +
      glyph(name, 112, h * 0.58, 42, gold, 6)
    );
  });
}

export const pictures: Pictures = {
  ...Object.fromEntries(yokes.map(({ name, team }, index) => [`ui_wjjb_tu${index + 1}`, company(name, team)])),
  // Skills of two, by their quality: the card, and its frame.
  ui_heji_ck: panel(tone(amber, -0.55), 204, 202),
  ui_heji_hk: panel(tone(vermilion, -0.55), 204, 202),
  ui_heji_pzk1: frame(amber, true, 212, 210),
  ui_heji_pzk2: frame(vermilion, true, 212, 210),
  ui_heji_dk: panel(walnut, 168, 144, bronze),
  // What such a skill gains by the stars of its generals.
  'image/skill/heji_pojia*': skill('cracked-shield', jade),
  'image/skill/heji_zhenshe*': skill('knocked-out-stars', amber),
  'image/skill/heji_zhuoshao*': skill('flame', vermilion),
  ui_wjqn_xuanzhong: ring(gold, 56),
  ui_tyzy_yijuexing: stamp('已觉醒', jade, 140, 66),
  ui_tyzy_yijihuo: stamp('已激活', jade, 140, 66),
};
