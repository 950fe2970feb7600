/*
 * Shows gained items as tips, either at once or summed by item over a short time. The first
 * tellSoon of a batch starts the timer, later ones add to the shared map, and _tellAll empties it
 * and shows the sums by rising item id. Celebrated items also get a window, opened through
 * whenFree.
 */
import { itemPicture } from '../assets/itemPicture';
import { whenFree } from '../core/display/whenFree';
import { GG } from '../core/registry/GG';
import { StringUtils } from '../core/text/StringUtils';
import { TimerManager } from '../core/timer/TimerManager';
import { colorIn, QUALITY_COLOR } from '../ui/widgets/item/itemColors';

/** Milliseconds in which gains are collected, to be shown together. */
const tellAfter = 300;

/** Tells the player what came into the bag. */
export class GainTeller {
  /** What is still to be told, by item. */
  private readonly _gains = new Map<number, number>();

  static show(itemId: number, count: number): void {
    const item = GG.GetItem(itemId);
    if (!item) return;
    const name = StringUtils.addColor(item.name, colorIn(QUALITY_COLOR, item.quality));
    GG.UserTips.showContTips(`获得${name} x ${count}`, itemPicture(itemId), item.quality);
  }

  tellSoon(itemId: number, count: number): void {
    // Has to come before the gain is stored, since an empty map is the sign that no timer is
    // running. Later gains do not put it off.
    if (!this._gains.size) TimerManager.ins().doTimer(tellAfter, 1, this._tellAll, this);
    this._gains.set(itemId, (this._gains.get(itemId) ?? 0) + count);
  }

  tellNow(itemId: number, count: number): void {
    GainTeller.show(itemId, count);
    if (!isCelebrated(itemId)) return;
    GG.ViewManager.close('TipsBestEquip');
    celebrate(itemId, count);
  }

  private _tellAll(): void {
    const gains = [...this._gains].sort(([one], [other]) => one - other);
    this._gains.clear();
    for (const [itemId, count] of gains) {
      GainTeller.show(itemId, count);
      if (isCelebrated(itemId)) celebrate(itemId, count);
    }
  }
}

const isCelebrated = (itemId: number): boolean => GG.Config.GourmetTipsBaseConfig?.id.includes(itemId) ?? false;

function celebrate(itemId: number, count: number): void {
  // The item is looked up when the callback runs, not when it is handed over.
  whenFree(() => GG.ViewManager.open('TipsBestEquip', GG.GetItem(itemId), count));
}
