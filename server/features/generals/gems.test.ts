/*
 * Plays gem requests through a client against a fresh server for each test and reads the outcome
 * from the messages that come back. The shared client and dbid are set before each test, which
 * gives one general alone in the battle line. Helpers put items into the bag by command, send
 * requests and look at the latest message of a name, so each reading must follow directly on the
 * act it belongs to.
 */
import { beforeEach, expect, it, test } from 'vitest';
import { idOfGeneral } from '../../../sample/generals/list';
import { cardOf } from '../../../sample/items/cardIds';
import { ThingCamp } from '../../../src/battle/constants/things';
import { GemRequest } from '../../../src/general_growth/gem/constants/GemRequest';
import { team } from '../../battle/lineup';
import { attribute, sharpness } from '../../battle/rules';
import { createTestServer, TestClient } from '../../testing';

/**
 * The first and the last are of the same type, which is what makes one of them give way to the
 * other.
 */
const [tiger, eagle, dragon, greatTiger] = [181_001, 181_002, 181_003, 181_301];
const [dust, knife] = [1002001, 1002003];

let client: TestClient;
/** A general of five stars, which open three slots. */
let dbid: number;

beforeEach(() => {
  client = TestClient.enter(createTestServer({ masters: ['tester'] }));
  const card = cardOf(idOfGeneral('关羽'));
  command(`item ${card}`);
  client.request('cs_pet_active', { id: card });
  // The last update after the card was played is that of the new general, and it carries the id
  // under which he is owned.
  dbid = client.last('sc_pet_update')!.petinfo!.dbid!;
  // He has to stand in the line, or his gems would not show in the player's power.
  place(dbid);
});

const place = (first: number) =>
  client.request('cs_pet_outbound', { first, second: 0, third: 0, then4: 0, then5: 0, then6: 0 });

const command = (cmd: string) => client.command(cmd);
const refusal = () => client.last('sc_error_code')?.msg;
const power = () => client.last('sub_role_att_change')!.power!;
/** Puts a gem into the bag and answers its handle. */
function own(id: number): number {
  command(`item ${id}`);
  return client.last('sc_bag_deal_add_item')!.data!.handle!;
}
/**
 * What count means depends on the type: a number of carvings for Carve, but the handle of the gem
 * to be used up for Star.
 */
const ask = (type: GemRequest, place: { handle?: number; dbid?: number; pos?: number; count?: number }) =>
  client.request('cs_herocard_Gem_Common', { type, ...place });
/**
 * The gem is put into the bag first, since its handle is needed for the request.
 */
const wear = (id: number, pos: number) => ask(GemRequest.Wear, { handle: own(id), dbid, pos });
const slot = () => client.last('sc_herogem_update')!.hero!.gems![0]!;

it('a general wears one gem of a type; what makes way lies in the bag again', () => {
  const before = power();
  wear(tiger, 1);
  expect(slot()).toMatchObject({ pos: 1, id: tiger });
  const worn = power();
  expect(worn).toBeGreaterThan(before);
  wear(greatTiger, 2);
  expect(client.last('sc_bag_deal_add_item')!.data!.id).toBe(tiger);
  expect(power()).toBeGreaterThan(worn);
  // Without a handle the request takes a gem off. Slot 1 is already empty here, because the second
  // gem drove the first one out of it.
  ask(GemRequest.Wear, { dbid, pos: 1 });
  expect(refusal()).toBe('没有佩戴宝石');
  ask(GemRequest.Wear, { dbid, pos: 2 });
  // With both gems gone the power must be exactly what it was at the start, so nothing of them
  // remains counted.
  expect([power(), client.last('sc_bag_deal_add_item')!.data!.id]).toEqual([before, greatTiger]);
});

it('what a gem gives beside life, attack and defence goes into battle', () => {
  const ofGeneral = () => {
    const { actor, server } = client.server.findPlayer('tester')!;
    // The team is built anew at each call, so it shows the gems worn at that moment. The general
    // is its second member.
    return team(actor, ThingCamp.Blue, [{ x: 0, y: 0 }], server.milliseconds)[1]!;
  };
  const before = attribute(ofGeneral(), sharpness);
  wear(dragon, 1);
  expect(attribute(ofGeneral(), sharpness) - before).toBeGreaterThanOrEqual(30);
});

// The acts are functions because the client does not exist yet when this table is read. Five stars
// open three slots, so position 6 is too far, and position 0 becomes index -1. Where own(tiger)
// stands twice, it makes two different gems.
test.each<[string, () => unknown, string]>([
  ['a slot that the stars do not open', () => wear(tiger, 6), '武将星级不足'],
  ['a slot that does not exist', () => wear(tiger, 0), '武将星级不足'],
  ['something that is no gem', () => ask(GemRequest.Wear, { handle: own(dust), dbid, pos: 1 }), '宝石不存在'],
  ['a general of somebody else', () => ask(GemRequest.Wear, { handle: own(tiger), dbid: 7, pos: 1 }), '没有这名武将'],
  ['a step without its material', () => ask(GemRequest.Level, { handle: own(tiger) }), '宝石粉尘数量不足'],
  ['so many carvings', () => ask(GemRequest.Carve, { handle: own(tiger), count: -3 }), '雕琢次数有误'],
  ['a star for a poor gem', () => ask(GemRequest.Star, { handle: own(tiger), count: own(tiger) }), '宝石无法升星'],
  ['a gem that uses up itself', () => useUpItself(), '请选择升星消耗宝石'],
  ['the next level of carving too early', () => ask(GemRequest.CarvingLevel, { handle: own(tiger) }), '雕琢未满'],
])('refuses %s', (_, act, reason) => {
  act();
  expect(refusal()).toBe(reason);
});

function useUpItself(): void {
  // One handle is used for both roles; calling own twice would give two gems, and the refusal
  // would not come.
  const handle = own(greatTiger);
  ask(GemRequest.Star, { handle, count: handle });
}

it('a gem is carved full, and then begins the next level', () => {
  command(`item ${knife} 1000`);
  const handle = own(tiger);
  const grown = () => client.last('sc_bag_equip_attr_update')!.data!.attrs!;
  ask(GemRequest.KeepCarving, { handle });
  expect(refusal()).toBe('请先进行雕琢');
  // Ten requests of ten carvings are far more than the gem needs, despite the random gains. Each
  // gain is cut at what is left, so the values below are exact, and the surplus requests end in
  // the refusal that is checked next.
  for (let time = 0; time < 10; time++) ask(GemRequest.Carve, { handle, count: 10 });
  expect(refusal()).toBe('请先保存雕琢');
  ask(GemRequest.KeepCarving, { handle });
  expect(grown().attrs).toEqual([
    { type: 1, value: 200 },
    { type: 2, value: 12 },
    { type: 3, value: 8 },
  ]);
  ask(GemRequest.CarvingLevel, { handle });
  expect(grown().devourlv).toBe(1);
});

it('what was put into a gem comes back when it is decomposed or used up', () => {
  command(`item ${dust} 100`);
  // This finds the latest change of any item's number, so it tells of dust only while dust was the
  // last to change.
  const dustLeft = () => client.pushes.findLast(({ name, body }) => name === 'sc_bag_update_item_data' && body)!.body;
  const [first, second] = [own(greatTiger), own(greatTiger)];
  ask(GemRequest.Level, { handle: second });
  // The level put into the second gem was paid with dust, and that dust returns when the gem is
  // used up: the count is 100 again.
  ask(GemRequest.Star, { handle: first, count: second });
  expect(dustLeft()).toMatchObject({ num: 100 });
  // The same handle twice counts once. Both sums of 48 therefore come from one gem.
  client.request('cs_herocard_Gem_Facto', { handles: [first, first] });
  expect(dustLeft()).toMatchObject({ num: 100 + 48 + 48 });
  client.request('cs_herocard_Gem_Facto', { handles: [first] });
  expect(refusal()).toBe('宝石不存在');
});

it('gems stay with the player when their general goes', () => {
  // Another general takes the place first, because one who stands in the line cannot be spent.
  place(client.last('sc_pet_init')!.outbound![0]!);
  wear(eagle, 1);
  client.request('cs_pet_resolve', { itemdbid_list: [dbid] });
  expect(client.last('sc_bag_deal_add_item')!.data!.id).toBe(eagle);
  expect(slot()).toEqual({ pos: 1, id: 0, data: {} });
});
