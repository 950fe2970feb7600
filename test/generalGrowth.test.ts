import { expect, test } from 'vitest';
import { idOfGeneral } from '../sample/generals/list';
import { cardOf } from '../sample/items/cardIds';
import { army } from '../server/features/generals/army';
import { GG } from '../src/core/registry/GG';
import type { GeneralHeadItem } from '../src/general/ui/heads/GeneralHeadItem';
import { GeneralMainInfoPanel } from '../src/general/ui/info/GeneralMainInfoPanel';
import { GeneralHandbookPanel } from '../src/general/ui/main/GeneralHandbookPanel';
import { GeneralMainListPanel } from '../src/general/ui/main/GeneralMainListPanel';
import { startGame } from './client';

test('the first general takes the field by himself, learns all that his stage allows, and advances', async () => {
  const game = await startGame({ account: 'gm' });
  const { GeneralModel: model } = GG;
  const [player] = game.server.playing;
  const empty = [0, 0, 0, 0, 0];
  Object.assign(army(player!), { owned: [], line: empty });
  player!.push('sc_pet_init', { list: [], outbound: empty, fatelist: empty, petMaxCount: 100 });
  await game.pass(100);
  const rolePower = () => GG.actorModel.power - model.GetAllBattleGeneralPower();

  const kind = idOfGeneral('张飞');
  for (const order of [`item ${cardOf(kind)}`, 'money 9 90000', 'money 1 90000', 'item 1001002 10']) {
    await game.command(order);
  }
  const [general] = model.mActGeneralList.values();
  expect(model.mBattleList).toEqual([general!.mPetDbid, 0, 0, 0, 0]);
  await game.pass(3000);
  GG.ViewManager.close('RecruitGetGeneralPanel');
  const ownPower = rolePower();

  const { petBtn } = game.view('MainBottomPanel');
  await game.tap(petBtn);
  const frame = game.view('GeneralMainWin').commonWindowBg;
  const list = game.page(GeneralMainListPanel);
  const card = list.GetGuideTarget()[1] as GeneralHeadItem;
  await game.tap(card);
  const info = game.page(GeneralMainInfoPanel);
  const steps: string[] = [];
  while (info.btnUp.label !== '进阶') {
    steps.push(info.btnUp.label);
    await game.tap(info.btnUp);
  }
  expect([steps, general!.mLevel]).toEqual([['升5级', '升1级', '升1级', '升1级', '升1级'], 10]);

  await game.tap(info.btnUp);
  const offer = game.view('GeneralAdvanceUpPanel');
  expect(Number(offer.gains.power.label.text)).toBe(general!.GetMainInfoPower());
  await game.tap(offer.btnUp);
  const shown = game.view('GeneralAdvancedShowPanel');
  const { label, upLabel } = shown.gains.power;
  expect(Number(label.text) + Number(upLabel.text)).toBe(general!.GetMainInfoPower());
  expect({ mSteps: general!.mSteps, labCapAfter: shown.gains.labCapAfter.text, btnUp: info.btnUp.label }).toEqual({
    mSteps: 1,
    labCapAfter: '等级上限 20',
    btnUp: '升5级',
  });
  expect(rolePower()).toBe(ownPower);
  await game.pass(3000);
  expect(game.isOpen('GeneralAdvancedShowPanel')).toBe(false);
  expect(card.head.labLevel.text).toBe('10');

  // The first of his kind brings something, and activates his record. Then nothing calls any more.
  GG.ViewManager.close('GeneralMainInfoWin');
  const handbook = await game.turnTo(GeneralHandbookPanel);
  const dots = () => [petBtn.redPoint, frame.GetTalRedTarget(1)].map((dot) => dot?.visible);
  expect(dots()).toEqual([true, true]);
  await game.tap(handbook.btnAll);
  expect(dots()).toEqual([true, false]);
  GG.MingjiangluModel.SendUplv(kind);
  await game.pass(300);
  expect(dots()).toEqual([false, false]);
});
