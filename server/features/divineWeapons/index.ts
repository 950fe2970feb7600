/*
 * Lets players grow the weapons of their generals by request. Each request passes through one
 * wrapper, which checks access, takes the stored weapon or a new one, hands it to the chosen way
 * of growing, then stores it and tells the client. The ways change the weapon in place and refuse
 * through a call that does not return, so their checks and payments have to come before their
 * changes.
 */
import * as tables from '../../../sample/tables/divineWeapons';
import { petBiographyConfig } from '../../../sample/tables/generals';
import type { Cost } from '../../../src/core/checks/Checker';
import { Forging } from '../../../src/general_gear/divine_weapon/constants';
import * as rules from '../../../src/general_gear/divine_weapon/weaponRules';
import type { Feature } from '../../game/feature';
import type { Player } from '../../game/Player';
import { itemCount } from '../../goods/bag';
import { pay } from '../../goods/trade';
import { refuseLocked } from '../functions';
import { army } from '../generals/army';
import { tellStrength } from '../strength';
import { divineWeapons, type Element, newWeapon, unchanged, type Weapon } from './own';

/**
 * An id without a row counts as quality 0 and is then judged by the list like the others.
 */
const hasWeapon = (id: number): boolean =>
  Boolean(tables.generalWeaponListConfig[petBiographyConfig[id]?.quality ?? 0]);

const partRecord = ({ Pos, QH, SD }: Element) => ({ id: Pos, intensify: { level: QH.level, exp: 0 }, shenduan: SD });
const stateOf = ({ XL, SX, aptitudes, changes }: Weapon) => ({
  xilianLevel: XL,
  upstar: SX,
  zizhi: [...aptitudes],
  difValue: [...changes],
});

/**
 * A missing or empty price list marks the end of a table, so it is refused rather than treated as
 * free.
 */
function payStep(player: Player, costs: readonly Cost[] | undefined): void {
  pay(player, costs?.length ? costs : player.refuse('已达到最高等级'));
}

// Ways to grow

function practise(player: Player, weapon: Weapon): void {
  const row = rules.practiceRow(tables, weapon);
  payStep(player, row?.cost);
  const { level, exp } = weapon.XL;
  // exp counts steps, not points: with row.exp 10 and proexp 45, the fifth step gives 50, which
  // completes the level and drops the surplus. The row exists here because payStep has refused a
  // missing one.
  const isComplete = row!.exp * (exp + 1) >= row!.proexp;
  weapon.XL = isComplete ? { level: level + 1, exp: 0 } : { level, exp: exp + 1 };
}

function strengthen(player: Player, weapon: Weapon, element: Element): void {
  const row = tables.weaponProCostConfig[weapon.quality]?.[element.QH.level];
  if ((row?.needxilian ?? 0) > weapon.XL.level) player.refuse('习练等阶不够');
  payStep(player, row?.cost);
  element.QH.level++;
}

function gainStar(player: Player, weapon: Weapon): void {
  if (rules.isLastStar(tables, weapon)) player.refuse('已达到最高星级');
  const { level, exp } = weapon.SX;
  const isBreakthrough = rules.isLastStep(tables, weapon);
  const cost = rules.starRow(tables, weapon)?.cost;
  // A breakthrough may have no price and is then free; any other step without one is left to
  // payStep to refuse.
  if (cost || !isBreakthrough) payStep(player, cost);
  weapon.SX = isBreakthrough ? { level: level + 1, exp: 0 } : { level, exp: exp + 1 };
}

function breakThrough(player: Player, { quality }: Weapon, { SD }: Element): void {
  const isFull = (grade: number) =>
    rules.isFilled(rules.forgeRow(tables, quality, SD.level, grade), SD.exps[grade] ?? 0);
  if (!rules.grades.every(isFull)) player.refuse('神锻经验不足');
  if (!tables.weaponShenduanConfig[quality]?.[SD.level + 1]) player.refuse('已达到最高等级');
  // The exps are measured against the row of the present level, so both have to change together.
  SD.level++;
  SD.exps = [0, 0, 0];
}

/** One material, or as many as the player has and the grade still takes. */
function feed(player: Player, { quality }: Weapon, { SD }: Element, grade: number, takesAll: boolean): void {
  const row = rules.forgeRow(tables, quality, SD.level, grade) ?? player.refuse('材料不存在');
  const isFull = () => rules.isFilled(row, SD.exps[grade]!);
  if (isFull()) player.refuse('神锻经验已满');
  const [cost] = row.cost ?? [];
  // The first pass runs without looking into the bag, so that the payment itself can refuse. Later
  // passes look first: with materials for two and room for three, two are fed and the loop ends
  // quietly.
  do {
    payStep(player, row.cost);
    SD.exps[grade]!++;
  } while (takesAll && !isFull() && cost && itemCount(player, cost.id) >= cost.count);
}

/** Aptitudes may fall as well as rise, within their limits. */
function search(player: Player, weapon: Weapon): void {
  const { quality, XL, aptitudes } = weapon;
  const limits = tables.weaponGrowConfig[quality]?.[XL.level]?.growMax ?? {};
  if (XL.level < tables.generalWeaponBaseConfig.growOpen) player.refuse('习练等阶不够');
  if (aptitudes.every(({ type, value }) => value >= (limits[type] ?? 0))) player.refuse('领悟资质已满');
  payStep(player, tables.growValueConfig[quality]?.cost);
  weapon.changes = aptitudes.map(({ type, value }) => {
    // Rolls -10 to 20. With value 495 and limit 500 a roll of 20 becomes 5; with value 4 a roll of
    // -10 becomes -4. The result waits in changes until it is saved, and another search overwrites
    // it.
    const rolled = Math.floor(Math.random() * 31) - 10;
    return { type, value: Math.max(-value, Math.min(rolled, (limits[type] ?? 0) - value)) };
  });
}

function save(weapon: Weapon): void {
  // Pairs both lists by position, so they must keep the same order. 120 with a change of -8
  // becomes 112.
  weapon.aptitudes = weapon.aptitudes.map(({ type, value }, at) => ({
    type,
    value: value + weapon.changes[at]!.value,
  }));
  // Without this a second save would add the same changes again.
  weapon.changes = unchanged();
}

// Requests

interface Request {
  id?: number;
  index?: number;
  type?: number;
  onekey?: number;
}
type Way = (player: Player, weapon: Weapon, element: Element, request: Request) => void;

/** Only generals whom the player ever had have a weapon that grows. */
const grow = (way: Way) => (player: Player, request: Request) => {
  // index counts from 1 and defaults to the first element, so ways that concern the whole weapon
  // still have an element to report.
  const { id = 0, index = 1 } = request;
  refuseLocked(player, tables.generalWeaponBaseConfig.openId);
  if (!hasWeapon(id) || !army(player).known[id]) player.refuse('激活武将后开启');
  const own = divineWeapons(player);
  const weapon = own[id] ?? newWeapon(id);
  const element = weapon.elements[index - 1] ?? player.refuse('神兵部位不存在');
  way(player, weapon, element, request);
  // A new weapon is recorded once its first step has succeeded; a refusal leaves no entry behind.
  own[id] = weapon;
  player.push('sc_magicweapon_update', { id, ...stateOf(weapon), info: partRecord(element) });
  tellStrength(player);
  return { ret: true };
};

/**
 * type counts from 1, the grades from 0. A breakthrough concerns all grades and ignores type.
 */
const forge: Way = (player, weapon, element, { type = 0, onekey = Forging.OneMaterial }) => {
  if (onekey === Forging.Breakthrough) breakThrough(player, weapon, element);
  else feed(player, weapon, element, type - 1, onekey === Forging.AllMaterials);
};

/** Every good general has a divine weapon of five elements, which grows in five ways. */
export const generalWeapons: Feature = {
  requests: {
    cs_magicweapon_xilian: grow(practise),
    cs_magicweapon_strengthen: grow(strengthen),
    cs_magicweapon_upstar: grow(gainStar),
    cs_magicweapon_shenduan: grow(forge),
    cs_magicweapon_upAptitude: grow(search),
    cs_magicweapon_upAptitude_save: grow((_, weapon) => save(weapon)),
  },

  enter(player) {
    const own = divineWeapons(player);
    const ids = Object.keys(petBiographyConfig).map(Number).filter(hasWeapon);
    const list = ids.map((id) => {
      const weapon = own[id] ?? newWeapon(id);
      return { id, ...stateOf(weapon), list: weapon.elements.map(partRecord) };
    });
    player.push('sc_magicweapon_init', { list });
  },

  /** Some weapons are halfway in all respects, some wait for their breakthroughs, some have come to their end. */
  veteran(player) {
    const own = divineWeapons(player);
    // The set keeps a petid that is owned twice from using up two examples.
    const ids = new Set(army(player).owned.map(({ petid }) => petid));
    [...ids].filter(hasWeapon).forEach((id, at) => {
      own[id] = grown(id, examples[at % examples.length]!);
    });
  },
};

interface Example {
  XL: rules.Progress;
  SX: rules.Progress;
  /** Levels of the elements. */
  strengthened: readonly number[];
  SD: Element['SD'];
  /** Each aptitude, and by how much it would change. */
  aptitudes: readonly (readonly [value: number, change: number])[];
}

/**
 * The pairs of aptitudes are read by position against the types of a new weapon, so an example
 * needs a pair for each type.
 */
const examples: readonly Example[] = [
  {
    XL: { level: 7, exp: 4 },
    SX: { level: 2, exp: 3 },
    strengthened: [12, 9, 14, 0, 5],
    SD: { level: 2, exps: [4, 5, 1] },
    aptitudes: [
      [84, 14],
      [120, -8],
      [162, 0],
    ],
  },
  {
    XL: { level: 12, exp: 0 },
    SX: { level: 1, exp: 8 },
    strengthened: [3, 20, 8, 8, 8],
    SD: { level: 0, exps: [10, 5, 2] },
    aptitudes: [
      [10, 0],
      [31, 0],
      [25, 0],
    ],
  },
  {
    XL: { level: 20, exp: 0 },
    SX: { level: 5, exp: 8 },
    strengthened: [40, 40, 40, 40, 40],
    SD: { level: 10, exps: [0, 0, 0] },
    aptitudes: [
      [500, 0],
      [500, 0],
      [500, 0],
    ],
  },
];

/**
 * Progress and exps are copied for each weapon and element. Feeding raises exps in place and would
 * otherwise change the example and whatever else was made from it.
 */
function grown(id: number, { XL, SX, strengthened, SD, aptitudes }: Example): Weapon {
  const weapon = newWeapon(id);
  const types = weapon.aptitudes.map(({ type }) => type);
  return {
    ...weapon,
    XL: { ...XL },
    SX: { ...SX },
    elements: strengthened.map((level, at) => ({ Pos: at + 1, QH: { level }, SD: { ...SD, exps: [...SD.exps] } })),
    aptitudes: types.map((type, at) => ({ type, value: aptitudes[at]![0] })),
    changes: types.map((type, at) => ({ type, value: aptitudes[at]![1] })),
  };
}
