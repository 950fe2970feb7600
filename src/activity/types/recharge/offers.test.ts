/*
 * Checks which of a day's three recharge tiers is next, and how much each one still lacks, for
 * several mixtures of open, reached and taken tiers.
 */
import { beforeEach, expect, test } from 'vitest';
import { setTables } from '../../../config/testing';
import { GG } from '../../../core/registry/GG';
import { startKernel } from '../../../core/testing';
import { NewActivityModel } from '../../NewActivityModel';
import { ActivityType2Data } from './ActivityType2Data';
import { tierOffers } from './ui/tierOffers';

beforeEach(() => {
  startKernel();
  GG.NewActivityModel = new NewActivityModel();
});

/**
 * An open tier has no counts at all, which the data class reads as 0.
 */
const [open, reached, taken] = [{}, { count: 1 }, { count: 1, rewardcnt: 1 }];

test.each([
  ['without a word of them', [], 1],
  ['the first waits', [reached, reached, open], 1],
  ['two are taken', [taken, taken, open], 3],
  ['one between was left', [taken, reached, taken], 2],
  ['all are taken', [taken, taken, taken], 3],
])('the next of three sums: %s', (_case, states, next) => {
  setTables({ ActivityType2Config: { 1: [[6, 30, 68].map((recharge, at) => ({ index: at + 1, recharge }))] } });
  const data = new ActivityType2Data();
  data.UpdateBase({ id: 1, type: 2 });
  data.update({ today: 1, count: 40, countlist: states.map((state, at) => ({ index: at + 1, ...state })) });
  // What is missing follows from the 40 yuan alone, not from the tiers' states: 6 and 30 are
  // covered, and 68 lacks 28 yuan, given as 280.
  expect([data.nextTier, tierOffers(data).map(({ missing }) => missing)]).toEqual([next, [0, 0, 280]]);
});
