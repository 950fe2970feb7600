import type { Attribute } from '../../../core/attr/AttributeData';
import { GG } from '../../../core/registry/GG';
import { Touch } from '../../../engine/input/touch';
import { Component } from '../../../engine/ui/Component';
import { row } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { whole } from '../../../ui/framework/skinParts';
import { generalAttribute } from '../../../ui/widgets/attr/GeneralAttribute';

const FbSpecAttrSkin = skin(
  'FbSpecAttrSkin',
  { height: 48, touchEnabled: true, touchChildren: false },
  image({ source: 'ui_zdl_tishibg', ...whole, slice: [60, 8, 60, 8] }),
  row(
    { gap: 18, align: 'center', horizontalCenter: 0, verticalCenter: 0, paddingLeft: 28, paddingRight: 28 },
    label({ text: '敌军特性', look: 'note', wordWrap: false }),
    generalAttribute('attr0'),
    generalAttribute('attr1'),
    image({ source: 'ui_btn_help', width: 34, height: 34 }),
  ),
);

/** What makes the next enemies special. A tap explains it. */
export class FbSpecAttrCom extends skinned(Component, FbSpecAttrSkin) {
  attrs: readonly Attribute[] = [];

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.addEventListener(Touch.TAP, () => GG.ViewManager.open('FightShowAttrsWin', this.attrs), this);
  }

  SetInfo(attributes: readonly Attribute[]): void {
    this.attrs = attributes;
    this.visible = attributes.length > 0;
    [this.attr0, this.attr1].forEach((line, at) => {
      const attribute = attributes[at];
      line.visible = line.includeInLayout = attribute !== undefined;
      if (attribute) line.setValue(attribute.type, attribute.value);
    });
  }
}

export const fbSpecAttrCom = part(FbSpecAttrCom);
