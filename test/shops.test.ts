import { expect, test } from 'vitest';
import { GG } from '../src/core/registry/GG';
import type { Component } from '../src/engine/ui/Component';
import type { ShopDailyItem } from '../src/shared/trade/ShopDailyItem';
import { ShopDailyView } from '../src/shop/store/ui/ShopDailyView';
import { startGame } from './client';
import { textsIn } from './texts';

const recruiting = 1001001;

test('goods with a limit are bought, told, and run out; a shop that is locked says so', async () => {
  const game = await startGame();

  GG.ViewManager.Guide(1001);
  await game.pass(500);
  const first = () => game.page(ShopDailyView).list.getChildAt(0) as ShopDailyItem;
  expect(first().data.id).toBe(recruiting);
  const { listTab } = game.page(ShopDailyView);
  const chooseTab = (tab: number) => game.tap(listTab.getChildAt(tab) as Component);
  await chooseTab(listTab.numChildren - 1);
  expect(first().data).toMatchObject({ sort: '寻宝' });
  await chooseTab(0);
  const ingots = GG.actorModel.yb;
  await game.tap(first().ground);
  const dialog = game.view('BuyWin');
  dialog.numLabel.field.typed('3');
  expect(dialog.totalPrice.price).toBe(45);
  await game.tap(dialog.buyBtn, 2);
  await game.pass(300);
  expect([ingots - GG.actorModel.yb, GG.UserBag.GetCount(recruiting)]).toEqual([45, 3]);
  expect(textsIn(game.view('GetRewardTips'))).toContain('3');
  GG.ViewManager.close('GetRewardTips');
  expect(first().labDesc.text).toBe('(限购3/5)');

  await game.tap(first().ground);
  const again = game.view('BuyWin');
  again.numLabel.field.typed('999');
  expect([again.used.text, again.numLabel.text]).toEqual(['(限购3/5)', '2']);
  await game.tap(again.buyBtn);
  await game.pass(300);
  GG.ViewManager.close('GetRewardTips');
  expect([first().labDesc.text, first().imgDiscount.source]).toEqual(['(限购5/5)', 'ui_sb_jb_sq']);
  GG.ShopManage.sendBuy(1, first().data.index ?? 0, 1);
  await game.pass(300);
  expect(GG.UserBag.GetCount(recruiting)).toBe(5);
  GG.ViewManager.close('ShopLayer');

  GG.ViewManager.Guide(1105);
  await game.pass(300);
  expect(game.isOpen('ShopLayer')).toBe(false);
  expect(game.errors).toEqual([]);
});
