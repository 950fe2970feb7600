import { expect, test } from 'vitest';
import { settleOrder, showOrder } from '../server/features/orders';
import type { PaidOrder } from '../server/game/feature';
import { hostPage } from '../src/core/host/page';
import { openRecharge } from '../src/core/registry/dialogs';
import { GG } from '../src/core/registry/GG';
import { LianXuRechargePanel } from '../src/recharge/pay/gifts/ui/LianXuRechargePanel';
import { NewRechargeAnyPanel } from '../src/recharge/pay/gifts/ui/NewRechargeAnyPanel';
import { TotalRechargePanel } from '../src/recharge/pay/gifts/ui/TotalRechargePanel';
import type { RechargeListItem } from '../src/recharge/pay/ui/RechargeListItem';
import { RechargeWin } from '../src/recharge/pay/ui/RechargeWin';
import type { ActivityRow } from '../src/shared/activities/ActivityRow';
import { classNamed } from '../src/ui/framework/windowClasses';
import { startGame } from './client';
import { textsIn } from './texts';

test("a new player's first recharge: gifts on three days, and rewards for the sum and for the day", async () => {
  const game = await startGame({ account: 'gm', role: '黄忠', switches: { forceRecharType: 1 } });
  const { ViewManager } = GG;
  const orders: PaidOrder[] = [];
  hostPage().__REC__ = (order) => orders.push(order);
  const gifts = () => game.page(NewRechargeAnyPanel);
  const gained = () => {
    const texts = game.isOpen('GetRewardTips') ? textsIn(game.view('GetRewardTips')) : [];
    ViewManager.close('GetRewardTips');
    return texts.length > 0;
  };

  openRecharge();
  await game.pass(300);
  await game.tap(gifts().btnBuy);
  const tiers = game.page(RechargeWin).list.rows as RechargeListItem[];
  await game.tap(tiers.find(({ data }) => data.cash === 6)!);
  expect([showOrder(game.server, orders[0]!), settleOrder(game.server, orders[0]!)]).toEqual([true, true]);
  await game.pass(300);
  ViewManager.close('ZhuzaiMainWin');

  await game.open('NewRechargeAwardPanel');
  const page = gifts();
  expect({ lbAmount: page.lbAmount.text, btnBuy: page.btnBuy.visible, imgTaken1: page.imgTaken1.visible }).toEqual({
    lbAmount: '6/6',
    btnBuy: false,
    imgTaken1: false,
  });
  await game.tap(page.btnTake);
  expect([gained(), page.imgTaken1.visible]).toEqual([true, true]);
  // Toasts come one after the other, and the game offers what has just come.
  await game.pass(2000);
  ViewManager.close('TipsBestEquip');
  ViewManager.close('RecruitGetGeneralPanel');
  await game.tap(page.btnTake);
  expect([gained(), game.toasts().join()]).toEqual([false, expect.stringContaining('登录第2天可领取')]);
  ViewManager.close('NewRechargeAwardPanel');

  await game.command('level 30');
  const rewards = { lianxuRecharge: LianXuRechargePanel, totalRecharge: TotalRechargePanel };
  for (const [tab, page] of Object.entries(rewards)) {
    classNamed('KFCCMainPanel').OpenWin(tab, false);
    await game.pass(300);
    const { list } = game.page(page);
    const first = () => list.rows[0] as ActivityRow<{ id: number }>;
    await game.tap(first().btnAct);
    expect({ tab, gained: gained(), id: first().data.id, btnAct: first().btnAct.label }).toEqual({
      tab,
      gained: true,
      id: 2,
      btnAct: '前往充值',
    });
    ViewManager.close('KFCCMainPanel');
  }
  expect(game.errors).toEqual([]);
});
