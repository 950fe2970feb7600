import type { GuideStep } from '../../src/hud/guide/tables';
import type { QuestRow } from '../../src/hud/quest/tables';
import { GuideIndexDef as Goal } from '../../src/ui/navigation/constants/GuideIndexDef';
import { pieceOf } from '../equipment';
import type { Sample } from '../types';

const money = (id: number, count: number) => ({ type: 0, id, count });
const exp = (count: number) => money(0, count);
const coins = (count: number) => money(1, count);
const item = (id: number, count = 1) => ({ type: 1, id, count });

type Step = Omit<GuideStep, 'index'>;

/** Controls by panel and position, as `src/hud/guide/guidedPanels.ts` and the panels' `GetGuideTarget` have them. */
const at = (panel: number, pos: number, more: Partial<Step> = {}): Step => ({ panel, pos, ...more });
const back = (panel: number) => at(panel, 100);
const tracker = at(1, 1);
const challenge = at(1, 3);

interface Quest extends Omit<QuestRow, 'id' | 'condition' | 'guide' | 'nextid'> {
  goal: [type: Goal, value: number];
  steps: Step[];
}

/** A stage of the campaign to be won. The hand shows the way to its boss for as long as the player needs it. */
const stage = (number: number, showAward: Quest['showAward'], steps = [challenge]): Quest => ({
  name: `第${number}关`,
  desc: `击败第${number}关的首领`,
  goal: [Goal.GUIDE_30010, number],
  steps,
  showAward,
});

/**
 * The quests in the order in which they come. Each is a row, wherever it is put in; those up to 1031 have a meaning of
 * their own for the host page (`GamePointType`). What a goal counts is told in `server/features/quests.ts`.
 */
const quests: readonly (readonly [id: number, quest: Quest])[] = [
  [
    1001,
    {
      name: '初着戎装',
      desc: '穿上一件装备',
      goal: [Goal.GUIDE_10010, 1],
      steps: [tracker, at(10030, 1), back(10030)],
      showAward: [exp(200), coins(5000)],
    },
  ],
  [1002, stage(1, [exp(800), coins(5000)], [at(1, 1, { skip: 0, ui: { type: 2, id: 12, value: 1 } }), challenge])],
  [
    1101,
    {
      name: '武艺精进',
      desc: '把任意技能升到3级',
      goal: [Goal.GUIDE_690000, 3],
      steps: [tracker, at(10051, 1), back(10051)],
      showAward: [exp(1500), item(pieceOf(2, 3))],
    },
  ],
  [1004, stage(2, [exp(1500), coins(8000)])],
  [
    1102,
    {
      name: '青铜利器',
      desc: '穿上2件青铜以上的装备',
      goal: [Goal.GUIDE_290001, 2],
      steps: [tracker, at(10030, 1), back(10030)],
      showAward: [exp(2000), item(1001015, 60)],
    },
  ],
  [1007, stage(3, [exp(2500), coins(10_000)])],
];

export const TaskConfig: Sample<'TaskConfig'> = Object.fromEntries(
  quests.map(
    (
      [
        id,
        {
          goal: [type, value],
          steps: _,
          ...row
        },
      ],
      index,
    ) => [id, { id, condition: { type, value }, guide: id, nextid: quests[index + 1]?.[0] ?? 0, ...row }],
  ),
);

/** Each quest has a guide of its own number. */
export const GuideStepConfig: Sample<'GuideStepConfig'> = Object.fromEntries(
  quests.map(([id, { steps }]) => [
    id,
    Object.fromEntries(steps.map((step, index) => [index, { ...step, index: index + 1 }])),
  ]),
);
