import { beforeEach, expect, test } from 'vitest';
import { GG } from '../registry/GG';
import { type Kernel, startKernel } from '../testing';
import { Claims } from './Claims';
import type { RewardEntry } from './Util';

const reward: RewardEntry = { type: 1, id: 7, count: 2 };

let kernel: Kernel;
let shown: (readonly Partial<RewardEntry>[])[];
let sent: number;
let isTaken: boolean;

beforeEach(() => {
  kernel = startKernel();
  [shown, sent, isTaken] = [[], 0, false];
  GG.UserTips.showGetRewardTips = (rewards = []) => void shown.push(rewards);
});

const claim = (claims: Claims, goesOut = true) =>
  claims.send(
    'day',
    () => goesOut && ++sent > 0,
    () => (isTaken ? [reward] : []),
  );

test('gains are shown once, with the push that proves them and no other', () => {
  const claims = new Claims();
  claim(claims);
  claim(claims);
  claims.check();
  expect([sent, shown]).toEqual([1, []]);
  isTaken = true;
  claims.check();
  claims.check();
  expect(shown).toEqual([[reward]]);
});

test.each<[what: string, happens: (claims: Claims) => void]>([
  ['was refused long ago', () => kernel.advance(5000)],
  ['was cut off', (claims) => claims.clear()],
])('a claim that %s gains nothing, and may be made again', (_, happens) => {
  const claims = new Claims();
  claim(claims);
  happens(claims);
  isTaken = true;
  claims.check();
  expect(shown).toEqual([]);
  claim(claims);
  expect(sent).toBe(2);
});

test('what never went out is not waited for', () => {
  const claims = new Claims();
  claim(claims, false);
  isTaken = true;
  claims.check();
  expect(shown).toEqual([]);
});
