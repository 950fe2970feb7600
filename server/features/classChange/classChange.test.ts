/*
 * Drives the training for a profession, its steps and talents, and the buying of experience
 * through one client's requests, and reads the outcome from replies and pushes. A new server and
 * client stand before each test, with one training pill in the bag, so that train can earn
 * profession 2 without doing its tasks.
 */
import { beforeEach, expect, test } from 'vitest';
import { trainingPill } from '../../../sample/professions';
import { createTestServer, TestClient } from '../../testing';
import { ownProfessions, professionSkillsOf } from './own';

let client: TestClient;
beforeEach(() => {
  client = TestClient.enter(createTestServer({ masters: ['tester'] }));
  command('level 40');
  command(`item ${trainingPill} 1`);
});

const command = (cmd: string) => client.command(cmd);
const refusals = () => client.pushes.filter(({ name }) => name === 'sc_error_code').length;
/**
 * Counts the error pushes before and after, so refusals from earlier in the test do not matter.
 */
const refused = (act: () => unknown) => {
  const before = refusals();
  act();
  return refusals() > before;
};
const power = () => client.last('sub_role_att_change')!.power!;
const rise = (id: number) => client.request('cs_turnjob_uplevel', { id });
const learn = (jobid: number, skillid: number) => client.request('cs_turnjob_upgrade_talent', { jobid, skillid });
const claim = (day: number, taskid: number) => client.request('cs_turnjob_takereward', { stageid: 1, day, taskid });

/**
 * Claims the nine tasks 1011 to 1013, 1021 to 1023 and 1031 to 1033. The profession itself is not
 * taken up yet: that takes a first rise.
 */
function train(): void {
  client.request('cs_turnjob_new', { id: 2 });
  client.request('cs_turnjob_use_drag');
  for (const day of [1, 2, 3]) for (const place of [1, 2, 3]) claim(day, 1000 + 10 * day + place);
}

test('a training is one at a time, its days come one by one, and nothing is given before it is earned', () => {
  expect(refused(() => claim(1, 1011))).toBe(true);
  expect(client.request('cs_turnjob_new', { id: 1 })).toEqual({ result: true });
  for (const act of [() => client.request('cs_turnjob_new', { id: 2 }), () => claim(1, 1011), () => rise(1)]) {
    expect(refused(act)).toBe(true);
  }
  const today = () => client.last('sc_turnjob_info')?.currentday;
  command('day 1');
  // Began on day d, and the server is at d + 1 now: (d + 1) - d + 1 = 2.
  expect(today()).toBe(2);
  command('day 5');
  // Six days have passed, but the training has only three.
  expect(today()).toBe(3);
});

test('the pill lets all rewards be taken, each once; a profession makes the player stronger with each step', () => {
  train();
  expect(refused(() => claim(1, 1011))).toBe(true);
  const powers = [power()];
  const note = (act: () => unknown) => {
    act();
    powers.push(power());
  };
  note(() => rise(2));
  expect(refused(() => rise(2))).toBe(true);
  command('lessons 60000');
  note(() => rise(2));
  // The step to level 2 took 59,000 of the 60,000 in the pool.
  expect(client.last('sc_turnjob_exp_change')).toMatchObject({ exp: 1000 });
  note(() => learn(2, 201));
  // The set drops equal values, so this holds only if the power grew strictly with each step.
  expect(powers).toEqual([...new Set(powers)].sort((one, other) => one - other));
  // What comes before is not learnt well enough; then there are no points.
  expect([refused(() => learn(2, 202)), refused(() => learn(2, 201)), refused(() => learn(2, 201))]).toEqual([
    true,
    false,
    true,
  ]);
});

test('only the followed profession brings skills into battle', () => {
  train();
  rise(2);
  const player = client.server.findPlayer('tester')!;
  expect(professionSkillsOf(player.actor)).toEqual([]);
  expect(refused(() => client.request('cs_turnjob_equip_turnjob', { jobid: 1 }))).toBe(true);
  client.request('cs_turnjob_equip_turnjob', { jobid: 2 });
  // No talent is learnt here, so this skill comes from the row of the profession's first level.
  expect(professionSkillsOf(player.actor)).toEqual([70_201]);
});

test('experience is bought so often a day, at a rising price', () => {
  const buy = () => client.request('cs_turnjob_buy_exp');
  // Without a profession the highest level is 0, for which there is no amount to buy.
  expect(refused(buy)).toBe(true);
  train();
  rise(2);
  expect([buy(), buy()]).toEqual([
    { buycount: 1, addexp: 33_000 },
    { buycount: 2, addexp: 33_000 },
  ]);
  expect(refused(buy)).toBe(true);
  expect(ownProfessions(client.server.findPlayer('tester')!).pool).toBe(66_000);
  command('day 1');
  // The count of purchases starts again with the day; the pool of 2 × 33,000 stays.
  expect(client.last('sc_turnjob_info')).toMatchObject({ buyexpcount: 0, exp: 66_000 });
});
