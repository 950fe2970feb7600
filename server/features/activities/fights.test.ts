import { expect, test } from 'vitest';
import { battleOf } from '../../battle/hall';
import type { PushBody } from '../../game/feature';
import { createTestServer, mondayNoon, TestClient } from '../../testing';
import { character } from '../character';

const [trial, contest, boss, stages] = [1101, 1601, 8201, 2201];
const day = 86_400_000;

function start() {
  let now = mondayNoon;
  const server = createTestServer({ now: () => now });
  const client = TestClient.enter(server, '刘备');
  const player = server.findPlayer('刘备')!;
  character(player).level = 60;
  const fight = (id: number, index1?: number, isWin = true) => {
    const reason = client.refusalOf('cs_get_activity_common', { id, index1 });
    const battle = battleOf(player);
    if (!battle) return reason;
    battle.damageOf = () => 1000;
    battle.end(isWin);
    return client.refusalOf('cs_raid_exit_raid');
  };
  const claim = (id: number, index1: number) => client.refusalOf('cs_get_activity_reward', { id, index1 });
  const told = (id: number) => {
    client.request('cs_get_activity_msg', { id });
    const news = client.pushes.flatMap(({ name, body }) =>
      name === 'sc_activity_mult_info' ? ((body as PushBody<'sc_activity_mult_info'>).activitys ?? []) : [],
    );
    const { baseData: _, ...own } = news.findLast(({ baseData }) => baseData?.id === id)!;
    return own;
  };
  const wait = (milliseconds: number) => {
    now += milliseconds;
    server.tick();
  };
  return { client, fight, claim, told, wait };
}

test('a trial: stages in their order, some tries a day, won or not', () => {
  const { fight, told, wait } = start();
  expect([fight(trial, 2), fight(trial, 99), fight(trial, 1, false)]).toEqual([
    '前置关卡未通关',
    '关卡不存在',
    undefined,
  ]);
  expect(told(trial)).toMatchObject({ count: 0, status: 4 });
  expect([1, 2, 1, 3, 4].map((stage) => fight(trial, stage))).toEqual([...Array(4).fill(undefined), '次数不足']);
  expect(told(trial)).toMatchObject({ count: 3, status: 0 });
  wait(day);
  expect(told(trial)).toMatchObject({ count: 3, status: 5 });
});

test('a contest: nobody fights without a match, and each match is fought once', () => {
  const { client, fight } = start();
  expect([fight(contest, 2), fight(contest, 3)]).toEqual(['请先匹配对手', '无法操作']);
  expect(fight(contest, 1)).toBeUndefined();
  expect(client.last('sc_raid_match_result')).toMatchObject({ type: contest, success: true, owner: { name: '刘备' } });
  expect([fight(contest, 2), fight(contest, 2)]).toEqual([undefined, '请先匹配对手']);
  client.request('cs_get_activity_rank', { id: contest });
  expect(client.last('sc_activity_rank_info')).toMatchObject({ type: contest, value: [25], datas: { 0: { pos: 1 } } });
});

test('a boss: three challenges a day, whose damage adds up; targets are paid once', () => {
  const { client, fight, claim } = start();
  expect(claim(boss, 1)).toBe('未达到条件');
  expect([1, 2, 3, 4].map(() => fight(boss))).toEqual([undefined, undefined, undefined, '今日挑战次数已用完']);
  expect([1, 1, 2, 3, 9].map((target) => claim(boss, target))).toEqual([
    undefined,
    '奖励已领取',
    undefined,
    '未达到条件',
    '奖励不存在',
  ]);
  client.request('cs_get_activity_rank', { id: boss });
  expect(client.last('sc_activity_rank_info')).toMatchObject({ value: [3000] });
});

test('bosses one after the other: the last reward can still be taken, and ends it', () => {
  const { fight, claim, told } = start();
  expect([claim(stages, 1), fight(stages, undefined, false)]).toEqual(['关卡未通关', undefined]);
  expect(Array.from({ length: 6 }, () => fight(stages))).toEqual([...Array(5).fill(undefined), '已全部通关']);
  expect(told(stages)).toMatchObject({ data: [3, 3, 3, 3, 3], count: 0 });
  expect([5, 5, 1, 2, 3, 4].map((stage) => claim(stages, stage))).toEqual([
    undefined,
    '奖励已领取',
    ...Array(4).fill(undefined),
  ]);
  expect(told(stages)).toMatchObject({ data: [4, 4, 4, 4, 4], count: 5 });
});
