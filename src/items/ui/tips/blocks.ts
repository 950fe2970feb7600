/*
 * Builds the titled attribute groups of an equipment description. showBlocks replaces the whole
 * content, and addBlock appends one group, so extra groups such as gems must be added after
 * showBlocks.
 */
import type { Attribute } from '../../../core/attr/AttributeData';
import type { Group } from '../../../engine/ui/Group';
import { GodSoldierAdditionPanel } from '../../../shared/growth/GodSoldierAdditionPanel';
import { GeneralAttribute } from '../../../ui/widgets/attr/GeneralAttribute';
import type { AttributeBlock } from '../../pieceDetails';

/** Adds a titled group to a description, and answers it for other lines. */
export function addBlock(group: Group, title: string, attributes: readonly Attribute[] = []): GodSoldierAdditionPanel {
  const block = group.addChild(new GodSoldierAdditionPanel());
  block.setTitle(title);
  for (const attribute of attributes) {
    const line = new GeneralAttribute();
    line.data = attribute;
    block.addAttrs(line);
  }
  return block;
}

export function showBlocks(group: Group, blocks: readonly AttributeBlock[]): void {
  // Without this a second call would put the new blocks below the old ones.
  group.removeChildren();
  for (const { title, attributes } of blocks) addBlock(group, title, attributes);
}
