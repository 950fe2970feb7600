/*
 * Plays through the daily tasks, activity boxes, office, bounties and buying back of missed tasks
 * as one client would. Each test gets a new server whose clock is the variable `now`, so a day
 * passes by adding to it and calling `tick`. Progress is made by real requests or by the `daily`
 * command, and read from the latest push. Many expectations put several requests into one array,
 * which run from left to right, so their order matters.
 */
import { beforeEach, expect, test } from 'vitest';
import { DailyActiveConfig, DailyExpDungeonStar, DailyProgressConfig } from '../../../sample/tables/daily';
import { ForgeType } from '../../../src/items/constants/ForgeType';
import { battleOf } from '../../battle/hall';
import type { GameServer } from '../../game/GameServer';
import { createTestServer, TestClient } from '../../testing';

const day = 24 * 3600 * 1000;
let now = 0;
let server: GameServer;
let client: TestClient;

const command = (text: string) => server.runCommand(server.findPlayer('tester')!, text);
const taskOf = (id: number) => client.last('sc_dailyTask_update')?.today?.find(({ no }) => no === id);

beforeEach(() => {
  // Noon in local time, so the clock starts far from midnight and one added day lands on the next
  // date.
  now = new Date(2024, 4, 5, 12).getTime();
  server = createTestServer({ now: () => now, masters: ['tester'] });
  client = TestClient.enter(server);
});

test('tasks count what the player really does, as often as they say, and pay once', () => {
  command('money 1 100000');
  command('item 200001 100');
  command('level 20');
  expect(client.refusalOf('cs_dailyTask_reward_totay_daily', { no: 2 })).toBe('任务未完成');
  // Seven boosts for a task that counts five: `num` has to stop at 5, and `count` stays 0 until
  // the reward is taken.
  for (let times = 0; times < 7; times++) client.request('cs_equip_forge', { forgeType: ForgeType.BOOST });
  expect([taskOf(2), client.last('sc_dailyTask_update')?.active]).toEqual([{ no: 2, num: 5, count: 0 }, 10]);
  // What was refused is no deed.
  expect([client.refusalOf('cs_wild_challenge', {}), taskOf(11)?.num]).toEqual([expect.any(String), 0]);
  expect(client.refusalOf('cs_dailyTask_reward_totay_daily', { no: 2 })).toBeUndefined();
  expect(taskOf(2)?.count).toBe(1);
  expect(client.refusalOf('cs_dailyTask_reward_totay_daily', { no: 2 })).toBe('奖励已领取');
});

test('boxes, the medal and the office ask for their points', () => {
  const box = { rewardNo: 1 };
  expect([client.refusalOf('cs_dailyTask_activity_reward', box), client.refusalOf('cs_official_andlv')]).toEqual([
    '活跃度不足',
    '活跃度不足',
  ]);
  // Enough points for the first box but not for the medal, which the next refusal shows. The three
  // tasks further down make up the difference.
  for (const task of [1, 1, 8, 7]) command(`daily ${task}`);
  // `activityReward` is a set of bits: box 1 sets bit 1, hence 0b10.
  expect(client.request('cs_dailyTask_activity_reward', box)).toEqual({ ret: true, activityReward: 0b10 });
  expect(client.refusalOf('cs_dailyTask_activity_reward', box)).toBe('奖励已领取');
  expect(client.refusalOf('cs_dailyTask_up_level')).toBe('活跃度不足，无法升级');
  for (const task of [3, 3, 9]) command(`daily ${task}`);
  expect(client.request('cs_dailyTask_up_level')).toEqual({ ret: true, lv: 1, exp: 0 });
  // The salary is asked for first, while there is no office yet; the second request then grants
  // it, and the salary works once after that.
  expect([client.refusalOf('cs_official_salary'), client.refusalOf('cs_official_andlv')]).toEqual([
    '尚无官职',
    undefined,
  ]);
  expect(client.last('sc_official_info')).toMatchObject({ lv: 1, honoractive: 60 });
  expect([client.refusalOf('cs_official_salary'), client.refusalOf('cs_official_salary')]).toEqual([
    undefined,
    '今日俸禄已领取',
  ]);
});

test('a new day begins anew, and what was missed can be bought back once', () => {
  command('daily 1');
  const find = (num: number, findType = 2) => ({ activityNo: 1, cashtype: 2, findType, num });
  expect(client.refusalOf('cs_dailyTask_activity_find', find(1))).toBe('没有可找回的次数');
  // Moving the clock is not enough by itself; `tick` lets the server notice the new day.
  now += day;
  server.tick();
  expect(client.last('sc_dailyTask_info')).toMatchObject({ active: 0, find: 2, yesterday: [{ no: 1, num: 1 }] });
  // Task 1 was done once yesterday and one time is missing. Buying two is refused as a whole,
  // buying one works, and then nothing is left.
  expect(client.refusalOf('cs_dailyTask_activity_find', find(2))).toBe('没有可找回的次数');
  const reply = client.request('cs_dailyTask_activity_find', find(1));
  expect(reply).toEqual({ ret: true, exp: 10, activityNo: 1, num: 1, findType: 2, findExpNum: 5 });
  expect(client.refusalOf('cs_dailyTask_activity_find', find(1))).toBe('没有可找回的次数');
  // Task 1 is left out because its missing time was just bought back. The others were not touched
  // yesterday, so each brings its full worth: 5 points at 3 times would add 15.
  const rows = Object.values(DailyProgressConfig).filter((row) => row!.id !== 1);
  const missed = rows.reduce((sum, row) => sum + row!.exp! * row!.maxtimes, 0);
  expect(client.request('cs_dailyTask_activity_find_all_exp')).toEqual({ ret: true, findExpNum: missed });
});

test('a bounty that was beaten counts and makes room; the rest of a target can be paid for', () => {
  const wanted = () => client.last('sc_dailyTask_update')?.monster;
  // `known` is read before the fight, so the reward below is measured by the monster as it was
  // when challenged.
  const [known = 0, ...others] = wanted()?.monsterList ?? [];
  expect([known > 0, others]).toEqual([true, []]);
  expect(client.refusalOf('cs_dailyTask_otherActivity_monster', { no: 2 })).toBe('悬赏目标已离开');
  client.request('cs_dailyTask_otherActivity_monster', { no: 1 });
  // Stars that he is given meanwhile do not save him.
  command('money 3 100');
  expect(client.refusalOf('cs_dailyTask_up_monster', { no: 1 })).toBeUndefined();
  // The first recharge doubles the experience that he brings.
  const [{ count: usual } = { count: 0 }] = DailyExpDungeonStar[known]!.reward;
  command('recharge 6');
  // Ends the running battle as a win without fighting it out.
  battleOf(server.findPlayer('tester')!)!.end(true);
  expect(client.last('sc_raid_chapter_boss_result')?.rewards?.[0]?.count).toBe(2 * usual);
  expect([wanted()?.num, wanted()?.monsterList ?? []]).toEqual([1, []]);
  const claim = { otherActivity: 1, reward: 1 };
  expect(client.refusalOf('cs_dailyTask_otherActivity_reward', claim)).toBe('目标未达成，不可领取！');
  // The two amounts close in on the price: after taking 440 the player is short of it, and 20 more
  // are enough.
  command('money 2 -440');
  expect(client.refusalOf('cs_dailyTask_otherActivity_complete', { otherActivity: 1 })).toBe('元宝不足');
  command('money 2 20');
  expect(client.refusalOf('cs_dailyTask_otherActivity_complete', { otherActivity: 1 })).toBeUndefined();
  // Reward 1 is marked by bit 1, so `reward` becomes 2.
  expect([client.refusalOf('cs_dailyTask_otherActivity_reward', claim), wanted()?.reward]).toEqual([undefined, 2]);
  expect(client.refusalOf('cs_dailyTask_otherActivity_reward', claim)).toBe('奖励已领取');
});

test('the last box is within reach of a day', () => {
  // The most that a day can bring, with each task done as often as it counts. Lowering points or
  // times in the table can make this fail.
  const points = Object.values(DailyProgressConfig).reduce((sum, row) => sum + row!.exp! * row!.maxtimes, 0);
  expect(points).toBeGreaterThanOrEqual(DailyActiveConfig[4]!.target);
});
