import { GG } from '../core/registry/GG';
import { LayerManager } from '../ui/framework/LayerManager';

/** Whether a window may open by itself: not over a battle, a story, a result or what else the player reads. */
export const isPlayerFree = (): boolean =>
  !GG.getFightModel()?.isInMap() && !LayerManager.UI_FullScreen_Popup.isCovered && !LayerManager.UI_Popup.isCovered;
