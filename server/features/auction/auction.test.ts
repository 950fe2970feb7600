/*
 * Tests the auction house with one seller and two buyers on a server whose clock the tests move.
 * Each test opens a house of its own, puts goods up directly and then bids or buys through the
 * clients' requests, reading back either the refusal or the new price. Money is followed through
 * purses, mails and quotas, and the last test checks over many mixed requests that the sums stay
 * the same.
 */
import { expect, test } from 'vitest';
import { itemCount } from '../../goods/bag';
import { createTestServer, mondayNoon, TestClient } from '../../testing';
import { setMoney } from '../actor';
import { character } from '../character';
import { countDeeds, ingotsSpent } from '../deeds';
import { mailbox } from '../mail/box';
import { offerDrop } from './drops';
import { dealsIn, listingsIn, putUp } from './house';
import { quotaOf } from './quota';

/**
 * Both prices are for a single piece; a lot of five costs five times as much.
 */
const [tokens, start, fixed] = [1001011, 140, 280];

/** A seller and two buyers, who may spend so many ingots. */
function openHouse(quota = 1000) {
  let now = mondayNoon;
  const server = createTestServer({ now: () => now, masters: ['a', 'b', 'c'] });
  const [seller, first, second] = ['a', 'b', 'c'].map((account) => {
    const client = TestClient.enter(server, account);
    const command = (cmd: string) => client.command(cmd);
    command('level 60');
    command(`recharge ${quota / 50}`);
    command('money 2 5000');
    const player = server.findPlayer(account)!;
    // Returns the text of the refusal if there is one, or else the price after the bid or
    // purchase. Earlier pushes are dropped first, since an old refusal would otherwise be taken
    // for the answer.
    const ask = (name: 'offer' | 'buy', id: number, guildid = 0) => {
      client.pushes.length = 0;
      client.request(`cs_auction_${name}`, { id, guildid });
      return client.last('sc_error_code')?.msg ?? client.last('sc_auction_update')?.item?.price;
    };
    const mails = () => mailbox(player).mails.map(({ title, rewards }) => [title, rewards[0]?.count]);
    return { client, player, ask, mails, money: () => character(player).money[2]! };
  }) as [Somebody, Somebody, Somebody];
  const { serverId, actor } = seller.player;
  const goods = { serverId, guild: 0, itemid: tokens, count: 1, seller: actor.id };
  // Moving the clock alone settles nothing, so a tick follows at once.
  const pass = (seconds: number) => {
    now += 1000 * seconds;
    server.tick();
  };
  // The goods go straight into the house, without passing through the seller's bag. Another of the
  // three can be named as the seller.
  const sell = (count = 1, { player: { actor } } = seller) => putUp(server, { ...goods, count, seller: actor.id }).id;
  return { server, seller, first, second, pass, sell };
}
interface Somebody {
  client: TestClient;
  player: NonNullable<ReturnType<ReturnType<typeof createTestServer>['findPlayer']>>;
  ask(name: 'offer' | 'buy', id: number, guildid?: number): string | number | undefined;
  mails(): unknown[];
  money(): number;
}

test('goods are shown, then sold to who bids most, and the seller is paid', () => {
  const { seller, first, second, pass, sell } = openHouse();
  const id = sell();
  const before = seller.money();
  // New goods are only shown for the first 300 seconds.
  expect(first.ask('offer', id)).toBe('展示阶段，暂不能购买');
  pass(300);
  // The order matters: the seller's attempt changes nothing, the first bid is accepted at the
  // start price, and only then is the same request a repeated one.
  expect([seller.ask('buy', id), first.ask('offer', id), first.ask('offer', id)]).toEqual([
    '不能购买自己的拍品',
    start,
    '您已出价，不需要重复出价',
  ]);
  // He may have agreed to the price before the bid had reached him.
  pass(1.9);
  expect(second.ask('offer', id)).toBe('刚有人出价，请确认价格后再试');
  // Together with the 1.9 seconds above this makes the two seconds after which a raised price can
  // be accepted.
  pass(0.1);
  expect(second.ask('offer', id)).toBe(start + 14);
  // A bid that may still be returned does not count as spent.
  const spent = () => [first, second].map(({ player }) => countDeeds(player, ingotsSpent));
  expect(spent()).toEqual([0, 0]);
  pass(4200);
  expect(second.ask('buy', id)).toBe('该拍品已下架');
  // The seller's purse is unchanged because the price waits in his mail.
  expect([seller.mails()[0], seller.money()]).toEqual([['拍卖成交', start + 14], before]);
  // The first buyer has his bid back. Only the second has paid, and only now does it count as
  // spent.
  expect([first.money(), second.money(), ...spent()]).toEqual([before, before - start - 14, 0, start + 14]);
});

// Five pieces cost 700 at the start price and 1400 at the fixed one. A quota of 700 is not enough
// for the bid but 750 is, while exactly 1400 is enough to buy. The steps are 50 because openHouse
// divides the quota by 50.
test.each([
  ['offer', 5 * start, '拍卖额度不足'],
  ['offer', 5 * start + 50, start],
  ['buy', 5 * fixed - 50, '拍卖额度不足'],
  ['buy', 5 * fixed, fixed],
] as const)('%s with a quota of %i ingots: %s', (way, quota, result) => {
  const { first, pass, sell } = openHouse(quota);
  const id = sell(5);
  pass(300);
  expect(first.ask(way, id)).toBe(result);
});

test('what the player has bid himself is a part of the fixed price, for his quota and his purse', () => {
  const { first, pass, sell } = openHouse(300);
  const id = sell();
  pass(300);
  first.ask('offer', id);
  // After his bid of 140 he is left with just the other 140. If the whole 280 were asked again,
  // both this purse and the quota of 300 would be too small.
  setMoney(first.player, 2, fixed - start);
  expect([first.ask('buy', id), first.money()]).toEqual([fixed, 0]);
  expect([quotaOf(first.player).lockratio, countDeeds(first.player, ingotsSpent)]).toEqual([fixed, fixed]);
});

test('nobody bids more than the fixed price, for which whoever has bid as much can have the goods at once', () => {
  const { first, second, pass, sell } = openHouse();
  const id = sell();
  const before = first.money();
  pass(300);
  // Each bid adds 14, so the eleventh reaches 140 + 10 * 14 = 280 and the twelfth is refused. The
  // eleventh is the first buyer's, who therefore pays nothing more when he buys.
  const bids = Array.from({ length: 12 }, (_, at) => {
    pass(2);
    return [first, second][at % 2]!.ask('offer', id);
  });
  expect(bids.slice(-2)).toEqual([fixed, '竞价已达一口价，请直接购买']);
  expect([first.ask('buy', id), first.money(), second.money()]).toEqual([fixed, before - fixed, before]);
});

test('what nobody wants comes back, and so does what the player did not decide about', () => {
  const { server, seller, pass, sell } = openHouse();
  sell(3);
  pass(4500);
  expect(seller.mails()[0]).toEqual(['拍品流拍', 3]);
  offerDrop(seller.player, { type: 1, id: tokens, count: 1 });
  offerDrop(seller.player, { type: 1, id: tokens, count: 2 });
  // Only one question is open at a time: the second drop is asked about after the first is
  // decided.
  expect(seller.client.last('sc_auction_select')?.rewards).toMatchObject([{ count: 1 }]);
  seller.client.request('cs_auction_select', { choose: 2 });
  expect(seller.client.last('sc_auction_select')?.rewards).toMatchObject([{ count: 2 }]);
  // Leaving without an answer sends the goods by mail, so the late answer below must not hand them
  // out again.
  seller.client.close();
  expect(seller.mails()[0]).toEqual(['拍品', 2]);
  // Back again, he may still have the question on his screen.
  const again = TestClient.enter(server, 'a');
  again.request('cs_auction_select', { choose: 2 });
  expect(again.last('sc_error_code')?.msg).toBe('拍品已退还，请查收邮件');
});

test('whatever players ask for, no ingot and no goods appear or vanish', () => {
  const { seller, first, second, pass, sell } = openHouse(20_000);
  const people = [seller, first, second];
  const sum = (numbers: number[]) => numbers.reduce((total, one) => total + one, 0);
  const worth = ({ price, count }: { price: number; count: number }) => price * count;
  /** Everything that exists: what players own, have in their mail, have put up for sale, and have bid. */
  const books = () => {
    // Letters already taken are left out, because their contents are in the purse or the bag by
    // then.
    const letters = people.flatMap(({ player }) => mailbox(player).mails.filter(({ isTaken }) => !isTaken));
    const gifts = letters.flatMap(({ rewards }) => rewards);
    const mailed = (id: number) => sum(gifts.filter((gift) => gift.id === id).map(({ count }) => count));
    const listings = listingsIn(seller.player, 0);
    // A bid has left the purse of the bidder and lies with the listing until it is returned or
    // paid out, so it has to be counted there.
    const ingots = sum(people.map(({ money }) => money())) + sum(listings.filter(({ bidder }) => bidder).map(worth));
    const goods = sum(people.map(({ player }) => itemCount(player, tokens))) + sum(listings.map(({ count }) => count));
    return [ingots + mailed(2), goods + mailed(tokens)];
  };
  for (let at = 0; at < 9; at++) sell(1 + (at % 4), people[at % 3]);
  const before = books();
  for (let step = 0; step < 150; step++) {
    // Picks by step and stride instead of at random, so a failure can be repeated. At step 7 a
    // stride of 13 gives index 9, which is id 8 in the list below.
    const pick = <T>(list: readonly T[], stride: number) => list[Math.floor((step * stride) / 10) % list.length]!;
    // The 150 steps take 3100 seconds in all, less than the 4500 after which unsold goods leave
    // the house. The long wait after the loop closes whatever is still open.
    pass(pick([0, 2, 60], 10));
    // Also for what is not there, and in the houses of others.
    const id = pick([-1, 0, 1, 2, 3, 4, 5, 6, 7, 8, 9], 13);
    pick(people, 17).ask(pick(['offer', 'offer', 'offer', 'offer', 'buy'], 23), id, pick([0, 0, -1, 0, 1], 7));
    expect(books()).toEqual(before);
  }
  pass(9000);
  expect([listingsIn(seller.player, 0), books()]).toEqual([[], before]);
  // What was paid in the end, and nothing else, counts against what they may spend.
  expect(sum(people.map(({ player }) => quotaOf(player).lockratio))).toBe(sum(dealsIn(seller.player, 0).map(worth)));
});
