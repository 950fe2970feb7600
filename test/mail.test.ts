import { expect, test, vi } from 'vitest';
import { sendMail } from '../server/features/mail/box';
import { ingots } from '../server/goods/trade';
import { GG } from '../src/core/registry/GG';
import { escapeMarkup } from '../src/core/text/escapeMarkup';
import type { GameCityPanel } from '../src/hud/city/ui/GameCityPanel';
import { GameMapType } from '../src/scene/constants/GameMapType';
import { GameScene } from '../src/scene/map/GameScene';
import type { MailDetailedWin } from '../src/social/mail/ui/MailDetailedWin';
import type { MailListPanel } from '../src/social/mail/ui/MailListPanel';
import type { BaseEuiView } from '../src/ui/framework/BaseEuiView';
import type { WindowName } from '../src/ui/framework/windowNames';
import { startGame } from './client';
import { textsIn } from './texts';

test('a mail comes, lights its button, is read, and gives its gifts once', async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const game = await startGame();
  const view = <T extends BaseEuiView>(name: WindowName) => GG.ViewManager.getView(name) as T;
  GameScene.SetShowState(GameMapType.MainCity);
  await game.pass(500);
  const { youjianBtn } = view<GameCityPanel>('GameCityPanel');
  expect(youjianBtn.redPoint.visible).toBe(false);

  const actor = game.server.findPlayer('tester')!.actor;
  const text = `击败了${escapeMarkup('<b>|T:云|')}，|C:0xff0000&T:大捷|！`;
  sendMail(game.server, actor, { title: '战报', text, rewards: [ingots(88)] });
  await game.pass(300);
  expect(youjianBtn.redPoint.visible).toBe(true);

  await game.tap(youjianBtn);
  const list = view('FriendMainPanel').commonWindowBg!.GetCurViewStackElement() as MailListPanel;
  expect([textsIn(list)[0], list.btnGetAll.visible]).toEqual(['战报(未读)', true]);
  await game.tap(list.list.rows[0]!);
  const mail = view<MailDetailedWin>('MailDetailedWin');
  expect([mail.textLabel.text, mail.receiveBtn.visible]).toEqual(['击败了<b>|T:云|，大捷！', true]);
  const { yb } = GG.actorModel;
  await game.tap(mail.receiveBtn);
  expect([GG.actorModel.yb - yb, mail.receiveBtn.visible, mail.receiveIm.visible]).toEqual([88, false, true]);
  expect([textsIn(list)[0], list.btnGetAll.visible]).toEqual(['战报(已读)', false]);

  // A mail whose time is over takes its window along.
  game.server.findPlayer('tester')!.push('sc_mail_delete', { handle: 1 });
  await game.pass(300);
  expect([GG.ViewManager.isShow('MailDetailedWin'), list.noMailTip.visible]).toEqual([false, true]);
  GG.ViewManager.close('FriendMainPanel');
  await game.pass(300);
  expect([youjianBtn.stage !== null, youjianBtn.redPoint.visible, game.errors]).toEqual([true, false, []]);
});
