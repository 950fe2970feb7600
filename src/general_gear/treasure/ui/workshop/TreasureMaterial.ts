/*
 * Draws one square slot that shows either a treasure or a plus sign, switched by a single call to
 * `show`.
 */
import { image } from '../../../../engine/ui/parts';
import { part, skin, skinned } from '../../../../engine/ui/skin';
import type { ItemData } from '../../../../shared/items/ItemData';
import { Component } from '../../../../ui/framework/Component';
import { whole } from '../../../../ui/framework/skinParts';
import { itemBaseNotName } from '../../../../ui/widgets/item/itemVariants';

/**
 * With `touchChildren` off, a tap counts for the slot as a whole and not for the picture or the
 * item inside it.
 */
const TreasureMaterialSkin = skin(
  'TreasureMaterialSkin',
  { width: 90, height: 90, touchChildren: false },
  image({ source: 'ui_beibao_di', ...whole }),
  image('imgAdd', { source: 'ui_wjfb_jiahao', horizontalCenter: 0, verticalCenter: 0, width: 48, height: 48 }),
  itemBaseNotName('item'),
);

/** A treasure that is to be used up, or room for one. */
export class TreasureMaterial extends skinned(Component, TreasureMaterialSkin) {
  show(treasure: ItemData | undefined): void {
    // Exactly one of the two is visible: the plus sign for undefined, the item otherwise.
    this.imgAdd.visible = !treasure;
    this.item.visible = treasure !== undefined;
    this.item.data = treasure;
  }
}

export const treasureMaterial = part(TreasureMaterial);
