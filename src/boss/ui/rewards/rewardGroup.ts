import { rowList } from '../../../engine/ui/List';
import { label } from '../../../engine/ui/parts';
import { ItemBase } from '../../../ui/widgets/item/ItemBase';
import { panel } from '../../../ui/widgets/small/panel';

/** Rewards under a heading, in one row. */
export const rewardGroup = <Id extends string>(id: Id, text: string, y: number, height = 206) =>
  panel(
    { left: 0, right: 0, y, height },
    label({ text, look: 'heading', size: 22, horizontalCenter: 0, y: 14, wordWrap: false }),
    rowList(id, { itemRenderer: ItemBase, gap: 12, horizontalCenter: 0, y: 56 }),
  );
