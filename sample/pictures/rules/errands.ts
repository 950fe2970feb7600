/*
 * Supplies the cards for the grades of errands, the stars in gold and in dull stone, and an empty
 * square with a plus.
 */
import { marks } from '../frames';
import { moved, tone } from '../ink';
import { colors, mark, type Pictures, panel, square } from '../kinds';

const { amber, gold, plum, river, stone, vermilion } = colors;

/**
 * Far darker than the colour of the grade, and one size for the four.
 */
const card = (color: string) => panel(tone(color, -0.58), 620, 164);

/** Errands for generals and their grades. */
export const pictures: Pictures = {
  ui_wjpq_putong: card(river),
  ui_wjpq_xiyou: card(plum),
  ui_wjpq_zhengui: card(amber),
  ui_wjpq_shishi: card(vermilion),
  xcsf_xingxing: mark('star', gold, 26),
  xcsf_xingxing02: mark('star', tone(stone, -0.4), 26),
  xcsf_rwxq_kqwj: square(112, () => moved(30, 30, 0.4, marks.plus(stone))),
};
