import { expect, test } from 'vitest';
import { lineUps } from '../sample/generals/bonds';
import { idOfGeneral, kinds } from '../sample/generals/list';
import { cardOf } from '../sample/items/cardIds';
import { GG } from '../src/core/registry/GG';
import type { Component } from '../src/engine/ui/Component';
import { GeneralCombSkillMainPanel } from '../src/general/ui/comb/GeneralCombSkillMainPanel';
import { GeneralMainPotentialPanel } from '../src/general/ui/extra/GeneralMainPotentialPanel';
import type { GeneralRecommendItem } from '../src/general/ui/extra/GeneralRecommendItem';
import { GeneralRecommendPanel } from '../src/general/ui/extra/GeneralRecommendPanel';
import { GeneralMainInfoPanel } from '../src/general/ui/info/GeneralMainInfoPanel';
import type { PageName, WindowName } from '../src/ui/framework/windows';
import { startGame } from './client';
import { textsIn } from './texts';

test('line-ups bring rewards, skills of two awake, and a general shows what slumbers in him', async () => {
  const game = await startGame({ account: 'gm' });
  const { GeneralModel: model, ViewManager } = GG;
  const dotOf = (name: WindowName, tab: PageName) => game.view(name).commonWindowBg!.GetTagRed(tab)?.visible;
  const [lineUp] = lineUps;
  const wanted = [...lineUp!.team, idOfGeneral('诸葛亮'), idOfGeneral('刘备')];
  const starters = kinds.filter(({ id }) => model.GetMaxStarGeneralInfoById(id)).map(({ id }) => id);
  const missing = wanted.filter((kind) => !starters.includes(kind));
  await game.command(
    'level 60',
    ...missing.map((kind) => `item ${cardOf(kind)}`),
    'items 200',
    'money 1 900000',
    'money 2 5000',
    'money 9 900000',
  );
  await game.pass(9000);
  ViewManager.closePartPanel();

  // Whoever had all generals of a line-up takes its reward, and that of the camp's trait.
  ViewManager.openUI('GeneralMainWin', 'GeneralRecommendPanel');
  await game.pass(100);
  const first = game.page(GeneralRecommendPanel).list.getElementAt(0) as GeneralRecommendItem;
  expect({
    labCount: first.labCount.text,
    firstDot: first.redPoint.visible,
    btnTraitDot: first.btnTrait.redPoint.visible,
  }).toEqual({ labCount: '5/5', firstDot: true, btnTraitDot: true });
  const before = GG.actorModel.yb;
  await game.tap(first.box);
  await game.tap(first.btnTrait);
  await game.tap(game.view('GeneralCampTeXingPanel2').gpReward);
  expect({
    ingots: GG.actorModel.yb - before,
    box: first.box.visible,
    btnTraitDot: first.btnTrait.redPoint.visible,
  }).toEqual({ ingots: 150, box: false, btnTraitDot: false });

  // Both generals are there: their skill awakes and takes the slot that is free.
  ViewManager.openUI('GeneralZhenRongMainWin', 'GeneralCombSkillMainPanel');
  await game.pass(100);
  expect(dotOf('GeneralZhenRongMainWin', 'GeneralCombSkillMainPanel')).toBe(true);
  const { list } = game.page(GeneralCombSkillMainPanel);
  await game.tap(list.getElementAt(1) as Component);
  const joint = game.view('GeneralCombSkillInfoPanel');
  await game.tap(joint.btnAwake);
  expect([joint.btnAwake.visible, joint.imgAwake.visible]).toEqual([false, true]);
  expect([...model.mGeneralCombSkillModel.GetOuntBountList().values()].map(({ id }) => id)).toEqual([21, 22, 0]);
  expect(dotOf('GeneralZhenRongMainWin', 'GeneralCombSkillMainPanel')).toBe(false);

  // One general: he is shown to everybody, gains potential, and starts anew.
  const general = model.GetMaxStarGeneralInfoById(idOfGeneral('刘备'))!;
  ViewManager.openUI('GeneralMainInfoWin', 'GeneralMainPotentialPanel', 0, general);
  await game.pass(100);
  const potential = game.page(GeneralMainPotentialPanel);
  await game.tap(potential.btnUp);
  expect([model.generalExtraInfo.GetPotentialLevel(general.mPetDbid), potential.labTier.text]).toEqual([1, '一重']);
  expect(Number(potential.power.text)).toBeGreaterThan(0);
  const info = await game.turnTo(GeneralMainInfoPanel);
  await game.tap(info.btnShare);
  // The server may have had something to tell before.
  for (let second = 0; second < 20 && !textsIn(game.view('NoticeView')).join().includes('展示'); second++)
    await game.pass(1000);
  expect(textsIn(game.view('NoticeView')).join()).toContain('展示了武将刘备');
  await game.tap(info.btnUp);
  expect(general.mLevel).toBe(6);
  const { yb } = GG.actorModel;
  await game.tap(info.btnReset);
  await game.tap(game.view('GeneralResetTipWin').btnReset);
  expect({
    mLevel: general.mLevel,
    ingots: yb - GG.actorModel.yb,
    GeneralResetTipWin: game.isOpen('GeneralResetTipWin'),
  }).toEqual({ mLevel: 1, ingots: 50, GeneralResetTipWin: false });
  expect(model.generalExtraInfo.GetPotentialLevel(general.mPetDbid)).toBe(0);

  // The handbook sells some of those whom the player lacks, a few of each.
  const wantedKind = idOfGeneral('黄忠');
  await game.open('GeneralHandbookDetailPanel', model.GetGeneralHandbookInfo(wantedKind));
  await game.tap(game.view('GeneralHandbookDetailPanel').btnBuy);
  const dialog = game.view('GeneralBuyPanel');
  const { index } = GG.ShopManage.generalShopDataList.find(({ itemid }) => itemid === cardOf(wantedKind))!;
  const ingots = GG.actorModel.yb;
  await game.tap(dialog.buyBtn);
  for (let more = 0; more < 6; more++) GG.ShopManage.buyPetShop(index);
  await game.pass(1000);
  const bought = [...model.mActGeneralList.values()].filter(({ mPetId }) => mPetId === wantedKind);
  expect([bought.length, ingots - GG.actorModel.yb]).toEqual([5, 5 * 400]);
  expect(game.errors).toEqual([]);
});
