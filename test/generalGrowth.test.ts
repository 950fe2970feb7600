import { expect, test } from 'vitest';
import { idOfGeneral } from '../sample/generals/list';
import { cardOf } from '../sample/items/cardIds';
import { army } from '../server/features/generals/army';
import { GG } from '../src/core/registry/GG';
import type { GeneralHeadItem } from '../src/general/ui/heads/GeneralHeadItem';
import type { GeneralAdvancedShowPanel } from '../src/general/ui/info/GeneralAdvancedShowPanel';
import type { GeneralAdvanceUpPanel } from '../src/general/ui/info/GeneralAdvanceUpPanel';
import type { GeneralMainInfoPanel } from '../src/general/ui/info/GeneralMainInfoPanel';
import type { GeneralMainInfoWin } from '../src/general/ui/info/GeneralMainInfoWin';
import type { GeneralHandbookPanel } from '../src/general/ui/main/GeneralHandbookPanel';
import type { GeneralMainListPanel } from '../src/general/ui/main/GeneralMainListPanel';
import type { GeneralMainWin } from '../src/general/ui/main/GeneralMainWin';
import type { MainBottomPanel } from '../src/hud/main/ui/MainBottomPanel';
import type { WindowName } from '../src/ui/framework/windowNames';
import { startGame } from './client';

const windowOf = <T>(name: WindowName) => GG.ViewManager.getView(name) as unknown as T;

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
    GG.GameLogic.SendGM(order);
    await game.pass(300);
  }
  const [general] = model.mActGeneralList.values();
  expect(model.mBattleList).toEqual([general!.mPetDbid, 0, 0, 0, 0]);
  await game.pass(3000);
  const ownPower = rolePower();

  const { petBtn } = windowOf<MainBottomPanel>('MainBottomPanel');
  await game.tap(petBtn);
  const frame = windowOf<GeneralMainWin>('GeneralMainWin').commonWindowBg;
  const list = frame.GetCurViewStackElement() as GeneralMainListPanel;
  const card = list.GetGuideTarget()[1] as GeneralHeadItem;
  await game.tap(card);
  const info = windowOf<GeneralMainInfoWin>(
    'GeneralMainInfoWin',
  ).commonWindowBg.GetCurViewStackElement() as GeneralMainInfoPanel;
  const steps: string[] = [];
  while (info.btnUp.label !== '进阶') {
    steps.push(info.btnUp.label);
    await game.tap(info.btnUp);
  }
  expect([steps, general!.mLevel]).toEqual([['升5级', '升1级', '升1级', '升1级', '升1级'], 10]);

  await game.tap(info.btnUp);
  await game.tap(windowOf<GeneralAdvanceUpPanel>('GeneralAdvanceUpPanel').btnUp);
  const shown = windowOf<GeneralAdvancedShowPanel>('GeneralAdvancedShowPanel');
  expect([general!.mSteps, shown.gains.labCapAfter.text, info.btnUp.label]).toEqual([1, '等级上限 20', '升5级']);
  expect(rolePower()).toBe(ownPower);
  await game.pass(3000);
  expect(GG.ViewManager.isShow('GeneralAdvancedShowPanel')).toBe(false);
  expect(card.head.labLevel.text).toBe('10');

  // The first of his kind brings something, and activates his record. Then nothing calls any more.
  GG.ViewManager.close('GeneralMainInfoWin');
  await game.tap(frame.tabBar.getElementAt(1)!);
  const dots = () => [petBtn.redPoint, frame.GetTalRedTarget(1)].map((dot) => dot?.visible);
  expect(dots()).toEqual([true, true]);
  await game.tap((frame.GetCurViewStackElement() as GeneralHandbookPanel).btnAll);
  expect(dots()).toEqual([true, false]);
  GG.MingjiangluModel.SendUplv(kind);
  await game.pass(300);
  expect(dots()).toEqual([false, false]);
});
