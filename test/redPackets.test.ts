import { expect, test } from 'vitest';
import type { RedbagItem } from '../src/activity/redbag/ui/RedbagItem';
import type { RedbagWin } from '../src/activity/redbag/ui/RedbagWin';
import { GG } from '../src/core/registry/GG';
import type { PlayFunView } from '../src/hud/field/ui/PlayFunView';
import { startGame } from './client';
import { textsIn } from './texts';

test('red packets: one a day, cash on some days, and packs that are paid and taken once', async () => {
  const game = await startGame({ account: 'gm', role: '赵云' });
  const command = async (text: string) => {
    GG.GameLogic.SendGM(text);
    await game.pass(400);
    for (const name of ['FateMainPanel', 'GetRewardTips'] as const) GG.ViewManager.close(name);
  };
  const toasts = () => textsIn(GG.ViewManager.getView('TipsView')!);
  await command('level 12');
  const screen = GG.ViewManager.getView('PlayFunView') as PlayFunView;
  const icon = [...screen.ruleList.values()].find(({ tar }) => tar.name === 'ui_zjm_xjhb_xjhb')!;
  await game.tap(icon.tar);
  const window = GG.ViewManager.getView('RedbagWin') as RedbagWin;
  const packet = (day: number) => window.groupRedbag.getChildAt(day - 1) as RedbagItem;
  expect(window.labLogin.text).toBe('当前累计登录：1天');

  await game.tap(window.btnGain);
  expect(toasts()).toContain('请先开启红包');
  await game.tap(packet(2));
  expect(window.labNum.text).toBe('账户余额：0元');
  await game.tap(packet(1));
  await game.tap(packet(1));
  expect([window.labNum.text, packet(1).imgGained.visible]).toEqual(['账户余额：0.88元', false]);
  await game.tap(window.btnGain);
  expect([window.labNum.text, packet(1).imgGained.visible]).toEqual(['账户余额：0元', true]);
  await command('day 1');
  await game.tap(packet(2));
  await game.tap(window.btnGain);
  expect([toasts().includes('条件不满足，不可提现'), window.labNum.text]).toEqual([true, '账户余额：0.66元']);

  // He was not there on each of the seven days.
  await command('day 5');
  await game.tap(packet(7));
  await game.tap(window.btnGain);
  expect(window.labNum.text).toBe('账户余额：3.54元');

  await game.tap(window.btnCharge);
  expect([window.btnGain.label, window.labNum.text]).toEqual(['抢购礼包', '限购：0/1']);
  await command('buy 60101');
  expect(window.btnGain.label).toBe('领取');
  const ingots = GG.actorModel.yb;
  await game.tap(window.btnGain);
  expect([GG.actorModel.yb - ingots, window.btnGain.enabled, game.errors]).toEqual([60, false, []]);
});
