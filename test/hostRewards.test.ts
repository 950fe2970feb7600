import { expect, test } from 'vitest';
import { MessageDef } from '../src/core/events/MessageDef';
import { hostPage } from '../src/core/host/page';
import { GG } from '../src/core/registry/GG';
import type { PlayFunView } from '../src/hud/field/ui/PlayFunView';
import type { FuliActivationCodePanel } from '../src/recharge/host/ui/FuliActivationCodePanel';
import type { SubscribeWin } from '../src/recharge/host/ui/SubscribeWin';
import type { BriberyBasePanel } from '../src/recharge/welfare/packets/ui/BriberyBasePanel';
import type { BriberyItem } from '../src/recharge/welfare/packets/ui/BriberyItem';
import type { FuliWin } from '../src/recharge/welfare/ui/FuliWin';
import { startGame } from './client';

test('a player subscribes, redeems a code and catches a red packet', async () => {
  const game = await startGame({ account: 'gm', role: '赵云', switches: { activationCode: true } });
  const command = async (text: string) => {
    GG.GameLogic.SendGM(text);
    await game.pass(400);
    GG.ViewManager.close('FateMainPanel');
  };
  await command('level 30');
  hostPage().__subscribeFunc__ = (success) => success();
  GG.MessageCenter.dispatch(MessageDef.PLATAWARD_STATE_CHANGE);
  await game.pass(100);
  const { ruleList } = GG.ViewManager.getView('PlayFunView') as PlayFunView;
  const icon = [...ruleList.values()].find(({ tar }) => tar.icon === 'ui_A_dyyl')!;
  const seen = () => [icon.IconShow, icon.tar.redPoint?.visible];
  expect(seen()).toEqual([true, false]);
  await game.tap(icon.tar);
  const window = GG.ViewManager.getView('SubscribeWin') as SubscribeWin;
  await game.tap(window.btnGo);
  expect([...seen(), window.btnGo.label]).toEqual([true, true, '领取奖励']);
  const before = GG.actorModel.yb;
  game.stage.tap(window.btnGo);
  await game.tap(window.btnGo);
  expect([icon.IconShow, window.btnGo.visible, GG.actorModel.yb - before]).toEqual([false, false, 100]);
  GG.ViewManager.close('SubscribeWin');
  GG.ViewManager.close('GetRewardTips');

  GG.ViewManager.openUI('FuliWin', 'FuliActivationCodePanel');
  await game.pass(300);
  const { commonWindowBg } = GG.ViewManager.getView('FuliWin') as FuliWin;
  const page = commonWindowBg.GetCurViewStackElement() as unknown as FuliActivationCodePanel;
  const letters = () => GG.MailModel.mailData.length;
  const old = letters();
  page.inputText.text = 'SANGUO666';
  await game.tap(page.receiveBtn);
  expect([page.inputText.text, letters() - old]).toEqual(['', 1]);
  GG.ViewManager.close('FuliWin');

  await command('packets 1');
  const { packets } = GG.ViewManager.getView('BriberyBasePanel') as BriberyBasePanel;
  await game.pass(2000);
  const rich = GG.actorModel.yb;
  await game.tap((packets.children[0] as BriberyItem).img);
  expect([packets.numChildren, GG.actorModel.yb > rich]).toEqual([0, true]);
  expect(GG.ViewManager.isShow('BriberyOpenPanel')).toBe(true);
  expect(game.errors).toEqual([]);
});
