import { expect, test } from 'vitest';
import { handbookTypes, relicOf, traveller } from '../sample/handbook';
import { GG } from '../src/core/registry/GG';
import type { Component } from '../src/engine/ui/Component';
import type { NewHandBookCardItem } from '../src/general_gear/handbook/ui/NewHandBookCardItem';
import { NewHandbookMainPanel } from '../src/general_gear/handbook/ui/NewHandbookMainPanel';
import { startGame } from './client';

const [places] = handbookTypes;
const card = places!.cards[0]!;

test('a card is activated and gains stars, its type rises with it, and the player by what the handbook shows', async () => {
  const game = await startGame({ account: 'gm' });
  await game.command('level 20');

  // From the city to the handbook; nothing waits there yet.
  await game.tap(game.view('MainBottomPanel').cityBtn);
  await game.pass(3000);
  const { tujianBtn } = game.view('GameCityPanel');
  expect(tujianBtn.redPoint.visible).toBe(false);
  await game.command(`item ${relicOf(card)}`);
  expect(tujianBtn.redPoint.visible).toBe(true);
  await game.tap(tujianBtn);
  const page = game.page(NewHandbookMainPanel);
  const without = GG.actorModel.power;
  const isPowerTrue = async () => {
    await game.pass(600);
    return page.labPower.text === `总战力:${GG.actorModel.power - without}`;
  };

  // What can be activated stands in front.
  const first = page.list.getElementAt(0) as NewHandBookCardItem;
  expect([first.data.id, first.imgMask.visible]).toEqual([card.id, true]);
  await game.tap(first);
  const popup = game.view('NewHandbookUpStarPanel');
  await game.tap(popup.btnUp);
  await game.pass(600);
  expect([popup.btnUp.label, popup.commonDialog.titleLabel.text]).toEqual(['升 星', '风物志激活']);
  expect(await isPowerTrue()).toBe(true);
  await game.command(`item ${traveller} 100`);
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
  const suit = game.view('NewHandbookSuitPanel');
  await game.tap(suit.btnUp);
  await game.pass(600);
  expect({ labSuit: page.labSuit.text, btnUp: suit.btnUp.label, btnUpDot: suit.btnUp.redPoint.visible }).toEqual({
    labSuit: '1级',
    btnUp: '升 级',
    btnUpDot: false,
  });
  expect(await isPowerTrue()).toBe(true);
  await game.tap(suit.btnUp);
  expect(game.toasts()).toContain('总星级条件不足!');
  GG.ViewManager.close('NewHandbookSuitPanel');

  // A type that is still closed leaves the one that is shown.
  const tab = (index: number) => page.typeList.getElementAt(index) as Component;
  await game.tap(tab(3));
  expect([page.typeList.selectedIndex, first.data.id]).toEqual([0, card.id]);
  await game.tap(tab(1));
  expect([page.typeList.selectedIndex, first.data.cardType]).toEqual([1, 2]);
});
