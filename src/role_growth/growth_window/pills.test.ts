/*
 * Checks which end time, question, amount or stage the growth window's small rules give for a set
 * of inputs. The bag and the server clock are faked by assigning plain values onto the shared GG
 * and GameServer objects, after beforeEach has started the kernel.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { LocationProperty } from '../../core/host/LocationProperty';
import { GG } from '../../core/registry/GG';
import { startKernel } from '../../core/testing';
import { GameServer } from '../../core/time/GameServer';
import { soulStageAfter } from '../../shared/growth/growthRules';
import { mostOffered, typedAmount } from './elixirAmounts';
import { endOfPills, questionOf } from './pills';

beforeEach(() => {
  startKernel();
});

test.each([
  ['on its own day, to everybody', 3, {}, 86_399_000],
  ['on another day, to nobody', 4, {}, 0],
  ['to whoever has some, up to the end of the last', 4, { 1: 700, 2: 900 }, 900_000],
  ['not with one that never ends, even on that day', 3, { 1: 0 }, 0],
])('pills are shown %s', (_, day, ends, expected) => {
  const held = new Map(Object.entries(ends));
  Object.assign(GG, {
    UserBag: {
      // Holding depends on the key alone: pill 1 with end 0 still counts as held, so endOfPills
      // returns its 0 and never gets to the offer of the day.
      GetCount: (pill: number) => Number(held.has(String(pill))),
      getItemsById: (pill: number) => [{ invalidtime: held.get(String(pill)) }],
    },
  });
  // The day's end is already in milliseconds and comes back as it is, while ends in the bag are
  // seconds: 900 becomes 900_000.
  Object.assign(GameServer, { serverOpenDay: 3, _dayEndTime: 86_399_000 });
  expect(endOfPills([1, 2, 3], day)).toBe(expected);
});

test('where nothing may cost money, nobody is offered pills that come with recharges', () => {
  Object.assign(GG, { UserBag: { GetCount: () => 0 } });
  Object.assign(GameServer, { serverOpenDay: 3, _dayEndTime: 86_399_000 });
  // Day 3 matches, so only this answer turns 86_399_000 into 0.
  const isFree = vi.spyOn(LocationProperty, 'UnRecharge').mockReturnValue(true);
  expect(endOfPills([1, 2, 3], 3)).toBe(0);
  isFree.mockRestore();
});

test.each([
  [3, '未到5阶'],
  [5, '升一阶'],
  [7, '已过5阶，得9个'],
])('in stage %i the player is asked "%s"', (stage, text) => {
  const tips = { tips1: '未到%d阶', tips2: '升一阶', tips3: '已过%d阶，得%d个' };
  expect(questionOf({ id: 1, type: 1, level: 5, value: [{ type: 1, id: 2, count: 9 }], ...tips }, stage)).toBe(text);
});

// Of 10 allowed, 8 used leave 2, though 5 are held; the result never falls below 1.
test.each([
  ['what still helps', 5, 8, 2],
  ['one, where nothing helps any more', 3, 10, 1],
  ['one, where there is none', 0, 2, 1],
  ['all there are', 3, 2, 3],
])('of the elixirs the window offers %s', (_, held, used, expected) => {
  expect(mostOffered(held, used, 10)).toBe(expected);
});

test('only whole numbers count as typed, and the soul changes with each second stage', () => {
  expect(['99', '3', '0', '-1', '1.5', ''].map((text) => typedAmount(text, 4))).toEqual([4, 3, 0, 0, 0, 0]);
  // The next even stage strictly above: 2 gives 4, not 2.
  expect([0, 1, 2, 3].map(soulStageAfter)).toEqual([2, 2, 4, 4]);
});
