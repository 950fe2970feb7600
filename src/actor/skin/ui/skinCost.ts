import type { Cost } from '../../../core/checks/Checker';
import { CommonUtils } from '../../../core/helpers/CommonUtils';
import { GG } from '../../../core/registry/GG';
import { column, row } from '../../../engine/ui/Group';
import type { Label } from '../../../engine/ui/Label';
import { label } from '../../../engine/ui/parts';
import { type ItemBase, itemBase } from '../../../ui/widgets/item/ItemBase';
import { type GainLabel, gainLabel } from '../../../ui/widgets/price/GainLabel';

/** What the next step of a skin costs: the item, how many there are of it, and where to have more. */
export const skinCost = (place: { x: number; y: number }) =>
  row(
    'activeGp',
    { gap: 16, align: 'center', ...place },
    itemBase('costItem', { height: 90 }),
    column(
      { gap: 2 },
      label('nameLabel', { wordWrap: false }),
      label('itemNum', { wordWrap: false }),
      gainLabel('getLabel'),
    ),
  );

interface CostParts {
  costItem: ItemBase;
  nameLabel: Label;
  itemNum: Label;
  getLabel: GainLabel;
}

/** A cost in something unknown leaves the parts as they are. */
export function showSkinCost({ costItem, nameLabel, itemNum, getLabel }: CostParts, { id, count }: Cost): void {
  const item = GG.GetItem(id);
  if (!item) return;
  costItem.setDataByConfig(item);
  costItem.isShowName(false);
  nameLabel.text = item.name;
  itemNum.textFlow = CommonUtils.SetCostStyle(id, count);
  getLabel.SetJustLabel(id);
}
