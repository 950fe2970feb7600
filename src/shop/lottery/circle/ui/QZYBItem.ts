/*
 * Shows one prize slot that can be filled, highlighted and greyed out from outside. SetItemData
 * keeps the id of its row and SetChooseState compares with it, so the row has to be set before a
 * highlight can match. The highlight is the skin's selected state, which turns imgChosen on.
 */
import type { ConfigTables } from '../../../../config/tables';
import { Component } from '../../../../engine/ui/Component';
import { image } from '../../../../engine/ui/parts';
import { part, skin, skinned } from '../../../../engine/ui/skin';
import { pictures } from '../../../../engine/ui/theme';
import { whole } from '../../../../ui/framework/skinParts';
import { itemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import { UIHelper } from '../../../../ui/widgets/UIHelper';

export const slotSize = 124;

const QZYBItemSkin = skin(
  'QZYBItemSkin',
  { width: slotSize, height: slotSize },
  image({ source: pictures.row, ...whole }),
  image('imgChosen', { source: 'ui_qzddb_xuanzhong', ...whole, visible: false }),
  itemBaseNotName('item', { horizontalCenter: 0, verticalCenter: 0 }),
).withStates({ selected: { imgChosen: { visible: true } } });

/** A place of the circle with its prize. */
export class QZYBItem extends skinned(Component, QZYBItemSkin) {
  /** From 1. */
  id = 0;

  /** Without a prize there is no place. */
  SetItemData(row: ConfigTables['CircleDrawRewardConfig'][string]): void {
    // A missing row sets the id back to 0, so a slot that is emptied no longer answers to its
    // former place.
    this.id = row?.id ?? 0;
    this.visible = row !== undefined;
    this.item.data = row?.item[0];
  }

  /** The place that shines. */
  SetChooseState(id: number): void {
    // An id other than its own removes the highlight, so the same id can be handed to slot after
    // slot.
    this.currentState = id === this.id ? 'selected' : 'normal';
  }

  /**
   * Greys the prize alone; the background keeps its colours.
   */
  set isWon(isWon: boolean) {
    UIHelper.SetGrayFilter(this.item, isWon);
  }
}

export const qzybItem = part(QZYBItem);
