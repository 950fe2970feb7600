/*
 * Runs the model of souls against a simulated server and small tables, and checks the sorting,
 * talent texts and circles of casting built around it. Each test pushes records as the server
 * would and reads the outcome from the model or its souls. A fresh kernel and model before each
 * test keep talents, which add up over updates, from leaking into the next. Expected numbers
 * follow from the tables below, so changing a row there shifts the results of several tests.
 */
import { beforeEach, expect, it, test } from 'vitest';
import { setTables } from '../../config/testing';
import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { type Kernel, startKernel } from '../../core/testing';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { castCircles, nextCircle } from './castCircles';
import { GeneralSoulModel } from './GeneralSoulModel';
import { sortSouls } from './sortSouls';
import { describeTalent, talentToOffer } from './talentTexts';

/**
 * With a power of 100 in the table, a point of attack adds one to the power of a soul, so expected
 * powers can be read as attack.
 */
const attack = (value: number) => [{ type: 2, value }];
const price = (count: number) => [{ type: 1, id: 500, count }];
/**
 * Each level gives 2 attack and 100 parts of 10,000, which is 1 percent on the whole soul.
 */
const stone = { cost: price(1), attrpower1: attack(2), attrpower2: attack(100) };

/**
 * The bag below holds 1 of whatever is asked, so a price of 1 can be paid and one of 9 cannot.
 * Rows without a price end their path.
 */
const tables = {
  AttrPowerConfig: { 2: { power: 100 } },
  jianghunListConfig: {
    1: { id: 1, quality: 4, sortid: 1, atter: attack(100), actreward: price(1) },
    2: { id: 2, quality: 5, sortid: 2, atter: attack(100), actreward: price(9) },
    3: { id: 3, quality: 5, sortid: 3, atter: attack(100), actreward: price(9) },
  },
  jianghunLvproConfig: {
    0: { cost: price(1), attrpower1: attack(3), attrpower2: attack(0), awaketalent: 0 },
    1: { attrpower1: attack(3), attrpower2: attack(10), awaketalent: 6 },
  },
  jianghunStarConfig: { 1: [{ id: 1 }, { id: 1, attrpower2: attack(20) }, { id: 1 }] },
  jianghunZhuhunConfig: { 0: {}, 1: { atter: attack(7) } },
  jianghunFushiConfig: { 4: [stone, stone] },
  jianghunBaseConfig: { fushiLimit: [0, 10, 20] },
  fushiAttrConfig: { 1: { level: 5, attrpower: attack(30) }, 2: { level: 10, attrpower: attack(60) } },
  jianghunTalentConfig: {
    11: { id: 11, type: 1, dec: '攻击提高d点' },
    12: { id: 12, type: 1, dec: '伤害提高d%', pretalent: [{ id: 11, value: 2 }], prointtalent: 1 },
    13: { id: 13, type: 1, pretalent: [{ id: 12, value: 1 }] },
  },
  jianghunTalenteffectConfig: {
    11: [{ consume: price(1) }, { consume: price(1) }, { attribute: attack(250) }],
    12: [{ consume: price(9) }, { attribute2: attack(250) }],
    13: [{ consume: price(1) }, {}],
  },
};

let kernel: Kernel;
let model: GeneralSoulModel;
beforeEach(() => {
  kernel = startKernel();
  setTables(tables);
  Object.assign(GG, { UserBag: { GetCount: () => 1, AddListenerItem() {} } });
  // Souls and the sorting reach the model through GG, so a local variable alone would not do.
  model = GG.GeneralSoulModel = new GeneralSoulModel();
});

const tell = (info: Sproto['general_soul']) => kernel.server.push(S2cProtocol.sc_generalSoul_update, { info });
/**
 * Levels are given in order and numbered from 1: stones(5, 12) puts the first at 5 and the second
 * at 12.
 */
const stones = (...levels: number[]) => levels.map((level, index) => ({ id: index + 1, level }));

it('the first soul that is activated goes into battle, the next ones stay', () => {
  const battles = () => kernel.server.requests(C2sProtocol.cs_generalSoul_outbound);
  // The refused answer comes first and must lead to no request for battle; only the second one
  // does.
  for (const ret of [false, true]) {
    model.SendActive(1);
    kernel.server.reply(C2sProtocol.cs_generalSoul_activate, { ret });
  }
  expect(battles()).toEqual([{ id: 1 }]);
  // The request alone does not set the choice. Without this message the model would still have no
  // soul in battle and would ask again for soul 2.
  kernel.server.push(S2cProtocol.sc_generalSoul_base_info, { outbound: 1 });
  model.SendActive(2);
  kernel.server.reply(C2sProtocol.cs_generalSoul_activate, { ret: true });
  expect([battles().length, model.HasBattle(1), model.HasBattle(0)]).toEqual([1, true, false]);
});

it('only another level is told as one', () => {
  const events: MessageDef[] = [];
  for (const event of [MessageDef.GENERALSOUL_STOP_UPLEVEL, MessageDef.GENERALSOUL_UPDATE_INFO]) {
    kernel.bus.addListener(event, () => events.push(event), events);
  }
  const { GENERALSOUL_STOP_UPLEVEL: level, GENERALSOUL_UPDATE_INFO: change } = MessageDef;
  const after = (info: Sproto['general_soul']) => {
    // Listeners push into this same array, so it is emptied rather than replaced, and a copy is
    // handed out below.
    events.length = 0;
    tell(info);
    kernel.advance(100);
    return [...events];
  };
  // A new soul begins at level 0, so a record without a level is no rise, even though the soul was
  // unknown.
  expect(after({ id: 1 })).toEqual([change]);
  expect(after({ id: 1, levelData: { level: 1 } })).toEqual([level, change]);
  expect(after({ id: 1, levelData: { level: 1, exp: 1 } })).toEqual([change]);
});

// Level 1 with 2 steps: 100 + 2 × 3 + 10 = 116. Star and casting: 100 + 20 + 7 = 127. Stones at 4
// and 0: 108 raised by 4 percent is 112.32, cut to 112. Both at 5 reach the first set: 100 + 20 +
// 30 = 150, plus 10 percent is 165. At 5 and 12 the lower stone decides the set: 164 plus 17
// percent is 191.88, cut to 191.
test.each<[string, Sproto['general_soul'], number]>([
  ['what activates it', {}, 100],
  ['its level and the steps within it', { levelData: { level: 1, exp: 2 } }, 116],
  ['a star and a level of casting', { shengxingData: { level: 1 }, zhuhuenData: { level: 1 } }, 127],
  ['stones, which raise all of it, by 4 and 0 percent', { StoneData: stones(4, 0) }, 112],
  ['both stones at 5, which gives more', { StoneData: stones(5, 5) }, 165],
  ['one stone ahead', { StoneData: stones(5, 12) }, 191],
])('the power of a soul: %s', (_, info, power) => {
  tell({ id: 1, ...info });
  expect(model.GetInfoById(1)!.GetPower()).toBe(power);
});

// Limits are 0, 10 and 20 for stars 0 to 2. Level 10 is stuck at star 1 but not finished, because
// star 2 would let it go on to 20.
test.each<[string, number, number, boolean, boolean]>([
  ['no star', 0, 0, false, false],
  ['as far as its stars let it', 1, 10, false, false],
  ['one more star', 2, 10, true, false],
  ['the highest star', 2, 20, false, true],
])('a stone with %s', (_, star, level, canRise, isMax) => {
  // The first stone stands at 20, which no star exceeds, so whether any stone can rise depends on
  // the second alone.
  tell({ id: 1, shengxingData: { level: star }, StoneData: stones(20, level) });
  const soul = model.GetInfoById(1)!;
  expect([soul.IsCanUpStone(), soul.CheckStoneIsCanUpStone(2), soul.CheckStoneIsMaxLevel(2)]).toEqual([
    canRise,
    canRise,
    isMax,
  ]);
});

// Talent 11 ends at level 2 and opens 12, which costs 9; 13 needs 12 at level 1 and costs 1, so
// only then is there something to pay for again.
test.each([
  ['the first one can be paid', [], true],
  ['the next one costs too much, and the one behind it is closed', [2], false],
  ['one level of it opens the last', [2, 1], true],
])('whether a soul can learn: %s', (_, learnt, expected) => {
  const telentData = learnt.map((level, index) => ({ skillId: 11 + index, level }));
  tell({ id: 1, levelData: { level: 1 }, telentData });
  expect(model.GetInfoById(1)!.IsCanUpTalant()).toBe(expected);
});

it('talents are offered one after the other, and say what they give', () => {
  const offer = (id: number, ...learnt: number[]) => {
    const telentData = learnt.map((level, index) => ({ skillId: 11 + index, level }));
    tell({ id: 1, levelData: { level: 1 }, telentData });
    return talentToOffer(model.GetInfoById(1)!, GG.Config.jianghunTalentConfig[id]!).id;
  };
  // Points are enough for whatever comes next; without any the player must be able to pay.
  expect([offer(11, 1), offer(11, 2), offer(12, 2, 1)]).toEqual([11, 12, 13]);
  const { jianghunTalentConfig: talents } = GG.Config;
  // The same 250 reads as points where the text has only d, and as hundredths of a percent where
  // d% stands: 2.5%.
  expect([describeTalent(talents[11]!, 2), describeTalent(talents[12]!, 1)]).toEqual(['攻击提高250点', '伤害提高2.5%']);
});

it('the soul of the battles stands first, then the best of those that are there', () => {
  kernel.server.push(S2cProtocol.sc_generalSoul_init_info, { outbound: 1, list: [{ id: 1 }, { id: 3 }] });
  // The lowest weight stands first: soul 1 in battle has 1 - 1,000,000, soul 3 has 3 - 5 × 1000 =
  // -4997, and soul 2, not activated, keeps 2 despite its equal quality.
  expect(sortSouls(Object.values(GG.Config.jianghunListConfig) as []).map(({ id }) => id)).toEqual([1, 3, 2]);
});

// At 13 three circles of the second set are lit and the fourth stands for 14. At 20 a set is
// complete, so an unlit one begins with 21. At the top level 30 the last set stays lit instead,
// and its tenth circle carries the 30.
test.each([
  ['in the middle', 13, false, 'lit lit lit 14', 14],
  ['a new set', 20, false, '21', 21],
  ['after the last level', 30, true, 'lit lit lit lit lit lit lit lit lit lit30', 30],
])('circles of casting: %s', (_, level, isTop, expected, told) => {
  const chosen = nextCircle(level, isTop);
  const circles = castCircles(level, isTop, chosen);
  const texts = circles.map(({ isLit, number }) => `${isLit ? 'lit' : ''}${number ?? ''}`);
  expect([texts.join(' ').trim(), circles[chosen]!.level]).toEqual([expected, told]);
});
