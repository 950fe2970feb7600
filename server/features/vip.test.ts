/*
 * Plays VIP levels, privileges and nobility through a test client and compares what comes back.
 * Each test calls `enter` for a server and player of its own, with 10,000 ingots and a clock that
 * moves when `wait` is called. Many checks go through `outcomeOf`, which turns a request into one
 * value: the text of its refusal, or the ingots it took. Requests within one array literal run
 * from left to right, so their order is part of the test.
 */
import { expect, test } from 'vitest';
import { createTestServer, TestClient } from '../testing';
import { amountOf, setMoney } from './actor';
import { character, nobilityOf } from './character';

const yuanbao = 2;

function enter() {
  let now = new Date(2027, 0, 6, 12).getTime();
  const server = createTestServer({ now: () => now, masters: ['tester'] });
  const client = TestClient.enter(server);
  const player = server.findPlayer('tester')!;
  setMoney(player, yuanbao, 10_000);
  /** What the player is refused with, and what it has cost. */
  const outcomeOf = (request: () => unknown) => {
    const before = amountOf(player, yuanbao);
    // The result is dropped: this clears refusals of earlier requests, so that the first one below
    // belongs to this request.
    client.refusals();
    request();
    // A gain comes out negative: 10,000 before and 10,040 after give -40.
    return client.refusals()[0] ?? before - amountOf(player, yuanbao);
  };
  const last = (name: string) => client.pushes.findLast((push) => push.name === name)?.body;
  const command = (text: string) => client.command(text);
  return { client, player, server, last, command, outcomeOf, wait: (days: number) => (now += days * 86_400_000) };
}

test('VIP gifts and rewards are for those who have the level, once', () => {
  const { client, command, last, outcomeOf, wait } = enter();
  const buy = (vipLv: number) => outcomeOf(() => client.request('cs_vip_buy_gifts', { vipLv }));
  const claim = () => outcomeOf(() => client.request('cs_vip_get_awards'));
  // Level 0 has no row of rewards, and 99 no gift, which is noticed before the level is compared.
  expect([buy(1), claim(), buy(99)]).toEqual(['vip等级不足', 'vip等级不足', '商品不存在']);
  command('vip 2');
  expect([buy(2), buy(2), buy(3), claim(), claim()]).toEqual([
    200,
    '购买次数已达上限',
    'vip等级不足',
    -40,
    '奖励已领取',
  ]);
  // Bit 2 stands for the gift of level 2, and `state` 1 for a reward already taken today.
  expect(last('sc_vip_update_data')).toMatchObject({ lv: 2, state: 1, vipBuyGiftState: 0b100 });
  wait(1);
  expect(claim()).toBe(-40);
});

test('a level is activated in its turn, once all its targets were claimed', () => {
  const { client, command, last, player, outcomeOf } = enter();
  const activate = (type: number) => outcomeOf(() => client.request('cs_artifact_active', { type }));
  const claim = (targetid: number) => outcomeOf(() => client.request('cs_artifact_got_reward', { type: 1, targetid }));
  // One text covers different reasons: 1001 not reached, 7 not in the table, level 1 with targets
  // left, level 2 out of turn and 99 unknown.
  expect([claim(1001), claim(7), activate(1), activate(2), activate(99)]).toEqual(Array(5).fill('目标未达成'));
  command('stage 6');
  expect([claim(1001), claim(1001), activate(1)]).toEqual([-20, '奖励已领取', '目标未达成']);
  expect(character(player).vip).toBe(0);
  expect([outcomeOf(() => client.request('cs_vip_active_awards')), character(player).vip]).toEqual([300, 1]);
  expect(last('sc_artifact_active_update')).toEqual({ type: 1, active: true });
  expect(outcomeOf(() => client.request('cs_vip_active_awards'))).toBe('VIP已激活');
});

test('privileges are sold while they do not run, each for its kind of money', () => {
  const { client, command, last, server, outcomeOf, wait } = enter();
  const buy = (id: number) => outcomeOf(() => client.request('cs_vip_spec_gift_buy', { id }));
  expect([buy(3), buy(3), buy(1), buy(99)]).toEqual([500, '特权已激活', '商品不存在', '商品不存在']);
  expect(last('sc_vip_spec_gift_update')).toEqual({ data: { id: 3, time: server.time + 7 * 86_400 } });
  // The clock now stands exactly on the end second, which already counts as over.
  wait(7);
  expect(buy(3)).toBe(500);
  command('buy 1103');
  expect(last('sc_vip_spec_gift_update')).toEqual({ data: { id: 4, time: -1 } });
  // Whoever pays a second time gets ingots for it.
  expect(outcomeOf(() => command('buy 1103'))).toBe(-980);
  const daily = () => outcomeOf(() => client.request('cs_vip_get_other_awards', { lv: 0 }));
  expect([daily(), daily()]).toEqual([-20, '已领取']);
});

test('with its privilege the field brings half as much again of everything', () => {
  const { client, command } = enter();
  const earn = () => {
    command('idle 120');
    client.request('cs_raid_chapter_offline_reward');
    return client.last('sc_raid_chapter_offline_reward')!.rewards!.map(({ count = 0 }) => count);
  };
  // Far enough for two hours to bring no other level.
  command('level 60');
  // Measured before the privilege starts, as the later haul is compared with it. Each count is
  // rounded down by itself, so 5 would become 7.
  const usual = earn();
  command('privilege 2 30');
  expect(earn()).toEqual(usual.map((count) => Math.floor(1.5 * count)));
});

test('nobility comes with recharges, and opens its packs and the gift of the day', () => {
  const { client, command, last, player, outcomeOf } = enter();
  const buy = (index: number) => outcomeOf(() => client.request('cs_shop_recharge_buy', { index }));
  const take = (index: number) => outcomeOf(() => client.request('cs_shop_take_reward', { index }));
  expect([nobilityOf(player.actor), buy(0), buy(0), buy(1)]).toEqual([0, 100, '购买次数已达上限', '贵族等级不足']);
  command('recharge 30');
  expect([nobilityOf(player.actor), last('sc_nobility_level'), buy(2), buy(3)]).toEqual([
    2,
    { level: 2 },
    300,
    '贵族等级不足',
  ]);
  // The index has to be the present level: at 2, asking for 1 fails on the level, while 2 gets as
  // far as the card.
  expect([take(1), take(2)]).toEqual(['贵族等级不足', '请先激活至尊月卡']);
  // The card costs 328 yuan, which bring three more levels.
  command('buy 1201');
  // Paying does not start this card; the request does, once enough was recharged since the last
  // one.
  client.request('cs_welfare_active_month_card', { type: 2 });
  expect([take(5), take(5)]).toEqual([-60, '奖励已领取']);
});
