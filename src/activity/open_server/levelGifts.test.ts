/*
 * Checks the order of levelGifts() for a player of level 30, with rows that cover each weight.
 */
import { expect, test } from 'vitest';
import { setTables } from '../../config/testing';
import { GG } from '../../core/registry/GG';
import { levelGifts } from './levelGifts';

test('gifts for levels: first what can be taken, then what others have taken, what is too high, and what is taken', () => {
  const [taken, tooHigh, soldOut, limited, free] = [1, 2, 3, 4, 5];
  setTables({
    LvRewardConfig: {
      [taken]: { id: taken, level: 10 },
      [tooHigh]: { id: tooHigh, level: 60, number: 9 },
      [soldOut]: { id: soldOut, level: 30, number: 9 },
      [limited]: { id: limited, level: 30, number: 9 },
      [free]: { id: free, level: 30 },
    },
  });
  Object.assign(GG, {
    actorModel: { level: 30 },
    FuliModel: {
      hasLvGift: (id: number) => id === taken,
      // This is 0 for the free gift too, which has no number and so counts as in stock without
      // being looked up here.
      GetLvGiftSurpNum: (id: number) => (id === limited ? 1 : 0),
    },
  });
  // 4 precedes 5 because both weigh 0 and the stable sort keeps them in table order.
  expect(levelGifts().map(({ config }) => config.id)).toEqual([limited, free, soldOut, tooHigh, taken]);
});
