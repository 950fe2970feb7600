import { ResDataPath } from '../../../assets/ResDataPath';
import { GG } from '../../../core/registry/GG';
import { Component } from '../../../engine/ui/Component';
import { part, skin, skinned } from '../../../engine/ui/skin';
import type { GrowthLevels } from '../../../shared/growth/GrowthLevels';
import { redPoint } from '../../../ui/framework/skinParts';
import { ICON_SIZE, itemIcon } from '../../../ui/widgets/item/ItemIcon';

const GrowthPieceSlotSkin = skin(
  'GrowthPieceSlotSkin',
  { width: ICON_SIZE, height: ICON_SIZE },
  itemIcon('icon'),
  redPoint({ right: -6, top: -6 }),
);

/** What is worn in a slot of a growth system, or what belongs there. The dot tells of something better in the bag. */
export class GrowthPieceSlot extends skinned(Component, GrowthPieceSlotSkin) {
  show(levels: GrowthLevels, slot: number): void {
    const worn = levels.pieces[slot];
    this.icon.setData(worn ? GG.GetItem(worn) : undefined);
    if (!worn) this.icon.setItemImg(ResDataPath.GetItemFullPath(levels.emptySlotIcon(slot)));
    this.icon.setGray(!worn);
    this.redPoint.visible = levels.betterPiece(slot) !== undefined;
  }
}

export const growthPieceSlot = part(GrowthPieceSlot);
