import { expect, test } from 'vitest';
import { insaneDrawCardConfig } from '../../sample/tables/tenDraws';
import { itemCount } from '../goods/bag';
import { createTestServer, TestClient } from '../testing';

test('each gear gives three draws, which the player gets once at its level', () => {
  const server = createTestServer({ masters: ['a'] });
  const client = TestClient.enter(server, 'a');
  const player = server.findPlayer('a')!;
  const told = () => client.last('sc_crazyTenCompanies_init') ?? {};
  const ask = (name: 'draw' | 'reward', id: number) => {
    client.pushes.length = 0;
    client.request(`cs_crazyTenCompanies_${name}`, { id });
    const { gear, rewards = [] } = told();
    return client.last('sc_error_code')?.msg ?? [gear, ...rewards.map(({ reward = [] }) => reward.length)];
  };
  const reach = (level: number) => client.command(`level ${level}`);
  expect(ask('draw', 1)).toMatch('开启');
  const level = insaneDrawCardConfig[1]!.level!;
  reach(level - 1);
  expect([ask('draw', 1), ask('draw', 1), ask('draw', 4)]).toEqual([[1, 10], '已经抽取过了', '参数错误']);
  expect([ask('reward', 1), ask('reward', 2)]).toEqual(['等级不足', '没有可领取的奖励']);
  for (const id of [2, 3]) ask('draw', id);
  reach(level);
  const [{ reward: drawn = [] } = {}] = told().rewards ?? [];
  expect([ask('reward', 1), ask('reward', 1), ask('draw', 1)]).toEqual([
    [1, 0, 10, 10],
    '没有可领取的奖励',
    '已经抽取过了',
  ]);
  expect(drawn.filter(({ id = 0 }) => itemCount(player, id))).toHaveLength(10);
  expect([ask('reward', 2), ask('reward', 3)]).toEqual([[1, 0, 0, 10], [2]]);
});
