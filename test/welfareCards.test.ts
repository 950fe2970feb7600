import { expect, test } from 'vitest';
import { NewMonthCardConfig } from '../sample/tables/welfareCards';
import { GG } from '../src/core/registry/GG';
import { FuliNewMonthlyCardPanel } from '../src/recharge/welfare/ui/FuliNewMonthlyCardPanel';
import { LifetimeCardPanel } from '../src/recharge/welfare/ui/LifetimeCardPanel';
import { startGame } from './client';
import { textsIn } from './texts';

test('the card for life needs the greater monthly one, which recharges bring', async () => {
  const game = await startGame({ account: 'gm', role: '赵云' });
  await game.command('level 20');
  GG.ViewManager.openUI('FuliWin', 'LifetimeCardPanel');
  await game.pass(300);
  const window = game.view('FuliWin');
  // A guide points at a tab that can be seen.
  expect(textsIn(window.GetGuideTarget()[1]!)).toContain('终身卡');
  const lifetime = game.page(LifetimeCardPanel);
  await game.tap(lifetime.btnRecharge);
  await game.tap(game.view('WarnWin').sureBtn);
  const { superCard } = game.page(FuliNewMonthlyCardPanel);
  expect([superCard.lbName.text, superCard.buyBtn.label]).toEqual(['至尊月卡', '前往充值']);

  await game.command('recharge 98');
  expect([superCard.buyBtn.label, superCard.buyBtn.redPoint.visible]).toEqual(['激活', true]);
  await game.tap(superCard.buyBtn);
  const ingots = GG.actorModel.yb;
  const { count } = NewMonthCardConfig[2]!.reward![0]!;
  await game.tap(superCard.btnMonthGet);
  await game.pass(600);
  expect(textsIn(game.view('GetRewardTips'))).toEqual(expect.arrayContaining([`${count}`, '5']));
  expect([GG.actorModel.yb - ingots, superCard.btnMonthGet.redPoint.visible]).toEqual([count, false]);
  GG.ViewManager.close('GetRewardTips');

  GG.ViewManager.openUI('FuliWin', 'LifetimeCardPanel');
  await game.command('buy 1201');
  expect({ imgBuy: lifetime.imgBuy.visible, btnRecharge: lifetime.btnRecharge.visible, errors: game.errors }).toEqual({
    imgBuy: true,
    btnRecharge: false,
    errors: [],
  });
  const { IsMonth, IsLifelong } = GG.FuliModel.FuliData;
  expect([IsMonth, IsLifelong]).toEqual([false, true]);
});
