/*
 * Shows one refined attribute as a name, a value out of its maximum, and a bar that also marks
 * where the pending change would take it. All of it comes from the single `Refined` object given
 * to `show`, and nothing is kept between calls.
 */
import { AttributeData } from '../../../core/attr/AttributeData';
import { Component } from '../../../engine/ui/Component';
import { label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { multiProgressBar } from '../../../ui/widgets/bars/MultiProgressBar';
import { Color } from '../../../ui/widgets/Color';
import type { Refined } from '../growthViews';

const DeityQuenchSkin = skin(
  'DeityQuenchSkin',
  { width: 620, height: 64 },
  label('lbName', { x: 0, y: 0, wordWrap: false }),
  label('lbValue', { right: 110, y: 0, wordWrap: false }),
  multiProgressBar('bar', { x: 0, y: 34, width: 510 }),
  label('lbChange', { look: 'heading', right: 0, y: 32, wordWrap: false }),
);

/** How far an attribute is refined, and what the last refining would make of it. */
export class NewDeityEquipQuenItem extends skinned(Component, DeityQuenchSkin) {
  show({ type, kept, change, most }: Refined): void {
    this.lbName.text = AttributeData.getAttrStrByType(type);
    this.lbValue.text = `${kept}/${most}`;
    // With 40 kept, a change of -5 and a maximum of 100, the bar receives 100, 40 and 35.
    this.bar.SetProgData(most, kept, kept + change);
    // A loss brings its own minus sign, and a change of 0 leaves the label empty.
    this.lbChange.text = change > 0 ? `+${change}` : change || '';
    this.lbChange.textColor = change > 0 ? Color.Green : Color.RedColor;
  }
}

export const newDeityEquipQuenItem = part(NewDeityEquipQuenItem);
