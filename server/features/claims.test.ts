import { expect, test, vi } from 'vitest';
import { type Field, layoutOf } from '../../src/net/schema';
import type { RequestBody, RequestName } from '../game/feature';
import type { GameServer } from '../game/GameServer';
import { daySeconds } from '../game/times';
import { itemsOf } from '../goods/bag';
import { createTestServer, mondayNoon, TestClient } from '../testing';
import { runs } from './activities/calendar';
import { character } from './character';
import { features } from './index';
import { mailbox } from './mail/box';

/** Some free turns a day, and a second signature for whoever has recharged. */
const repeatable = ['cs_cashCow_shake', 'cs_welfare_signin_req'];
/** Left out: these change the player or lead him elsewhere. */
const leaving = /EnterGame|CreateActor|checkAccount|enter|fight|raid|map/i;
const requests = features.flatMap(({ requests: all = {} }) => Object.keys(all) as RequestName[]);

type Goods = Map<string, number>;
interface Gift {
  name: RequestName;
  body: RequestBody<RequestName>;
}

/** Money, and everything in the bag and in mails, but no experience. */
function goodsOf(server: GameServer): Goods {
  const player = server.findPlayer('tester')!;
  const goods: Goods = new Map();
  const add = (kind: string, count: number) => goods.set(kind, (goods.get(kind) ?? 0) + count);
  for (const [id, count] of Object.entries(character(player).money)) add(`0.${id}`, count);
  for (const { id, count } of itemsOf(player)) add(`1.${id}`, count);
  const waiting = mailbox(player).mails.filter(({ isTaken }) => !isTaken);
  for (const { type, id, count } of waiting.flatMap(({ rewards }) => rewards)) add(`${type}.${id}`, count);
  goods.delete('0.0');
  return goods;
}

/** Bodies with small numbers, and the ids of the activities where one is asked for. */
function bodiesOf(server: GameServer, name: string): Record<string, number>[] {
  const numbers = Object.entries<Field>(layoutOf(`${name}_request`) ?? {}).filter(([, { kind }]) => kind === 'int');
  let bodies: Record<string, number>[] = [{}];
  for (const [member] of numbers.slice(0, 2)) {
    const values = member === 'id' && name.includes('activity') ? [...runs(server).keys()] : [0, 1, 2, 3];
    bodies = bodies.flatMap((body) => values.map((value) => ({ ...body, [member]: value })));
  }
  return bodies;
}

/** Whether he has more then, and has given nothing for it. */
function gains(client: TestClient, { name, body }: Gift): boolean {
  const before = goodsOf(client.server);
  client.request(name, body);
  client.pushes.length = 0;
  const after = goodsOf(client.server);
  const hasPaid = [...before].some(([what, held]) => (after.get(what) ?? 0) < held);
  return !hasPaid && [...after].some(([what, held]) => held > (before.get(what) ?? 0));
}

/** Everything that may be a gift. */
const allGifts = ({ server }: TestClient, others: readonly string[]): Gift[] =>
  requests
    .filter((name) => !leaving.test(name) && !others.includes(name))
    .flatMap((name) => bodiesOf(server, name).map((body) => ({ name, body }) as Gift));

test('whatever a player asks for without paying, he is given at most once', () => {
  const server = createTestServer({ masters: ['tester'] });
  const client = TestClient.enter(server);
  client.command('level 120', 'day 3', 'recharge 100');
  Object.assign(server.options, { masters: [] });
  const twice: Gift[] = [];
  const given = allGifts(client, repeatable).filter((gift) => {
    const isGift = gains(client, gift);
    if (isGift && gains(client, gift)) twice.push(gift);
    return isGift;
  });
  expect(given.length).toBeGreaterThan(30);
  expect(twice).toEqual([]);
});

/** Free tries, sweeps and draws, and presents for coming by: these may lapse. The last four are no gifts. */
const lapsing: readonly string[] = [
  'cs_cashCow_shake',
  'cs_eightyOneHard_sweep_all',
  'cs_fuben_sweep',
  'cs_guild_castle_worship',
  'cs_luck_draw',
  'cs_plunderCity_getProduce',
  'cs_private_boss_challenge',
  'cs_rank_worship',
  'cs_vip_get_other_awards',
  'cs_welfare_rec_extra_reward',
  'cs_welfare_reward_drop_gift',
  'cs_chiefstar_equip',
  'cs_recharge_normal',
  'cs_station_equip_wear',
  'cs_station_treasure_wear',
];

/** What comes for nothing beside the packs of a day. */
const isPresent = ({ name, body }: Gift) =>
  name === 'cs_get_activity_reward' && [621, 622].includes((body as { id: number }).id);

test('what was reached and not taken comes later, once', () => {
  vi.spyOn(Math, 'random').mockReturnValue(0.5);
  let now = mondayNoon;
  const begin = (saved?: string) => {
    now = mondayNoon;
    const server = createTestServer({ masters: ['tester'], now: () => now });
    Object.assign(server.world.saved, saved && JSON.parse(saved));
    return TestClient.enter(server);
  };
  const veteran = begin();
  veteran.command('guild', 'veteran', 'recharge 700');
  const saved = JSON.stringify(veteran.server.world.saved);
  const gifts = allGifts(veteran, lapsing).filter((gift) => !isPresent(gift) && gains(veteran, gift));

  /** What he holds after a month if he takes these at once, and all that there are at the end. */
  const holdWith = (taken: readonly Gift[]) => {
    const client = begin(saved);
    for (const { name, body } of taken) client.request(name, body);
    for (const days of [1, 30]) {
      now += 1000 * days * daySeconds;
      client.server.tick();
    }
    while (gifts.filter((gift) => gains(client, gift)).length);
    return goodsOf(client.server);
  };
  const all = holdWith(gifts);
  const differs = (left: Goods) => [...all].some(([kind, count]) => count !== left.get(kind));
  // To find out whose gifts are lost takes longer.
  const names = differs(holdWith([])) ? [...new Set(gifts.map(({ name }) => name))] : [];
  expect(names.filter((name) => differs(holdWith(gifts.filter((gift) => gift.name !== name))))).toEqual([]);
});
