/*
 * Checks holy swords through client requests: one bought sword is raised in all three ways, and a
 * table of requests must be refused. Each test has a new server and player, so no sword update has
 * been sent when it begins. The refusals rely on that, as they also expect that none was sent.
 */
import { beforeEach, expect, test } from 'vitest';
import { manualOf, swordSand, swordSoul, swords } from '../../../sample/swords';
import { createTestServer, TestClient } from '../../testing';

/** One that is earned, one that waits for it, and one that is bought. */
const [fishgut, shadow, pure] = swords;

let client: TestClient;
beforeEach(() => {
  client = TestClient.enter(createTestServer({ masters: ['tester'] }));
  command('level 60');
});

const command = (cmd: string) => client.command(cmd);
const refusal = () => client.last('sc_error_code')?.msg;
const activate = (id: number) => client.request('cs_godbook_activate', { id });
const told = () => client.last('sc_godbook_update')?.info;

test('a sword that is bought rises in three ways, and a breakthrough costs nothing', () => {
  command(`item ${manualOf(pure!)} 34`);
  activate(pure!.id);
  expect(told()).toMatchObject({ id: pure!.id, levelData: { level: 0 } });
  command(`item ${swordSoul} 5`);
  command(`item ${swordSand} 12`);
  command('money 1 100000');
  // Five steps fill level 0 and four fill grade 0, so both end at 1. The sprite has no steps
  // within a level, so six requests make it 6.
  for (let step = 0; step < 5; step++) client.request('cs_godbook_level_upgrade', { id: pure!.id });
  for (let step = 0; step < 4; step++) client.request('cs_godbook_jingjie', { id: pure!.id });
  for (let step = 0; step < 6; step++) client.request('cs_godbook_zhuling', { id: pure!.id });
  expect(told()).toMatchObject({ levelData: { level: 1 }, jingjieData: { level: 1 }, zhulingData: { level: 6 } });
});

test.each<[string, () => unknown, string]>([
  ['a sword whose tasks are not done', () => activate(fishgut!.id), '任务未完成'],
  ['a sword after one that he lacks', () => activate(shadow!.id), '无法激活'],
  ['a sword that he cannot pay', () => activate(pure!.id), '纯钧剑谱数量不足'],
  ['a sword that nobody knows', () => activate(99), '无法激活'],
  ['steps of a sword that he lacks', () => client.request('cs_godbook_zhuling', { id: fishgut!.id }), '神剑未激活'],
  [
    'the reward of a task that is not done',
    () => client.request('cs_godbook_get_task_reward', { id: fishgut!.id, taskid: 101 }),
    '任务未完成',
  ],
])('the player is refused %s', (_, ask, reason) => {
  ask();
  // Checking the message as well as the update shows that the request failed for the expected
  // reason and that no sword was reported as changed.
  expect([refusal(), told()]).toEqual([reason, undefined]);
});
