import { expect, test } from 'vitest';
import { rowsOfToday } from '../src/activity/open_server/today';
import type { DailyComplianceItem } from '../src/activity/open_server/ui/DailyComplianceItem';
import { DailyCompliancePanel } from '../src/activity/open_server/ui/DailyCompliancePanel';
import type { DailyLimitBuyItem } from '../src/activity/open_server/ui/DailyLimitBuyItem';
import { DailyLimitBuyPanel } from '../src/activity/open_server/ui/DailyLimitBuyPanel';
import { KaiFuJiJieRankPanel } from '../src/activity/open_server/ui/KaiFuJiJieRankPanel';
import { GG } from '../src/core/registry/GG';
import { startGame } from './client';
import { textsIn } from './texts';

test('a day of the race: its ranking, a target that is rewarded once, goods that run out, and the next day', async () => {
  const game = await startGame({ account: 'gm', role: '赵云' });
  await game.command('level 40', 'money 2 5000', 'item 200003 100');
  GG.ViewManager.openUI('DailyRankMainWin', 'KaiFuJiJieRankPanel');
  await game.pass(600);
  const { commonDialog: frame } = game.view('DailyRankMainWin');
  const dots = () => [0, 1, 2, 3].map((tab) => Number(frame.GetTalRedTarget(tab)?.visible));
  const ranks = game.page(KaiFuJiJieRankPanel);
  expect({ dots: dots(), lbFirst: ranks.lbFirst.text, lbRank: ranks.lbRank.text }).toEqual({
    dots: [0, 0, 0, 0],
    lbFirst: '暂无',
    lbRank: '无',
  });

  // His mount rises, which is what today is about.
  for (let steps = 0; steps < 4; steps++) GG.RideModel.SendRideUpLevel();
  await game.pass(300);
  const targets = await game.turnTo(DailyCompliancePanel);
  const first = () => targets.list.getChildAt(0) as DailyComplianceItem;
  expect([dots()[1], first().data.cfg.value]).toEqual([1, 2]);
  const { index, type } = first().data.cfg;
  await game.tap(first().btnAct, 2);
  await game.pass(300);
  expect(textsIn(game.view('GetRewardTips'))).not.toEqual([]);
  expect(targets.list.dataProvider?.getItemAt(5)).toMatchObject({ cfg: { index }, weight: 1000 + index });
  const coins = GG.actorModel.gold;
  GG.ActivityKaiFuModel.Send_Crazy(type, index);
  await game.pass(300);
  expect(GG.actorModel.gold).toBe(coins);
  GG.ViewManager.close('GetRewardTips');

  // He takes all that he can have of these.
  const goods = await game.turnTo(DailyLimitBuyPanel);
  const offer = () =>
    goods.list.children.find((one) => (one as DailyLimitBuyItem).data.shopid === 2) as DailyLimitBuyItem;
  await game.tap(offer().imgBg);
  const dialog = game.view('DaliyLimitBuyWin');
  await game.tap(dialog.add10Btn);
  const [ingots, owned] = [GG.actorModel.yb, GG.UserBag.GetCount(200003)];
  await game.tap(dialog.buyBtn);
  await game.pass(300);
  expect([ingots - GG.actorModel.yb, GG.UserBag.GetCount(200003) - owned]).toEqual([5 * 60, 5 * 20]);
  expect(textsIn(offer())).toContain('限购：5/5');
  GG.ActivityKaiFuModel.Send_advanced_buy(2, 1, 3);
  await game.pass(300);
  expect(GG.UserBag.GetCount(200003) - owned).toBe(100);

  await game.turnTo(KaiFuJiJieRankPanel);
  const captions = () => [ranks.lbDec.text, ranks.lbValue.text.split('：')[0]];
  const today = captions();
  await game.command('day 1');
  await game.pass(1000);
  const [tomorrow] = rowsOfToday(GG.Config.ProgressCrazyRandConfig);
  expect(captions()).toEqual([tomorrow?.dec, `当前${GG.RankingModel.getType(tomorrow?.type ?? 0)}`]);
  expect(captions()).not.toEqual(today);
  GG.ActivityKaiFuModel.Send_advanced_buy(12, 1, 3);
  await game.pass(300);
  expect(GG.ActivityKaiFuModel.advancedInfo.getBuyNum(12)).toBe(1);
  expect(game.errors).toEqual([]);
});
