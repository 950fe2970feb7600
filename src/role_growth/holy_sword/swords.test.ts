/*
 * Plays server messages against the sword model with small tables made for the purpose, and checks
 * progress, task order, the panel for a new sword and the red dots. Every test starts with no
 * sword activated and an empty event list. The helpers push one kind of message each, and `hear`
 * moves the clock on before it hands over the events and empties the list.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { sampleTables } from '../../../sample/build';
import { startActor, type TestActor } from '../../actor/testing';
import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { DunshuModel } from './DunshuModel';
import { sortTasks } from './swordRules';

const attack = (value: number) => [{ type: 2, value }];
/**
 * Two pieces of one item, so `hold(2)` is just enough and `hold(1)` falls short.
 */
const price = [{ type: 1, id: 200003, count: 2 }];
const { DUNSHU_UPDATE: UPDATE, DUNSHU_UPLEVEL: LEVEL, DUNSHU_UPGRADE: GRADE } = MessageDef;

let game: TestActor;
let model: DunshuModel;
let open: ReturnType<typeof vi.fn>;
let heard: MessageDef[];

beforeEach(() => {
  // Swords 1 and 2 are unlocked by tasks and 3 is bought; 2 and 3 both name 1 as the sword before
  // them. `sortid` puts 2 ahead of 1, so window order and id order differ. Each task needs a
  // progress of 3.
  game = startActor({
    ...sampleTables,
    dunshuListConfig: {
      1: { id: 1, sortid: 2, type: 1, actreward: [5, 7, 9], atter: attack(50) },
      2: { id: 2, sortid: 1, type: 1, actCond: 1, actreward: [11] },
      3: { id: 3, sortid: 3, type: 2, actCond: 1, actreward: price },
    },
    dunshuTaskConfig: Object.fromEntries([5, 7, 9, 11].map((id) => [id, { condition: { value: 3 } }])),
    dunshuLvproConfig: {
      0: { cost: price, upnum: 5, attrpower1: attack(2.5), attrpower2: attack(10) },
      1: { upnum: 5, attrpower2: attack(40) },
    },
    dunshuProConfig: { 1: { 0: { cost: price, upnum: 1, attrpower2: attack(1) }, 1: { attrpower2: attack(3) } } },
    dunshuZhulingConfig: { 0: { cost: price }, 1: { dnengjie: 5 }, 2: { atter: attack(7) } },
  });
  open = vi.fn();
  // A spy stands in for the view manager, so that a test can tell which panels were opened.
  Object.assign(GG, { ViewManager: { open } });
  model = GG.DunshuModel = new DunshuModel();
  // Fills the map of swords; without it the pushes would find no sword to update.
  model.InitConfig();
  heard = [];
  for (const event of [UPDATE, LEVEL, GRADE]) game.bus.addListener(event, () => heard.push(event), {});
});

const sword = (id = 1) => model.GetInfo(id)!;
const tell = (info: Sproto['godbook_info']) => game.server.push(S2cProtocol.sc_godbook_update, { info });
/**
 * Always speaks of sword 1.
 */
const tasks = (...list: Sproto['godbook_task'][]) =>
  game.server.push(S2cProtocol.sc_godbook_task_update, { info: { id: 1, tasks: list } });
const hear = () => {
  game.advance(100);
  return heard.splice(0);
};

test('a successful step is counted before the server tells of the sword, and a refused one is not', () => {
  const { server } = game;
  tell({ id: 1, levelData: { exp: 3 } });
  // 50 for activation, 10 for the level and 3 × 2.5 for the steps make 67.5, which counts as 67. A
  // fourth step makes it 70.
  expect([sword().GetLevelAttr(), sword().GetLevelAttr(true)]).toEqual([attack(67), attack(70)]);
  hear();
  model.SendLevelUp(1);
  // A reply without `ret` is a refusal: no event, and the steps stay at 3.
  server.reply(C2sProtocol.cs_godbook_level_upgrade, {});
  expect([hear(), sword().exp]).toEqual([[], 3]);
  model.SendLevelUp(1);
  server.reply(C2sProtocol.cs_godbook_level_upgrade, { ret: true });
  // With 4 steps done the next one fills the level, so the preview shows level 1: 50 + 40 = 90.
  expect([hear(), sword().exp, sword().GetLevelAttr(true)]).toEqual([[UPDATE], 4, attack(90)]);
  model.SendLevelUp(1);
  server.reply(C2sProtocol.cs_godbook_level_upgrade, { ret: true });
  expect([hear(), sword().level, sword().exp]).toEqual([[LEVEL, UPDATE], 1, 0]);
  // Grade 0 needs a single step, so one success completes it and the sword gives the 3 of grade 1.
  model.SendGradeUp(1);
  server.reply(C2sProtocol.cs_godbook_jingjie, { ret: true });
  expect([hear(), sword().GetGradeAttr()]).toEqual([[GRADE, UPDATE], attack(3)]);
  // The push names no grade, so the one counted locally goes back to 0 and the steps become 2.
  tell({ id: 1, levelData: { level: 1, exp: 2 } });
  expect([sword().exp, sword().grade]).toEqual([2, 0]);
});

test('only a sword that is won now is celebrated', () => {
  // Activates sword 1 quietly, so the push that follows finds it already owned. Id 99 has no row,
  // and sword 3 arrives at level 4, so none of them opens the panel.
  game.server.push(S2cProtocol.sc_godbook_init_info, { list: [{ id: 1 }] });
  tell({ id: 1 });
  tell({ id: 99 });
  tell({ id: 3, levelData: { level: 4 } });
  // Sword 1 is owned and 3 is not unlocked by tasks, which leaves 2 as the target. Once 2 is won,
  // there is none.
  expect([open.mock.calls, sword().level, model.GetCurTargetDunShuId()]).toEqual([[], 0, 2]);
  tell({ id: 2 });
  expect([open.mock.calls, model.GetCurTargetDunShuId()]).toEqual([[['DunShuActShowPanel', 2]], 0]);
});

test('tasks that can be claimed come first, and all must be claimed', () => {
  // Task 5 is claimed, 7 stands at 2 of 3 and 9 can be claimed, so the order is 9, 7, 5. One is
  // finished, and two have reached their target.
  tasks({ id: 5, progress: 3, status: true }, { id: 7, progress: 2 }, { id: 9, progress: 3 });
  const order = () => sortTasks(sword().GetTaskIds(), (id) => sword().phaseOfTask(id));
  expect([order(), sword().GetFinishNum(), sword().GetTargetNum(), sword().DoingTask()]).toEqual([
    [9, 7, 5],
    1,
    2,
    true,
  ]);
  // Task 5 is not repeated here and must stay claimed. With all phases equal, the ids decide the
  // order.
  tasks(...[7, 9].map((id) => ({ id, progress: 3, status: true })));
  expect([order(), sword().DoingTask()]).toEqual([[5, 7, 9], false]);
  expect(model.GetSwords().map(({ id }) => id)).toEqual([2, 1, 3]);
});

// The cases call `hold`, which is declared further down. That works because these functions run
// only once the whole module has been loaded. In the last two cases level 1 has no cost and the
// money for a grade is lacking, so only infusing can light the dot.
test.each<[string, number, () => void, boolean]>([
  ['whose task is done', 1, () => tasks({ id: 5, progress: 3 }), true],
  ['whose tasks are not done', 1, () => tasks({ id: 5, progress: 2 }), false],
  ['that can be bought, whatever comes before it', 3, () => hold(2), true],
  ['for which money is short', 3, () => hold(1), false],
  [
    'at a breakthrough, which is free',
    1,
    () => tell({ id: 1, levelData: { level: 1 }, zhulingData: { level: 1 } }),
    true,
  ],
  ['that has come to its end', 1, () => tell({ id: 1, levelData: { level: 1 }, zhulingData: { level: 2 } }), false],
])('a dot for a sword %s', (_, id, prepare, isRed) => {
  prepare();
  expect(sword(id).ShowRed()).toBe(isRed);
});

/**
 * Puts a single stack of the price item into the bag, the only money a test has.
 */
const hold = (count: number) =>
  game.server.push(S2cProtocol.sc_bag_init_data, { datas: [{ handle: 1, id: 200003, count }] });
