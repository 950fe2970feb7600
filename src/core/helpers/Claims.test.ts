import { beforeEach, expect, test } from 'vitest';
import { S2cProtocol } from '../../net/ids/s2c';
import { GG } from '../registry/GG';
import { type Kernel, startKernel } from '../testing';
import { Claims } from './Claims';
import type { RewardEntry } from './Util';

const reward: RewardEntry = { type: 1, id: 7, count: 2 };

let kernel: Kernel;
let claims: Claims;
let shown: (readonly Partial<RewardEntry>[])[];
let isTaken: boolean;

beforeEach(() => {
  kernel = startKernel();
  [shown, isTaken] = [[], false];
  GG.UserTips.showGetRewardTips = (rewards = []) => void shown.push(rewards);
  claims = new Claims();
});

const claim = (goesOut = true) =>
  claims.send(
    'day',
    () => goesOut,
    () => (isTaken ? [reward] : []),
  );

test('gains are shown once, with the push that proves them and no other', () => {
  claim();
  claims.check();
  kernel.server.told();
  expect(shown).toEqual([]);
  isTaken = true;
  claims.check();
  claims.check();
  expect(shown).toEqual([[reward]]);
});

test.each<[what: string, happens: () => void]>([
  ['was refused', () => kernel.server.push(S2cProtocol.sc_error_code, { msg: '背包满了' })],
  ['was cut off', () => kernel.server.drop()],
])('a claim that %s gains nothing; made again, it does', (_, happens) => {
  claim();
  happens();
  isTaken = true;
  claims.check();
  expect(shown).toEqual([]);
  isTaken = false;
  claim();
  isTaken = true;
  claims.check();
  expect(shown).toEqual([[reward]]);
});

test.each([
  ['never went out', false, false],
  ['was true before', true, true],
])('a claim that %s proves nothing', (_, goesOut, wasTaken) => {
  isTaken = wasTaken;
  claim(goesOut);
  isTaken = true;
  claims.check();
  expect(shown).toEqual([]);
});
