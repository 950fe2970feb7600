/*
 * Tests the shared growth steps by the example of mounts: climbing, paying with ingots, skills,
 * saddles, elixirs, pills and looks. Each test enters a new server, so the mount starts at stage 1
 * with no steps taken. Helpers put items into the bag by command and send requests, and the
 * expectations read the last message of each kind.
 */
import { beforeEach, expect, test } from 'vitest';
import { growths as goods, pillsOf } from '../../../sample/growths';
import { createTestServer, TestClient } from '../../testing';

const { step: material, skill: book } = goods.ride;
const [early, middle] = pillsOf(goods.ride);
/** Saddles for the first and the second stage. */
const [saddle, betterSaddle] = [161_100, 161_200];

let client: TestClient;
beforeEach(() => {
  client = TestClient.enter(createTestServer({ masters: ['tester'] }));
});

const command = (cmd: string) => client.command(cmd);
const stage = () => client.last('sc_ride_upLevel')!;
const refusal = () => client.last('sc_error_code')?.msg;
/**
 * The handle is known only from the message that adds the item, so it is read right after the
 * command.
 */
const own = (id: number) => {
  command(`item ${id}`);
  return client.last('sc_bag_deal_add_item')!.data!.handle!;
};
const climb = (steps: number, autoBuy = 0) => {
  for (let count = 0; count < steps; count++) client.request('cs_ride_upLevel', { autoBuy });
};
const wear = (skinId: number) => client.request('cs_ride_adornskin', { skinId });

test('steps cost material up to the next stage, which brings a skill and a new mount', () => {
  command(`item ${material} 4`);
  // Each step at stage 1 costs one piece: three leave the mount at 1 with 3 steps, and the fourth
  // brings stage 2 and sets the steps back to 0.
  climb(3);
  expect(stage()).toMatchObject({ level: 1, levelupnum: 3, skillList: [1, 0, 0, 0] });
  climb(1);
  expect(stage()).toMatchObject({ level: 2, levelupnum: 0, skillList: [1, 1, 0, 0] });
  expect(client.last('sc_ride_adornskin')).toEqual({ adornId: 1002 });
  // The bag is empty now, so this step is refused and the stage stays at 2 with 0 steps.
  climb(1);
  expect(refusal()).toBe('进阶丹数量不足');
  expect(stage()).toMatchObject({ level: 2, levelupnum: 0 });
});

test('ingots pay only for what is missing', () => {
  command(`item ${material} 5`);
  // Four of the five pieces are spent here. The one that is left does not cover a step at stage 2,
  // so ingots make up the rest.
  climb(4);
  const before = client.last('gold_change');
  command('money 2 1000');
  const rich = client.last('gold_change')!.value!;
  climb(1, 2);
  expect([before, rich - client.last('gold_change')!.value!]).toEqual([undefined, 40]);
});

test.each<[string, () => void, string]>([
  ['a skill that is locked', () => client.request('cs_ride_upSkillLevel', { skillIndex: 2 }), '技能尚未开启'],
  ['a skill without a book', () => client.request('cs_ride_upSkillLevel', { skillIndex: 1 }), '御马诀数量不足'],
  ['no skill at all', () => client.request('cs_ride_upSkillLevel', { skillIndex: 9 }), '技能尚未开启'],
  ['what is no saddle', () => client.request('cs_ride_changeEquip', { itemHandle: own(book) }), '物品不存在'],
  ['what nobody has', () => client.request('cs_ride_changeEquip', { itemHandle: 999 }), '物品不存在'],
  [
    'a saddle of a later stage',
    () => client.request('cs_ride_changeEquip', { itemHandle: own(betterSaddle) }),
    '阶数不足',
  ],
  ['fewer than no elixirs', () => client.request('cs_ride_usedrug', { useNum: -1 }), '数量不足'],
  ['more elixirs than help', () => client.request('cs_ride_usedrug', { useNum: 51 }), '使用数量超出上限'],
  [
    'the pill of a guard',
    () => client.request('cs_ride_useZhishengDan', { danId: pillsOf(goods.guard)[0] }),
    '物品不存在',
  ],
  [
    'a pill that he does not have',
    () => client.request('cs_ride_useZhishengDan', { danId: early }),
    '2阶坐骑直升丹数量不足',
  ],
  ['the mount of a later stage', () => wear(1003), '尚未激活'],
])('the player is refused %s', (_, ask, reason) => {
  // The power is noted before the request, to show that a refusal changes nothing in the player's
  // strength.
  const power = client.last('sub_role_att_change')?.power;
  ask();
  expect([refusal(), client.last('sub_role_att_change')?.power]).toEqual([reason, power]);
});

test('a better piece sends the worn one back to the bag', () => {
  const first = own(saddle);
  client.request('cs_ride_changeEquip', { itemHandle: first });
  // There are four slots, with 0 for an empty one, and a saddle belongs in the first.
  expect(client.last('sc_ride_changeEquip')!.equipList).toEqual([saddle, 0, 0, 0]);
  client.request('cs_ride_changeEquip', { itemHandle: own(saddle) });
  expect(client.last('sc_bag_deal_add_item')!.data).toMatchObject({ id: saddle, count: 1 });
});

test('a pill brings the next stage, and nothing but material beyond its own', () => {
  for (const item of [early, middle]) command(`item ${item} 2`);
  // The three pills take the mount from stage 1 to 4, which also opens the third skill but not the
  // fourth.
  for (const danId of [early, early, middle]) client.request('cs_ride_useZhishengDan', { danId });
  expect(client.last('sc_ride_useZhishengDan')).toMatchObject({ level: 4, skillList: [1, 1, 1, 0] });
  // Both early pills are used up, so another is needed to show that it no longer raises a mount at
  // stage 4 and turns into 10 pieces of material.
  command(`item ${early}`);
  client.request('cs_ride_useZhishengDan', { danId: early });
  expect(client.last('sc_ride_useZhishengDan')!.level).toBe(4);
  expect(client.last('sc_bag_deal_add_item')!.data).toMatchObject({ id: material, count: 10 });
});
