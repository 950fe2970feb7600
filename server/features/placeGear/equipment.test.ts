/*
 * Plays requests as a client against a fresh server and checks what comes back about worn
 * equipment: growth, the way back to the bag, rebirth, and the reasons for refusals. The small
 * readers take the latest push of one name, so each has to be read right after the request in
 * question. A refused request leaves its message in the last error, where the tests look for it.
 */
import { beforeEach, expect, test } from 'vitest';
import { generalsGear } from '../../../sample/items/gear';
import { workoutBaseConfig } from '../../../sample/tables/generalEquipment';
import { createTestServer, TestClient } from '../../testing';

const [stone, sand, iron, awakening, token] = [200001, 1002021, 1002022, 1002023, 1002024];
/**
 * The sample gear runs by quality, four slots to each, so quality 5 and slot 0 is entry 4 * 4 + 0
 * = 16.
 */
const pieceOf = (quality: number, slot: number) => generalsGear[4 * (quality - 1) + slot]!.id;
/** The first has a camp, can have stars and be awakened; the second is too plain for all that. */
const [halberd, plainHalberd] = [pieceOf(5, 0), pieceOf(1, 0)];

let client: TestClient;
const command = (cmd: string) => client.command(cmd);
const refusal = () => client.last('sc_error_code')?.msg;
const power = () => client.last('sub_role_att_change')!.power!;
/** Of the item that has changed last. */
const amount = () => client.last('sc_bag_update_item_data')!.num!;
const grown = () => client.last('sc_station_equip_update')!.equip!.item!.attrs!;
/**
 * The handle is known only from the push that reports the new item.
 */
function own(id: number): number {
  command(`item ${id}`);
  return client.last('sc_bag_deal_add_item')!.data!.handle!;
}
const place = { id: 0, equipPos: 0 };
const wear = (itemHandle: number, where = place) => client.request('cs_station_equip_wear', { ...where, itemHandle });

beforeEach(() => {
  client = TestClient.enter(createTestServer({ masters: ['tester'] }));
  command('money 1 1000000');
  command('money 2 1000');
  command('level 20');
});

test('a piece strengthens whoever stands on its place, grows there, and goes back to the bag as it is', () => {
  for (const material of [stone, sand, iron, awakening, token]) command(`item ${material} 100`);
  const before = power();
  wear(own(halberd));
  const powers = [before, power()];
  for (const grow of [
    () => client.request('cs_station_equip_strengthen', { ...place, lv: 2 }),
    () => client.request('cs_pet_equip_shengjie', place),
    () => Array.from({ length: 10 }, () => client.request('cs_pet_equip_refine', place)),
    () => Array.from({ length: 5 }, () => client.request('cs_pet_equip_star', place)),
  ]) {
    grow();
    powers.push(power());
  }
  // Without equals and in rising order, so each growth must add power: readings of 5, 5, 7 would
  // shrink to 5, 7 and fail.
  expect(powers).toEqual([...new Set(powers)].sort((one, other) => one - other));
  const { zhenying } = grown();
  // Refining begins at 1, so ten steps fill exactly one level and leave no progress; stars begin
  // at none, and five steps bring the first.
  expect(grown()).toMatchObject({ strengthen: 2, shengjie: 1, refine: 2, refinexp: 0, star: 1, starexp: 0 });
  client.request('cs_pet_equip_chongzhu', place);
  expect(grown().zhenying).not.toBe(zhenying);
  const attrs = grown();
  // Changing pieces puts the old one back after the new one has left the bag, so the last item to
  // arrive is the halberd with its growth.
  wear(own(plainHalberd));
  expect(client.last('sc_bag_deal_add_item')!.data).toMatchObject({ id: halberd, attrs });
  wear(0);
  expect(power()).toBe(before);

  // Who comes again finds it as it was.
  wear(own(halberd), { id: 7, equipPos: 0 });
  const { list = [] } = TestClient.enter(client.server).last('sc_station_init')!;
  expect(list.map(({ equip = [] }) => equip.map(({ item }) => item!.id))).toEqual(
    Array.from({ length: 10 }, (_, id) => [id === 7 ? halberd : 0, 0, 0, 0]),
  );
});

test('a rebirth costs ingots and returns what the piece has cost', () => {
  command(`item ${stone} 50`);
  const handle = own(halberd);
  wear(handle);
  client.request('cs_station_equip_strengthen', { ...place, lv: 9 });
  const left = amount();
  expect(left).toBeLessThan(50);
  // Rebirth looks for pieces in the bag only, so it has to come off first.
  wear(0);
  expect(client.request('cs_pet_equip_reborn', { itemHandles: [handle, handle] })).toEqual({ success: true });
  // Its own return, and everything but the first level, which costs no stones.
  expect([amount(), client.last('gold_change')]).toEqual([50 + 2 * 5, expect.objectContaining({ type: 1 })]);
  // The last change is of another kind of money, so all of them are searched. The handle was sent
  // twice, yet the price is taken once.
  const paid = client.pushes.filter(({ name }) => name === 'gold_change').map(({ body }) => body);
  expect(paid).toContainEqual({ type: 2, value: 1500 - workoutBaseConfig.berborn });
  expect(client.request('cs_pet_equip_reborn', { itemHandles: [handle] })).toEqual({});
  expect(refusal()).toBe('装备不存在');
});

test.each<[string, () => unknown, string]>([
  ['a piece in another slot', () => wear(own(halberd), { id: 0, equipPos: 1 }), '装备与部位不符'],
  ['a slot that does not exist', () => wear(own(halberd), { id: 0, equipPos: 4 }), '装备位不存在'],
  ['a place that does not exist', () => wear(own(halberd), { id: 10, equipPos: 0 }), '阵位不存在'],
  ['something else', () => wear(own(100100)), '装备不存在'],
  ['to take off nothing', () => wear(0, { id: 1, equipPos: 0 }), '没有佩戴装备'],
  [
    'to strengthen nothing',
    () => client.request('cs_station_equip_strengthen', { id: 1, equipPos: 0 }),
    '请先佩戴装备',
  ],
  ['refining without sand', () => client.request('cs_pet_equip_refine', place), '百炼砂数量不足'],
  ['stars for a plain piece', () => client.request('cs_pet_equip_star', place), '该装备无法继续提升'],
  ['to awaken a plain piece', () => client.request('cs_pet_equip_shengjie', place), '该装备无法继续提升'],
  ['another camp for a piece without one', () => client.request('cs_pet_equip_chongzhu', place), '该装备无法继续提升'],
  ['rebirth of nothing', () => client.request('cs_pet_equip_reborn', { itemHandles: [] }), '请选择装备'],
])('refuses %s', (_title, ask, reason) => {
  // A plain piece stands on the first slot, so requests for growth get as far as the cost and are
  // refused for the piece, not for an empty slot.
  wear(own(plainHalberd));
  ask();
  expect(refusal()).toBe(reason);
});
