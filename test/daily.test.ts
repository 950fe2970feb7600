import { expect, test } from 'vitest';
import type { DailyMainWin } from '../src/boss/daily/ui/DailyMainWin';
import type { DailyInfoPanel } from '../src/boss/daily/ui/tasks/DailyInfoPanel';
import type { DailyTaskItem } from '../src/boss/daily/ui/tasks/DailyTaskItem';
import { GG } from '../src/core/registry/GG';
import type { BaseEuiView } from '../src/ui/framework/BaseEuiView';
import type { WindowName } from '../src/ui/framework/windowNames';
import type { GetRewardTips } from '../src/ui/tips/GetRewardTips';
import { startGame } from './client';

const [strengthening, recruiting] = [2, 3];

test('the points of the tasks fill boxes and the medal, and each red dot goes out when all was taken', async () => {
  const game = await startGame({ account: 'gm', role: '日常' });
  const view = <T extends BaseEuiView>(name: WindowName) => GG.ViewManager.getView(name) as T;
  const command = async (...texts: string[]) => {
    for (const text of texts) GG.GameLogic.SendGM(text);
    await game.pass(500);
  };
  await command('level 20');
  GG.ViewManager.Guide(1038);
  await game.pass(900);
  const window = view<DailyMainWin>('DailyMainWin');
  const page = window.commonWindowBg.GetCurViewStackElement() as DailyInfoPanel;
  const rowOf = (id: number) => page.taskList.rows.find(({ data }) => data.id === id) as DailyTaskItem;
  const dot = window.commonWindowBg.GetTalRedTarget(0)!;
  expect([dot.visible, rowOf(strengthening).btnGo.label]).toEqual([false, '前 往']);

  // Done as often as it counts, it comes first.
  await command(...Array<string>(5).fill(`daily ${strengthening}`), 'daily 7');
  expect([page.taskList.rows.findIndex(({ data }) => data.id === strengthening), dot.visible]).toEqual([0, true]);
  await game.tap(rowOf(strengthening).btnGo);
  const tasks = page.taskList.dataProvider!;
  expect(tasks.getItemAt(tasks.length - 1)).toMatchObject({ id: strengthening });

  // The first box is full.
  expect(page.boxItem1.redPoint.visible).toBe(true);
  await game.tap(page.boxItem1);
  await game.pass(400);
  expect(view<GetRewardTips>('GetRewardTips').itemList.dataProvider!.length).toBe(2);
  GG.ViewManager.close('GetRewardTips');
  expect(page.boxItem1.redPoint.visible).toBe(false);

  // The medal rises with 60 points.
  await command('daily 7', 'daily 6', 'daily 6', 'daily 8');
  expect(page.btnUp.redPoint.visible).toBe(true);
  await game.tap(page.btnUp);
  expect([page.labLevel.text, page.btnUp.redPoint.visible]).toEqual(['Lv.1', false]);
  await game.tap(page.btnAll);
  await game.pass(400);
  GG.ViewManager.close('GetRewardTips');
  for (const { mTaskId } of GG.DailyModel.mTaskList.filter((one) => GG.DailyModel.CheckCanGetTaskReward(one.mTaskId))) {
    await game.tap(rowOf(mTaskId).btnGo);
  }
  expect(dot.visible).toBe(false);

  // What is still to be done leads there.
  await game.tap(rowOf(recruiting).btnGo);
  expect([GG.ViewManager.isShow('DailyMainWin'), GG.ViewManager.isShow('TreasureHuntMainPanel')]).toEqual([
    false,
    true,
  ]);
  expect(game.errors).toEqual([]);
});
