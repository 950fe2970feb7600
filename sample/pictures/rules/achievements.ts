/*
 * Gives each achievement category two tabs, numbered from 1 in the order of categoryNames, so
 * reordering that list moves the pictures.
 */
import { categoryNames } from '../../achievements';
import { colors, mark, type Pictures, tab } from '../kinds';

export const pictures: Pictures = {
  ui_cj_dian: mark('star', colors.gold),
  ...Object.fromEntries(
    categoryNames.flatMap((name, at) => [
      [`ui_cj_fenlei${at + 1}_1`, tab(false, name, 118, 56)],
      [`ui_cj_fenlei${at + 1}_2`, tab(true, name, 118, 56)],
    ]),
  ),
};
