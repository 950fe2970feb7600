/*
 * An overlay with a grid of swords, from which the player picks one. Its owner makes it visible
 * and calls refresh, which hands the model's list to the grid, and each cell draws itself from its
 * DunshuInfo. A tap changes nothing here: it dispatches the sword's id, and DunshuPanel answers by
 * hiding the overlay and turning to that sword.
 */
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import type { ListItemEvent } from '../../../engine/ui/events';
import { gridList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { Component } from '../../../ui/framework/Component';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { redPoint, shade, whole } from '../../../ui/framework/skinParts';
import { ItemBase } from '../../../ui/widgets/item/ItemBase';
import { loopingEffect } from '../../../ui/widgets/small/LoopingEffect';
import { panel } from '../../../ui/widgets/small/panel';
import type { DunshuInfo } from '../DunshuInfo';

/**
 * The offsets of the effect shrink and grow with this scale: x is 105 - 39.5 * 0.58 = 82.09, where
 * 105 is half the width of the cell.
 */
const size = 0.58;
const DunshuItemSkin = skin(
  'DunshuItemSkin',
  { width: 210, height: 234, touchChildren: false },
  image({ source: pictures.row, ...whole }),
  loopingEffect('sword', { x: 105 - 39.5 * size, y: 96 - 39.5 * size, scaleX: size, scaleY: size }),
  label('lbName', { look: 'heading', horizontalCenter: 0, bottom: 12, wordWrap: false }),
  redPoint({ right: 8, top: 8 }),
);

/** A sword among all others. */
export class DunshuItem extends skinned(ItemRenderer<DunshuInfo>, DunshuItemSkin) {
  /**
   * Sets every part anew, the red point in both directions, so nothing of a sword drawn earlier in
   * this cell remains.
   */
  protected override dataChanged(): void {
    const { name, quality = 0, pic } = this.data.GetConfig() ?? {};
    this.sword.show(pic);
    this.lbName.text = name;
    ItemBase.SetColor(this.lbName, quality);
    this.redPoint.visible = this.data.ShowRed();
  }
}

const DunshuListSkin = skin(
  'DunshuListSkin',
  { ...whole, visible: false },
  shade(0.7, true),
  panel(
    { x: 10, top: 6, width: 700, bottom: 6 },
    label({ text: '神剑录', look: 'title', horizontalCenter: 0, y: 18, wordWrap: false }),
    scroller(
      { x: 25, top: 76, width: 650, bottom: 10 },
      gridList('list', { columns: 3, horizontalGap: 10, verticalGap: 10, itemRenderer: DunshuItem }),
    ),
  ),
);

/** All holy swords over the page of one of them. */
export class DunshuListPanel extends skinned(Component, DunshuListSkin) {
  protected override addEvents(): void {
    this.AddItemClick(this.list, ({ item }: ListItemEvent<DunshuInfo>) => {
      GG.MessageCenter.dispatch(MessageDef.DUNSHU_ITEM_CLICKED, item.id);
    });
  }

  /**
   * The list is read only at this call, so the owner has to repeat it when the swords change while
   * the overlay is open.
   */
  refresh(): void {
    this.list.dataProvider = GG.DunshuModel.GetSwords();
  }
}

export const dunshuListPanel = part(DunshuListPanel);
