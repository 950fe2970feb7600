import { expect, test } from 'vitest';
import { MoneyConst } from '../../src/core/money/MoneyConst';
import { arenaRankType } from '../../src/events/achievements/achievementRules';
import { createTestServer, TestClient } from '../testing';
import { amountOf } from './actor';
import { standing } from './arena/standing';

test('rewards come once and only for what was reached; a place in the arena that was lost again counts', () => {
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
});
