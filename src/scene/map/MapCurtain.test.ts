import { expect, it } from 'vitest';
import { LayerManager } from '../../ui/framework/LayerManager';
import { startUi } from '../../ui/testing';
import { MapCurtain } from './MapCurtain';

it('keeps the panels of a battle away until its map can be seen', () => {
  const ui = startUi();
  const curtain = ui.stage.stage.addChild(new MapCurtain());
  let [isReady, calls] = [false, 0];
  curtain.fall(() => isReady);
  curtain.whenOpen(() => calls++);
  ui.stage.pass(1000);
  expect([LayerManager.UI_BATTLE.visible, calls]).toEqual([false, 0]);
  isReady = true;
  ui.stage.pass(20);
  expect([LayerManager.UI_BATTLE.visible, calls, curtain.isClosed]).toEqual([true, 1, false]);
});
