import { GG } from '../core/registry/GG';
import { LayerManager } from '../ui/framework/LayerManager';

/** Whether a window may open by itself: not during a battle, a story, a result or another window. */
export const isPlayerFree = (): boolean =>
  !GG.getFightModel()?.isInMap() && !LayerManager.UI_FullScreen_Popup.isCovered && !LayerManager.UI_Popup.isCovered;
