import { skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import type { ItemData } from '../../../shared/items/ItemData';
import { BagType } from '../../constants/BagType';
import { BagGeneralDebrisItem } from './BagGeneralDebrisItem';
import { lastingItems } from './BagItemTypePanel';
import { BagPage, bagGrid, bagSkin } from './BagPage';

const BagDebrisTypeSkin = bagSkin('BagDebrisTypeSkin', bagGrid(16, 16, BagGeneralDebrisItem));

/** Fragments of generals. */
export class BagGeneralDebrisTypePanel extends skinned(BagPage, BagDebrisTypeSkin) {
  static override TITLE = '武将碎片';
  static override NAME = '武将碎片';
  static override ICON = 'ui_tyzy_bt_sp';
  static override TAG = TagType.BAGGENERALDEBRIS;

  protected override listItems(): ItemData[] {
    return lastingItems(BagType.GENERAL_DEBRIS);
  }
}
