import { TimerManager } from '../../core/timer/TimerManager';
import { DisplayEvent, type DisplayObject } from '../../engine/display/DisplayObject';
import { type BaseEuiLayer, LayerManager } from '../../ui/framework/LayerManager';

/** Tells whether a window lies on one of the layers: now, and at each change. Call the answer to stop. */
export function watchWindows(layers: readonly BaseEuiLayer[], tell: (isCovered: boolean) => void): () => void {
  const owner = {};
  const check = () => tell(layers.some(({ isCovered }) => isCovered));
  const cover = () => {
    TimerManager.ins().remove(check, owner);
    check();
  };
  // The event comes before the window is gone, and another one may open at once.
  const uncover = () => TimerManager.ins().doNext(check, owner);
  for (const layer of layers) {
    layer.addEventListener(DisplayEvent.ADDED, cover, owner);
    layer.addEventListener(DisplayEvent.REMOVED, uncover, owner);
  }
  check();
  return () => {
    for (const layer of layers) {
      layer.removeEventListener(DisplayEvent.ADDED, cover, owner);
      layer.removeEventListener(DisplayEvent.REMOVED, uncover, owner);
    }
    TimerManager.ins().remove(check, owner);
  };
}

/** Hides parts of the main screen while a full window covers them. Call the answer to stop. */
export function hideBeneathWindows(...parts: DisplayObject[]): () => void {
  return watchWindows([LayerManager.UI_Main], () => {
    for (const part of parts) part.visible = !LayerManager.HasMainPanel();
  });
}
