import { expect, test } from 'vitest';
import { settleOrder } from '../server/features/orders';
import type { PaidOrder } from '../server/game/feature';
import { hostPage } from '../src/core/host/page';
import { GG } from '../src/core/registry/GG';
import type { GameCityPanel } from '../src/hud/city/ui/GameCityPanel';
import type { PetBagBuyItem } from '../src/shop/gift/packs/ui/PetBagBuyItem';
import type { PetUpLvBagBuyItem } from '../src/shop/gift/packs/ui/PetUpLvBagBuyItem';
import type { WindowName } from '../src/ui/framework/windows';
import { startGame } from './client';

const [recruiting, elite, star, silk] = [1001001, 1001010, 1001011, 200001];

test('packs of gifts are found over the city, paid and taken; none is left where nothing may cost money', async () => {
  const game = await startGame({ account: 'gm', role: '赵云' });
  const { ViewManager, UserBag } = GG;
  const orders: PaidOrder[] = [];
  const host = hostPage();
  host.__REC__ = (order) => orders.push(order);
  /** Takes what waits, and closes what tells of it. */
  const take = async (button: Parameters<typeof game.tap>[0]) => {
    await game.tap(button);
    expect(game.isOpen('GetRewardTips')).toBe(true);
    ViewManager.close('GetRewardTips');
  };
  /** Pays what a tap on the button has ordered, and answers its price. */
  const pay = async (button: Parameters<typeof game.tap>[0]) => {
    await game.pass(1100);
    await game.tap(button);
    const order = orders.pop();
    if (order) settleOrder(game.server, order);
    await game.pass(300);
    return order?.amount;
  };
  await game.command('level 40');
  ViewManager.closeAll();

  // Two offers come together: both have a tab, and the window is open.
  await game.command('conditionGifts 60');
  const offers = game.view('ConditionGiftWin');
  const before = UserBag.GetCount(recruiting);
  await game.tap(offers.tabBar.getElementAt(0)!);
  expect([offers.tabBar.numElements, await pay(offers.btnRecharge)]).toEqual([4, '6']);
  expect([offers.btnRecharge.visible, UserBag.GetCount(recruiting) - before]).toEqual([false, 0]);
  await take(offers.btnReward);
  expect([offers.imgGain.visible, UserBag.GetCount(recruiting) - before]).toEqual([true, 10]);
  ViewManager.closeAll();

  await game.command('assistancePacks 60', 'starPacks 60', 'growthPacks 60', 'money 2 1000');
  ViewManager.closeAll();
  const city = await game.open('GameCityPanel');
  const iconOf = (panel: Pick<GameCityPanel, 'ruleList'>, name: string) =>
    [...panel.ruleList.values()].find(({ tar }) => tar.name === name)!;
  const menuIcon = iconOf(city, 'ui_zjm_tb_xslb');
  const openMenu = async () => {
    menuIcon.tapExecute(menuIcon.tar);
    await game.pass(300);
    return game.view('BagMenuPanel');
  };

  // The newest pack for generals has waited for the city.
  expect(game.view('PetBagPanel').tabBar.selectedIndex).toBe(1);
  ViewManager.close('PetBagPanel');

  const menu = await openMenu();
  await game.tap(iconOf(menu, 'ui_A_wjzl').tar);
  const packs = game.view('PetBagPanel');
  const part = (at: number) => packs.list.getElementAt(at) as unknown as PetBagBuyItem;
  const cards = UserBag.GetCount(elite);
  expect(await pay(part(0).btnGet)).toBe('18');
  expect([packs.btnBuy.visible, iconOf(menu, 'ui_A_wjzl').tar.redPoint!.visible]).toEqual([false, true]);
  await take(part(0).btnGet);
  expect([part(0).btnGet.label, UserBag.GetCount(elite) - cards]).toEqual(['已领取', 2]);
  expect(iconOf(menu, 'ui_A_wjzl').tar.redPoint!.visible).toBe(false);
  // The other pack is bought as a whole.
  await game.tap(packs.tabBar.getElementAt(1)!);
  expect([await pay(packs.btnBuy), part(0).btnGet.label]).toEqual(['128', '已购买']);
  await take(packs.btnGet);
  expect([packs.getimg.visible, UserBag.GetCount(elite) - cards]).toEqual([true, 17]);
  ViewManager.close('PetBagPanel');

  await game.tap(iconOf(menu, 'ui_zjm_wjzs_wjzs').tar);
  const stars = game.view('PetUpLvBagPanel');
  const rows = () => [0, 1, 2].map((at) => stars.list.getElementAt(at) as unknown as PetUpLvBagBuyItem);
  const [stones, silks] = [UserBag.GetCount(star), UserBag.GetCount(silk)];
  expect(await pay(rows()[1]!.btnGet)).toBe('30');
  expect(rows().map(({ btnGet }) => btnGet.label)).toEqual(['购买', '领取', '购买']);
  await take(rows()[1]!.btnGet);
  expect([UserBag.GetCount(star) - stones, UserBag.GetCount(silk) - silks]).toEqual([4, 120]);
  ViewManager.close('PetUpLvBagPanel');

  const growth = iconOf(city, 'ui_A_chengzhanglibao');
  growth.tapExecute(growth.tar);
  await game.pass(300);
  const growing = game.view('GrowUpGiftPanel');
  const ingots = GG.actorModel.yb;
  await take(growing.btnBuy);
  expect([growing.imgFlag.visible, GG.actorModel.yb - ingots]).toEqual([true, -288]);
  await game.tap(growing.tabBar.getElementAt(1)!);
  expect([await pay(growing.btnBuy), growing.imgFlag.visible]).toEqual(['30', true]);
  ViewManager.close('GetRewardTips');
  // Nobody pays for what is over.
  await game.command('growthPacks 0');
  expect([await pay(growing.btnBuy), growing.btnBuy.visible]).toEqual([undefined, true]);
  ViewManager.closeAll();

  host.__CONFIG__!.__CLIENT_CONFIG_PARAM__!.unRecharge = true;
  ViewManager.open('GameCityPanel');
  await game.command('conditionGifts 60', 'starPacks 60', 'growthPacks 60');
  const windows: WindowName[] = ['ConditionGiftWin', 'GrowUpGiftPanel', 'PetBagPanel', 'PetUpLvBagPanel'];
  expect([menuIcon.IconShow, growth.IconShow, ...windows.map((name) => ViewManager.isShow(name))]).toEqual(
    Array.from({ length: 6 }, () => false),
  );
  expect(game.errors).toEqual([]);
});
