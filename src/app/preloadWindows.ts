import { TimerManager } from '../core/timer/TimerManager';
import { getAsset } from '../engine/ui/adapters';
import { picturesOf } from '../engine/ui/skinPictures';
import { GameScene } from '../scene/map/GameScene';
import type { MapHangView } from '../scene/map/MapHangView';
import { type WindowBgType, windowBackgrounds } from '../ui/framework/WindowBgType';
import { classNamed } from '../ui/framework/windowClasses';
import type { WindowName } from '../ui/framework/windows';

/** Behind the buttons of the main menu. */
const mainWindows: readonly WindowName[] = [
  'RoleWin',
  'BagWin',
  'NewMainCity',
  'GeneralMainWin',
  'GeneralZhenRongMainWin',
  'RideMainPanel',
  'GangMainWin',
];

const pause = 500;

/** Loads the pictures of the main windows, page by page, while the player stands on the field and nothing else loads. */
export function preloadWindows(): void {
  const pages = mainWindows.flatMap((name) => {
    const window = classNamed(name);
    const tabs = window.GET_TAB_DATAS?.() ?? [];
    return [window, ...tabs.map(({ cls }) => cls)].filter((page) => page !== undefined);
  });
  const timers = TimerManager.ins();
  const loadNext = () => {
    // Undefined before the player has entered, and off the stage beneath a full window.
    const field: MapHangView | undefined = GameScene.GetMap().hangView;
    if (!field?.stage || !field.isComplete) return;
    const page = pages.shift();
    if (!page) {
      timers.remove(loadNext, pages);
      return;
    }
    for (const picture of [page.ICON, windowBackgrounds[page.BG as WindowBgType], ...picturesOf(page)]) {
      if (picture) getAsset(picture, () => {});
    }
  };
  timers.doTimer(pause, 0, loadNext, pages);
}
