import { tone } from '../ink';
import { badge, colors, mark, type Pictures, panel } from '../kinds';

const { amber, jade, plum, river, stone, vermilion } = colors;

/** Errands for generals: their grades, and who is asked for. */
export const pictures: Pictures = {
  ui_wjpq_putong: panel(tone(river, -0.55), 620, 164),
  ui_wjpq_xiyou: panel(tone(plum, -0.55), 620, 164),
  ui_wjpq_zhengui: panel(tone(amber, -0.6), 620, 164),
  ui_wjpq_shishi: panel(tone(vermilion, -0.6), 620, 164),
  xcsf_xingxing: mark('star', colors.gold, 26),
  xcsf_xingxing02: mark('star', tone(stone, -0.4), 26),
  xcsf_rwxq_kqwj: mark('plus', stone, 112),
  xcsf_rwxq_shu: badge('蜀', vermilion),
  xcsf_rwxq_wu: badge('吴', jade),
  xcsf_rwxq_wei: badge('魏', river),
  xcsf_rwxq_qun: badge('群', plum),
  xcsf_rwxq_shen: badge('神', amber),
};
