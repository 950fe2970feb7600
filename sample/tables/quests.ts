import type { RewardEntry } from '../../src/core/helpers/Util';
import type { GuideStep } from '../../src/hud/guide/tables';
import type { QuestRow } from '../../src/hud/quest/tables';
import { GuideIndexDef as Goal } from '../../src/ui/navigation/constants/GuideIndexDef';
import { pieceOf } from '../equipment';
import { idOfGeneral } from '../generals/list';
import type { Sample } from '../types';

const exp = (count: number) => ({ type: 0, id: 0, count });
const coins = (count: number) => ({ type: 0, id: 1, count });
const training = (count: number) => ({ type: 0, id: 9, count });
const item = (id: number, count = 1) => ({ type: 1, id, count });
const bronze = (slot: number) => item(pieceOf(2, slot));
const [refiningStone, attackGem, breakthrough] = [200002, 4101, 1001002];

type Step = Omit<GuideStep, 'index'>;

/** A control by panel and position, as `src/hud/guide/guidedPanels.ts` and the panel's `GetGuideTarget` have them. */
const at = (panel: number, pos: number): Step => ({ panel, pos });
const tracker = at(1, 1);
/** From the field to the window of the boss, and to him. */
const challenge = [at(1, 3), at(350001, 1)];

interface Quest extends Omit<QuestRow, 'condition' | 'guide' | 'nextid'> {
  goal: [type: Goal, value: number];
  steps: Step[];
}

/** A stage of the campaign to be won. The hand shows the way to its boss. */
const stage = (id: number, number: number, ...showAward: RewardEntry[]): Quest => ({
  id,
  name: `第${number}关`,
  desc: `击败第${number}关的首领`,
  goal: [Goal.GUIDE_30010, number],
  steps: challenge,
  showAward,
});

/** Something to be done with the first control of a panel, to which the tracker leads. */
const grow = (
  id: number,
  name: string,
  desc: string,
  goal: Quest['goal'],
  panel: number,
  ...showAward: RewardEntry[]
): Quest => ({
  id,
  name,
  desc,
  goal,
  showAward,
  steps: [tracker, at(panel, 1), at(panel, 100)],
});

/** A general is chosen from the list, and raised with so many taps. */
const train = (id: number, name: string, level: number, taps: number, ...showAward: RewardEntry[]): Quest => ({
  id,
  name,
  desc: `把一名武将升到${level}级`,
  goal: [Goal.GUIDE_40050, level],
  steps: [tracker, at(40051, 1), ...Array(taps).fill(at(40020, 1)), at(40020, 100), at(40051, 100)],
  showAward,
});

/** Before the first boss, his camp is reported. */
const firstStage: Quest = {
  ...stage(1002, 1, exp(800), coins(8000)),
  steps: [{ ...tracker, skip: 0, ui: { type: 2, id: idOfGeneral('黄月英'), value: 1 } }, ...challenge],
};

/**
 * The quests in the order in which they come; a new one is a row, wherever it is put in. What a goal counts is told in
 * `server/features/quests.ts`, where it leads in `src/ui/navigation/questRoutes.ts`. For the host page the numbers up to
 * 1031 have a meaning of their own (`GamePointType`).
 */
const quests: readonly Quest[] = [
  grow(1001, '初着戎装', '穿上一件装备', [Goal.GUIDE_10010, 1], 10030, exp(200), coins(5000)),
  firstStage,
  grow(1101, '武艺精进', '把任意技能升到3级', [Goal.GUIDE_690000, 3], 10051, exp(800), coins(8000)),
  grow(1003, '千锤百炼', '把任意装备强化到2级', [Goal.GUIDE_10031, 2], 10031, exp(1000), bronze(3)),
  stage(1004, 2, exp(1200), bronze(1)),
  grow(1102, '青铜之师', '穿上2件青铜装备', [Goal.GUIDE_290001, 2], 10030, exp(1200), item(refiningStone, 10)),
  grow(1008, '化旧为新', '熔炼1件旧装备', [Goal.GUIDE_10020, 1], 10020, exp(1200), coins(5000)),
  grow(1009, '精益求精', '把任意装备精炼到1级', [Goal.GUIDE_10041, 1], 10041, exp(1500), training(2000)),
  train(1006, '强将精兵', 5, 1, exp(1500), coins(5000)),
  stage(1007, 3, exp(2000), item(attackGem)),
  grow(1103, '珠联璧合', '镶嵌1颗宝石', [Goal.GUIDE_170001, 1], 170001, exp(2000), bronze(7)),
  stage(1010, 4, exp(2500), coins(20_000)),
  grow(1104, '百炼成钢', '把任意装备强化到8级', [Goal.GUIDE_10031, 8], 10031, exp(3000), bronze(4)),
  stage(1012, 5, exp(3000), coins(40_000)),
  grow(1105, '炉火纯青', '把任意技能升到8级', [Goal.GUIDE_690000, 8], 10051, exp(3500), training(8000)),
  train(1011, '名将之路', 10, 4, exp(4000), item(breakthrough, 4)),
  stage(1014, 6, exp(4000), item(refiningStone, 20)),
  stage(1016, 7, exp(4500), coins(30_000)),
  stage(1018, 8, exp(5000), item(attackGem, 2)),
  {
    ...grow(1107, '沙场点兵', '通关沙场演武第1关', [Goal.GUIDE_60060, 1], 60060, exp(5000), training(10_000)),
    funcopen: 36,
  },
  stage(1020, 9, exp(5500), coins(40_000)),
  {
    ...grow(1106, '初探副本', '挑战1次光环副本', [Goal.GUIDE_330001, 1], 80008, exp(5500), item(200006, 10)),
    steps: [tracker, at(80008, 1)],
    funcopen: 35,
  },
  stage(1023, 10, exp(6000), item(200014)),
  {
    ...grow(1108, '过关斩将', '在过关斩将中通过1关', [Goal.GUIDE_450001, 1], 530001, exp(6500), item(200001, 20)),
    steps: [tracker, at(530001, 1)],
    funcopen: 38,
  },
];

export const TaskConfig: Sample<'TaskConfig'> = Object.fromEntries(
  quests.map(({ goal: [type, value], steps: _, ...row }, index) => [
    row.id,
    { ...row, condition: { type, value }, guide: row.id, nextid: quests[index + 1]?.id ?? 0 },
  ]),
);

/** Each quest has a guide of its own number. */
export const GuideStepConfig: Sample<'GuideStepConfig'> = Object.fromEntries(
  quests.map(({ id, steps }) => [
    id,
    Object.fromEntries(steps.map((step, index) => [index, { ...step, index: index + 1 }])),
  ]),
);
