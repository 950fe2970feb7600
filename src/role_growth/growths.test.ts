/*
 * Checks that guards, halos and formations follow the same growth rules, and pins down where they
 * differ. All three read the same small tables and are told the same state through tell, each in
 * its own message. One test compares their total power, the other asks which equipment from the
 * bag is offered for a slot.
 */
import { beforeEach, expect, test } from 'vitest';
import { sampleTables } from '../../sample/build';
import { startActor, type TestActor } from '../actor/testing';
import { GG } from '../core/registry/GG';
import { S2cProtocol } from '../net/ids/s2c';
import { UpLvDanType } from './constants/UpLvDanType';
import { NewZhenFaModel } from './formation/NewZhenFaModel';
import { growthLevelsOf } from './growth_window/growthLevelsOf';
import { growthSystem } from './growth_window/growthSystems';
import { GuardModel } from './guard/GuardModel';
import { guanghuanModel } from './halo/guanghuanModel';

const attack = (value: number) => [{ type: 2, value }];
const one = attack(1);

const stages = { 1: { attrpowers: attack(7), attrpower: one, attrpower2: attack(7), attrpower1: one } };
const base = { skillid: [1], skilllist: [1], openskilllv: [1], maxskill: 9, attredata: one, useupperlimit: 5 };
const skills = { 1: [{ attrpower: one }] };
const skins = { 3: { module: 1, mode: 1, attrpower: one } };
/** The first pieces of each system's equipment. */
const [halo, guard, formation] = [162_100, 163_100, 165_100];
/**
 * Of each pair of pieces set up below, the first gives 2 of attack and the second nothing, which
 * makes it the useless one.
 */
const pieces = [halo, guard, formation];

let game: TestActor;

beforeEach(() => {
  game = startActor({
    ...sampleTables,
    AttrPowerConfig: { 2: { power: 50 } },
    CharacterConfig: Object.fromEntries(
      pieces.flatMap((first) => [
        [first, { attrs: attack(2) }],
        [first + 1, {}],
      ]),
    ),
    GuardAttrsConfig: stages,
    HaloAttrsConfig: stages,
    ArrayLvproConfig: stages,
    GuardBaseConfig: base,
    HaloBaseConfig: base,
    ArrayBaseConfig: base,
    GuardSkillConfig: skills,
    HaloSkillConfig: skills,
    ArraySkillConfig: skills,
    GuardSkinConfig: skins,
    HaloSkinConfig: skins,
    ArrayBasicsConfig: skins,
  });
  // New models for each test, so nothing told in one test is left over in the next.
  Object.assign(GG, {
    GuardModel: new GuardModel(),
    ghModel: new guanghuanModel(),
    NewZhenFaModel: new NewZhenFaModel(),
  });
  for (const model of GG.AllModule) model.InitConfig();
});

/** Everything that the server tells of the three, with these pieces. */
function tell(equipList: number[]): void {
  const { server } = game;
  // These fields are spelled alike in all three messages. Stage and progress have different names
  // in each, and halos and formations also get a list that names skin 3.
  const same = { skillList: [1], equipList, drugNum: 1, skinData: [{ skinId: 3, star: 0 }] };
  server.push(S2cProtocol.sc_guardianship_init, { ...same, steps: 1, stepnum: 1 });
  server.push(S2cProtocol.sc_lightRing_info, { ...same, steps: 1, stepsNum: 1, ringList: [3] });
  server.push(S2cProtocol.sc_zhenfa_init_data, { ...same, level: 1, levelupnum: 1, skinList: [3] });
}

test.each<[string, UpLvDanType, piece: number, power: number]>([
  ['guards, which a title makes stronger', UpLvDanType.guard, guard, 8],
  ['halos, which another one does', UpLvDanType.halo, halo, 9],
  ['formations, which no title helps', UpLvDanType.zhenFa, formation, 6],
])('the power of %s is rounded once', (_, type, piece, power) => {
  // The bonus is in ten-thousandths: 2500 adds a quarter, 5000 a half. Formations ask for neither
  // kind and stay at the plain value.
  const bonus: Record<number, number> = { 47: 2500, 48: 5000 };
  Object.assign(GG, { UserTitle: { HasValue: (kind: number) => ({ 2: { type: 2, value: bonus[kind] } }) } });
  // Thirteen of attack; of the five sources three are worth only half a point.
  tell([piece]);
  // Thirteen of attack at 50 per hundred make 6.5, shown as 6. With a quarter more it is 8.125, so
  // 8; with a half more 9.75, so 9. Rounding before the bonus would give the guards 7, and
  // rounding each source by itself would leave the formations with 5.
  expect(growthSystem(type)!.power()).toBe(power);
});

test.each<[string, UpLvDanType, piece: number, takesAny: boolean, dropsUnknown: boolean]>([
  ['guard', UpLvDanType.guard, guard, true, false],
  ['halo', UpLvDanType.halo, halo, false, true],
  ['formation', UpLvDanType.zhenFa, formation, true, false],
])('a %s is offered what the bag has better', (_, type, piece, takesAny, dropsUnknown) => {
  // The last id has no row in the item table, so nothing is known of its worth.
  const [useful, useless, nobodyKnows] = [piece, piece + 1, 9];
  const datas = [useful, useless].map((id, index) => ({ handle: index + 1, id, count: 1 }));
  game.server.push(S2cProtocol.sc_bag_init_data, { datas });
  const offers = (slot: number, worn: number) => {
    // All four slots wear the same piece, so whichever slot is asked about holds the given one.
    tell(Array(4).fill(worn));
    return growthLevelsOf(type).betterPiece(slot) !== undefined;
  };
  // An empty slot is offered the useful piece; a slot that already wears that piece is offered
  // nothing.
  expect([offers(0, 0), offers(0, useful)]).toEqual([true, false]);
  // Guards and formations fill an empty slot even with the worthless piece, halos do not. Only
  // halos replace a worn piece that the table does not know.
  expect([offers(1, 0), offers(0, nobodyKnows)]).toEqual([takesAny, dropsUnknown]);
});
