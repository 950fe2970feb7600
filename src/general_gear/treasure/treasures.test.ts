/*
 * Checks the camp and slot rules as pure functions first, then drives the model through a
 * simulated server. In the second half each test pushes or replies as the server would and reads
 * back both the state of the model and the requests it sent. The bag pushed before each test is
 * the common starting point, so handles such as 12 or 16 in the tests refer to it. Expected
 * numbers follow from the small tables below, and changing those shifts several tests at once.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import { setTables } from '../../config/testing';
import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { type Kernel, startKernel } from '../../core/testing';
import { ItemType } from '../../items/constants/itemKinds';
import { UserBag } from '../../items/UserBag';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import { HeroTreasureInfo } from './HeroTreasureInfo';
import { HeroTreasureModel } from './HeroTreasureModel';
import { bestForSlots, type Camp, campsAmong, inheritableCamps } from './treasureRules';

/**
 * With the power of 100 that the tables give type 2, each point counts as one: `attack(5)` makes a
 * treasure of power 5.
 */
const attack = (value: number) => [{ type: 2, value }];
/** A green treasure and a blue one; the camps of blue ones, of which two have the same skill. */
const [green, blue] = [1821, 1822];
/**
 * Place 1 of the blue camps has skill 52, places 2 and 3 share skill 51. Raising from quality 2
 * adds 7 to attribute type 2.
 */
const tables = {
  AttrPowerConfig: { 2: { power: 100 } },
  BagBaseConfig: { exceed: 100 },
  ItemConfig: {
    [green]: { id: green, type: ItemType.HERO_TREASURE, quality: 1 },
    [blue]: { id: blue, type: ItemType.HERO_TREASURE, quality: 2 },
  },
  baowuBaseConfig: { openId: 0, promotionAtter2: { 2: 7 } },
  baowuZYSkillConfig: {
    2: [
      { probability1: 3, skill: 52 },
      { probability1: 1, skill: 51 },
      { probability1: 4, skill: 51 },
    ],
  },
};
// Only what these tests read of each table.
const rules = tables as unknown as Parameters<typeof campsAmong>[0];
const campIds = (camps: readonly Camp[]) => camps.map(({ campId }) => campId);

// Columns: own camp, camps of the materials, different camps, camps offered; 0 is no camp.
// Materials [1, 2, 0, 0] have the skills 52 and 51, and sorting by skill puts camp 2 before camp
// 1. An own camp 3 is still added although it shares skill 51 with camp 2, because the own camp is
// compared by its place and not by its skill.
test.each<[string, number, number[], number[], number[]]>([
  ['none', 0, [0, 0, 0, 0], [], []],
  ['one, however many have it', 0, [1, 1, 0, 1], [1], [1]],
  ['one for camps with the same skill', 0, [2, 3, 2, 3], [2], [2]],
  ['by their skills', 0, [1, 2, 0, 0], [2, 1], [2, 1]],
  ['the own camp too', 3, [1, 2, 0, 0], [2, 1], [2, 1, 3]],
  ['the own camp once', 2, [1, 2, 0, 0], [2, 1], [2, 1]],
])('camps to inherit: %s', (_title, own, materials, different, offered) => {
  const camps = materials.map((campId) => ({ quality: 2, campId }));
  expect(campIds(campsAmong(rules, camps))).toEqual(different);
  expect(campIds(inheritableCamps(rules, { quality: 2, campId: own }, camps))).toEqual(offered);
});

// Columns: powers worn by slot, powers in the bag, expected changes. With [8, 4] worn and [7, 6]
// in the bag, slot 1 is weakest and takes the 7; slot 0 is then compared with the 6 and keeps its
// 8. An empty slot sorts as 0 but accepts even a treasure of power 0.
test.each<[string, (number | undefined)[], number[], [slot: number, powerOfBag: number][]]>([
  [
    'both slots are filled, the first with the best',
    [undefined, undefined],
    [3, 9, 5],
    [
      [0, 9],
      [1, 5],
    ],
  ],
  ['a single one goes into the weaker slot', [8, 4], [6], [[1, 6]]],
  ['slots that are even: the first', [4, 4], [6], [[0, 6]]],
  ['only the weaker one makes way', [8, 4], [7, 6], [[1, 7]]],
  ['nothing that is only as strong', [6, 6], [6], []],
  ['anything is better than nothing', [undefined, 5], [0], [[0, 0]]],
])('best treasures: %s', (_title, worn, bag, expected) => {
  // The answer holds places in the bag's list; they are turned into powers so that the cases read
  // easily.
  const choice = [...bestForSlots(worn, bag)].map(([slot, at]) => [slot, bag[at]]);
  // The map runs from the weakest slot to the strongest, so it is sorted by slot before comparing.
  expect(choice.sort()).toEqual(expected);
});

describe('with a server', () => {
  let kernel: Kernel;
  let model: HeroTreasureModel;
  const recasts = () => kernel.server.requests(C2sProtocol.cs_station_treasure_recast);
  // Plays the server's message that replaces what is worn in one slot.
  const update = (id: number, pos: number, treasure: object) =>
    kernel.server.push(S2cProtocol.sc_station_treasure_update, { id, pos, treasure });

  beforeEach(() => {
    kernel = startKernel();
    setTables(tables);
    model = new HeroTreasureModel();
    Object.assign(GG, { HeroTreasureModel: model, UserBag: UserBag.ins() });
    // Treasures with these details count as identified; handle 17 below has none and so is not.
    const known = { type02: { attrs: attack(5), campId: 1 } };
    const datas = [11, 12, 13, 14, 15].map((handle) => ({ handle, id: blue, count: 1, otherdatas: known }));
    datas.push({ handle: 16, id: green, count: 1, otherdatas: known });
    kernel.server.push(S2cProtocol.sc_bag_init_data, { datas: [...datas, { handle: 17, id: blue, count: 1 }] });
  });

  // The recast treasure must be the one on the screen.
  test.each([
    [0, 0, -1],
    [0, 1, -2],
    [3, 0, -7],
    [3, 1, -8],
    [9, 0, -19],
    [9, 1, -20],
  ])('the treasure on place %i in slot %i has the handle %i and is recast there', (place, slot, handle) => {
    // The expected handles follow -(place * 2 + slot + 1): place 3, slot 1 gives -8. Being
    // negative, they can't collide with the positive handles of the bag here.
    update(place, slot, { id: blue, attrs: attack(5) });
    const worn = model.getDressBwInfos();
    expect(worn).toMatchObject([{ handle, pos: slot, place, itemid: blue }]);
    // The address has to lead from the handle back to the same place and slot, which the request
    // then carries. Without a third argument the type is 0.
    const { id, pos } = worn[0]!.address;
    model.SendHeroTreaRecoin(id, pos);
    expect(recasts()).toEqual([{ id: place, pos: slot, type: 0 }]);
  });

  test('a treasure of the bag is recast by its handle alone', () => {
    const { id, pos } = HeroTreasureInfo.ofBag(GG.UserBag.getItemDataByHandler(13)!).address;
    model.SendHeroTreaRecoin(id, pos, 1);
    // `toEqual` ignores properties that are undefined, so this holds whether `pos` is left out or
    // set to undefined.
    expect(recasts()).toEqual([{ id: 13, type: 1 }]);
  });

  test('what raises a treasure is of its quality, identified, and never the treasure itself', () => {
    // Of the bag, 12 is the treasure itself, 16 has another quality and 17 is not identified.
    expect(model.materialsFor(12, 2).map(({ handle }) => handle)).toEqual([11, 13, 14, 15]);
    expect(model.materialsFor(16, 1)).toEqual([]);
  });

  test('other materials ask for the camp again; a refusal keeps the choice, success clears it', () => {
    const { qualityUp: choice } = model;
    // Four materials are enough, so the fifth toggle is refused and leaves the list as it was.
    expect([11, 13, 14, 15, 12].map((handle) => choice.toggle(handle))).toEqual([true, true, true, true, false]);
    choice.chooseCampId = 2;
    // Giving 15 back works although the list is full, and already resets the camp to 0. That makes
    // room for 12, which joins at the end.
    choice.toggle(15);
    choice.toggle(12);
    expect([choice.chooseList, choice.chooseCampId]).toEqual([[11, 13, 14, 12], 0]);
    // The camp has to be chosen after the materials, since each change of the list resets it.
    choice.chooseCampId = 1;
    const raise = (ret: boolean) => {
      model.SendHeroTreaUpQuality(15, choice.chooseList, choice.chooseCampId);
      kernel.server.reply(C2sProtocol.cs_station_treasure_up_lv, { ret });
    };
    raise(false);
    expect([choice.chooseList.length, choice.chooseCampId]).toEqual([4, 1]);
    // The second attempt sends the choice that the refusal left in place, which is why both
    // requests below are equal.
    raise(true);
    expect([choice.chooseList, choice.chooseCampId]).toEqual([[], 0]);
    const request = { handle: 15, subHandle: [11, 13, 14, 12], campId: 1 };
    expect(kernel.server.requests(C2sProtocol.cs_station_treasure_up_lv)).toEqual([request, request]);
  });

  test('a slot can be emptied, and worn again under the same handle', () => {
    // An item id of 0 empties the slot. The entry can still be fetched then, with its handle -10,
    // but it adds no power and no longer counts as worn.
    const powers = [{ id: blue, attrs: attack(5) }, { id: 0 }, { id: blue, attrs: attack(6) }].map((treasure) => {
      update(4, 1, treasure);
      const worn = model.GetHeroTreaPosData(4, 1);
      return [model.GetTreasurePowerByBattleId(4), model.CheckIsEquipTrea(4, blue), worn?.handle];
    });
    expect(powers).toEqual([
      [5, true, -10],
      [0, false, -10],
      [6, true, -10],
    ]);
    // The last push left an attack of 6, and the gain of 7 for quality 2 makes 13.
    expect(model.GetHeroTreaPosData(4, 1)!.getLvAttrs(true)).toEqual(attack(13));
  });

  test('what a message leaves out stays; a count of 0 does not', () => {
    let told = 0;
    kernel.bus.addListener(MessageDef.HERO_TREASURE_UPDATE, () => told++, tables);
    // The second push has no wishes, so [1, 2] stays, while its count of 0 replaces the 7. An
    // empty list of wishes is a value too and clears them. Delivering after each push makes the
    // listener count three separate messages.
    const states = [{ luckTimes: 7, wishIds: [1, 2] }, { luckTimes: 0 }, { wishIds: [] }].map((push) => {
      kernel.server.push(S2cProtocol.sc_station_treasure_init, push);
      kernel.bus.deliverAll();
      return [model.luckNum, model.wishSkills];
    });
    expect([states, told]).toEqual([
      [
        [7, [1, 2]],
        [0, [1, 2]],
        [0, []],
      ],
      3,
    ]);
  });
});
