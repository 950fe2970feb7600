/*
 * Follows one general's weapon through practice, strengthening, breakthrough, forging and
 * aptitudes, by sending requests and reading the last update or refusal. Each test starts on a new
 * server with the general activated by his card, and gets just the materials it needs. Since only
 * the last push of a kind is looked at, the order of requests and checks matters throughout.
 */
import { beforeEach, expect, test } from 'vitest';
import { elementPearl, forgeFires, insight, ironSand, starIron } from '../../../sample/divineWeapons';
import { idOfGeneral } from '../../../sample/generals/list';
import { cardOf } from '../../../sample/items/cardIds';
import { Forging } from '../../../src/general_gear/divine_weapon/constants';
import { createTestServer, TestClient } from '../../testing';

const guanyu = idOfGeneral('关羽');

let client: TestClient;
const command = (cmd: string) => client.command(cmd);
const refusal = () => client.last('sc_error_code')?.msg;
const power = () => client.last('sub_role_att_change')!.power!;
const weapon = () => client.last('sc_magicweapon_update')!;
const practise = (id = guanyu) => client.request('cs_magicweapon_xilian', { id });
const strengthen = (index: number) => client.request('cs_magicweapon_strengthen', { id: guanyu, index });
const forge = (type: number, onekey: Forging) =>
  client.request('cs_magicweapon_shenduan', { id: guanyu, index: 3, type, onekey });
/**
 * The step is called without arguments, so practise falls back to its default general and does not
 * receive the running number.
 */
const repeat = (count: number, step: () => unknown) => {
  for (let done = 0; done < count; done++) step();
};

beforeEach(() => {
  client = TestClient.enter(createTestServer({ masters: ['tester'] }));
  command('level 40');
  // Money is given ahead so that, in the tests below, materials and levels are what can run short.
  command('money 1 100000');
  const card = cardOf(guanyu);
  command(`item ${card}`);
  // The card has to be used before the weapon: requests for a general who is not active are
  // refused.
  client.request('cs_pet_active', { id: card });
});

test('every good general has a weapon of five elements, with all aptitudes', () => {
  const { list = [] } = client.last('sc_magicweapon_init')!;
  expect(list.length).toBeGreaterThan(20);
  for (const { list: elements, zizhi, difValue } of list) {
    // Compares the ids in order, so a missing, doubled or misplaced element would show.
    expect([elements?.map(({ id }) => id), zizhi?.length, difValue?.length]).toEqual([[1, 2, 3, 4, 5], 3, 3]);
  }
});

test('practice leads from level to level, and opens the strengthening of elements', () => {
  // Another general was not activated, which is refused before the lack of material is looked at.
  expect([practise(idOfGeneral('赵云'))?.ret, refusal()]).toEqual([undefined, '激活武将后开启']);
  expect([practise()?.ret, refusal()]).toEqual([undefined, '灵兵砂数量不足']);
  // Exactly ten portions: nine for the loop and one for the practice that reaches the level. The
  // refused requests above took none.
  command(`item ${ironSand} 10`);
  command(`item ${elementPearl} 10`);
  repeat(9, practise);
  expect(weapon().xilianLevel).toEqual({ level: 0, exp: 9 });
  // At practice level 0 an element can be strengthened twice. The third attempt has to wait for
  // level 1.
  repeat(2, () => strengthen(2));
  expect(strengthen(2)?.ret).toBeUndefined();
  expect(refusal()).toBe('习练等阶不够');
  expect(practise()).toEqual({ ret: true });
  expect(weapon().xilianLevel).toEqual({ level: 1, exp: 0 });
  expect(strengthen(2)).toEqual({ ret: true });
  // Two steps before the refusal and one after it make level 3, so the refused one was not
  // counted.
  expect(weapon().info).toMatchObject({ id: 2, intensify: { level: 3 } });
});

test('a breakthrough follows the steps of a star, and costs nothing', () => {
  command(`item ${starIron} 8`);
  // Eight requests use up the iron, and the ninth completes the star without any. That is why nine
  // requests succeed with eight pieces.
  repeat(9, () => client.request('cs_magicweapon_upstar', { id: guanyu }));
  expect(weapon().upstar).toEqual({ level: 1, exp: 0 });
  // The tenth begins the next star and needs iron again, of which none is left.
  client.request('cs_magicweapon_upstar', { id: guanyu });
  expect(refusal()).toBe('陨星铁数量不足');
});

test('an element takes enough of each grade, then it breaks through', () => {
  // More than any grade takes here, so that a refusal comes from a full grade and not from missing
  // fire.
  for (const fire of forgeFires) command(`item ${fire} 20`);
  forge(1, Forging.OneMaterial);
  expect(weapon().info!.shenduan).toEqual({ level: 0, exps: [1, 0, 0] });
  // Fills up what the single portion before it left open: the first grade goes from 1 to 10, the
  // second from 0 to 5.
  forge(1, Forging.AllMaterials);
  forge(2, Forging.AllMaterials);
  forge(1, Forging.OneMaterial);
  expect(refusal()).toBe('神锻经验已满');
  forge(1, Forging.Breakthrough);
  // The third grade is still empty. The refused breakthrough leaves the other two as they were.
  expect([refusal(), weapon().info!.shenduan]).toEqual(['神锻经验不足', { level: 0, exps: [10, 5, 0] }]);
  forge(3, Forging.AllMaterials);
  forge(3, Forging.Breakthrough);
  // A breakthrough uses up the experience of all three grades, and the next level starts from
  // zero.
  expect(weapon().info!.shenduan).toEqual({ level: 1, exps: [0, 0, 0] });
});

test('aptitudes change once they are saved, and the general of the formation is stronger', () => {
  command(`item ${ironSand} 100`);
  command(`item ${insight} 100`);
  const search = () => client.request('cs_magicweapon_upAptitude', { id: guanyu });
  search();
  expect(refusal()).toBe('习练等阶不够');
  // Brings the practice level that the search was refused for.
  repeat(30, practise);
  const first = client.last('sc_pet_update')!.petinfo!.dbid!;
  // The general joins the formation before power is compared, so that his weapon counts towards
  // it.
  client.request('cs_pet_outbound', { first, second: 0, third: 0, then4: 0, then5: 0, then6: 0 });
  search();
  const { zizhi, difValue } = weapon();
  // What is expected after saving: each aptitude plus its found difference, with a missing value
  // taken as 0. It has to be worked out before the save, which resets the differences.
  const found = zizhi!.map(({ value = 0 }, at) => value + (difValue![at]!.value ?? 0));
  client.request('cs_magicweapon_upAptitude_save', { id: guanyu });
  expect(weapon().zizhi!.map(({ value }) => value)).toEqual(found);
  expect(weapon().difValue!.map(({ value }) => value)).toEqual([0, 0, 0]);
  // Read after the save, so that the rise below can come only from the practice.
  const before = power();
  practise();
  expect(power()).toBeGreaterThan(before);
});
