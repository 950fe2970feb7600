import { expect, test } from 'vitest';
import { settleOrder } from '../server/features/orders';
import type { PaidOrder } from '../server/game/feature';
import type { OneYuanSuperGiftItem } from '../src/activity/types/gifts/ui/OneYuanSuperGiftItem';
import type { OneYuanSuperGiftWin } from '../src/activity/types/gifts/ui/OneYuanSuperGiftWin';
import type { TenYuanRMBGiftWin } from '../src/activity/types/gifts/ui/TenYuanRMBGiftWin';
import { hostPage } from '../src/core/host/page';
import { GG } from '../src/core/registry/GG';
import type { GameCityPanel } from '../src/hud/city/ui/GameCityPanel';
import type { BagItemTypePanel } from '../src/items/ui/bag/BagItemTypePanel';
import type { BagWin } from '../src/items/ui/bag/BagWin';
import type { PayPropWin } from '../src/recharge/pay/gifts/ui/PayPropWin';
import { TagType } from '../src/redpoint/constants/TagType';
import { GameMapType } from '../src/scene/constants/GameMapType';
import { GameScene } from '../src/scene/map/GameScene';
import { startGame } from './client';

const offerOfBag = 200_061;

test('gifts for a few yuan: one lies in the bag, two over the city; each is paid, and taken, once', async () => {
  const game = await startGame({ account: 'gm', role: '赵云', switches: { forceRecharType: 1 } });
  const { ViewManager } = GG;
  const orders: PaidOrder[] = [];
  hostPage().__REC__ = (order) => orders.push(order);
  const pay = async () => {
    const isPaid = settleOrder(game.server, orders.at(-1)!);
    // The next payment has to wait for a moment.
    await game.pass(1000);
    return isPaid;
  };
  for (const command of ['level 60', `item ${offerOfBag} 1`]) {
    GG.GameLogic.SendGM(command);
    await game.pass(400);
  }
  ViewManager.close('FateMainPanel');

  ViewManager.open('BagWin', 1);
  await game.pass(500);
  const { commonWindowBg: bag } = ViewManager.getView('BagWin') as BagWin;
  const { rows } = (bag.GetCurViewStackElement() as BagItemTypePanel).list;
  await game.tap(rows.find(({ data }) => data.configID === offerOfBag)!);
  const offers = ViewManager.getView('PayPropWin') as PayPropWin;
  expect([offers.btnBuy.label, offers.time.visible]).toEqual(['6元购买', true]);
  await game.tap(offers.btnBuy);
  expect([await pay(), GG.UserBag.GetCount(offerOfBag)]).toEqual([true, 0]);
  ViewManager.close('BagWin');

  GameScene.SetShowState(GameMapType.MainCity);
  await game.pass(500);
  const { ruleList } = ViewManager.getView('GameCityPanel') as GameCityPanel;
  const open = async (tag: TagType) => game.tap([...ruleList.values()].find((rule) => rule._redTag_ === tag)!.tar);
  await open(TagType.OneYuanSuperGift);
  const parts = ViewManager.getView('OneYuanSuperGiftWin') as OneYuanSuperGiftWin;
  const first = () => parts.list.rows[0] as OneYuanSuperGiftItem;
  await game.tap(first().btnAct);
  expect(first().btnAct.visible).toBe(true);
  await game.tap(parts.btnBuy);
  expect([await pay(), parts.btnBuy.visible]).toEqual([true, false]);
  await game.tap(first().btnAct);
  expect([first().btnAct.visible, ViewManager.isShow('GetRewardTips')]).toEqual([false, true]);
  for (const name of ['GetRewardTips', 'OneYuanSuperGiftWin'] as const) ViewManager.close(name);

  await open(TagType.TenYuanGift);
  const today = ViewManager.getView('TenYuanRMBGiftWin') as TenYuanRMBGiftWin;
  await game.tap(today.btnAct);
  expect([await pay(), today.btnAct.visible, today.lbTip.visible]).toEqual([true, true, false]);
  await game.tap(today.btnAct);
  expect([today.btnAct.visible, today.lbTip.visible, game.errors]).toEqual([false, true, []]);
});
