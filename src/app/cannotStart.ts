import { LocationProperty } from '../core/host/LocationProperty';
import { launcher } from '../core/host/launcher';
import { resources } from '../engine/res/ResourceManager';

/** Shows a message; the page reloads when the player closes it. */
export function offerReload(text = '游戏暂时无法进入，请重新加载'): void {
  launcher().WindowData.alert(text);
  LocationProperty.Reload();
}

/** Tells the player to try again, and logs the reason. */
export function cannotStart(reason: string): void {
  console.error(reason);
  offerReload();
}

/** For a file without which the game cannot start. */
export const cannotLoad = (file: string): void => cannotStart(`${resources.mapUrl(file)} cannot be loaded`);
