import { StageUtils } from '../core/display/StageUtils';
import { GG } from '../core/registry/GG';
import { clock } from '../engine/time/clock';
import { GameScene } from '../scene/map/GameScene';
import { LayerManager } from '../ui/framework/LayerManager';
import { hasPictures } from '../ui/framework/withPictures';

/** Milliseconds after which the loading screen goes in any case. */
const longest = 5000;

/** Whether something can be seen: the first story, a scene with its panels, or the window that creates a role. */
const isSeen = (): boolean =>
  GG.ViewManager.isShow('StartStory') ||
  ((GameScene.GetMap().isComplete || LayerManager.UI_Main_2.numChildren > 0) &&
    hasPictures(StageUtils.ins().getUIStage()));

/** Calls back when there is something to see behind the loading screen, or behind the window that made a role. */
export function waitForFirstSight(tell: () => void): void {
  const end = clock.now + longest;
  const look = (now: number) => {
    if (now < end && !isSeen()) return;
    clock.removeFrame(look);
    tell();
  };
  clock.addFrame(look);
}
