import { expect, test } from 'vitest';
import { GG } from '../src/core/registry/GG';
import type { FuliNewMonthlyCardPanel } from '../src/recharge/welfare/ui/FuliNewMonthlyCardPanel';
import type { FuliWin } from '../src/recharge/welfare/ui/FuliWin';
import type { LifetimeCardPanel } from '../src/recharge/welfare/ui/LifetimeCardPanel';
import type { WarnWin } from '../src/ui/tips/WarnWin';
import { startGame } from './client';
import { textsIn } from './texts';

test('the card for life needs the greater monthly one, which recharges bring', async () => {
  const game = await startGame({ account: 'gm', role: '赵云' });
  const command = async (text: string) => {
    GG.GameLogic.SendGM(text);
    await game.pass(400);
    GG.ViewManager.close('FateMainPanel');
  };
  await command('level 20');
  GG.ViewManager.openUI('FuliWin', 'LifetimeCardPanel');
  await game.pass(300);
  const window = GG.ViewManager.getView('FuliWin') as FuliWin;
  // A guide points at a tab that can be seen.
  expect(textsIn(window.GetGuideTarget()[1]!)).toContain('终身卡');
  const { commonWindowBg: frame } = window;
  const lifetime = frame.GetCurViewStackElement() as LifetimeCardPanel;
  await game.tap(lifetime.btnRecharge);
  await game.tap((GG.ViewManager.getView('WarnWin') as WarnWin).sureBtn);
  const { superCard } = frame.GetCurViewStackElement() as FuliNewMonthlyCardPanel;
  expect([superCard.lbName.text, superCard.buyBtn.label]).toEqual(['至尊月卡', '前往充值']);

  await command('recharge 98');
  expect([superCard.buyBtn.label, superCard.buyBtn.redPoint.visible]).toEqual(['激活', true]);
  await game.tap(superCard.buyBtn);
  const ingots = GG.actorModel.yb;
  await game.tap(superCard.btnMonthGet);
  await game.pass(600);
  expect(textsIn(GG.ViewManager.getView('GetRewardTips')!)).toEqual(expect.arrayContaining(['400', '5']));
  expect([GG.actorModel.yb - ingots, superCard.btnMonthGet.redPoint.visible]).toEqual([400, false]);
  GG.ViewManager.close('GetRewardTips');

  GG.ViewManager.openUI('FuliWin', 'LifetimeCardPanel');
  await command('buy 1201');
  expect([lifetime.imgBuy.visible, lifetime.btnRecharge.visible, game.errors]).toEqual([true, false, []]);
  const { IsMonth, IsLifelong } = GG.FuliModel.FuliData;
  expect([IsMonth, IsLifelong]).toEqual([false, true]);
});
