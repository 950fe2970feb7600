import { expect, test } from 'vitest';
import { MoneyConst } from '../src/core/money/MoneyConst';
import { GG } from '../src/core/registry/GG';
import { RoleGodSoldierPanel } from '../src/role_growth/god_soldier/ui/RoleGodSoldierPanel';
import type { JJHLGifItem } from '../src/shop/gift/advancement/ui/JJHLGifItem';
import { ShopDailyView } from '../src/shop/store/ui/ShopDailyView';
import { EntryButton } from '../src/ui/widgets/small/dottedButtons';
import { startGame } from './client';

test('gifts for stages and gifts that pay themselves back: found by taps, given once', async () => {
  const game = await startGame({ account: 'gm', role: '赵云' });
  const command = async (text: string) => {
    await game.command(text);
    GG.ViewManager.close('BoostPowerView');
  };
  const ingots = () => GG.actorModel.GetNum(MoneyConst.yuanbao);
  await command('level 80');
  await command('item 200004 100');

  // The second stage of the god soldier brings the first gift.
  for (let step = 0; step < 4; step++) {
    GG.RoleGodSoldierModel._SendUpStage();
    await game.pass(200);
  }
  GG.ViewManager.openUI('RideMainPanel', 'RoleGodSoldierPanel');
  await game.pass(300);
  const soldier = game.page(RoleGodSoldierPanel);
  expect(soldier).toBeInstanceOf(RoleGodSoldierPanel);
  const way = soldier.figure.children.find((part) => part instanceof EntryButton)!;
  await game.tap(way);
  const gifts = game.view('AdvancedGiftPanel');
  const rows = () => gifts.valueList.children as JJHLGifItem[];
  const polish = GG.UserBag.GetCount(200004);
  await game.tap(rows()[0]!.btnAct, 2);
  await game.tap(rows()[0]!.btnAct);
  GG.AdvancedGiftModel.SendGift(1, 1);
  GG.AdvancedGiftModel.SendGift(1, 2);
  await game.pass(300);
  expect({
    polish: GG.UserBag.GetCount(200004) - polish,
    gift: rows()[0]!.data.config.id,
    wayDot: way.redPoint.visible,
  }).toEqual({ polish: 10, gift: 2, wayDot: false });

  for (const name of ['AdvancedGiftPanel', 'RideMainPanel'] as const) GG.ViewManager.close(name);
  GG.ViewManager.Guide(1001);
  await game.pass(300);
  const shop = game.page(ShopDailyView);
  await game.tap(shop.btnRefund);
  const offers = game.view('ZeroPurchasePanel');
  const shown = () => [offers.btnBuy.visible && offers.btnBuy.label, offers.lbUnlock.text, offers.imgGet.visible];
  const before = ingots();
  expect(shown()).toEqual(['100元宝购买', '', false]);
  await game.tap(offers.btnBuy, 2);
  GG.ZeroPurchaseModel._SendGifReward(1);
  await game.pass(300);
  expect([before - ingots(), ...shown()]).toEqual([100, false, '返还进度：登录0 / 2天', false]);
  // He signs in on the next days, and has it back.
  for (let day = 0; day < 2; day++) await command('day 1');
  expect([...shown(), shop.btnRefund.redPoint.visible]).toEqual(['领  取', '', false, true]);
  const own = ingots();
  await game.tap(offers.btnBuy, 2);
  GG.ZeroPurchaseModel._SendGifReward(1);
  await game.pass(300);
  expect([ingots() - own, ...shown(), shop.btnRefund.redPoint.visible]).toEqual([100, false, '', true, false]);
  expect(game.errors).toEqual([]);
});
