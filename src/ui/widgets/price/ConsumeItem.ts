/*
 * Lays out a cost as an icon at the left with two lines beside it, the name over the amounts, and
 * fills all three from one reward entry. SetCost does it in one pass and keeps nothing, so the
 * caller calls it again when the owned amount changes.
 */
import type { RewardEntry } from '../../../core/helpers/Util';
import { ownedOf } from '../../../core/money/ownedOf';
import { GG } from '../../../core/registry/GG';
import { Component } from '../../../engine/ui/Component';
import { column } from '../../../engine/ui/Group';
import { label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { showItemName } from '../item/itemColors';
import { itemBaseNotName } from '../item/itemVariants';
import { ownedOverNeeded } from './costTexts';

const ConsumeItemSkin = skin(
  'ConsumeItemSkin',
  {},
  itemBaseNotName('item', { left: 0, top: 0 }),
  column(
    { left: 104, verticalCenter: 0, gap: 6 },
    label('labName', { wordWrap: false }),
    label('labNum', { look: 'outlined', wordWrap: false }),
  ),
);

/** A cost as an icon, with its name and how much of it the player has. */
export class ConsumeItem extends skinned(Component, ConsumeItemSkin) {
  SetCost(cost: RewardEntry | null | undefined): void {
    // A missing cost, or one whose id is 0, leaves the widget as it was; it does not clear it.
    if (!cost?.id) return;
    const { type, id, count } = cost;
    const item = GG.GetItem(id);
    this.item.data = id;
    showItemName(this.labName, item);
    const owned = ownedOf(type, id);
    this.labNum.textFlow = ownedOverNeeded(owned, count);
  }
}

export const consumeItem = part(ConsumeItem);
