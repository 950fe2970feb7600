import { StageUtils } from '../core/display/StageUtils';
import { GG } from '../core/registry/GG';
import { type Kernel, startKernel } from '../core/testing';
import { setStage } from '../engine/display/Stage';
import { TestStage } from '../engine/testing';
import { GetComBg } from './framework/commonBackground';
import { LayerManager } from './framework/LayerManager';
import { ViewManager } from './framework/ViewManager';
import { ViewManagerImpl } from './framework/ViewManagerImpl';
import { forgetWindows } from './framework/windowClasses';

export interface TestUi extends Kernel {
  stage: TestStage;
  manager: ViewManager;
}

/** For unit tests, called before each: layers on an empty stage and a window manager that knows no window. */
export function startUi(): TestUi {
  const stage = new TestStage();
  setStage(stage.stage);
  const kernel = startKernel();
  forgetWindows();
  for (const layer of [LayerManager.Game_Main, ...LayerManager.layers()]) {
    layer.removeChildren();
    layer.removeFromParent();
  }
  LayerManager.reset();
  LayerManager.Init();
  GetComBg().visible = false;
  const manager = new ViewManager();
  GG.ViewManager = manager;
  GG.ViewManagerImpl = new ViewManagerImpl(manager);
  StageUtils.ins().getUIStage().validateNow();
  return { ...kernel, stage, manager };
}
