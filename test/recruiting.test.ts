import { expect, test } from 'vitest';
import { cardOf } from '../sample/items/cardIds';
import { GG } from '../src/core/registry/GG';
import type { Component } from '../src/engine/ui/Component';
import type { GeneralChoice } from '../src/general/GeneralChoice';
import type { NewGeneralInfo } from '../src/general/NewGeneralInfo';
import type { GeneralChoiceItem } from '../src/general/ui/choose/GeneralChoiceItem';
import type { GeneralChooser } from '../src/general/ui/choose/GeneralChooser';
import { GeneralResolvePanel } from '../src/general/ui/dismiss/GeneralResolvePanel';
import { GeneralRecruitPanel } from '../src/general/ui/recruit/GeneralRecruitPanel';
import { VLMLMainPanel } from '../src/general/ui/recruit/VLMLMainPanel';
import { GeneralCompMainPanel } from '../src/general/ui/stars/GeneralCompMainPanel';
import type { GeneralRecruitResItem } from '../src/shared/general/GeneralRecruitResItem';
import { startGame } from './client';

test('ten generals are recruited; with them one gains a star, and the others are dismissed', async () => {
  const game = await startGame({ account: 'gm' });
  const { GeneralModel: model, TreasureHuntModel: hunts } = GG;
  const count = () => model.mActGeneralList.size;
  await game.command('level 60', 'money 2 2000');

  // The cards lie face down until all have come; nobody presents himself beside them.
  await game.open('TreasureHuntMainPanel');
  const recruits = game.page(GeneralRecruitPanel);
  const before = count();
  const tenDraws = recruits.row2.btn10;
  await game.tap(tenDraws);
  expect([count(), game.view('WarnWin').warnLabel.text]).toEqual([before, '是否花费2500元宝招募10次？']);
  await game.tap(game.view('WarnWin').sureBtn);
  await game.tap(tenDraws);
  expect({
    generals: count() - before,
    ingots: GG.actorModel.GetNum(2),
    GeneralRecruitResultPanel: game.isOpen('GeneralRecruitResultPanel'),
  }).toEqual({ generals: 10, ingots: 0, GeneralRecruitResultPanel: false });
  await game.pass(4500);
  const result = game.view('GeneralRecruitResultPanel');
  const cards = result.gpCards.table.children as readonly GeneralRecruitResItem[];
  expect(cards.map(({ card }) => card.visible)).toEqual(Array(10).fill(true));
  const drawn = cards.map(({ generalId }) => generalId).sort();
  expect([drawn, hunts.mLuckScore]).toEqual([[...hunts.getHeroList].sort(), 100]);
  const newest = [...model.mActGeneralList.values()].slice(-10);
  expect(newest.map(({ mPetId }) => mPetId).sort()).toEqual(drawn);
  expect(newest.some(({ mstar }) => mstar === 5)).toBe(true);
  await game.tap(result.btnClose);
  expect([game.isOpen('RecruitGetGeneralPanel'), hunts.isRecruitReward]).toEqual([false, false]);

  // The reward for recruiting is shown once it has come.
  const tokens = GG.UserBag.GetCount(1001001);
  await game.tap(recruits.box);
  expect([game.isOpen('GetRewardTips'), GG.UserBag.GetCount(1001001) - tokens]).toEqual([true, 5]);
  GG.ViewManager.close('GetRewardTips');

  // Without money there is no draw, and what the server refuses does not block the buttons for good.
  await game.tap(tenDraws);
  expect(game.toasts()).toContain('元宝不足');
  recruits.row2.onDraw!(99, 1);
  const draws = () => hunts.GetTreasureInfo(2)?.luckcnt;
  await game.tap(recruits.row2.btn1);
  expect(draws()).toBe(10);
  await game.tap(recruits.row2.btn1);
  expect([draws(), recruits.row2.btn1.redPoint.visible]).toEqual([11, false]);
  await game.until(() => game.isOpen('GeneralRecruitResultPanel'));
  GG.ViewManager.close('GeneralRecruitResultPanel');

  // A camp shows what it brings as rewards.
  await game.command('item 1001012 1');
  const camps = await game.turnTo(VLMLMainPanel);
  expect(camps.btnDraw.visible).toBe(false);
  await game.tap(camps.campList.getElementAt(2) as Component);
  await game.tap(camps.btnDraw);
  await game.pass(1000);
  expect([hunts.GetTreasureInfo(6)?.luckcnt, camps.sure.labCount.text]).toEqual([1, '29']);
  expect([game.isOpen('GetRewardTips'), hunts.isRecruitReward]).toEqual([true, false]);

  // One tap finds whom a star takes.
  const names = ['黄忠', '黄忠', '关平', '丁奉', '潘璋', '廖化', '王平'];
  const idOf = (name: string) => Object.entries(GG.Config.petBiographyConfig).find(([, row]) => row?.name === name)![0];
  await game.command('item 1001003 10', ...names.map((name) => `item ${cardOf(Number(idOf(name)))}`));
  expect(game.toasts()).not.toContain('黄忠数量不足');
  GG.ViewManager.closeAll();
  await game.open('GeneralCompWin');
  const choose = async (chooser: GeneralChooser, wanted: (general: NewGeneralInfo) => boolean) => {
    const choices = chooser.list.dataProvider!;
    const at = Array.from({ length: choices.length }, (_, index) => choices.getItemAt(index) as GeneralChoice);
    const cell = chooser.list.getElementAt(at.findIndex(({ general }) => wanted(general))) as GeneralChoiceItem;
    chooser.list.scrollV = cell.y;
    await game.pass(40);
    await game.tap(cell as Component);
  };
  const stars = game.page(GeneralCompMainPanel);
  await choose(stars.chooser, ({ mName }) => mName === '黄忠');
  const rising = model.mCompoundModel.starUp.target!;
  const { normal, random } = model.mCompoundModel.starUp.costs;
  expect({ mstar: rising.mstar, normal: normal.length, random: random.length }).toEqual({
    mstar: 5,
    normal: 1,
    random: 4,
  });
  const owned = count();
  await game.tap(stars.btnUp);
  expect([count(), game.isOpen('GeneralCompDetailsPanel')]).toEqual([owned, true]);
  expect(Number(game.view('GeneralCompDetailsPanel').power.label.text)).toBe(rising.GetMainInfoPower());
  await game.tap(game.view('GeneralCompDetailsPanel').btnUp);
  expect({
    mstar: rising.mstar,
    leaving: owned - count(),
    GeneralCompTipsPanel: game.isOpen('GeneralCompTipsPanel'),
  }).toEqual({ mstar: 6, leaving: 5, GeneralCompTipsPanel: true });
  expect([...normal, ...random].some((id) => model.mActGeneralList.has(id))).toBe(false);
  GG.ViewManager.close('GeneralCompTipsPanel');

  // What comes back is what the window said.
  const dismissal = await game.turnTo(GeneralResolvePanel);
  await game.tap(dismissal.btnQuick);
  const leaving = [...model.mCompoundModel.chooseList.values()];
  expect(leaving.length).toBeGreaterThan(0);
  expect(leaving.every((general) => general.mstar <= 3 && !general.HasBattleOrAssistBattle())).toBe(true);
  await game.tap(dismissal.btnResolve);
  const question = game.view('GeneralResolveTipsWin');
  const promised = question.awards.dataProvider!.getItemAt(0) as { id: number; count: number };
  const had = GG.UserBag.GetCount(promised.id);
  const all = count();
  await game.tap(question.btnY);
  expect([all - count(), GG.UserBag.GetCount(promised.id) - had]).toEqual([leaving.length, promised.count]);
  expect({
    size: model.mCompoundModel.chooseList.size,
    gpAward: dismissal.gpAward.visible,
    errors: game.errors,
  }).toEqual({ size: 0, gpAward: false, errors: [] });
});
