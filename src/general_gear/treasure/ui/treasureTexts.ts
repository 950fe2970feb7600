import { type Attribute, AttributeData } from '../../../core/attr/AttributeData';
import { Color } from '../../../ui/widgets/Color';
import { ItemBase } from '../../../ui/widgets/item/ItemBase';

/** How good attributes can be, from the first tier on. */
export const tierNames = ['普通', '精良', '高级', '稀有', '极品'];

export const tierColor = (tier: number): number => ItemBase.QUALITY_COLOR[tier - 1] ?? Color.GreenColor;

/** A line for each. */
export const attributeLines = (attributes: readonly Attribute[]): string =>
  attributes
    .map(({ type, value }) => `${AttributeData.getAttrStrByType(type)}：${AttributeData.toAttValue(type, value)}`)
    .join('\n');
