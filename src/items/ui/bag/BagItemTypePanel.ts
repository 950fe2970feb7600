import { GG } from '../../../core/registry/GG';
import { GameServer } from '../../../core/time/GameServer';
import { skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import type { ItemData } from '../../../shared/items/ItemData';
import { BagType } from '../../constants/BagType';
import { BagItemBase } from './BagItemBase';
import { BagPage, bagGrid, bagSkin } from './BagPage';

const BagItemTypeSkin = bagSkin('BagItemTypeSkin', bagGrid(16, 16, BagItemBase));

/** Without expired items, which the server is about to remove. */
export const lastingItems = (store: BagType): ItemData[] =>
  GG.UserBag.getItemListByType(store).filter(({ invalidtime: end }) => !end || end > GameServer.serverTime);

/** Whatever has no page of its own. */
export class BagItemTypePanel extends skinned(BagPage, BagItemTypeSkin) {
  static override TITLE = '道具';
  static override NAME = '道具';
  static override ICON = 'bb_dj';
  static override TAG = TagType.BagItem;

  protected override listItems(): ItemData[] {
    return lastingItems(BagType.OTHTER);
  }
}
