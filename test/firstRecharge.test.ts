import { expect, test } from 'vitest';
import { settleOrder, showOrder } from '../server/features/orders';
import type { PaidOrder } from '../server/game/feature';
import type { KFCCMainPanel } from '../src/activity/open_server/ui/KFCCMainPanel';
import type { ActivityRow } from '../src/activity/ui/ActivityRow';
import { hostPage } from '../src/core/host/page';
import { openRecharge } from '../src/core/registry/dialogs';
import { GG } from '../src/core/registry/GG';
import type { NewRechargeAnyPanel } from '../src/recharge/pay/gifts/ui/NewRechargeAnyPanel';
import type { NewRechargeAwardPanel } from '../src/recharge/pay/gifts/ui/NewRechargeAwardPanel';
import type { TotalRechargePanel } from '../src/recharge/pay/gifts/ui/TotalRechargePanel';
import type { RechargeListItem } from '../src/recharge/pay/ui/RechargeListItem';
import type { RechargeWin } from '../src/recharge/pay/ui/RechargeWin';
import type { FullView } from '../src/ui/framework/FullView';
import { windowStatics } from '../src/ui/navigation/features';
import { startGame } from './client';
import { textsIn } from './texts';

test("a new player's first recharge: gifts on three days, and rewards for the sum and for the day", async () => {
  const game = await startGame({ account: 'gm', role: '黄忠', switches: { forceRecharType: 1 } });
  const { ViewManager } = GG;
  const orders: PaidOrder[] = [];
  hostPage().__REC__ = (order) => orders.push(order);
  const gifts = () => {
    const window = ViewManager.getView('NewRechargeAwardPanel') as NewRechargeAwardPanel;
    return window.commonDialog.GetCurViewStackElement() as NewRechargeAnyPanel;
  };
  const gained = () => {
    const texts = ViewManager.isShow('GetRewardTips') ? textsIn(ViewManager.getView('GetRewardTips')!) : [];
    ViewManager.close('GetRewardTips');
    return texts.length > 0;
  };

  openRecharge();
  await game.pass(300);
  await game.tap(gifts().btnBuy);
  const { commonWindowBg: hub } = ViewManager.getView('ZhuzaiMainWin') as FullView;
  const tiers = (hub.GetCurViewStackElement() as RechargeWin).list.rows as RechargeListItem[];
  await game.tap(tiers.find(({ data }) => data.cash === 6)!);
  expect([showOrder(game.server, orders[0]!), settleOrder(game.server, orders[0]!)]).toEqual([true, true]);
  await game.pass(300);
  ViewManager.close('ZhuzaiMainWin');

  ViewManager.open('NewRechargeAwardPanel');
  await game.pass(300);
  const page = gifts();
  expect([page.lbAmount.text, page.btnBuy.visible, page.imgTaken1.visible]).toEqual(['6/6', false, false]);
  await game.tap(page.btnTake);
  expect([gained(), page.imgTaken1.visible]).toEqual([true, true]);
  // Toasts come one after the other, and the game offers what has just come.
  await game.pass(2000);
  ViewManager.close('TipsBestEquip');
  await game.tap(page.btnTake);
  expect([gained(), textsIn(ViewManager.getView('TipsView')!).join()]).toEqual([
    false,
    expect.stringContaining('登录第2天可领取'),
  ]);
  ViewManager.close('NewRechargeAwardPanel');

  GG.GameLogic.SendGM('level 30');
  await game.pass(400);
  ViewManager.close('FateMainPanel');
  for (const tab of ['lianxuRecharge', 'totalRecharge']) {
    windowStatics('KFCCMainPanel').OpenWin(tab, false);
    await game.pass(300);
    const { commonWindowBg: frame } = ViewManager.getView('KFCCMainPanel') as KFCCMainPanel;
    const { list } = frame.GetCurViewStackElement() as TotalRechargePanel;
    const first = () => list.rows[0] as ActivityRow<{ id: number }>;
    await game.tap(first().btnAct);
    expect([tab, gained(), first().data.id, first().btnAct.label]).toEqual([tab, true, 2, '前往充值']);
    ViewManager.close('KFCCMainPanel');
  }
  expect(game.errors).toEqual([]);
});
