import { expect, test } from 'vitest';
import { createTestServer, TestClient } from '../../testing';
import { character } from '../character';
import { countDeeds, ingotsSpent } from '../deeds';
import { mailbox } from '../mail/box';
import { offerDrop } from './drops';
import { putUp } from './house';

const [tokens, start, fixed] = [1001011, 140, 280];

/** A seller and two buyers, who may spend so many ingots. */
function openHouse(quota = 1000) {
  let now = new Date(2027, 0, 4, 12).getTime();
  const server = createTestServer({ now: () => now, masters: ['a', 'b', 'c'] });
  const [seller, first, second] = ['a', 'b', 'c'].map((account) => {
    const client = TestClient.enter(server, account);
    const command = (cmd: string) => client.request('cs_sene_gm_command', { cmd });
    command('level 40');
    command(`recharge ${quota / 50}`);
    command('money 2 5000');
    const player = server.findPlayer(account)!;
    const ask = (name: 'offer' | 'buy', id: number) => {
      client.pushes.length = 0;
      client.request(`cs_auction_${name}`, { id });
      return client.last('sc_error_code')?.msg ?? client.last('sc_auction_update')?.item?.price;
    };
    const mails = () => mailbox(player).mails.map(({ title, rewards }) => [title, rewards[0]?.count]);
    return { client, player, ask, mails, money: () => character(player).money[2]! };
  }) as [Somebody, Somebody, Somebody];
  const { serverId, actor } = seller.player;
  const goods = { serverId, guild: 0, itemid: tokens, count: 1, seller: actor.id };
  const pass = (seconds: number) => {
    now += 1000 * seconds;
    server.tick();
  };
  return { server, seller, first, second, pass, sell: (count = 1) => putUp(server, { ...goods, count }).id };
}
interface Somebody {
  client: TestClient;
  player: NonNullable<ReturnType<ReturnType<typeof createTestServer>['findPlayer']>>;
  ask(name: 'offer' | 'buy', id: number): string | number | undefined;
  mails(): unknown[];
  money(): number;
}

test('goods are shown, then sold to who bids most, and the seller is paid', () => {
  const { seller, first, second, pass, sell } = openHouse();
  const id = sell();
  const before = seller.money();
  expect(first.ask('offer', id)).toBe('展示阶段，暂不能购买');
  pass(300);
  expect([seller.ask('buy', id), first.ask('offer', id), first.ask('offer', id)]).toEqual([
    '不能购买自己的拍品',
    start,
    '您已出价，不需要重复出价',
  ]);
  expect(second.ask('offer', id)).toBe('价格已变动，请重新出价');
  pass(1);
  expect(second.ask('offer', id)).toBe(start + 14);
  expect([first, second].map(({ player }) => countDeeds(player, ingotsSpent))).toEqual([0, start + 14]);
  pass(4200);
  expect(second.ask('buy', id)).toBe('该拍品已下架');
  expect([seller.mails()[0], seller.money()]).toEqual([['拍卖成交', start + 14], before]);
  expect([first.money(), second.money()]).toEqual([before, before - start - 14]);
});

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

test('what nobody wants comes back, and so does what the player did not decide about', () => {
  const { seller, pass, sell } = openHouse();
  sell(3);
  pass(4500);
  expect(seller.mails()[0]).toEqual(['拍品流拍', 3]);
  offerDrop(seller.player, { type: 1, id: tokens, count: 1 });
  offerDrop(seller.player, { type: 1, id: tokens, count: 2 });
  expect(seller.client.last('sc_auction_select')?.rewards).toMatchObject([{ count: 1 }]);
  seller.client.request('cs_auction_select', { choose: 2 });
  expect(seller.client.last('sc_auction_select')?.rewards).toMatchObject([{ count: 2 }]);
  seller.client.close();
  expect(seller.mails()[0]).toEqual(['拍品', 2]);
});
