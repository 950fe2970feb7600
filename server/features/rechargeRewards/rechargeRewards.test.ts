/*
 * Plays the recharge rewards through a test client on a server of its own for each test. Payments
 * and the passing of days are made by commands, claims by the requests a client would send. A
 * claim that succeeds yields undefined and a refused one its message, so the order within each
 * list of claims is part of what is tested.
 */
import { expect, test } from 'vitest';
import { invitation } from '../../../sample/items/payGifts';
import { DayRechargeConfig } from '../../../sample/tables/rechargeRewards';
import { itemCount } from '../../goods/bag';
import { sumUp } from '../../goods/trade';
import { createTestServer, TestClient } from '../../testing';
import { mailbox } from '../mail/box';

const invitationPack = 2214;
const recruiting = 1001001;

function enter() {
  // Months count from 0, so this is noon on the first of May. A fixed clock keeps the tests
  // independent of the day they run on.
  const server = createTestServer({ masters: ['tester'], now: () => new Date(2026, 4, 1, 12).getTime() });
  const client = TestClient.enter(server);
  const player = server.findPlayer('tester')!;
  const command = (cmd: string) => client.command(cmd);
  const ask: TestClient['refusalOf'] = (name, body) => client.refusalOf(name, body);
  return { server, client, player, command, ask };
}

test('a payment takes the gifts up to its amount; each of their days is paid once, from its day on', () => {
  const { client, command, ask } = enter();
  // `index` is the gift's id, `daycnt` the place of the day in its list, counted from 1.
  const take = (index: number, daycnt: number) => ask('cs_recharge_got_max_login_reward', { index, daycnt });
  const records = () => client.last('sc_recharge_max_login_reward')?.loginreward?.map(({ daycnt }) => daycnt);
  // Nothing is pushed before the first payment, hence no records yet.
  expect([records(), take(1, 1)]).toEqual([undefined, '尚未购买！']);
  command('recharge 30');
  // 30 reaches the first two of four gifts; the others are listed with 0 days, since they can
  // still be paid for.
  expect(records()).toEqual([1, 1, 0, 0]);
  expect([take(3, 1), take(1, 1), take(1, 1), take(1, 2), take(1, 4)]).toEqual([
    '尚未购买！',
    undefined,
    '奖励已领取',
    '登录第2天可领取',
    '奖励不存在',
  ]);
  command('day 1');
  command('recharge 100');
  // The new day raises the two older gifts to 2, and the payment of 100 then opens the third at 1.
  expect(records()).toEqual([2, 2, 1, 0]);
  expect([take(1, 2), take(1, 3)]).toEqual([undefined, '登录第3天可领取']);
  // Days 1 and 2 of the first gift set bits 1 and 2; bit 0 stays empty.
  expect(client.last('sc_recharge_max_login_reward')?.loginreward?.[0]?.reward).toBe(0b110);
});

test('sums of all recharges, and days with one, are rewarded once', () => {
  const { client, command, ask } = enter();
  command('recharge 6');
  command('recharge 24');
  const sum = (id: number) => ask('cs_recharge_first_reward', { id });
  // The two payments of 6 and 24 count together, which makes 30.
  expect([sum(2), sum(2), sum(3), sum(99)]).toEqual([undefined, '奖励已领取', '累计充值不足', '奖励不存在']);
  expect(client.last('sc_recharge_first_info')).toEqual({ firstreward: [2] });

  const days = (index: number) => ask('cs_welfare_got_recharge_day_count', { index });
  command('day 1');
  // Too little for the day to count.
  command('recharge 3');
  // Only the first day counts so far. The second 3 brings today to 6, and with it the count to 2.
  expect([days(1), days(1), days(2)]).toEqual([undefined, '奖励已领取', '充值天数不足']);
  command('recharge 3');
  expect([days(2), client.last('sc_welfare_info')]).toMatchObject([
    undefined,
    { rechargedaycnt: 2, rechargedayflag: 6 },
  ]);
  command('day 6');
  expect(days(3)).toBe('活动已结束');
  command('recharge 1000');
  // The 1000 came after the first days, whose sum alone counts here, so the claim is still short.
  expect(sum(3)).toBe('累计充值不足');
});

test('the first recharge of a day is rewarded on each day, many days only on the one that completes them', () => {
  const { client, player, command, ask } = enter();
  const first = () => ask('cs_recharge_got_daily_recharge_reward');
  const combo = () => ask('cs_welfare_daily_recharge_reward', { id: 1, optype: 0 });
  const today = () => ask('cs_welfare_daily_recharge_reward', { id: 1, optype: 1 });
  expect([first(), combo(), today()]).toEqual(['今日充值不足', '没有可领取奖励', '今日充值不足']);
  command('recharge 6');
  expect(client.last('sc_recharge_dailyrechare')).toMatchObject({ dailyrechareyb: 60, dailyrecharerec: 0 });
  expect([first(), first(), today(), today()]).toEqual([undefined, '奖励已领取', undefined, '奖励已领取']);
  expect([combo(), combo()]).toEqual([undefined, '奖励已领取']);
  // `dayreward` 2 means that today's was taken, `reward` 1 that the one for this count of days
  // was.
  expect(client.last('sc_welfare_info')?.dailyrginfos?.[0]).toEqual({ daycnt: 1, dayreward: 2, reward: 1 });
  command('day 1');
  command('recharge 6');
  // The daily reward is open again, but two days complete nothing in this row.
  expect([first(), combo()]).toEqual([undefined, '没有可领取奖励']);
  // What he has not taken comes by mail, once.
  command('day 1');
  // Nothing was recharged on the day that ends here, so a second mail would mean that the first
  // was sent twice.
  command('day 1');
  const late = mailbox(player).mails.filter(({ title }) => title === '每日充值奖励补发');
  expect(late.map(({ rewards }) => rewards)).toEqual([sumUp(DayRechargeConfig[1]!.reward)]);
});

test('a gift of the bag is good for one purchase; who has none gets ingots for his money', () => {
  const { player, command } = enter();
  command(`item ${invitation} 1`);
  const before = itemCount(player, recruiting);
  command(`buy ${invitationPack}`);
  command(`buy ${invitationPack}`);
  // The first purchase uses up the invitation and brings 5; the second finds none in the bag and
  // adds no more.
  expect([itemCount(player, invitation), itemCount(player, recruiting) - before]).toEqual([0, 5]);
});
