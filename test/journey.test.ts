import { expect, test } from 'vitest';
import type { RoleWin } from '../src/actor/ui/RoleWin';
import { GG } from '../src/core/registry/GG';
import type { MainBottomPanel } from '../src/hud/main/ui/MainBottomPanel';
import { GetComBg } from '../src/ui/framework/commonBackground';
import { LayerManager } from '../src/ui/framework/LayerManager';
import type { WindowName } from '../src/ui/framework/windowNames';
import type { FuncOpenTipsView } from '../src/ui/tips/FuncOpenTipsView';
import { startGame } from './client';

const panels: WindowName[] = ['PlayFunView', 'MainTopPanel', 'MainTop2Panel', 'MainBottomPanel'];

test('a full window takes the place of the map and its panels until it closes', async () => {
  const game = await startGame();
  await game.pass(3000);
  const manager = GG.ViewManager;
  const shown = () => panels.filter((name) => manager.isShow(name));
  const screen = () => [LayerManager.Game_Main.numChildren > 0, GetComBg().visible, shown()];
  expect(screen()).toEqual([true, false, panels]);

  await game.tap((manager.getView('MainBottomPanel') as MainBottomPanel).roleBtn);
  expect(screen()).toEqual([false, true, ['MainTopPanel', 'MainBottomPanel']]);
  const { tabBar, viewStack, returnBtn, nameIcon } = (manager.getView('RoleWin') as RoleWin).commonWindowBg;
  await game.tap(tabBar.getElementAt(1)!);
  expect([nameIcon.text, viewStack.selectedIndex]).toEqual(['技能', 1]);

  // The first page as if its function opened at level 20.
  viewStack.getItemAt(0)!.openid = 34;
  await game.tap(tabBar.getElementAt(0)!);
  expect([nameIcon.text, tabBar.selectedIndex]).toEqual(['技能', 1]);
  expect((manager.getView('FuncOpenTipsView') as FuncOpenTipsView).lab.text).toBe('20级开启');

  manager.open('TipView', '规则');
  await game.pass(300);
  manager.open('AllSkinMainPanel');
  await game.pass(300);
  expect([manager.isShow('TipView'), manager.getView('RoleWin')!.visible]).toEqual([false, false]);
  manager.close('AllSkinMainPanel');
  expect([screen()[0], manager.getView('RoleWin')!.visible]).toEqual([false, true]);

  game.stage.tap(returnBtn);
  expect(LayerManager.Game_Main.children.map(({ visible }) => visible)).toEqual([true]);
  expect(screen()).toEqual([true, false, panels]);
  expect(game.errors).toEqual([]);
});
