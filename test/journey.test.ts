import { expect, test } from 'vitest';
import { GG } from '../src/core/registry/GG';
import { GetComBg } from '../src/ui/framework/commonBackground';
import { LayerManager } from '../src/ui/framework/LayerManager';
import type { WindowName } from '../src/ui/framework/windows';
import { startGame } from './client';

const panels: WindowName[] = ['PlayFunView', 'MainTopPanel', 'MainTop2Panel', 'MainBottomPanel'];

test('a full window takes the place of the map and its panels until it closes', async () => {
  const game = await startGame();
  await game.pass(3000);
  const manager = GG.ViewManager;
  const shown = () => panels.filter((name) => manager.isShow(name));
  const screen = () => [LayerManager.Game_Main.numChildren > 0, GetComBg().visible, shown()];
  expect(screen()).toEqual([true, false, panels]);

  await game.tap(game.view('MainBottomPanel').roleBtn);
  expect(screen()).toEqual([false, true, ['MainTopPanel', 'MainBottomPanel']]);
  const { tabBar, viewStack, returnBtn, nameIcon } = game.view('RoleWin').commonWindowBg;
  await game.tap(tabBar.getElementAt(1)!);
  expect([nameIcon.text, viewStack.selectedIndex]).toEqual(['技能', 1]);

  // The first page as if its function opened at level 20.
  viewStack.getItemAt(0)!.openid = 34;
  await game.tap(tabBar.getElementAt(0)!);
  expect([nameIcon.text, tabBar.selectedIndex]).toEqual(['技能', 1]);
  expect(game.view('FuncOpenTipsView').lab.text).toBe('20级开启');

  manager.open('TipView', '规则');
  await game.pass(300);
  manager.open('AllSkinMainPanel');
  await game.pass(300);
  expect([game.isOpen('TipView'), game.view('RoleWin').visible]).toEqual([false, false]);
  manager.close('AllSkinMainPanel');
  expect([screen()[0], game.view('RoleWin').visible]).toEqual([false, true]);

  game.stage.tap(returnBtn);
  expect(LayerManager.Game_Main.children.map(({ visible }) => visible)).toEqual([true]);
  expect(screen()).toEqual([true, false, panels]);
  expect(game.errors).toEqual([]);
});
