import { ownedOf } from '../../../core/money/ownedOf';
import type { Image } from '../../../engine/ui/Image';
import type { Label } from '../../../engine/ui/Label';
import { part } from '../../../engine/ui/skin';
import { ownedOverNeeded } from '../price/costTexts';
import { ItemBase } from './ItemBase';
import type { ItemEntry } from './itemForms';

/** Without a name: what most lists of items want. */
export class ItemBaseNotName extends ItemBase {
  protected override onSkinApplied(name: string): void {
    super.onSkinApplied(name);
    this.isShowName(false);
  }
}

/** Writes the amount of the entry, also for what is shown without one. */
export class ItemBaseTarget extends ItemBase {
  protected override dataChanged(): void {
    super.dataChanged();
    const { count } = (this.data ?? {}) as Partial<ItemEntry>;
    if (count) this.setCount(count);
  }
}

export class ItemBaseShowCount extends ItemBaseTarget {}

export class ItemBaseShowCountNoName extends ItemBaseTarget {
  protected override onSkinApplied(name: string): void {
    super.onSkinApplied(name);
    this.isShowName(false);
  }
}

/** Shows a picture of its own while nothing lies in the slot. */
export class ItemSoulLing extends ItemBase {
  declare readonly nullImg?: Image;

  protected override dataChanged(): void {
    super.dataChanged();
    if (!this.nullImg) return;
    this.nullImg.touchEnabled = false;
    this.nullImg.visible = !this.data;
  }
}

/** Writes what the player has and what is needed. */
export class ItemRightCorner extends ItemBase {
  protected override dataChanged(): void {
    super.dataChanged();
    this.showCostNums();
  }
}

/** A price in a shop: items and every kind of currency. */
export class ItemBaseCost extends ItemBase {
  declare readonly textBiJiao?: Label;

  protected override dataChanged(): void {
    super.dataChanged();
    if (!this.textBiJiao) return;
    this.textBiJiao.visible = true;
    const { id, count } = (this.data ?? {}) as Partial<ItemEntry>;
    this.textBiJiao.textFlow = id && count ? ownedOverNeeded(ownedOf(undefined, id), count) : [];
  }
}

export const itemBaseNotName = part(ItemBaseNotName);
