/*
 * Tests the battle pass through a client connected to a fresh test server for each test. Commands
 * move the level, the day and purchases; requests claim rewards; the messages pushed back are then
 * compared. A few tests set state on the server's player directly, where playing up to it would
 * take long. Seasons are ended by moving 28 days on.
 */
import { beforeEach, expect, test } from 'vitest';
import { OrderLevelConfig } from '../../../sample/tables/battlePass';
import { groupbuyOrderConfig } from '../../../sample/tables/funds';
import { MoneyConst } from '../../../src/core/money/MoneyConst';
import { sumUp } from '../../goods/trade';
import { createTestServer, TestClient } from '../../testing';
import { heaven } from '../dungeons/ladders/progress';
import { mailbox } from '../mail/box';
import { ownPass } from './own';

let client: TestClient;
beforeEach(() => {
  client = TestClient.enter(createTestServer({ masters: ['tester'] }));
});

const command = (cmd: string) => client.command(cmd);
/**
 * Counts error messages before and after the act, so refusals from earlier steps do not matter. It
 * does not tell which refusal it was.
 */
const refused = (act: () => unknown) => {
  const refusals = () => client.pushes.filter(({ name }) => name === 'sc_error_code').length;
  const before = refusals();
  act();
  return refusals() > before;
};
/**
 * The balance as the client was last told, not as the server holds it. Before the first such
 * message it is undefined, so a test needs one before it compares.
 */
const ingots = () =>
  client.pushes
    .flatMap(({ name, body }) => {
      const { type, value = 0 } = body as { type?: number; value?: number };
      return name === 'gold_change' && type === MoneyConst.yuanbao ? [value] : [];
    })
    .at(-1)!;
const base = () => client.last('sc_order_update_base_info')!;
const claimAll = () => client.request('cs_order_got_lv_reward', { type: 2, level: 0 });

test('rewards of levels are given once, those of buyers after the purchase, which counts once', () => {
  command('pass 3');
  expect(claimAll()).toEqual({ ret: true, lvreward: [1, 2, 3] });
  expect(refused(claimAll)).toBe(true);
  command('buy 2101');
  expect(base()).toMatchObject({ level: 3, rgtype: 1 });
  // The levels were claimed before the purchase, yet the reply names them under lvreward again,
  // now beside those for buyers.
  expect(claimAll()).toEqual({ ret: true, lvreward: [1, 2, 3], adreward: [1, 2, 3] });
  const before = ingots();
  command('buy 2101');
  // What cannot be bought twice is paid back in ingots.
  expect(ingots()).toBe(before + 680);
});

test('levels are bought for the price of each step, and none beyond the last or below the own one', () => {
  const buy = (level: number) => client.request('cs_order_one_key_levelup', { level });
  command('money 2 1');
  const before = ingots();
  buy(3);
  // Going from level 1 to 3 takes two steps, 115 ingots together.
  expect([base().level, ingots()]).toEqual([3, before - 55 - 60]);
  // Level 3 is the one already reached, 1 lies below it, and -5 is no level at all.
  for (const level of [3, 1, 40, 41, -5]) expect(refused(() => buy(level))).toBe(true);
});

test('what the player does counts for tasks, whose rewards raise the pass once', () => {
  const claim = (type: number, taskid: number) => client.request('cs_order_got_task_reward', { type, taskid });
  expect(refused(() => claim(1, 103))).toBe(true);
  client.request('cs_luck_draw', { lucktype: 2, drawcnt: 1 });
  const told = client.pushes.filter(({ name }) => name === 'sc_order_update_tasks').map(({ body }) => body);
  // One draw moves two tasks: the daily one is complete and can be claimed, the weekly one has
  // only progressed.
  expect(told[0]).toMatchObject({ tasktype: 1, tasklist: [{ taskid: 103, value: 1, status: 2 }] });
  expect(told[1]).toMatchObject({ tasktype: 2, tasklist: [{ taskid: 203, value: 1, status: 1 }] });
  claim(1, 103);
  expect(base()).toMatchObject({ level: 1, curexp: 50 });
  expect(refused(() => claim(1, 103))).toBe(true);
  command('day 1');
  // A new day clears the daily task, while the weekly one keeps its value of 1.
  expect(client.last('sc_order_base_info')!.dailytasks![2]).toEqual({ taskid: 103, value: 0, status: 1 });
  expect(client.last('sc_order_base_info')!.weektasks![2]).toMatchObject({ value: 1 });
  command('day 28');
  expect(client.last('sc_order_base_info')).toMatchObject({ level: 1, curexp: 0, rgtype: 0 });
});

test('what was reached and not taken comes by mail when the season is over, once', () => {
  const player = client.server.findPlayer('tester')!;
  const gifts = () =>
    mailbox(player)
      .mails.filter(({ title }) => title === '战令奖励补发')
      .map(({ rewards }) => rewards);
  command('day 28');
  expect(gifts()).toEqual([]);
  command('pass 3');
  // Claiming before the purchase leaves only the buyers' rewards of levels 1 to 3 open, so the
  // mail must hold those and not the free ones.
  claimAll();
  command('buy 2101');
  command('day 28');
  const ofBuyers = [1, 2, 3].flatMap((level) => OrderLevelConfig[level]!.highreward!);
  // Buyers have a share in what all have bought by then.
  const shares = groupbuyOrderConfig[1]!.flatMap(({ reward, highreward }) => [...reward, ...highreward]);
  // Expects a single mail with equal goods added together, not one for each level.
  expect(gifts()).toEqual([sumUp([...shares, ...ofBuyers])]);
  // A further season in which nothing was reached must add no second mail.
  command('day 28');
  expect(gifts()).toHaveLength(1);
});

test('the greater offer opens both passes; a floor gives what it has once', () => {
  command('buy 2102');
  expect(base().rgtype).toBe(2);
  expect(client.last('sc_order_update_ordinary')).toMatchObject({ type: 1, rgtype: 1 });
  // Refused because no floor has been cleared yet, although the pass is open.
  expect(refused(() => client.request('cs_order_got_ordinary_reward', { type: 1, id: 0, status: 0 }))).toBe(true);
});

test('buyers get experience once a day, and none when no level is left', () => {
  const takeExp = () => client.request('cs_order_got_daily_exp');
  expect(refused(takeExp)).toBe(true);
  command('buy 2101');
  expect(refused(takeExp)).toBe(false);
  expect(base()).toMatchObject({ curexp: 100, dailyexp: 1 });
  expect(refused(takeExp)).toBe(true);
  command('day 1');
  command('pass 40');
  expect(refused(takeExp)).toBe(true);
  // The new day set dailyexp back to 0, and the refused attempt must not count as taken.
  expect(base()).toMatchObject({ level: 40, dailyexp: 0 });
});

test('a new season begins with an empty ranking, also of those who are away', () => {
  const other = TestClient.enter(client.server, 'other');
  const ranked = () => {
    client.request('cs_rank_req', { type: 30 });
    return client.last('sc_rank_data')!.datas?.map(({ name, lv }) => [name, lv]) ?? [];
  };
  ownPass(client.server.findPlayer('other')!).level = 5;
  // Leaves before the ranking is asked for, so both the ranking and its reset have to reach
  // players who are away.
  other.close();
  expect(ranked()).toEqual([['other', 5]]);
  command('day 28');
  expect(ranked()).toEqual([]);
});

test('each cleared floor gives its free reward once, and that of buyers once it was bought', () => {
  const claim = () => client.request('cs_order_got_ordinary_reward', { type: 1, id: 0, status: 0 });
  heaven(client.server.findPlayer('tester')!).top = 2;
  const rows = () =>
    client
      .last('sc_order_update_ordinary')!
      .data!.slice(0, 3)
      .map(({ status }) => status);
  claim();
  // Two floors are cleared, so the third row stays 0. A status of 1 means the free reward is
  // taken; it becomes 3 once the buyers' one is taken too.
  expect(rows()).toEqual([1, 1, 0]);
  expect(refused(claim)).toBe(true);
  command('buy 2102');
  command('money 2 1');
  // Read after the purchase, so that the difference holds only what the claim gives: 135 ingots
  // for two floors.
  const before = ingots();
  claim();
  // Two floors: no second free reward, which is coins.
  expect([rows(), ingots() - before]).toEqual([[3, 3, 0], 60 + 75]);
  expect(refused(claim)).toBe(true);
});
