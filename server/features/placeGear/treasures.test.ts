/*
 * Takes treasures through identifying, wearing, recasting, wishing and raising as a client would,
 * and checks replies, pushes and power. Each test has a fresh server with a general in the line
 * and a stock of materials. Treasures in the bag report their changes by one push and worn ones by
 * another, so changed and worn aren't interchangeable. Rolls are left to chance, so the tests
 * compare types, counts and camps, or values read earlier, instead of fixed attribute values.
 */
import { beforeEach, expect, test } from 'vitest';
import { idOfGeneral } from '../../../sample/generals/list';
import { cardOf } from '../../../sample/items/cardIds';
import { ItemConfig } from '../../../sample/tables/items';
import { baowuBaseConfig, baowuSkillConfig } from '../../../sample/tables/treasures';
import { createTestServer, TestClient } from '../../testing';
import { lineOf } from '../generals/army';
import { campOf } from '../generals/strength';
import { scoreOf } from '../score';
import { attributesOfPlaceGear } from './own';

const [mirror, stone, sand, chest] = [1002031, 1002032, 1002034, 200037];
/** Red and blue. */
const [seal, lesserSeal] = [182504, 182204];
/**
 * The skills of level 3, which are the ones that can be wished for.
 */
const finest = Object.values(baowuSkillConfig).flatMap((row) => (row?.level === 3 ? row.skill : []));

let client: TestClient;
const command = (cmd: string) => client.command(cmd);
const refusal = () => client.last('sc_error_code')?.msg;
const power = () => client.last('sub_role_att_change')!.power!;
const came = () => client.last('sc_bag_deal_add_item')!.data!;
const changed = () => client.last('sc_bag_equip_attr_update')!.data!;
const worn = () => client.last('sc_station_treasure_update')!;
const worth = (treasure = worn().treasure) =>
  scoreOf((treasure?.attrs ?? []).map(({ type = 0, value = 0 }) => ({ type, value })));
/** With what its skills give. */
function worthWorn(): number {
  // Reads the state of the server directly for place 0, with the camp of the general who stands
  // there.
  const { actor } = client.server.findPlayer('tester')!;
  return scoreOf(attributesOfPlaceGear(actor, 0, campOf(lineOf(actor)[0]!)));
}
function own(id: number): number {
  command(`item ${id}`);
  return came().handle!;
}
/** An orange treasure that is identified, of this camp. */
function ofCamp(camp: number): number {
  command(`item ${chest}`);
  client.request('cs_bag_use_item', { id: chest, count: 1, selectIdx: camp });
  return came().handle!;
}
const identify = (id: number) => client.request('cs_station_treasure_Identify', { id });
const wear = (itemHandle: number, id = 0, pos = 0) =>
  client.request('cs_station_treasure_wear', { id, pos, itemHandle });
/**
 * Without pos the id is a handle in the bag, so pos must be left out rather than sent as 0.
 */
const recast = (id: number, pos?: number, type = 0) =>
  client.request('cs_station_treasure_recast', pos === undefined ? { id, type } : { id, pos, type });
const raise = (handle: number, subHandle: number[], campId = 0) =>
  client.request('cs_station_treasure_up_lv', { handle, subHandle, campId });

beforeEach(() => {
  client = TestClient.enter(createTestServer({ masters: ['tester'] }));
  command('level 60');
  const card = cardOf(idOfGeneral('关羽'));
  command(`item ${card}`);
  client.request('cs_pet_active', { id: card });
  // Someone has to stand on place 0, or a treasure worn there would add no power.
  const first = client.last('sc_pet_update')!.petinfo!.dbid!;
  client.request('cs_pet_outbound', { first, second: 0, third: 0, then4: 0, then5: 0, then6: 0 });
  for (const material of [stone, sand]) command(`item ${material} 100`);
});

test('a treasure is worn once it is identified, and is worth what its attributes and skills tell', () => {
  const handle = own(seal);
  wear(handle);
  // The refusal is read before identify runs, so the first entry belongs to wear and the next line
  // to identify.
  expect([refusal(), identify(handle)?.ret]).toEqual(['请先鉴定宝物', undefined]);
  expect(refusal()).toBe('鉴宝镜数量不足');
  command(`item ${mirror} 10`);
  expect(identify(handle)).toEqual({ ret: true });
  expect(changed().otherdatas!.type02).toMatchObject({
    quality: 5,
    skillIds: [expect.anything(), expect.anything(), expect.anything()],
  });
  const before = power();
  wear(handle);
  expect(worth()).toBeGreaterThan(0);
  expect(worthWorn()).toBeGreaterThan(worth());
  // Parts of a point add up.
  expect([0, 1]).toContain(power() - before - worthWorn());
  wear(0);
  expect([came().id, worn().treasure!.id, power()]).toEqual([seal, 0, before]);
});

test('a recast changes the treasure that was named, and only once it is saved', () => {
  const inBag = ofCamp(1);
  // Camp 2 goes to slot 0 and camp 3 to slot 1 of place 3, so the last push shows camp 3.
  for (const pos of [0, 1]) wear(ofCamp(2 + pos), 3, pos);
  const { attrs } = worn().treasure!;
  recast(3, 1);
  expect(worn()).toMatchObject({ id: 3, pos: 1, treasure: { campId: 3, attrs } });
  const { tempAttrs, tempSkillIds } = worn().treasure!;
  expect(tempAttrs!.map(({ type }) => type)).toEqual(attrs!.map(({ type }) => type));
  // Slot 0 was not recast, so nothing may wait there.
  client.request('cs_station_treasure_recast_save', { id: 3, pos: 0 });
  expect(refusal()).toBe('没有可保存属性');
  client.request('cs_station_treasure_recast_save', { id: 3, pos: 1 });
  expect(worn()).toMatchObject({ pos: 1, treasure: { campId: 3, attrs: tempAttrs, skillIds: tempSkillIds } });
  // By its handle, which could as well be a place.
  recast(inBag);
  expect(changed()).toMatchObject({ handle: inBag, otherdatas: { type02: { campId: 1 } } });
});

test('the last of so many recasts is free, and brings a wish', () => {
  const handle = ofCamp(1);
  const wishIds = finest.slice(0, 5);
  client.request('cs_station_treasure_wish', { wishIds: wishIds.slice(1) });
  expect(refusal()).toBe('请选择5个心愿技能');
  client.request('cs_station_treasure_wish', { wishIds });
  const luck = () => client.last('sc_station_treasure_init')!.luckTimes;
  for (let times = 0; times < baowuBaseConfig.needRecastValue; times++) recast(handle);
  const left = client.last('sc_bag_update_item_data')!.num;
  // Ten recasts at three a time leave 70 of 100.
  expect([luck(), left]).toEqual([10, 100 - 3 * 10]);
  expect(recast(handle)).toEqual({ ret: true });
  const { tempSkillIds = [] } = changed().otherdatas!.type02!;
  expect([luck(), client.last('sc_bag_update_item_data')!.num]).toEqual([0, left]);
  // One wished skill is certain, and the rolled ones can happen to be wished for too.
  expect(tempSkillIds.filter((skill) => wishIds.includes(skill)).length).toBeGreaterThan(0);
});

test('four treasures raise a fifth to the next quality, with a camp that was among them', () => {
  // The first, which is to be raised, has camp 1, the next four camp 2 and the last camp 3.
  const [first, ...materials] = [1, 2, 2, 2, 2, 3].map(ofCamp) as [number, ...number[]];
  const [one, two, three, four, wei] = materials as [number, number, number, number, number];
  const lesser = own(lesserSeal);
  // Identified, so that it is refused for its quality and not as unknown.
  identify(lesser);
  // In turn: the treasure itself as material, one named twice, one of lower quality, two camps
  // without a choice, and a camp that none of them has.
  for (const [handles, camp, reason] of [
    [[one, two, three, first], 0, '材料不足'],
    [[one, two, three, three], 0, '材料不足'],
    [[one, two, three, lesser], 0, '材料不足'],
    [[one, two, three, wei], 0, '请选择继承的阵营'],
    [[one, two, three, wei], 4, '请选择继承的阵营'],
  ] as const) {
    expect([raise(first, [...handles], camp)?.ret, refusal()]).toEqual([undefined, reason]);
  }
  // Leaves values waiting that the raise must discard, which the save below proves by its refusal.
  recast(first);
  expect(raise(first, [one, two, three, wei], 3)).toEqual({ ret: true });
  const raised = came();
  expect([raised.handle, ItemConfig[raised.id!]?.quality]).toEqual([first, 5]);
  expect(raised.otherdatas!.type02).toMatchObject({ quality: 5, campId: 3 });
  client.request('cs_station_treasure_recast_save', { id: first });
  expect(refusal()).toBe('没有可保存属性');
  // The top quality is checked before the materials, so one is enough to see this reason.
  raise(first, [four]);
  expect(refusal()).toBe('已达到最高品质');
});
