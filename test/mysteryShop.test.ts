import { expect, test } from 'vitest';
import { GG } from '../src/core/registry/GG';
import type { LimitedGoodsItem } from '../src/shop/store/ui/LimitedGoodsItem';
import { MysteryShopPanel } from '../src/shop/store/ui/MysteryShopPanel';
import { startGame } from './client';

test('the mystery shop is refilled for nothing, then for ingots, and sells one piece a time', async () => {
  const game = await startGame({ account: 'gm', role: '赵云' });
  await game.command('level 40', 'money 2 5000');
  GG.ViewManager.Guide(1105);
  await game.pass(500);
  const shop = game.view('ShopLayer');
  const page = game.page(MysteryShopPanel);
  const dot = () => shop.commonWindowBg.GetTalRedTarget(0)?.visible;
  expect([page.free.visible, dot()]).toEqual([true, true]);
  const before = GG.actorModel.yb;
  for (let times = 0; times < 3; times++) {
    await game.tap(page.btnShua);
    await game.pass(200);
  }
  expect({ ingots: before - GG.actorModel.yb, free: page.free.visible, dot: dot() }).toEqual({
    ingots: 50,
    free: false,
    dot: false,
  });

  const { data, itemName } = page.list.getChildAt(0) as LimitedGoodsItem;
  const ingots = GG.actorModel.yb;
  await game.tap(itemName);
  await game.tap(game.view('MysteryBuyPanel').buyBtn);
  await game.pass(300);
  expect(ingots - GG.actorModel.yb).toBe(data.currency.count);
  expect(GG.ShopManage.MysteryDateLis.find(({ index }) => index === data.index)?.buyCount).toBe(1);
  expect(game.isOpen('GetRewardTips')).toBe(true);
  expect(game.errors).toEqual([]);
});
