import { marks } from '../frames';
import { moved, tone } from '../ink';
import { badge, colors, mark, type Pictures, panel, square } from '../kinds';

const { amber, gold, jade, plum, river, stone, vermilion } = colors;

const card = (color: string) => panel(tone(color, -0.58), 620, 164);

/** Errands for generals: their grades, and who is asked for. */
export const pictures: Pictures = {
  ui_wjpq_putong: card(river),
  ui_wjpq_xiyou: card(plum),
  ui_wjpq_zhengui: card(amber),
  ui_wjpq_shishi: card(vermilion),
  xcsf_xingxing: mark('star', gold, 26),
  xcsf_xingxing02: mark('star', tone(stone, -0.4), 26),
  xcsf_rwxq_kqwj: square(112, () => moved(30, 30, 0.4, marks.plus(stone))),
  xcsf_rwxq_shu: badge('蜀', vermilion),
  xcsf_rwxq_wu: badge('吴', jade),
  xcsf_rwxq_wei: badge('魏', river),
  xcsf_rwxq_qun: badge('群', plum),
  xcsf_rwxq_shen: badge('神', amber),
};
