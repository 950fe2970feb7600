/*
 * Sets the rules for sending generals on errands and builds the errand table from lists by grade.
 * The position of a list gives its grade, and the grade sets cost, coins, lessons and the range of
 * ids. Inserting an errand anywhere but at the end of its list changes the ids of those after it.
 */
import { elementPearl, starIron } from '../divineWeapons';
import { coins, ingots, item, lessons } from '../entries';
import type { Sample } from '../types';

/** Pays for new errands. */
export const errandOrder = 200009;

export const DispatchBaseConfig: Sample<'DispatchBaseConfig'> = {
  refreshfree: 3,
  refrecost: [ingots(20)],
  refItemConst: [item(errandOrder)],
  acceleratecost: [ingots(30)],
  intelligencemax: 2000,
  countdown: 7200,
  tips1: '需要%s及以上的武将（%s武将%d名）',
  tips2: '需要%s武将%d名',
  tips: '情报已满（%d/%d），继续领取将无法获得情报，是否领取？',
};

/**
 * Both number lists have an entry for each general asked for, so they must be equally long.
 */
type Errand = readonly [name: string, stars: number[], camps: number[], ...extra: ReturnType<typeof item>[]];

/** For the gems and the equipment of generals. */
const [chisel, tablet, awakening, changing] = [1002003, 1002004, 1002023, 1002024];

/** By grade, from 2 on. The best ones ask for two generals who have a camp and many stars. */
const errands: readonly (readonly Errand[])[] = [
  [
    ['护送粮草', [1], [0], item(200001, 3)],
    ['安抚流民', [2], [0], item(200002, 2), item(chisel, 2)],
    ['巡视城防', [1, 1], [0, 0], item(200001, 4), item(elementPearl, 3)],
  ],
  [
    ['剿灭山贼', [3], [0], item(200003, 2), item(chisel, 4)],
    ['招募乡勇', [2, 1], [1, 0], item(1001002, 2)],
    ['查探敌营', [3, 2], [0, 3], item(200004, 2), item(starIron, 2)],
  ],
  [
    ['夜渡长江', [4, 3], [2, 0], item(1001001, 1), item(tablet, 4)],
    ['截断粮道', [4, 3], [0, 1], item(1001002, 5), item(awakening, 2)],
    ['说客入营', [4], [4], item(1001005, 2), item(changing)],
  ],
  [
    ['夺取传国玉玺', [5, 3], [2, 0], item(1001001, 3), ingots(50)],
    ['联吴抗曹', [5, 5], [1, 2], item(1001003, 3), ingots(50)],
    ['诸侯会盟', [6, 4], [0, 4], item(1001010, 1), ingots(80)],
  ],
];

export const TaskDispatchConfig: Sample<'TaskDispatchConfig'> = Object.fromEntries(
  errands.flatMap((ofGrade, place) =>
    ofGrade.map(([name, qualitycondition, countrycondition, ...extra], index) => {
      // The first list is grade 2, the fourth grade 5.
      const tasktype = place + 2;
      // Squaring makes high grades pay far more: grade 2 adds 8000 coins and 2000 lessons, grade 5
      // adds 50,000 and 12,500.
      const reward = [...extra, coins(2000 * tasktype ** 2), lessons(500 * tasktype ** 2)];
      const row = { name, tasktype, cost: 20 * tasktype, reward, qualitycondition, countrycondition };
      // The second errand of grade 3 is 302. More than 100 errands in a grade would run into the
      // ids of the next and replace rows.
      return [100 * tasktype + index + 1, row];
    }),
  ),
);
