import { expect, test } from 'vitest';
import { handbookTypes, relicOf, traveller } from '../sample/handbook';
import { GG } from '../src/core/registry/GG';
import type { Component } from '../src/engine/ui/Component';
import type { NewHandBookCardItem } from '../src/general_gear/handbook/ui/NewHandBookCardItem';
import type { NewHandbookMainPanel } from '../src/general_gear/handbook/ui/NewHandbookMainPanel';
import type { NewHandbookSuitPanel } from '../src/general_gear/handbook/ui/NewHandbookSuitPanel';
import type { NewHandbookUpStarPanel } from '../src/general_gear/handbook/ui/NewHandbookUpStarPanel';
import type { GameCityPanel } from '../src/hud/city/ui/GameCityPanel';
import type { MainBottomPanel } from '../src/hud/main/ui/MainBottomPanel';
import type { WindowName } from '../src/ui/framework/windowNames';
import { startGame } from './client';
import { textsIn } from './texts';

const windowOf = <T>(name: WindowName) => GG.ViewManager.getView(name) as unknown as T;
const [places] = handbookTypes;
const card = places!.cards[0]!;

test('a card is activated and gains stars, its type rises with it, and the player by what the handbook shows', async () => {
  const game = await startGame({ account: 'gm' });
  const command = async (...commands: string[]) => {
    for (const text of commands) GG.GameLogic.SendGM(text);
    await game.pass(1500);
    GG.ViewManager.close('FateMainPanel');
  };
  await command('level 20');

  // From the city to the handbook; nothing waits there yet.
  await game.tap(windowOf<MainBottomPanel>('MainBottomPanel').cityBtn);
  await game.pass(3000);
  const { tujianBtn } = windowOf<GameCityPanel>('GameCityPanel');
  expect(tujianBtn.redPoint.visible).toBe(false);
  await command(`item ${relicOf(card)}`);
  expect(tujianBtn.redPoint.visible).toBe(true);
  await game.tap(tujianBtn);
  const frame = windowOf<{ commonWindowBg: { GetCurViewStackElement(): unknown } }>('NewHandbookMainWin');
  const page = frame.commonWindowBg.GetCurViewStackElement() as NewHandbookMainPanel;
  const without = GG.actorModel.power;
  const isPowerTrue = async () => {
    await game.pass(600);
    return page.labPower.text === `总战力:${GG.actorModel.power - without}`;
  };

  // What can be activated stands in front.
  const first = page.list.getElementAt(0) as NewHandBookCardItem;
  expect([first.data.id, first.imgMask.visible]).toEqual([card.id, true]);
  await game.tap(first);
  const popup = windowOf<NewHandbookUpStarPanel>('NewHandbookUpStarPanel');
  await game.tap(popup.btnUp);
  await game.pass(600);
  expect([popup.btnUp.label, popup.commonDialog.titleLabel.text]).toEqual(['升 星', '风物志激活']);
  expect(await isPowerTrue()).toBe(true);
  await command(`item ${traveller} 100`);
  for (let star = 0; star < 2; star++) {
    expect(popup.btnUp.redPoint.visible).toBe(true);
    await game.tap(popup.btnUp);
    await game.pass(600);
  }
  GG.ViewManager.close('NewHandbookUpStarPanel');
  expect([first.labStar.text, await isPowerTrue()]).toEqual(['2', true]);

  // Two stars are enough for the first level, and no more.
  expect(page.btnSuit.redPoint.visible).toBe(true);
  await game.tap(page.gpSuit);
  const suit = windowOf<NewHandbookSuitPanel>('NewHandbookSuitPanel');
  await game.tap(suit.btnUp);
  await game.pass(600);
  expect([page.labSuit.text, suit.btnUp.label, suit.btnUp.redPoint.visible]).toEqual(['1级', '升 级', false]);
  expect(await isPowerTrue()).toBe(true);
  await game.tap(suit.btnUp);
  expect(textsIn(windowOf('TipsView'))).toContain('总星级条件不足!');
  GG.ViewManager.close('NewHandbookSuitPanel');

  // A type that is still closed leaves the one that is shown.
  const tab = (index: number) => page.typeList.getElementAt(index) as Component;
  await game.tap(tab(3));
  expect([page.typeList.selectedIndex, first.data.id]).toEqual([0, card.id]);
  await game.tap(tab(1));
  expect([page.typeList.selectedIndex, first.data.cardType]).toEqual([1, 2]);
});
