import type { Attribute } from '../../core/attr/AttributeData';
import { Component } from '../../engine/ui/Component';
import { column, type Group, grid } from '../../engine/ui/Group';
import { image, label } from '../../engine/ui/parts';
import { skin, skinned } from '../../engine/ui/skin';
import { pictures } from '../../engine/ui/theme';
import { GodSoldierType } from '../../general_growth/shared/constants/GodSoldierType';
import { whole } from '../../ui/framework/skinParts';
import { GeneralAttribute } from '../../ui/widgets/attr/GeneralAttribute';

export const GodSoldierAdditionSkin = skin(
  'GodSoldierAdditionSkin',
  { width: 500 },
  image({ source: pictures.row, ...whole }),
  column(
    { gap: 4, left: 18, right: 18, top: 12, bottom: 10 },
    label('lbTitle', { look: 'heading' }),
    grid('lines', { columns: 2, horizontalGap: 24 }),
    column('rows', { gap: 4 }),
  ),
);

/** Titles by what the attributes come from. */
const titles: Readonly<Record<number, string>> = {
  [-1]: '激活加成',
  [-2]: '装备加成',
  [-3]: '属性丹加成',
  [GodSoldierType.GodSoldierUpStage]: '升阶加成',
  [GodSoldierType.GodSoldierUpStar]: '升星加成',
  [GodSoldierType.GodSoldierCallSpirit]: '升级加成',
  [GodSoldierType.ExclusiveGodSoldier]: '皮肤加成',
};

/** A line for each attribute. The colour is a code of 0 to 3. */
export function addAttributeLines(group: Group, attributes: readonly Attribute[], isLong = false, color = 0): void {
  for (const { type, value } of attributes) {
    const line = group.addChild(new GeneralAttribute());
    if (isLong) line.setValueAll(type, value);
    else line.setValue(type, value);
    line.setValueColor(color);
  }
}

/** A group of attributes under its title. */
export class GodSoldierAdditionPanel extends skinned(Component, GodSoldierAdditionSkin) {
  /** The color 0 leaves the title's as it is. */
  setTitle(text: string, color = 0): void {
    this.lbTitle.text = text;
    if (color) this.lbTitle.textColor = color;
  }

  /** The attributes that a growth system has from one of its kinds (`GodSoldierType`, and some below 0). */
  setData(kind: number, attributes: readonly Attribute[], isLong = false, color = 0): void {
    addAttributeLines(this.lines, attributes, isLong, color);
    const title = titles[kind];
    if (title) this.setTitle(title);
  }

  addAttrs(line: Component): void {
    this.lines.addChild(line);
  }

  /** Something as wide as the group. */
  addRow(line: Component): void {
    this.rows.addChild(line);
  }
}
