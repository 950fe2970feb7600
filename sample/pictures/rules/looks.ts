/*
 * Lists icons, labels and stamps for the windows of outfits, mounts and titles. The names of the
 * kinds of title are written downwards by column, which spreads its letters over a panel of fixed
 * height.
 */
import { panel } from '../frames';
import { glyph } from '../ink';
import { badge, colors, icon, kind, type Pictures, stamp, words } from '../kinds';

const { gold, jade, lacquer, snow, stone } = colors;

/** Characters one below the other, as on a banner. */
const column = (text: string) =>
  kind(56, 196, (_, w, h) => {
    // Four characters get 49 each. The length counts UTF-16 units but the spread below counts
    // whole characters, so a text should keep to characters of one unit.
    const step = h / text.length;
    // Each letter is placed at 0.72 of its own step, the first at about 35 and the fourth at about
    // 182.
    const letters = [...text].map((letter, at) => glyph(letter, w / 2, step * (at + 0.72), 38, gold, 4));
    return panel(w, h, lacquer) + letters.join('');
  });

/** The windows in which the player chooses how he looks. */
export const pictures: Pictures = {
  zq_zq: icon('horse', colors.bronze),
  zq_gh: icon('soul', jade),
  zq_sh: icon('feather', colors.vermilion),
  zq_sb: icon('sword', colors.river),
  ui_fabao_fabao: icon('talisman', colors.vermilion),
  sz_ch: icon('scroll', colors.vermilion),
  sz_sz: icon('robe', colors.plum),
  ui_ch_zi_cjch: column('成就称号'),
  ui_ch_zi_hdch: column('活动称号'),
  ui_ch_zi_hych: column('会员称号'),
  ui_zuoqi_an_hc: words('骑乘', snow),
  ui_zuoqi_an_pd: words('佩戴', snow),
  ui_zuoqi_qichengzhong: stamp('骑乘中', jade, 104, 54),
  ui_zuoqi_peidaizhong: stamp('佩戴中', jade, 104, 54),
  ui_zuoqi_manxing: stamp('已满星', gold, 104, 54),
  ui_sz_chuandaizhong: badge('穿戴中', jade),
  ui_sz_weijihuo: badge('未激活', stone),
};
