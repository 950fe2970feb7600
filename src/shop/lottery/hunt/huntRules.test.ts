/*
 * Checks huntProgress and huntPrice, which work on their arguments alone, so no kernel or config
 * is set up. Stages and prices are plain values, each different, so that a result shows which one
 * was chosen.
 */
import { expect, test } from 'vitest';
import { huntPrice, huntProgress } from './huntRules';

const [tokens, ingots] = [10, 2];
const reward = (id: number) => ({ type: 1, id, count: 1 });
const price = (count: number) => ({ type: 0, id: ingots, count });
/**
 * The id of a reward is its stage number, counted from 1.
 */
const stages = [100, 200, 300].map((score, at) => [score, reward(at + 1)] as const);

// The third number is the score less 100, the first stage's length, for each stage before the one
// shown. At 300 points with the second left over that is 300 - 100 = 200, more than one length.
// When no stage is found nothing is subtracted and the first reward is shown, hence 350 and 1.
test.each([
  ['the first waits', { score: 150 }, true, [1, true, 150, 1]],
  ['the second is on its way', { score: 150, rewardflag: 0b10 }, true, [2, false, 50, 2]],
  ['a score that is just enough', { score: 200, rewardflag: 0b10 }, true, [2, true, 100, 2]],
  ['one in the middle was left', { score: 300, rewardflag: 0b1010 }, true, [2, true, 200, 2]],
  ['all were taken', { score: 350, rewardflag: 0b1110 }, true, [0, false, 350, 1]],
  ['not entitled to the first', { score: 150 }, false, [2, false, 50, 2]],
  ['not entitled to any', { score: 350 }, false, [0, false, 350, 1]],
  ['the server has not told yet', undefined, true, [0, false, 0, 1]],
])('rewards for hunts: %s', (_, hunt, isEntitled, expected) => {
  const { stage, canTake, done, reward } = huntProgress(stages, hunt, isEntitled);
  expect([stage, canTake, done, reward?.id]).toEqual(expected);
});

test('a hunt without rewards has no progress', () => {
  expect(huntProgress([], { score: 150 })).toEqual({
    stage: 0,
    canTake: false,
    done: 150,
    length: 0,
    reward: undefined,
  });
});

const row = {
  drawcost: { type: 1, id: tokens, count: 2 },
  money: price(100),
  tenmoney: price(900),
  priMoney: price(80),
  priTenmoney: price(700),
};

// Tokens go before the privilege, which only chooses between the money prices.
test.each([
  ['tokens', 1, true, false, { type: 1, id: tokens, count: 2 }],
  ['tokens for ten, also with the privilege', 10, true, true, { type: 1, id: tokens, count: 20 }],
  ['the price of one', 1, false, false, price(100)],
  ['the price of ten', 10, false, false, price(900)],
  ['the privileged price of one', 1, false, true, price(80)],
  ['the privileged price of ten', 10, false, true, price(700)],
])('a hunt costs %s', (_, draws, hasTokens, isPrivileged, cost) => {
  expect(huntPrice(row, draws, { hasTokens, isPrivileged })).toEqual(cost);
});
