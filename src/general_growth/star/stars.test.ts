/*
 * Runs the star and soul models against a simulated server and checks what they store, compute and
 * send. Before each test a fresh kernel, an empty bag and new models are set up, so nothing
 * carries over. A test then fills the bag with hold, puts stars and souls on place 2 through
 * server pushes, and looks at the model, at helpers such as JxUtil and StarSoulUtil, or at the
 * requests sent. The tables hold small round numbers, so that each expected value can be worked
 * out by hand.
 */
import { beforeEach, expect, it, test } from 'vitest';
import { setTables } from '../../config/testing';
import { GG } from '../../core/registry/GG';
import { type Kernel, startKernel } from '../../core/testing';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import type { ItemData } from '../../shared/items/ItemData';
import { JiangXingDropModel } from './JiangXingDropModel';
import { JiangXingModel } from './JiangXingModel';
import { JxUtil } from './JxUtil';
import { chosenFor, mark, needOfResonance, needOfSoulStar } from './materials';
import { StarSoulUtil } from './starSouls';

const attack = (value: number) => [{ type: 2, value }];
/**
 * Rows by level: index 0 gives 100 attack and index 1 gives 200, so one level doubles a star.
 */
const levels = (sort: number, type: number) => [
  { sort, type, attars: attack(100) },
  { sort, type, attars: attack(200) },
];
/** Two red stars of different types, an orange one of the first type, and something better than red. */
const [red, otherRed, orange, divine] = [51, 52, 41, 61];

/**
 * The general on place 2 has 3 stars, so NeedStars opens slots 1 and 2 to him and leaves the four
 * that need 9 shut. An attr of 1000 means 10%, as gains count in hundredths of a percent.
 */
const tables = {
  AttrPowerConfig: { 2: { power: 100 } },
  ItemConfig: { [red]: { quality: 5 }, [orange]: { quality: 4 } },
  NewStarBaseConfig: { NeedStars: [0, 3, 9, 9, 9, 9], Fenjie: 4 },
  NewStarAttrsConfig: { [red]: levels(1, 5), [otherRed]: levels(2, 5), [orange]: levels(1, 4), [divine]: levels(3, 6) },
  NewStarStrengthenConfig: { [red]: [{}, { attrs: attack(50) }], [orange]: [{}, { attrs: attack(50) }] },
  NewStarLvGrowConfig: { 0: { attr: 0 }, 1: { attr: 1000 } },
  NewStarResonanceGrowConfig: { 0: { attr: 0, cost: 2 }, 1: { attr: 500 } },
  NewStarNumGrowConfig: { 0: { numneed: 2 }, 1: { numneed: 0 } },
};

interface BagStar {
  id: number;
  handle?: number;
  level?: number;
  starlv?: number;
}

let kernel: Kernel;
let model: JiangXingModel;
let gazing: JiangXingDropModel;
let bag: ItemData[];

/**
 * Handles count from 1 in the order given unless one is named. The quality is the first digit of
 * the id, so 51 is red with 5 and 41 is orange with 4; new ids have to keep to that.
 */
const hold = (...stars: BagStar[]) => {
  bag = stars.map(({ id, handle = 0, level = 0, starlv = 0 }, index) => {
    const itemConfig = { quality: Math.floor(id / 10) };
    return { handle: handle || index + 1, configID: id, level, otherdatas: { starlv }, itemConfig } as ItemData;
  });
};

beforeEach(() => {
  kernel = startKernel();
  setTables(tables);
  hold();
  // These functions read the variable bag when they are called, so a test may call hold again
  // after the models exist.
  const UserBag = {
    getItemListConcat: () => [...bag],
    getItemsByTypeAndId: (_: number, id: number) => bag.filter(({ configID }) => configID === id),
    AddListenerItem() {},
  };
  Object.assign(GG, {
    UserBag,
    GeneralModel: {
      // JxUtil passes the place less one, so only place 2 yields the id 1 and a general with 3
      // stars. Other places yield 0, which counts as nobody and no stars.
      GetDbidByPos: (place: number) => Number(place === 1),
      GetActPetInfo: (id: number) => id && { mstar: 3 },
    },
    ViewManager: { open() {} },
  });
  model = GG.JiangXingModel = new JiangXingModel();
  gazing = new JiangXingDropModel();
  gazing.InitConfig();
});

/**
 * Puts a star into a slot of place 2; the item 0 takes it off.
 */
const wear = (pos: number, chiefstar: number, more: Sproto['chiefstar_info'] = {}) =>
  kernel.server.push(S2cProtocol.sc_chiefstar_equip_update, { info: { index: 2, pos, chiefstar, ...more } });
const giveSoul = (record: Sproto['goldchiestar_data']) =>
  kernel.server.push(S2cProtocol.sc_goldchiestar_info, { starlist: [{ index: 2, ...record }] });

// At level 1 a star gives 200 and its own star 50. Growth makes that 200 × 1.1 + 50 = 270, and
// resonance on a red star 200 × 1.15 + 50 = 280. The power stays 250 in each case, since it leaves
// the soul out.
test.each<[string, number, Sproto['goldchiestar_data'], number]>([
  ['growth helps the level and not the stars', orange, { growlv: 1 }, 270],
  ['resonance helps red ones on top', red, { growlv: 1, resonlv: 1 }, 280],
  ['resonance is nothing for others', orange, { growlv: 1, resonlv: 1 }, 270],
])('the soul of a place: %s', (_, star, soul, attackWithSoul) => {
  wear(1, star, { level: 1, starlv: 1 });
  giveSoul(soul);
  expect(JxUtil.getAttrByPos(2)).toEqual(attack(attackWithSoul));
  expect(model.getEquipsPower(2)).toBe(250);
});

// Slot 1 holds a red star of type 1 with 100 attack. A case without a slot asks about slot 2,
// which is empty. For a worn star only a stronger one of its own type counts; for an empty slot
// the type must not be worn at that place yet.
test.each<[string, number | undefined, BagStar[], boolean]>([
  ['an empty slot and a free type', undefined, [{ id: otherRed }], true],
  ['an empty slot and a type that is worn', undefined, [{ id: orange }], false],
  ['an empty slot and something that is no star for slots', undefined, [{ id: divine }], false],
  ['a stronger star of its type', 1, [{ id: orange, level: 1 }], true],
  ['one that is as strong', 1, [{ id: orange }], false],
  ['a stronger one of another type', 1, [{ id: otherRed, level: 1 }], false],
])('whether the bag has something better: %s', (_, slot, stars, expected) => {
  wear(1, red);
  hold(...stars);
  expect(model.IsHigtPower(JxUtil.getJxVO(2, slot ?? 2), 2)).toBe(expected);
});

// On place 3 nobody stands, yet slot 1 needs 0 stars and 0 >= 0 holds, so it can take the star. On
// place 2 slot 2 is free until the second wear; after that the bag has nothing stronger for either
// open slot.
it('only open slots count, and those that need no stars are open for nobody, too', () => {
  hold({ id: otherRed });
  wear(1, red);
  expect([model.IsCanEquip(2), model.IsCanEquip(3)]).toEqual([true, true]);
  wear(2, otherRed);
  expect(model.IsCanEquip(2)).toBe(false);
});

it('a slot keeps its record while its star changes, and only a change empties it', () => {
  wear(1, red);
  const star = JxUtil.getJxVO(2, 1)!;
  wear(1, red, { level: 1 });
  // An empty slot in the full list leaves the worn star alone, whereas the same item 0 in a single
  // update removes it.
  kernel.server.push(S2cProtocol.sc_chiefstar_equiplist, { starlist: [{ index: 2, pos: 1, chiefstar: 0 }] });
  // The level of 1 is read from the object fetched before the update, which proves that the record
  // is changed in place and not replaced.
  expect([JxUtil.getJxVO(2, 1), star.lv]).toEqual([star, 1]);
  wear(1, 0);
  expect(JxUtil.getJxVO(2, 1)).toBeUndefined();
});

// The soul needs 2 stars of each kind, and each gives 100, so enough of both add 2 × 100 + 2 × 100
// = 400. If one kind falls short, the other adds nothing either.
test.each<[string, number[], BagStar[], number[]]>([
  ['enough of both kinds', [1, 2, 3, 4], [], [1, 2, 3, 4]],
  ['one too few', [1, 2, 3], [], []],
  ['one has left the bag', [1, 2, 3, 9], [], []],
  ['more than are needed', [1, 2, 3, 4, 5], [{ id: otherRed, handle: 5 }], [1, 2, 3, 4]],
])('stars for the soul: %s', (_, marked, more, used) => {
  hold({ id: red }, { id: red }, { id: otherRed }, { id: otherRed }, ...more);
  giveSoul({ startypes: [red, otherRed] });
  // What was marked for another place, whose soul asks for something else, does not matter.
  model.upStarMap.set(orange, new Set([7]));
  // Handles 1 and 2 are red and those from 3 on belong to the other kind, so one list of marks is
  // split between the two sets.
  model.upStarMap.set(red, new Set(marked.filter((handle) => handle < 3)));
  model.upStarMap.set(otherRed, new Set(marked.filter((handle) => handle >= 3)));
  expect(StarSoulUtil.calUpStarAttr(2)).toEqual(used.length ? attack(400) : []);
  // Checked only when there are enough, because chosenStars also returns handles from an
  // incomplete choice, while calUpStarAttr gives all or nothing.
  if (used.length) expect(StarSoulUtil.chosenStars(2)).toEqual(used);
});

it('resonance takes red stars of any kind, and no more than it needs', () => {
  hold({ id: red }, { id: orange }, { id: otherRed }, { id: red });
  giveSoul({});
  // The need is built anew for each star, but the marks stay in the model. Handles 1 and 3 fill
  // the 2 places, so 4 is refused.
  const marks = bag.filter(({ handle }) => handle !== 2).map((star) => mark(needOfResonance(2), star));
  expect([marks, chosenFor(needOfResonance(2)).map(({ handle }) => handle)]).toEqual([
    [true, true, false],
    [1, 3],
  ]);
});

// The steps share one model: an answer without kinds keeps both the kinds and the marks, and one
// with kinds replaces the former and clears the latter.
it('other kinds of stars are taken over only when the server names some', () => {
  giveSoul({ startypes: [red] });
  needOfSoulStar(2, red).marked.add(1);
  const kinds = () => model.soulMap.get(2)!.startypes;
  for (const [startype, expected] of [
    [undefined, [red]],
    [[orange], [orange]],
  ]) {
    model.sendSoulRefresh(2);
    kernel.server.reply(C2sProtocol.cs_goldchiestar_reset_type, {
      startype,
    } as Sproto['cs_goldchiestar_reset_type_response']);
    expect([kinds(), model.upStarMap.size]).toEqual([expected, startype ? 0 : 1]);
  }
});

// The skill keeps its id and loses only its level.
it('a reborn soul has lost its stars, and with them what they had added', () => {
  giveSoul({ starlv: 2, skill: { id: 7, level: 2 }, addattr: attack(50), startypes: [red] });
  model.sendRebern(2);
  kernel.server.reply(C2sProtocol.cs_goldchiestar_reset_star, { ret: true, startype: [orange] });
  expect(model.soulMap.get(2)).toMatchObject({
    starlv: 0,
    skill: { id: 7, level: 0 },
    addattr: [],
    startypes: [orange],
  });
});

// The answer names no kinds, so the old ones must go; otherwise the soul would still ask for red
// stars.
it('a soul that has all its stars asks for no more', () => {
  giveSoul({ starlv: 1, startypes: [red] });
  model.sendSoulUpStar(2, [1]);
  kernel.server.reply(C2sProtocol.cs_goldchiestar_rise, { ret: true, starlv: 2, addattr: attack(50) });
  expect(model.soulMap.get(2)).toMatchObject({ starlv: 2, addattr: attack(50), startypes: [] });
});

// Fenjie is 4, so an orange star qualifies and a red one does not. Of the orange stars in the bag,
// handle 2 has a level and 3 a star of its own, which leaves 1 and 4. Three gazes lead to a single
// request, as the first comes before the switch is on.
it('gazed stars of low quality are decomposed with others that nobody has raised', () => {
  const gaze = (id: number) => kernel.server.push(S2cProtocol.sc_chiefstar_stargaze, { level: 2, rewards: [{ id }] });
  const decomposed = () => kernel.server.requests(C2sProtocol.cs_chiefstar_resolve);
  hold({ id: orange }, { id: orange, level: 1 }, { id: orange, starlv: 1 }, { id: orange }, { id: red });
  gaze(orange);
  expect([gazing.level, decomposed()]).toEqual([2, []]);
  gazing.isAutoResolve = true;
  gaze(red);
  gaze(orange);
  expect(decomposed()).toEqual([{ stardbidlist: [1, 4] }]);
});
