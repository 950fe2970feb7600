/*
 * Builds the pictures of the battle pass: tabs, titles, reward frames and the treasury. The
 * exported table is mostly filled by ready makers of kinds, while the shield, the treasury and the
 * mark on a received reward are composed here. The composed ones call the draw function of another
 * kind and pass on their own random source, so that kind serves as a layer within a larger
 * picture. Each call of tabs adds two entries, the plain name and the same with _s for the chosen
 * state.
 */
import { moved, oval } from '../ink';
import {
  banner,
  colors,
  drawSign,
  frame,
  headline,
  icon,
  type Kind,
  kind,
  mark,
  type Pictures,
  panel,
  stamp,
  tab,
  tone,
  words,
} from '../kinds';

const { amber, gold, river, stone, vermilion, walnut } = colors;

/** A tab whose name belongs to the picture, and the same chosen. */
const tabs = (name: string, text: string): Pictures => ({
  [name]: tab(false, text, 140, 64),
  [`${name}_s`]: tab(true, text, 140, 64),
});

/**
 * All points are fractions of the size, mirrored about the middle: the sides stand at 0.08 and
 * 0.92, and the tip lies at 0.97 of the height.
 */
const shield: Kind = kind(
  100,
  100,
  (_, w, h) =>
    `<path d="M${w * 0.5} ${h * 0.04}L${w * 0.92} ${h * 0.2}V${h * 0.55}Q${w * 0.9} ${h * 0.84} ${w * 0.5} ${h * 0.97}` +
    `Q${w * 0.1} ${h * 0.84} ${w * 0.08} ${h * 0.55}V${h * 0.2}Z" fill="${tone(vermilion, -0.35)}" stroke="${gold}" stroke-width="5"/>`,
);

/** A chest in its light. */
const treasury: Kind = kind(
  596,
  420,
  (name, w, h, random) =>
    panel(tone(walnut, -0.2), w, h, gold).draw(name, w, h, random) +
    [190, 150, 110].map((radius) => oval(w / 2, h / 2, radius * 1.3, radius, gold, 0.08)).join('') +
    moved(w / 2 - 140, h / 2 - 140, 2.8, drawSign('open-treasure-chest', amber)),
);

export const pictures: Pictures = {
  ui_zl_bg2: panel(tone(walnut, -0.3), 644, 920, gold),
  ui_zl_zs: icon('standard', amber, 96),
  ui_zl_bgzi_rysl: words('荣耀圣令', gold, 46),
  ui_zl_bgzi_zjsl: words('斩将战令', gold, 46),
  ui_zl_bgzi_cj: words('战令宝库', gold, 46),
  ui_zl_cj_bg: treasury,
  ui_zl_bgzi_rw: words('战令任务', gold, 46),
  ...tabs('ui_zl_yqz_ryzl', '荣耀圣令'),
  ...tabs('ui_zl_yqz_zjzl', '斩将战令'),
  ...tabs('ui_zl_yqz_rw1', '战令任务'),
  ...tabs('ui_zl_yqz_sjcj1', '战令抽奖'),
  ...tabs('ui_zl_yqz_phb1', '排行榜'),
  ...tabs('ui_zl_tc_zi_hhjj1', '豪华进阶'),
  ...tabs('ui_zl_tc_zi_jj1', '进阶'),
  'ui_zl_icon_dj*': shield,
  'ui_zl_icon_jyb*': icon('upgrade', river, 72),
  ui_zl_icon_flj: icon('present', vermilion, 72),
  'ui_zl_banner_jl_*': banner('战令', 'standard', amber, 596, 160),
  ui_zl_jiesuo: headline('进阶解锁'),
  ui_zl_kelingqu: frame(gold, true, 82),
  ui_zl_yilingqu: kind(82, 82, (_, w, h, random) => {
    // The stamp is a kind of its own, so its drawing and size are taken out to be placed in this
    // picture.
    const { draw, width, height } = stamp('已领取', vermilion, 78, 40);
    const print = draw('', width, height, random);
    // The dark ground comes first so that the stamp lies on it. The 2 centres a stamp 78 wide in
    // 82 and has to change with that width, while the vertical offset is calculated: a height of
    // 40 gives (82 - 40) / 2 = 21.
    return `<rect width="${w}" height="${h}" rx="8" fill="#000" opacity="0.5"/><g transform="translate(2 ${(h - height) / 2})">${print}</g>`;
  }),
  ui_zl_suo: mark('lock', tone(stone, 0.3), 64),
};
