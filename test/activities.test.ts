import { expect, test } from 'vitest';
import { MoMaLiBingPanel } from '../src/activity/types/targets/ui/MoMaLiBingPanel';
import type { TaskRwardItem } from '../src/activity/types/targets/ui/TaskRwardItem';
import { GG } from '../src/core/registry/GG';
import { startGame } from './client';
import { textsIn } from './texts';

const event = 2;

test('an event of targets: its icon, a reward that is claimed once, and its end', async () => {
  const game = await startGame({ account: 'gm', role: '赵云' });
  await game.command('level 12');
  const screen = game.view('PlayFunView');
  const icon = [...screen.ruleList.values()].find(({ actId }) => actId === event)!;
  expect(icon.IconShow).toBe(true);

  await game.tap(icon.tar);
  const { commonWindowBg: frame } = game.view('ActivityGroupWin');
  const names = frame.viewStack.childrenList.map(({ name }) => name);
  const tab = names.indexOf('秣马厉兵');
  frame.SetTabIndex(tab);
  await game.pass(200);
  const page = game.page(MoMaLiBingPanel);
  expect([frame.nameIcon?.text, frame.GetTalRedTarget(tab)?.visible]).toEqual(['秣马厉兵', false]);
  expect(page.lbTime.text).toMatch(/^活动倒计时：\d+天/);

  // He pays for the first target, and taps twice.
  await game.command('recharge 6');
  expect(frame.GetTalRedTarget(tab)?.visible).toBe(true);
  const ingots = GG.actorModel.yb;
  const row = page.list.getChildAt(0) as TaskRwardItem;
  expect(textsIn(row)).toContain('领取');
  await game.tap(row.btnAct, 2);
  expect(GG.actorModel.yb - ingots).toBe(60);
  expect(textsIn(game.view('GetRewardTips')).length).toBeGreaterThan(0);
  expect([row.btnAct.visible, frame.GetTalRedTarget(tab)?.visible]).toEqual([false, false]);
  GG.NewActivityModel.SendReward(741, row.data.id);
  await game.pass(300);
  expect(GG.actorModel.yb - ingots).toBe(60);

  GG.ViewManager.close('ActivityGroupWin');
  await game.command('day 61');
  expect(icon.IconShow).toBe(false);
  // It is put on again, for a minute.
  await game.command('activity 741 5 60');
  expect(icon.IconShow).toBe(false);
  await game.pass(10_000);
  expect(icon.IconShow).toBe(true);
  await game.pass(60_000);
  expect([icon.IconShow, game.errors]).toEqual([false, []]);
});
