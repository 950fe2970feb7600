import { TimerManager } from '../../core/timer/TimerManager';
import { DisplayEvent, type DisplayObject } from '../../engine/display/DisplayObject';
import { LayerManager } from '../../ui/framework/LayerManager';

/** Hides a part of the main screen while a full window covers it. The answer ends this. */
export function hideBeneathWindows(view: DisplayObject): () => void {
  const layer = LayerManager.UI_Main;
  const check = () => {
    view.visible = !LayerManager.HasMainPanel();
  };
  const cover = () => {
    view.visible = false;
    TimerManager.ins().remove(check, view);
  };
  // Told before the window is gone; another one may follow at once.
  const uncover = () => TimerManager.ins().doNext(check, view);
  layer.addEventListener(DisplayEvent.ADDED, cover, view);
  layer.addEventListener(DisplayEvent.REMOVED, uncover, view);
  check();
  return () => {
    layer.removeEventListener(DisplayEvent.ADDED, cover, view);
    layer.removeEventListener(DisplayEvent.REMOVED, uncover, view);
    TimerManager.ins().remove(check, view);
  };
}
