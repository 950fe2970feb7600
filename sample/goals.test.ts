import { expect, test } from 'vitest';
import { GuideIndexDef as Goal } from '../src/ui/navigation/constants/GuideIndexDef';
import { sampleTables } from './build';
import { lastStage } from './campaign';
import { lastFloor } from './dungeons/ladders';
import { offices } from './offices';
import { AchievementTaskConfig } from './tables/achievements';
import { OrderZhanjiang2Config, OrderZhanjiangConfig } from './tables/battlePass';
import { EnhanceCostConfig, RefineCostConfig } from './tables/forging';
import { RideLvproConfig } from './tables/growth';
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
const ofBattles = { 20: Goal.GUIDE_30010, 22: Goal.GUIDE_60060 };

type Aim = readonly [from: string, goal: number, value: number];

function conditionsIn(from: string, node: unknown): Aim[] {
  if (!node || typeof node !== 'object') return [];
  const { condition } = node as { condition?: { type?: number; value?: number } };
  const own: Aim[] = condition?.type ? [[from, condition.type, condition.value ?? 0]] : [];
  return [...own, ...Object.values(node).flatMap((child) => conditionsIn(from, child))];
}

test('nothing asks for more than there is', () => {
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
  expect(aims.length).toBeGreaterThan(100);
  expect(aims.filter(([, goal, value]) => value > (most.get(goal) ?? Infinity))).toEqual([]);
});
