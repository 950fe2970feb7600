import { expect, test } from 'vitest';
import { GG } from '../src/core/registry/GG';
import type { LimitedGoodsItem } from '../src/shop/store/ui/LimitedGoodsItem';
import type { MysteryShopPanel } from '../src/shop/store/ui/MysteryShopPanel';
import type { ShopLayer } from '../src/shop/store/ui/ShopLayer';
import type { BuyWin } from '../src/shop/ui/BuyWin';
import { startGame } from './client';

test('the mystery shop is refilled for nothing, then for ingots, and sells one piece a time', async () => {
  const game = await startGame({ account: 'gm', role: '赵云' });
  const command = async (text: string) => {
    GG.GameLogic.SendGM(text);
    await game.pass(400);
    GG.ViewManager.close('FateMainPanel');
  };
  await command('level 40');
  await command('money 2 5000');
  GG.ViewManager.Guide(1105);
  await game.pass(500);
  const shop = GG.ViewManager.getView('ShopLayer') as ShopLayer;
  const page = shop.commonWindowBg.GetCurViewStackElement() as MysteryShopPanel;
  const dot = () => shop.commonWindowBg.GetTalRedTarget(0)?.visible;
  expect([page.free.visible, dot()]).toEqual([true, true]);
  const before = GG.actorModel.yb;
  for (let times = 0; times < 3; times++) {
    await game.tap(page.btnShua);
    await game.pass(200);
  }
  expect([before - GG.actorModel.yb, page.free.visible, dot()]).toEqual([50, false, false]);

  const { data, itemName } = page.list.getChildAt(0) as LimitedGoodsItem;
  const ingots = GG.actorModel.yb;
  await game.tap(itemName);
  await game.tap((GG.ViewManager.getView('MysteryBuyPanel') as BuyWin).buyBtn);
  await game.pass(300);
  expect(ingots - GG.actorModel.yb).toBe(data.currency.count);
  expect(GG.ShopManage.MysteryDateLis.find(({ index }) => index === data.index)?.buyCount).toBe(1);
  expect(GG.ViewManager.isShow('GetRewardTips')).toBe(true);
  expect(game.errors).toEqual([]);
});
