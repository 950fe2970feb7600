/*
 * Checks the arithmetic of `hit` by comparing blows between made-up fighters who differ in a few
 * attributes or buffs. `fighter` fills the attributes, and `lostLife` turns the negative value of
 * a blow into a positive loss. A constant stands in for the random numbers, so that what differs
 * between two blows comes from the fighters and circumstances alone.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { brokenArmor, burning, soulShape, struckByThunder } from '../../sample/moves';
import { FightHurtType } from '../../src/battle/constants/battle';
import { agility, aim, composure, cover, type Entity, ferocity, fury, hit, sharpness, toughness, zeal } from './rules';

/** Places of the attributes that a blow depends on. */
const [attack, defence] = [2, 3];
const usualSkill = 1;

/**
 * There are 24 places because `ferocity`, at 23, is the last that `hit` reads.
 */
const fighter = (own: Record<number, number> = {}): Entity => ({
  attrs: Array.from({ length: 24 }, (_, at) => own[at] ?? (at === attack ? 1000 : 0)),
});
const lostLife = (attacker: Entity, target: Entity, isDuel = false) =>
  -hit(attacker, target, usualSkill, 1, { isDuel }).value;

// With 0.5 the swing is 0.9 + 0.2 * 0.5 = 1, and 0.5 lies above the greatest chance of a miss,
// 0.4.
beforeEach(() => {
  // No hit misses, none is critical, and none is stronger than another.
  vi.spyOn(Math, 'random').mockReturnValue(0.5);
  return () => vi.restoreAllMocks();
});

test.each([
  ['sharpness hurts more', { [sharpness]: 50 }, {}, 50],
  ['toughness hurts less', {}, { [toughness]: 50 }, -50],
  ['each makes up for the other', { [sharpness]: 50 }, { [toughness]: 50 }, 0],
  ['zeal hurts a share more', { [zeal]: 1000 }, {}, 100],
  ['cover lets a share less through', {}, { [cover]: 1000 }, -100],
])('%s, by as much as there is of it', (_, attacker, target, difference) => {
  const usual = lostLife(fighter(), fighter());
  expect(lostLife(fighter(attacker), fighter(target)) - usual).toBe(difference);
});

test.each([
  ['broken armour', brokenArmor, 1000],
  ['thunder', struckByThunder, 0],
  ['fire', burning, 0],
])('whoever suffers from %s is hurt more', (_, buff, armour) => {
  // Broken armour needs a defence to take from: a cut in a defence of 0 would change nothing.
  const target = fighter({ [defence]: armour });
  const blow = (buffs: number[]) => -hit(fighter(), target, usualSkill, 1, { buffs }).value;
  expect(blow([buff])).toBeGreaterThan(blow([soulShape]));
});

test('a fury hurts more with critical hits only', () => {
  // The chance is 0.18 + 1, so 0.5 is critical. Ferocity lifts the factor from 1.6 to 2.1, about
  // 1.31 times as much.
  const furious = fighter({ [fury]: 10_000, [ferocity]: 5000 });
  expect(lostLife(furious, fighter()) / lostLife(fighter({ [fury]: 10_000 }), fighter())).toBeGreaterThan(1.2);
  expect(lostLife(fighter({ [ferocity]: 5000 }), fighter())).toBe(lostLife(fighter(), fighter()));
});

test.each([
  ['usually', {}, {}, FightHurtType.Normal],
  ['for a furious one', { [fury]: 1000 }, {}, FightHurtType.Cri],
  ['against somebody composed', { [fury]: 1000 }, { [composure]: 1000 }, FightHurtType.Normal],
  ['against somebody agile', {}, { [agility]: 3000 }, FightHurtType.Miss],
  ['for one who aims well', { [aim]: 3000 }, { [agility]: 3000 }, FightHurtType.Normal],
])('what becomes of a blow %s', (_, attacker, target, type) => {
  // 0.2 lies just above the usual critical chance of 0.18. Fury of 1000 makes that 0.28, and
  // agility of 3000 makes the chance of a miss 0.34.
  vi.spyOn(Math, 'random').mockReturnValue(0.2);
  expect(hit(fighter(attacker), fighter(target), usualSkill, 1).type).toBe(type);
});

test('a blow hurts less the better the target is defended, but always a little', () => {
  const usual = lostLife(fighter(), fighter());
  expect(lostLife(fighter(), fighter({ [defence]: 200 }))).toBeLessThan(usual);
  expect(lostLife(fighter(), fighter({ [toughness]: 1_000_000 }))).toBe(1);
});

test('whoever grows in attack as in defence hurts an equal in a duel as much as ever, though not elsewhere', () => {
  const partOf = (times: number, isDuel: boolean) => {
    const equal = fighter({ [attack]: 1000 * times, [defence]: 500 * times });
    return lostLife(equal, equal, isDuel) / (1000 * times);
  };
  // In a duel an attack of 1000 loses to a defence of 500 as 400 / 900, and twenty times both
  // gives the same share. Elsewhere the share falls from 200 / 700 to 200 / 10,200.
  expect(partOf(20, true)).toBeCloseTo(partOf(1, true), 2);
  expect(partOf(20, false)).toBeLessThan(partOf(1, false) / 5);
});
