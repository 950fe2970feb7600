/*
 * Plays the ladders through a test client against a real server object, from the first refusals to
 * the top of a tower. Each test starts with a fresh server and a player of level 60. Battles are
 * not fought out: `end` settles them with the wanted result, and the tests then compare refusals
 * and the last pushed state.
 */
import { beforeEach, expect, it } from 'vitest';
import { floors, ladders, lastFloor } from '../../../../sample/dungeons/ladders';
import { HeavenfbRewardConfig } from '../../../../sample/tables/ladders';
import { battleOf } from '../../../battle/hall';
import type { PushBody } from '../../../game/feature';
import type { GameServer } from '../../../game/GameServer';
import { createTestServer, TestClient } from '../../../testing';

let server: GameServer;
let client: TestClient;

beforeEach(() => {
  server = createTestServer({ masters: ['tester'] });
  client = TestClient.enter(server);
  client.command('level 60');
});

/** Ends the present battle, and leaves it with what it gave. */
function end(isWin = true): PushBody<'sc_raid_chapter_boss_result'> | undefined {
  battleOf(server.findPlayer('tester')!)!.end(isWin);
  client.request('cs_raid_get_boss_reward');
  // The player has to leave before the next fight, since entering from another battle is refused.
  client.request('cs_raid_exit_raid');
  return client.last('sc_raid_chapter_boss_result');
}

it('passes are taken one after the other; each earns a draw, and some a big reward', () => {
  const join = () => client.request('cs_fuben_join', { fubenType: 4 });
  const draw = () => client.request('cs_fuben_sweep', { fubenType: 2 });
  // No floor is passed yet, so this draw is refused; the lost battle after it leaves the layer at
  // 0.
  draw();
  join();
  end(false);
  expect([client.refusals(), client.last('sc_fuben_heavenFb_info')]).toEqual([
    ['次数不足'],
    { layer: 0, totalDrawCount: 0 },
  ]);
  for (let floor = 1; floor <= 10; floor++) {
    join();
    expect(end()?.rewards?.length).toBeGreaterThan(0);
  }
  // Sectors already drawn are left out, so ten draws hit each sector once. The order is random,
  // hence the sorting.
  const sectors = Array.from({ length: 10 }, () => draw()?.index);
  expect([...sectors].sort((one, other) => one! - other!)).toEqual([1, 2, 3, 4, 5, 6, 7, 8, 9, 10]);
  // Draws and top are both 10 here, so the eleventh draw is refused.
  draw();
  // Floor 4 has no extra reward, 5 is paid once and refused the second time, and 15 lies above the
  // top of 10.
  for (const fubenNo of [4, 5, 5, 15]) client.request('cs_fuben_heaven_reward', { fubenNo });
  expect(client.refusals()).toEqual(['次数不足', '没有奖励了', '已领取', '未达到条件']);
  expect(client.last('sc_fuben_heavenFb_info')).toMatchObject({ layer: 10, totalDrawCount: 10 });
  expect(client.last('sc_fuben_heavenFb_reward')).toEqual({ rewardNo: [5] });
  // Every floor has its draw.
  expect(Object.keys(HeavenfbRewardConfig)).toHaveLength(lastFloor / 10);
});

it('levels of the drill can be fought again and swept, with what they give each day', () => {
  const join = (fubenNo: number) => client.request('cs_fuben_join', { fubenType: 2, fubenNo });
  client.request('cs_fuben_sweep', { fubenType: 1 });
  join(2);
  expect(client.refusals()).toEqual(['尚未通关，无法扫荡', '需通关前一关']);
  const spoils = [1, 1].map((level) => {
    join(level);
    return end()?.rewards?.length;
  });
  // The first victory brings the first award and the daily one together, the second a single entry
  // of coins.
  expect(spoils).toEqual([5, 1]);
  // Three sweeps are granted a day, so just the fourth is refused.
  for (let time = 0; time < 4; time++) client.request('cs_fuben_sweep', { fubenType: 1 });
  expect([client.refusals(), client.last('sc_fuben_treasuremap_info')]).toEqual([
    ['扫荡次数不足'],
    { data: [{ fubenNo: 1, todayNum: 1, star: 1 }], sweepcnt: 0 },
  ]);
});

it('a tower leads to its top, with a reward for milestones, a ranking, and books to try out', () => {
  client.request('cs_dunshutower_rank');
  expect(client.last('sc_dunshutower_rank')).toEqual({ myrank: 0 });
  // Book 9 does not exist, so the last info still shows 0; book 1 is then lent and shown.
  const books = [9, 1].map((id) => {
    client.request('cs_dunshutower_experience', { id });
    return client.last('sc_dunshutower_info')?.dunshuid;
  });
  expect([books, client.refusals()]).toEqual([[0, 1], ['没有这本遁书']]);
  const powers = floors.map(() => {
    // The info describes the holder of the next floor, so it has to be read before the fight.
    const { enemy } = client.last('sc_dunshutower_info')!;
    client.request('cs_dunshutower_fight');
    end();
    return enemy!.power!;
  });
  expect(powers.at(-1)).toBeGreaterThan(5 * powers[0]!);
  client.request('cs_dunshutower_fight');
  expect(client.refusals()).toEqual(['已通关全部层数']);
  expect(client.request('cs_dunshutower_targetAward', { id: 5 })).toEqual({ ret: true });
  client.request('cs_dunshutower_info');
  const { id, maxlayer, stagerwards, dunshuid, times } = client.last('sc_dunshutower_info')!;
  // The id is the next floor, thus 31 at top 30. The borrowed book is gone because its five tries
  // were used up in the first five battles.
  expect([id, maxlayer, stagerwards, dunshuid, times]).toEqual([31, 30, [1, 0, 0, 0, 0, 0], 0, 0]);
  expect(client.last('sc_transfertower_info')).toMatchObject({ id: 1, maxlayer: 0 });
});

it('nobody enters before his time, or from another battle', () => {
  const enter = () => {
    client.request('cs_fuben_join', { fubenType: 2, fubenNo: 1 });
    client.request('cs_fuben_join', { fubenType: 4 });
    client.request('cs_dunshutower_fight');
    client.request('cs_transfertower_fight');
  };
  client.command('level 1');
  enter();
  expect(client.refusals()).toEqual(ladders.map(({ level }) => `${level}级开启`));
  client.command('level 60');
  enter();
  // The first request gets into a battle, and the other three are refused because of it.
  expect(client.refusals()).toEqual(Array(3).fill('副本战斗中...'));
});
