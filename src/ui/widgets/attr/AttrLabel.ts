import { Component } from '../../../engine/ui/Component';
import { row } from '../../../engine/ui/Group';
import { LineLayout } from '../../../engine/ui/lines';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { away, whole } from '../../framework/skinParts';

const AttrLabelSkin = skin(
  'AttrLabelSkin',
  { minHeight: 44 },
  image('attrBg', { source: 'ui_row_bg', ...whole }),
  row(
    'attrGroup',
    { gap: 12, align: 'center', left: 14, right: 14, verticalCenter: 0 },
    label('attrLabel', { wordWrap: false }),
    image('arrows', { source: 'ui_tyzy_jiantou', width: 24, height: 24, ...away }),
    label('nextAttrLabel', { wordWrap: false, ...away }),
  ),
);

/** An attribute as a text, with room for what it becomes. A skin sets its properties. */
export class AttrLabel extends skinned(Component, AttrLabelSkin) {
  /** Shows the text alone. */
  set text(value: string) {
    this.attrLabel.text = value;
    for (const part of [this.arrows, this.nextAttrLabel]) part.visible = part.includeInLayout = false;
  }

  set labelColorL(color: number) {
    this.attrLabel.textColor = color;
  }

  /** Between the texts. */
  set gap(value: number | string) {
    this.attrGroup.layout = new LineLayout(false, { gap: Math.floor(Number(value)), align: 'center' });
  }

  /** Any value hides the ground. */
  set hideBg(_value: unknown) {
    this.attrBg.visible = false;
  }
}

export const attrLabel = part(AttrLabel);
