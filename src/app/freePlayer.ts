import { GG } from '../core/registry/GG';
import { LayerManager } from '../ui/framework/LayerManager';
import { notices } from '../ui/framework/ViewManagerImpl';

/** Whether a window may open by itself: not during a battle, a story, a result, another window or a notice. */
export const isPlayerFree = (): boolean =>
  !GG.getFightModel()?.isInMap() &&
  !LayerManager.UI_FullScreen_Popup.isCovered &&
  !LayerManager.HasPopup() &&
  !notices.some((name) => GG.ViewManager.isShow(name));
