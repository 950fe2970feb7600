import { Component } from '../../../engine/ui/Component';
import { column, grid } from '../../../engine/ui/Group';
import { label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import type { SuitRow } from '../../../general_gear/equipment/tables';
import { GeneralAttribute } from '../../../ui/widgets/attr/GeneralAttribute';
import { Color } from '../../../ui/widgets/Color';

const EquipComSuitAttrSkin = skin(
  'EquipComSuitAttrSkin',
  {},
  column({}, label('lbNeed'), grid('lines', { columns: 2, horizontalGap: 24 })),
);

/** What so many pieces of a suit give. */
export class EquipComSuitAttr extends skinned(Component, EquipComSuitAttrSkin) {
  show({ activation, Attributes }: SuitRow, worn: number): void {
    const isReached = worn >= activation;
    this.lbNeed.text = `（${activation}件激活）`;
    this.lbNeed.textColor = isReached ? Color.l_green_2 : Color.RedColor;
    for (const attribute of Attributes) {
      const line = this.lines.addChild(new GeneralAttribute());
      line.data = attribute;
      line.setValueColor(isReached ? Color.l_green_2 : Color.White1Color, true);
    }
  }
}
