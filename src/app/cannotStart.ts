import { LocationProperty } from '../core/host/LocationProperty';
import { launcher } from '../core/host/launcher';
import { resources } from '../engine/res/ResourceManager';

/** The page loads again when the player has read it. */
export function offerReload(text = '游戏暂时无法进入，请重新加载'): void {
  launcher().WindowData.alert(text);
  LocationProperty.Reload();
}

/** The player reads that he may try again, and whoever runs the game what is missing. */
export function cannotStart(reason: string): void {
  console.error(reason);
  offerReload();
}

/** The game never begins without this file. */
export const cannotLoad = (file: string): void => cannotStart(`${resources.mapUrl(file)} cannot be loaded`);
