/*
 * Plays the activities through a test server and a connected client, and checks what can be
 * claimed, bought and paid, and what comes by itself later. The clock stands still until a test
 * moves it, so whole days and the end of an activity can be reached at once. Most checks put
 * several requests into one array: its elements run from left to right, so each sees what the ones
 * before it have done. Results are read from refusals, from the amount of ingots and from what was
 * pushed to the client.
 */
import { expect, test } from 'vitest';
import { packId } from '../../../sample/tables/payItems';
import type { ActivityInfo } from '../../../src/activity/data/ActivityBaseData';
import { GuideIndexDef } from '../../../src/ui/navigation/constants/GuideIndexDef';
import type { PushBody } from '../../game/feature';
import { itemCount } from '../../goods/bag';
import { createTestServer, mondayNoon, TestClient } from '../../testing';
import { amountOf, setMoney } from '../actor';
import { character } from '../character';
import { ingotsSpent, noteDeed } from '../deeds';
import { mailbox } from '../mail/box';
import { paid } from '../recharges';
import { campaign } from '../stage';
import { runs } from './calendar';

/**
 * The id of ingots as a currency, used for amounts and in expected rewards.
 */
const ingots = 2;
type Award = NonNullable<PushBody<'sc_activity_rewards'>>;

/**
 * Sets up a fresh server with one player, and gives short names to the requests and readings that
 * the tests share.
 */
function start() {
  // The server reads this variable through its clock function, so changing it moves time.
  let now = mondayNoon;
  const server = createTestServer({ now: () => now });
  const client = TestClient.enter(server, '刘备');
  const player = server.findPlayer('刘备')!;
  // One level below what the first pack needs for its refund.
  character(player).level = 39;
  const count = (name: string) => client.pushes.filter((push) => push.name === name).length;
  /** Whether the server did it. */
  const ask = (name: 'cs_get_activity_reward' | 'cs_get_activity_buy' | 'cs_recharge_normal', body: object) => {
    // A request counts as done if it adds no error to the pushes, so the number is taken before
    // and after it.
    const refusals = count('sc_error_code');
    client.request(name, body);
    return count('sc_error_code') === refusals;
  };
  return {
    client,
    player,
    ask,
    // Reports a payment directly, without the request a client would send.
    pay: (payId: number) => paid(player, payId),
    owned: () => amountOf(player, ingots),
    mails: () => mailbox(player).mails.filter(({ title }) => title === '每日特惠').length,
    claim: (id: number, index1: number) => ask('cs_get_activity_reward', { id, index1 }),
    buy: (id: number, index: number) => ask('cs_get_activity_buy', { id, index }),
    awards: (id: number) =>
      client.pushes.filter(({ name, body }) => name === 'sc_activity_rewards' && (body as { id: number }).id === id)
        .length,
    // The last news about an activity, since earlier pushes hold outdated states.
    told: (id: number) =>
      client.pushes
        .flatMap(({ body }) => (body as { activitys?: ActivityInfo[] })?.activitys ?? [])
        .findLast(({ baseData }) => baseData?.id === id),
    // Moves the clock and then ticks once, so a jump of 60 days does not tick on the days between.
    // With 0 it is only a tick.
    nextDay(days = 1) {
      now += days * 86_400_000;
      server.tick();
    },
  };
}

// A refund needs both the purchase and the level, and neither a second purchase nor a second
// refund goes through.
test('what a pack has cost comes back once, and only to who has bought it and come far enough', () => {
  const { player, buy, claim, owned } = start();
  setMoney(player, ingots, 500);
  expect([claim(104, 1), buy(104, 2), buy(104, 9), buy(104, 1), buy(104, 1), claim(104, 1)]).toEqual([
    false,
    false,
    false,
    true,
    false,
    false,
  ]);
  // The pack costs 98: 500 becomes 402, and the refund below makes it 500 again.
  expect(owned()).toBe(402);
  character(player).level = 40;
  expect([claim(104, 1), claim(104, 1), owned()]).toEqual([true, false, 500]);
});

// One recharge feeds two activities: the daily one starts again at 0 on the next day, while the
// other adds up days.
test('what was recharged today counts today, and for days in a row', () => {
  const { pay, claim, told, nextDay } = start();
  const [daily, days] = [221, 1501];
  expect([claim(daily, 1), claim(days, 4)]).toEqual([false, false]);
  pay(301);
  // A recharge of 30 reaches the first two tiers and not the third.
  expect(told(daily)).toMatchObject({ today: 1, count: 30, countlist: [{ count: 1 }, { count: 1 }, { count: 0 }] });
  expect([1, 2, 2, 3].map((tier) => claim(daily, tier))).toEqual([true, true, false, false]);
  // Rows 1 and 4 are satisfied by a single day. Rows 2 and 5 open on the third day below; row 2 is
  // still refused on the second.
  expect([1, 1, 2, 4, 7].map((row) => claim(days, row))).toEqual([true, false, false, true, false]);
  nextDay();
  expect(told(daily)).toMatchObject({ today: 2, countlist: [{ count: 0, rewardcnt: 0 }, {}, {}] });
  expect(claim(daily, 1)).toBe(false);
  pay(301);
  expect([claim(daily, 1), claim(days, 1), claim(days, 2)]).toEqual([true, false, false]);
  nextDay();
  pay(301);
  expect([claim(days, 2), claim(days, 2), claim(days, 5)]).toEqual([true, false, true]);
});

// Follows single packs and a bundle that exclude each other, through payments that are doubled,
// come too late or are left unclaimed.
test('a page sells its bundle or single packs; what was paid is never lost', () => {
  const { ask, pay, claim, told, owned, nextDay, mails } = start();
  const pack = (type: number) => packId(622, type);
  const [first, second, bundle] = [1, 2, 5];
  // Number 0 is what can be had without paying, once a day.
  expect([claim(622, 0), claim(622, 0), claim(622, first)]).toEqual([true, false, false]);
  // Measured after that gift, so the amounts below come from payments alone.
  const before = owned();
  pay(pack(first));
  pay(pack(first));
  // The second payment for the same pack brings no ingots; it is kept as another pack to take, as
  // the count of 2 below shows.
  expect([claim(622, first), owned() - before]).toEqual([true, 0]);
  // Only game masters buy without a cashier.
  expect(ask('cs_recharge_normal', { rechargeid: pack(first) })).toBe(false);
  // The bundle is excluded now: its price comes back as ingots.
  pay(pack(bundle));
  expect([claim(622, bundle), owned() - before]).toEqual([false, 400]);
  pay(pack(second));
  // The first entry belongs to number 0, so the packs begin at the second: one was paid twice and
  // taken once, the next paid once.
  expect(told(622)).toMatchObject({ status: 1, countlist: [{}, { count: 2, rewardcnt: 1 }, { count: 1 }, {}, {}, {}] });
  // Nobody has taken the last two on their day.
  nextDay();
  // The 60 above the 400 come from the packs left over. They were handed to the connected player,
  // hence no mail.
  expect([owned() - before, mails()]).toEqual([460, 0]);
  expect([claim(622, first), claim(622, second), claim(622, 0)]).toEqual([false, false, true]);
  nextDay();
  // A further day must not pay the same packs again.
  expect(owned() - before).toBe(460);
});

// Covers two rules: packs that depend on others, and packs of which choosing one shuts out the
// rest.
test('packs for money are taken as often as they were paid, some only after others', () => {
  const { pay, claim, told } = start();
  const [packs, choice] = [101, 811];
  // Hides the imported function of this name inside this test.
  const paid = (activity: number, type: number) => pay(packId(activity, type));
  const counts = (activity: number) => told(activity)?.countlist?.map(({ count }) => count);
  paid(packs, 3);
  // Pack 3 was paid, but the packs before it were not, so it stays closed.
  expect([claim(packs, 3), claim(packs, 1), claim(packs, 0), claim(packs, 0)]).toEqual([false, false, true, false]);
  for (const type of [2, 3, 3, 3]) paid(packs, type);
  // Pack 3 has been paid four times in all and counts only 2, which is also how often it can be
  // taken below.
  expect(counts(packs)).toEqual([0, 1, 2, 0]);
  expect([3, 3, 3, 2].map((type) => claim(packs, type))).toEqual([true, true, false, true]);
  for (const type of [4, 1, 4]) paid(choice, type);
  // Pack 4 was paid first: that excludes pack 1, and a second payment for it adds nothing.
  expect(counts(choice)).toEqual([0, 0, 0, 1]);
  expect([1, 4, 4].map((type) => claim(choice, type))).toEqual([false, true, false]);
});

// Uses one prize that occurs in several activities, so that its amount shows everything that was
// delivered.
test('packs that nobody has taken come by themselves when the activity is over', () => {
  const { player, pay, claim, nextDay } = start();
  const [packs, choice, gifts, prize] = [101, 811, 601, 1001010];
  const before = itemCount(player, prize);
  const owned = () => itemCount(player, prize) - before;
  for (const type of [4, 4]) pay(packId(packs, type));
  pay(packId(choice, 1));
  pay(packId(gifts, 2));
  // One of the two packs is taken by hand and brings 2. The other brings 2 later, the gift 1 and
  // the chosen pack 1, which makes six.
  expect([claim(packs, 4), owned()]).toEqual([true, 2]);
  // The first jump passes the end of the activities; the extra day shows that nothing is delivered
  // twice.
  for (const days of [60, 1]) {
    nextDay(days);
    // Six from packs, and one for a day with such a recharge.
    expect([claim(packs, 4), claim(choice, 1), owned()]).toEqual([false, false, 7]);
  }
});

test('what was paid for on a day and not taken comes by mail on the next one', () => {
  const { player, pay, claim, nextDay } = start();
  const [daily, card] = [221, 902];
  pay(card);
  // Tier 1 is taken and tier 3 is out of reach, so what the mail brings is tier 2.
  expect([claim(daily, 1), claim(daily, 3)]).toEqual([true, false]);
  nextDay();
  nextDay();
  const { rewards } = mailbox(player).mails.find(({ title }) => title === '每日累充')!;
  expect(rewards).toContainEqual({ type: 0, id: ingots, count: 100 });
  expect(rewards).toHaveLength(3);
});

test('the last day of an activity is paid once, the days after it are not', () => {
  const { player, pay, awards, nextDay } = start();
  // Counts both ways a reward may arrive, by mail or by push, so the test holds whichever is used.
  const sent = () => mailbox(player).mails.filter(({ title }) => title === '每日累充').length + awards(221);
  // From the first day, 59 more lead to the last of 60.
  nextDay(59);
  pay(902);
  nextDay();
  expect(sent()).toBe(1);
  // This payment falls after the end and must not add to the count.
  pay(902);
  nextDay();
  expect(sent()).toBe(1);
});

test('nobody is paid for an event that was over before he came', () => {
  const { player, awards, nextDay } = start();
  // Enough for the first two targets of that activity, for 5 and 20, so only its dates can explain
  // why nothing comes.
  campaign(player).stage = 30;
  nextDay(0);
  expect(awards(746)).toBe(0);
});

test('goals that were reached and not taken are paid when the activity is over, also to whoever is away', () => {
  const { client, player, pay, nextDay } = start();
  const [goals, card] = [741, 902];
  pay(card);
  // Lets the server notice the payment while the player is still connected.
  player.server.tick();
  client.close();
  nextDay(60);
  nextDay();
  // Enters again on each call, because the rewards are pushed to the player when he comes back.
  const rewardsOf = (id: number) => {
    const { pushes } = TestClient.enter(player.server, '刘备');
    const told = pushes.flatMap(({ name, body }) => (name === 'sc_activity_rewards' ? [body as Award] : []));
    return told.filter((award) => award.id === id).map(({ rewards }) => rewards);
  };
  // Exactly one target was reached, the recharge of 6, and this is its reward.
  expect(rewardsOf(goals)).toEqual([
    [
      { type: 0, id: ingots, count: 60 },
      { type: 1, id: 1001001, count: 1 },
    ],
  ]);
  // Entering a second time brings nothing, so the delivery was noted.
  expect(rewardsOf(goals)).toEqual([]);
});

test('tries that were paid and not used are drawn when the wheels are taken away', () => {
  const { pay, awards, nextDay } = start();
  const [wheels, card] = [1301, 902];
  pay(card);
  nextDay(60);
  nextDay();
  // The card's price is enough for the first two.
  expect(awards(wheels)).toBe(2);
});

test('a card is sold once and for some days; each of its days is paid on that day', () => {
  const { pay, claim, told, owned, nextDay } = start();
  const card = 902;
  // Ingots gained by one action; a refused claim shows up as 0.
  const gain = (act: () => void) => {
    const before = owned();
    act();
    return owned() - before;
  };
  const claimed = (...days: number[]) => days.map((day) => gain(() => claim(card, day)));
  expect(claimed(0, 1)).toEqual([0, 0]);
  expect(gain(() => pay(card))).toBe(0);
  // Whoever pays once more gets ingots.
  expect(gain(() => pay(card))).toBeGreaterThan(0);
  // Number 0 brings the 680 of the purchase once. Day 2 is too early, -1 is no day, and day 1 pays
  // its 100 once.
  expect(claimed(0, 0, 2, -1, 1, 1)).toEqual([680, 0, 0, 0, 100, 0]);
  nextDay(2);
  // It is the card's third day now: day 1 was taken, day 2 can no longer be claimed by hand, and
  // day 4 is still ahead.
  expect(claimed(1, 2, 4, 3, 3)).toEqual([0, 0, 0, 100, 0]);
  nextDay(58);
  // The activity is over, yet the buyer is still told of his card. The count of 1 is the day on
  // which he bought it.
  expect([...claimed(0, 7, 61), told(card)]).toMatchObject([0, 0, 0, { count: 1, rebateState: true, status: 1 }]);
});

test.each([
  ['the last day', 6, 7],
  ['the day after', 7, 0],
])('a card is sold for as many days as it has: on %s', (_case, days, bought) => {
  const { pay, claim, told, nextDay } = start();
  nextDay(days);
  pay(902);
  // After 6 days it is day 7, the last one on sale, and the count holds this day. One day later
  // the payment opens no card.
  expect([claim(902, 1), told(902)?.count]).toEqual([bought > 0, bought]);
});

test('numbers that no row has bring nothing, in any activity', () => {
  const { player, ask, owned } = start();
  // High level and plenty of ingots, so that neither of them is the reason for a refusal.
  character(player).level = 200;
  setMoney(player, ingots, 1e6);
  // Tries a negative number, a large one and one beyond signed 32 bits on every activity that
  // runs.
  const odd = [...runs(player.server).keys()].flatMap((id) => [-1, 99999, 2 ** 31].map((index) => ({ id, index })));
  for (const { id, index } of odd) {
    ask('cs_get_activity_reward', { id, index1: index, index2: -index });
    ask('cs_get_activity_buy', { id, index });
  }
  // Equality catches both a reward in ingots and a price that was taken.
  expect(owned()).toBe(1e6);
});

test('recruits and spent ingots count from the beginning of the activity', () => {
  const { player, buy, claim, told } = start();
  setMoney(player, ingots, 300);
  expect(claim(8002, 1)).toBe(false);
  // Buying the pack for 98 ingots counts as spending in the other activity.
  expect([buy(104, 1), told(8002)]).toMatchObject([true, { count: 98 }]);
  noteDeed(player, ingotsSpent, 2);
  // 98 and 2 make 100, which is enough for row 1, once, and not for row 2.
  expect([1, 1, 2].map((row) => claim(8002, row))).toEqual([true, false, false]);
});

test('a gift for a yuan is bought once, and its parts come with tasks; one for ten is offered each day', () => {
  const { player, pay, claim, told, nextDay } = start();
  const [whole, daily] = [301, 1901];
  expect([claim(whole, 1), claim(daily, 1)]).toEqual([false, false]);
  pay(2201);
  noteDeed(player, GuideIndexDef.GUIDE_60040, 5);
  // Part 1 comes with the purchase and part 3 with the five deeds; the task of part 2 is not done,
  // and there is no part 9.
  expect([1, 1, 2, 3, 9].map((part) => claim(whole, part))).toEqual([true, false, false, true, false]);
  expect(told(whole)).toMatchObject({ status: 1, checklist: [true, false, true, false] });

  pay(2202);
  // The next one is for tomorrow: what is paid now brings ingots.
  expect([claim(daily, 1), claim(daily, 1)]).toEqual([true, false]);
  pay(2202);
  // The second payment of the day has not opened the part for tomorrow.
  expect([claim(daily, 2), told(daily)]).toMatchObject([false, { today: 1, data: [4, 0, 0] }]);
  nextDay();
  pay(2202);
  expect([claim(daily, 2), told(daily)]).toMatchObject([true, { today: 2, data: [4, 4, 0] }]);
});

// The last row counts the other three targets, so it moves without a deed of its own.
test('the prize for three targets waits until all are reached', () => {
  const { player, claim, told } = start();
  const [targets, prize] = [95, 4];
  noteDeed(player, GuideIndexDef.GUIDE_60040, 5);
  noteDeed(player, GuideIndexDef.GUIDE_1052, 10);
  expect([claim(targets, 2), claim(targets, 3), claim(targets, prize)]).toEqual([true, false, false]);
  // Recruits and fights are reached and the stage is not, which makes 2 of the 3 needed.
  expect(told(targets)?.taskcond?.map(({ value }) => value)).toEqual([10, 5, 0, 2]);
  campaign(player).stage = 61;
  // The rewards of targets 1 and 3 are still untaken; the prize asks only that they are reached.
  expect([claim(targets, prize), claim(targets, prize)]).toEqual([true, false]);
});
