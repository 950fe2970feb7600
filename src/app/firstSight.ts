import { StageUtils } from '../core/display/StageUtils';
import { GG } from '../core/registry/GG';
import { clock } from '../engine/time/clock';
import { GameScene } from '../scene/map/GameScene';
import { LayerManager } from '../ui/framework/LayerManager';
import { hasPictures } from '../ui/framework/withPictures';

/** The loading screen stays no longer than that, whatever is still to come. */
const longest = 5000;

/** The story that begins the game, a scene with the panels over it, or the window in which a role is made. */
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
