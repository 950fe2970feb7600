/*
 * Fills the shared addition skin with a title and one group of attribute lines; the colour goes to
 * the lines, not to the title.
 */
import type { Attribute } from '../../core/attr/AttributeData';
import { Component } from '../../engine/ui/Component';
import { skinned } from '../../engine/ui/skin';
import { addAttributeLines, GodSoldierAdditionSkin } from '../../shared/growth/GodSoldierAdditionPanel';

/** One source of a growth system's power. */
export class GuardAdditionPanel extends skinned(Component, GodSoldierAdditionSkin) {
  setData(title: string, attributes: readonly Attribute[], color = 0): void {
    addAttributeLines(this.lines, attributes, true, color);
    this.lbTitle.text = title;
  }
}
