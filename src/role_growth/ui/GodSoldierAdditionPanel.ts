import { Component } from '../../engine/ui/Component';
import { column, grid } from '../../engine/ui/Group';
import { image, label } from '../../engine/ui/parts';
import { skin, skinned } from '../../engine/ui/skin';
import { pictures } from '../../engine/ui/theme';
import { whole } from '../../ui/framework/skinParts';

const GodSoldierAdditionSkin = skin(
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

/** A group of attributes under its title. */
export class GodSoldierAdditionPanel extends skinned(Component, GodSoldierAdditionSkin) {
  /** The color 0 leaves the title's as it is. */
  setTitle(text: string, color = 0): void {
    this.lbTitle.text = text;
    if (color) this.lbTitle.textColor = color;
  }

  addAttrs(line: Component): void {
    this.lines.addChild(line);
  }

  /** Something as wide as the group. */
  addRow(line: Component): void {
    this.rows.addChild(line);
  }
}
