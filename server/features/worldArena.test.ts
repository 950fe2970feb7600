import { expect, test } from 'vitest';
import { worldArena } from '../../sample/dungeons/worldArena';
import { txwhBaseConfig, txwhRankReward2Config } from '../../sample/tables/worldArena';
import { ActNoticeType } from '../../src/activity/constants/ActNoticeType';
import { MoneyConst } from '../../src/core/money/MoneyConst';
import { bandsAround } from '../../src/shared/ranks/rankBands';
import { battleOf } from '../battle/hall';
import { createTestServer, TestClient } from '../testing';
import { amountOf } from './actor';
import { character } from './character';
import { mailbox } from './mail/box';
import { announce } from './schedule';

test('matches are fought while the arena is open; boxes and places are rewarded once, and each day begins anew', () => {
  let now = new Date(2027, 0, 6, 12).getTime();
  const server = createTestServer({ now: () => now });
  const client = TestClient.enter(server, '刘备');
  const player = server.findPlayer('刘备')!;
  const merit = () => amountOf(player, MoneyConst.ArenaKing);
  const refusal = () => (client.last('sc_error_code') as { msg?: string }).msg;
  character(player).level = worldArena.level;
  client.request('cs_arenaworld_match');
  expect(refusal()).toBe('活动已结束');

  announce(server, ActNoticeType.txwh, server.time, server.time + 3600);
  server.tick();
  client.request('cs_arenaworld_fight');
  expect(refusal()).toBe('请先匹配对手');
  for (let match = 0; match < 10; match++) {
    client.request('cs_arenaworld_match');
    client.request('cs_arenaworld_fight');
    battleOf(player)!.end(true);
    client.request('cs_raid_exit_raid');
  }
  client.request('cs_arenaworld_match');
  expect([refusal(), client.last('sc_arenaworld_info')]).toMatchObject([
    '匹配次数不足',
    { win: 10, score: 380, rank: 1, targets: [{ name: '刘备' }, {}, {}] },
  ]);

  const before = merit();
  const meritIn = (box: number) => txwhBaseConfig.case[box]!.find(({ id }) => id === MoneyConst.ArenaKing)!.count;
  for (const index of [3, 2, 2, 1]) client.request('cs_arenaworld_stage_reward', { index });
  expect([merit() - before, refusal()]).toEqual([meritIn(5) + meritIn(10), '已领取']);

  now += 24 * 3_600_000;
  server.tick();
  const { rankReward } = bandsAround(1, txwhRankReward2Config).own!;
  expect([mailbox(player).mails.map(({ rewards }) => rewards), client.last('sc_arenaworld_stage_rewards')]).toEqual([
    [rankReward],
    { challenge: 0, reward: 0 },
  ]);
  client.request('cs_arenaworld_rank');
  expect(client.last('sc_arenaworld_rank_list')!.list!.some(({ name }) => name === '刘备')).toBe(false);
});
