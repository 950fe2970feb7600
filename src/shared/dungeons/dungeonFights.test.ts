import { expect, test } from 'vitest';
import { FightType } from '../../battle/constants/FightType';
import { leftBattles } from '../../core/funcopen/autoChallenges';
import { GG } from '../../core/registry/GG';
import { Component } from '../../engine/ui/Component';
import { LayerManager } from '../../ui/framework/LayerManager';
import { startUi } from '../../ui/testing';
import { AutoDoCheckBox } from '../../ui/widgets/timing/AutoDoCheckBox';
import { armChain } from './dungeonFights';

test('won battles follow each other until the player, a defeat or another battle stops them', () => {
  const ui = startUi();
  AutoDoCheckBox.recordAuto.clear();
  let [isInMap, isOn, battles] = [false, true, 0];
  Object.assign(GG, { FightModel: { isInMap: () => isInMap } });
  /** The page opens, and the server tells how far the player is. */
  const visit = (): AutoDoCheckBox => {
    LayerManager.UI_Main.removeChildren();
    const box = LayerManager.UI_Main.addChild(new AutoDoCheckBox());
    const challenge = () => void battles++;
    const stop = () => {
      isOn = false;
    };
    armChain(box, { kind: FightType.HeavenFb, isOn, challenge, stop });
    box.CheckAuto();
    ui.advance(3100);
    return box;
  };
  // On the first visit the automatic battles begin only after a challenge.
  expect([visit().GetSelected(), battles, isOn]).toEqual([false, 0, false]);
  isOn = true;
  expect([visit().GetSelected(), battles]).toEqual([true, 1]);
  const box = visit();
  expect(battles).toBe(2);
  box.CheckAuto();
  // A ranking, and a shop.
  for (const layer of [LayerManager.UI_Popup, LayerManager.UI_Main]) {
    const window = layer.addChild(new Component());
    ui.advance(7000);
    expect(battles).toBe(2);
    window.removeFromParent();
  }
  ui.advance(3100);
  expect(battles).toBe(3);
  ui.stage.tap(box.checkBox);
  expect([visit().GetSelected(), battles, isOn]).toEqual([false, 3, false]);
  isOn = true;
  leftBattles.add(FightType.HeavenFb);
  expect([visit().GetSelected(), battles, isOn]).toEqual([false, 3, false]);
  isOn = true;
  isInMap = true;
  const visited = visit();
  expect([visited.GetSelected(), battles, isOn, ui.toasts]).toEqual([false, 3, true, []]);
  ui.stage.tap(visited.checkBox);
  expect([visited.GetSelected(), ui.toasts]).toEqual([false, ['副本战斗中...']]);
});
