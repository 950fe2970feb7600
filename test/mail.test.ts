import { beforeAll, expect, test } from 'vitest';
import { sendMail } from '../server/features/mail/box';
import { freeCells, putItem } from '../server/goods/bag';
import { ingots, item } from '../server/goods/trade';
import type { RewardEntry } from '../src/core/helpers/Util';
import { GG } from '../src/core/registry/GG';
import { escapeMarkup } from '../src/core/text/escapeMarkup';
import { GameMapType } from '../src/scene/constants/GameMapType';
import { GameScene } from '../src/scene/map/GameScene';
import { MailListPanel } from '../src/social/mail/ui/MailListPanel';
import { startGame, type TestGame } from './client';
import { textsIn } from './texts';

const sword = 100100;
let game: TestGame;

beforeAll(async () => {
  game = await startGame();
});

test('a mail comes, lights its button, is read, and gives its gifts once', async () => {
  GameScene.SetShowState(GameMapType.MainCity);
  await game.pass(500);
  const { youjianBtn } = game.view('GameCityPanel');
  expect(youjianBtn.redPoint.visible).toBe(false);

  const actor = game.player().actor;
  const text = `击败了${escapeMarkup('<b>|T:云|')}，|C:0xff0000&T:大捷|！`;
  sendMail(game.server, actor, { title: '战报', text, rewards: [ingots(88)] });
  await game.pass(300);
  expect(youjianBtn.redPoint.visible).toBe(true);

  await game.tap(youjianBtn);
  const list = game.page(MailListPanel);
  expect([textsIn(list)[0], list.btnGetAll.visible]).toEqual(['战报(未读)', true]);
  await game.tap(list.list.rows[0]!);
  const mail = game.view('MailDetailedWin');
  expect([mail.textLabel.text, mail.receiveBtn.visible]).toEqual(['击败了<b>|T:云|，大捷！', true]);
  const { yb } = GG.actorModel;
  await game.tap(mail.receiveBtn);
  expect({
    ingots: GG.actorModel.yb - yb,
    receiveBtn: mail.receiveBtn.visible,
    receiveIm: mail.receiveIm.visible,
  }).toEqual({ ingots: 88, receiveBtn: false, receiveIm: true });
  expect([textsIn(list)[0], list.btnGetAll.visible]).toEqual(['战报(已读)', false]);

  // A mail whose time is over takes its window along.
  game.player().push('sc_mail_delete', { handle: 1 });
  await game.pass(300);
  expect([game.isOpen('MailDetailedWin'), list.noMailTip.visible]).toEqual([false, true]);
  GG.ViewManager.close('FriendMainPanel');
  await game.pass(300);
  expect({
    isShown: youjianBtn.stage !== null,
    youjianBtnDot: youjianBtn.redPoint.visible,
    errors: game.errors,
  }).toEqual({ isShown: true, youjianBtnDot: false, errors: [] });
});

test('with a full bag money comes all the same, while goods wait for room', async () => {
  const player = game.player();
  const send = (gift: RewardEntry) => {
    sendMail(game.server, player.actor, { title: '奖励', text: '', rewards: [gift] });
  };
  send(ingots(7));
  send(item(sword));
  while (freeCells(player)) putItem(player, sword, 1);
  await game.pass(300);
  await game.open('FriendMainPanel');
  const { btnGetAll } = await game.turnTo(MailListPanel);
  const { yb } = GG.actorModel;
  const take = async () => {
    await game.tap(btnGetAll);
    const isAsked = game.isOpen('WarnWin');
    GG.ViewManager.close('WarnWin');
    return [GG.actorModel.yb - yb, isAsked, GG.MailModel.getMailByReceive().length];
  };
  expect(await take()).toEqual([7, true, 1]);
  send(ingots(8));
  await game.pass(300);
  expect(await take()).toEqual([15, true, 1]);
  expect(game.errors).toEqual([]);
});
