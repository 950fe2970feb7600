/*
 * Shows one book as a framed picture with an effect over it and its name below. The owner hands an
 * item id to SetItemInfo, which follows the item's relationid to a row of newdunshuListConfig and
 * fills the parts from that row, not from the item itself.
 */
import { ResDataPath } from '../../../../assets/ResDataPath';
import { GG } from '../../../../core/registry/GG';
import { Component } from '../../../../engine/ui/Component';
import { group } from '../../../../engine/ui/Group';
import { image, label } from '../../../../engine/ui/parts';
import { part, skin, skinned } from '../../../../engine/ui/skin';
import { whole } from '../../../../ui/framework/skinParts';
import { itemIcon } from '../../../../ui/widgets/item/ItemIcon';
import { showItemName } from '../../../../ui/widgets/item/itemColors';
import { loopingEffect } from '../../../../ui/widgets/small/LoopingEffect';

/**
 * The frame and the effect share this square. It sits centred in the width of 150, with 20 free on
 * either side, and the name at y 122 starts 12 below it.
 */
const size = 110;

const NewDunShuShowItemSkin = skin(
  'NewDunShuShowItemSkin',
  { width: 150, height: 156, touchEnabled: true, touchChildren: false },
  group(
    'book',
    { width: size, height: size, horizontalCenter: 0, y: 0 },
    itemIcon('frame', whole),
    image('imgBook', { left: 10, right: 10, top: 10, bottom: 10 }),
    loopingEffect('groupEff', { width: size, height: size }),
  ),
  label('labName', { look: 'outlined', horizontalCenter: 0, y: 122, wordWrap: false }),
);

/** A book that a hunt can bring. */
export class NewDunShuShowItem extends skinned(Component, NewDunShuShowItemSkin) {
  itemId = 0;

  /** 0 for none. */
  SetItemInfo(itemId: number): void {
    this.itemId = itemId;
    // A missing item and an item without a relationid both end in a lookup of row 0; if there is
    // no such row, the book counts as absent.
    const { relationid = 0 } = GG.GetItem(itemId) ?? {};
    const book = GG.Config.newdunshuListConfig?.[relationid];
    this.book.visible = this.labName.visible = book !== undefined;
    // Called before the return, so that the effect also hears of a missing book. The frame,
    // picture and name below keep their old values then, but are hidden.
    this.groupEff.show(book?.pic);
    if (!book) return;
    this.frame.SetQuality(book.quality);
    this.imgBook.source = ResDataPath.GetItemFullPath(book.icon);
    showItemName(this.labName, book);
  }
}

export const newDunShuShowItem = part(NewDunShuShowItem);
