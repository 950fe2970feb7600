/*
 * Draws the war's field, its strongholds in two states, and the buttons, stamps and icons around
 * them. The stronghold is one drawing with a switch, so both states keep the same walls and gate
 * and can stand in each other's place. Helpers return SVG text, and what is joined later covers
 * what came before.
 */
import { roof } from '../../maps/works';
import { box, moved, oval, shape, stroke } from '../ink';
import {
  button,
  colors,
  drawSign,
  headline,
  icon,
  kind,
  mark,
  type Pictures,
  paper,
  sign,
  stamp,
  tone,
} from '../kinds';
import { landscape } from '../places';

const { amber, bronze, gold, ink, jade, river, stone, vermilion, wood } = colors;

/**
 * Teeth are 16 wide and start 26 apart, which leaves gaps of 10. Eight from x 24 put the last one
 * at 206.
 */
const teeth = (x: number, y: number, count: number, wall: string): string =>
  Array.from({ length: count }, (_, at) => box(x + at * 26, y, 16, 16, 1, wall, 2)).join('');

/** A walled stronghold with its gate; a fallen one has lost its roof, and burns. */
const stronghold = (isTaken: boolean) =>
  kind(240, 200, (_, w, h) => {
    // A fallen stronghold gets a stronger change of tone, which the teeth and the strokes on the
    // wall share, as they are given this colour too.
    const wall = tone(stone, isTaken ? -0.62 : -0.3);
    const middle = w / 2;
    const above = isTaken
      ? shape(`M78 70l14 -22 16 14 20 -30 14 26 20 -10v22z`, tone(wood, -0.4)) +
        moved(52, 4, 0.72, drawSign('flame', vermilion)) +
        moved(104, -14, 0.9, drawSign('flame', amber))
      : box(80, 44, 80, 40, 0, tone(vermilion, -0.45)) +
        moved(middle, 0, 1, roof(46, 124, 34, tone(vermilion, -0.25))) +
        stroke('M206 96V28', ink, 5) +
        shape('M206 28h-40l12 13 -12 13h40z', gold, 3);
    // What stands above is joined before the wall, which hides its foot: the flagpole runs down to
    // 96, but the wall begins at 84. The gate ends at 184, level with the wall's lower edge, and
    // its arch peaks at 118.
    return (
      oval(middle, h - 16, 112, 14, ink, 0.55) +
      above +
      teeth(24, 70, 8, wall) +
      box(20, 84, 200, 100, 3, wall) +
      shape(`M${middle - 24} 184v-42a24 24 0 0 1 48 0v42z`, tone(ink, isTaken ? 0 : 0.1), 4) +
      stroke('M34 112h40M166 112h40M44 140h34M162 140h34', tone(wall, -0.3), 3)
    );
  });

/**
 * The veil follows the landscape and so dims all of it; in the other order the land would hide it.
 */
const battlefield = kind(
  960,
  1390,
  (_, w, h, random) => `${landscape(random, w, h)}<rect width="${w}" height="${h}" fill="#1a0f0c" opacity=".4"/>`,
);

/** The war between guilds. */
export const pictures: Pictures = {
  ui_lmz_bg: battlefield,
  ui_lmz_biaoti: headline('联盟战'),
  'lianmengzhan-a': stronghold(false),
  'lianmengzhan-b': stronghold(true),
  ui_lmz_xing: mark('star', gold, 40),
  ui_lmz_sheng: stamp('胜', vermilion, 64, 64),
  ui_lmz_zjm_gxyqdfzy: button(vermilion, '敌方据点', 200, 64),
  ui_lmz_zjm_gxyqwfzy: button(river, '我方据点', 200, 64),
  ui_lmz_icon1: icon('wooden-fence', jade),
  ui_lmz_icon2: icon('gate', river),
  ui_lmz_icon3: icon('citadel', vermilion),
  ui_lmz_duizhen: icon('crossed-swords', river),
  ui_lmz_jingong: icon('catapult', vermilion),
  ui_lmz_rizhi: icon('tied-scroll', bronze),
  ui_lmz_zhanji: icon('honours', gold),
  ui_lmz_baoxiang: icon('open-treasure-chest', amber),
  ui_lmz_box: sign('chest', amber, 150),
  ui_lmz_chengchi: paper(320, 120),
  lm_lmz: icon('citadel', vermilion, 64),
};
