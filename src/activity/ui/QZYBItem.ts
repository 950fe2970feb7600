/*
 * Shows one prize and lights its frame when the id it is told matches its own. The owner can
 * therefore pass the same id to the whole circle, and only the matching prize lights up.
 */
import type { Cost } from '../../core/checks/Checker';
import { Component } from '../../engine/ui/Component';
import { image } from '../../engine/ui/parts';
import { part, skin, skinned } from '../../engine/ui/skin';
import { whole } from '../../ui/framework/skinParts';
import { itemBaseNotName } from '../../ui/widgets/item/itemVariants';

/**
 * The frame lies over the item, so it takes no touches and leaves them to the item below.
 */
const QZYBItemSkin = skin(
  'QZYBItemSkin',
  { width: 108, height: 108 },
  itemBaseNotName('item', { horizontalCenter: 0, verticalCenter: 0 }),
  image('imgChosen', { source: 'ui_tyzy_xuanzhong', ...whole, visible: false, touchEnabled: false }),
).withStates({ normal: {}, selected: { imgChosen: { visible: true } } });

/** A prize in the circle of a draw, over which the light runs. */
export class QZYBItem extends skinned(Component, QZYBItemSkin) {
  /**
   * Stays 0 until `SetItemData` has run, which must therefore come before `SetChooseState`.
   */
  private _id = 0;

  SetItemData({ id, item }: { id: number; item: readonly Cost[] }): void {
    this._id = id;
    // Only the first entry is shown; an empty list hands on undefined.
    this.item.data = item[0];
  }

  /** The prize under the light. */
  SetChooseState(id: number): void {
    this.currentState = id === this._id ? 'selected' : 'normal';
  }
}

export const qzybItem = part(QZYBItem);
