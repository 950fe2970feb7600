/*
 * Turns the list of titles into rows keyed by id, and adds the overlord's row, which has no item,
 * by hand.
 */
import { strengthOf } from '../looks';
import { overlord, titles } from '../titles';
import type { Sample } from '../types';

/** Titles that players show over their heads: a picture, or a clip. */
export const TitleConf: Sample<'TitleConf'> = {
  ...Object.fromEntries(
    titles.map(({ id, name, quality, type, item, time, isMoving, system }) => {
      // Counted in hundredths of a percent: quality 3 gives 600, which the text shows as 6%.
      const share = 200 * quality;
      // Without a system this is undefined, and spreading it adds no keys.
      const bonus = system && {
        persanttype: system[0],
        persantdec: `${system[1]}的生命与攻击提升${share / 100}%`,
        attrpowerpersant: [1, 2].map((attribute) => ({ type: attribute, value: share })),
      };
      const look = { name, icon: name, ...(isMoving && { dynamic: 1 }), ...(time && { time }) };
      const rest = { attrpower: strengthOf(quality, 0.6), itemid: { id: item, count: 1 }, ...bonus };
      return [id, { skinid: id, show: 1, type, ...look, ...rest }];
    }),
  ),
  [overlord]: { skinid: overlord, show: 1, type: 1, name: '天下霸主', icon: '天下霸主', attrpower: strengthOf(6, 0.6) },
};
