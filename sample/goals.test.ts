/*
 * Checks the sample tables against each other. The first test gathers the goals set in tasks,
 * achievements and passes and compares each with the furthest that a player can come. The second
 * gathers item ids from the reward entries of the tables and looks for shop goods that cost ingots
 * and come from nowhere else. Both walk nested tables recursively and expect an empty list, so a
 * failure shows the offending entries.
 */
import { expect, test } from 'vitest';
import { MONEYCONST_TO_ITEMCOFIG, MoneyConst } from '../src/core/money/MoneyConst';
import { GuideIndexDef as Goal } from '../src/ui/navigation/constants/GuideIndexDef';
import { sampleTables } from './build';
import { lastStage } from './campaign';
import { lastFloor } from './dungeons/ladders';
import { looks } from './looks';
import { circleToken, hunts } from './lottery';
import { offices } from './offices';
import { AchievementTaskConfig } from './tables/achievements';
import { OrderZhanjiang2Config, OrderZhanjiangConfig } from './tables/battlePass';
import { EnhanceCostConfig, RefineCostConfig } from './tables/forging';
import { RideLvproConfig } from './tables/growth';
import { ItemConfig } from './tables/items';
import { playerSkillsupdate } from './tables/levels';

const size = (table: object) => Object.keys(table).length;

/** How far a player can come. */
const most = new Map<number, number>([
  [Goal.GUIDE_10031, size(EnhanceCostConfig)],
  [Goal.GUIDE_10041, size(RefineCostConfig)],
  [Goal.GUIDE_50010, size(RideLvproConfig)],
  [Goal.GUIDE_690000, playerSkillsupdate[1]!.length],
  [Goal.GUIDE_20201, offices.length - 1],
  [Goal.GUIDE_30010, lastStage],
  [Goal.GUIDE_60060, lastFloor],
  [Goal.GUIDE_450001, lastFloor],
]);
/** Achievements have numbers of their own for the same things. */
const ofAchievements = { 2: Goal.GUIDE_10031, 3: Goal.GUIDE_50010, 4: Goal.GUIDE_690000, 5: Goal.GUIDE_20201 };
/**
 * These keys must differ from those of ofAchievements, since both are spread into one object and
 * the later would replace the earlier.
 */
const ofBattles = { 20: Goal.GUIDE_30010, 22: Goal.GUIDE_60060 };

type Aim = readonly [from: string, goal: number, value: number];

/**
 * Takes a condition at any depth. The table's name is handed down unchanged, so that a failure
 * tells where the goal stands. A condition without a type is passed over, and a missing value
 * counts as 0.
 */
function conditionsIn(from: string, node: unknown): Aim[] {
  if (!node || typeof node !== 'object') return [];
  const { condition } = node as { condition?: { type?: number; value?: number } };
  const own: Aim[] = condition?.type ? [[from, condition.type, condition.value ?? 0]] : [];
  return [...own, ...Object.values(node).flatMap((child) => conditionsIn(from, child))];
}

test('nothing asks for more than there is', () => {
  // The second pass adds just its last row, found by the number of rows, so its keys must run from
  // 1 without gaps. It gets the key 99 so as not to replace a low-numbered row of the first.
  const aims: Aim[] = [
    ...['TaskConfig', 'xiulianConfig', 'WeekActiveConfig', 'dunshuTaskConfig'].flatMap((name) =>
      conditionsIn(name, sampleTables[name]),
    ),
    ...Object.entries({ ...ofAchievements, ...ofBattles }).flatMap(([type, goal]) =>
      AchievementTaskConfig[type]!.map(({ taskname = '', quantity = 0 }): Aim => [taskname, goal, quantity]),
    ),
    ...Object.values({ ...OrderZhanjiangConfig, 99: OrderZhanjiang2Config[size(OrderZhanjiang2Config)] }).map(
      (row): Aim => ['tower pass', Goal.GUIDE_450001, row!.floor],
    ),
  ];
  // If the tables changed their shape, the walk might find nothing and the next check would pass
  // without testing anything.
  expect(aims.length).toBeGreaterThan(100);
  // Reaching the limit exactly is allowed. A goal that has no entry in the map is measured against
  // Infinity and so never fails.
  expect(aims.filter(([, goal, value]) => value > (most.get(goal) ?? Infinity))).toEqual([]);
});

/** Fields of tables that say what is paid, not what is won. */
const paid = /cost|consum|price|spend|money|decompose|reborn|value|giveweapon|currency|actreward|itemid/i;

/**
 * The path is only the nearest key or the table's name, not the whole way down. Where it matches
 * the pattern, everything beneath is left out, so a reward under a key such as "itemid" goes
 * unseen.
 */
function wonIn(path: string, node: unknown): number[] {
  if (!node || typeof node !== 'object' || paid.test(path)) return [];
  const { type, id, count } = node as { type?: number; id?: number; count?: number };
  // An entry like { type: 1, id: 1001011, count: 3 } yields 1001011; other types, or a count of 0,
  // yield nothing.
  const own = type === 1 && id && count ? [id] : [];
  return [...own, ...Object.entries(node).flatMap(([key, child]) => wonIn(key, child))];
}

test('what the shop sells for ingots can be won or bought otherwise, too, but for the best looks and luck', () => {
  const isStore = (name: string) => name.endsWith('Store');
  const goods = Object.entries(sampleTables)
    .filter(([name]) => isStore(name))
    .flatMap(([, store]) => Object.values(store as object) as { id?: number; currency?: { id: number } }[]);
  // Splits the goods by currency; rows that lack an id or a currency fall into neither half.
  const idsOf = (isForIngots: boolean) =>
    goods.flatMap(({ id, currency }) =>
      id && currency && (currency.id === MoneyConst.yuanbao) === isForIngots ? [id] : [],
    );
  // Stores stay out here, or goods sold for ingots could count as won merely by being on sale.
  // What they sell for other currencies is added below.
  const tables = Object.entries(sampleTables).filter(([name]) => !isStore(name) && name !== 'ItemConfig');
  const won = new Set([...idsOf(false), ...tables.flatMap(([name, table]) => wonIn(name, table))]);
  const luxury = new Set<number | undefined>([
    ...looks.filter(({ quality }) => quality >= 5).map(({ item }) => item),
    ...hunts.map(({ token }) => token.id),
    circleToken,
    MONEYCONST_TO_ITEMCOFIG.get(MoneyConst.GeneralThroneHero),
    MONEYCONST_TO_ITEMCOFIG.get(MoneyConst.TaleThroneHero),
  ]);
  // Names make a failure readable; an id without an item row becomes undefined and still fails the
  // test.
  const names = idsOf(true)
    .filter((id) => !won.has(id) && !luxury.has(id))
    .map((id) => ItemConfig[id]?.name);
  expect(names).toEqual([]);
});
