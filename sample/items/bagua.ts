/*
 * Builds the item rows for bagua cards: one plate for each trigram, numbered by its place in
 * `trigrams`, then three materials that open the same window.
 */
import { ItemType } from '../../src/items/constants/itemKinds';
import { baguaSand, baguaStone, baguaToken, plateOf, trigrams } from '../bagua';
import type { SignName } from '../pictures/kinds';
import { pictureOf, row } from './row';

/** The window of the cards. */
const openwindow = 3241;

/**
 * Matched to `trigrams` by place, so the order counts. A trigram without a sign here would hand
 * undefined to `pictureOf`, since the `!` keeps the compiler quiet.
 */
const signs: readonly SignName[] = [
  'sunbeams',
  'mountains',
  'lightning-storm',
  'whirlwind',
  'big-wave',
  'flame',
  'rock',
  'waterfall',
];

/** What bagua cards grow by. */
export const baguaItems = [
  ...trigrams.map((name, place) =>
    row(plateOf(place), `${name}卦牌`, 4, `觉醒八卦牌的${name}位所需。`, {
      type: ItemType.BAGUA,
      subType: place + 1,
      icon: pictureOf(signs[place]!, 4),
      openwindow,
    }),
  ),
  row(baguaStone, '八卦石', 3, '强化八卦牌所需。', { icon: pictureOf('yin-yang', 3), openwindow }),
  row(baguaSand, '朱砂', 3, '为八卦牌绘制符印所需。', { icon: pictureOf('powder-bag', 3), openwindow }),
  row(baguaToken, '奇门令', 4, '推演奇门所需。', { icon: pictureOf('magic-gate', 4), openwindow }),
];
