import { expect, test } from 'vitest';
import { MoneyConst } from '../../src/core/money/MoneyConst';
import { arenaRankType } from '../../src/events/achievements/achievementRules';
import { createTestServer, TestClient } from '../testing';
import { amountOf } from './actor';
import { standing } from './arena/standing';
import { guildOf } from './guild/own';

const inGuild = 29;

test('rewards come once and only for what was reached, also if it was lost again', () => {
  const server = createTestServer();
  const client = TestClient.enter(server);
  const player = server.findPlayer('tester')!;
  const gain = (send: () => void) => {
    const before = amountOf(player, MoneyConst.yuanbao);
    send();
    return amountOf(player, MoneyConst.yuanbao) - before;
  };
  const take = (achType: number, achId: number) => () =>
    void client.request('cs_achievement_reward', { achType, achId, recType: 1 });
  const takeLevel = (level: number) => () => void client.request('cs_achievement_level_reward', { level });

  expect([take(1, 1), take(arenaRankType, 1), take(1, 99), take(99, 1), takeLevel(2), takeLevel(0)].map(gain)).toEqual([
    0, 0, 0, 0, 0, 0,
  ]);
  expect([takeLevel(1), takeLevel(1)].map(gain)).toEqual([50, 0]);
  Object.assign(standing(player), { best: 1, place: 4000 });
  expect([take(arenaRankType, 1), take(arenaRankType, 1)].map(gain)).toEqual([20, 0]);
  guildOf(player).id = 1;
  client.request('cs_send_heart_beat');
  guildOf(player).id = 0;
  expect([take(inGuild, 1), take(inGuild, 1)].map(gain)).toEqual([20, 0]);
});
