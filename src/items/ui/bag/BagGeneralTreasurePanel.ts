import { GG } from '../../../core/registry/GG';
import { skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import type { ItemData } from '../../../shared/items/ItemData';
import { dottedButton } from '../../../ui/widgets/small/dottedButtons';
import { BagType } from '../../constants/BagType';
import { BagItemBase } from './BagItemBase';
import { BagPage, bagGrid, bagSkin } from './BagPage';

const BagTreasureSkin = bagSkin(
  'BagTreasureSkin',
  bagGrid(16, 120, BagItemBase),
  dottedButton('btnWorkshop', { label: '宝物工坊', width: 240, height: 72, horizontalCenter: 0, bottom: 28 }),
);

/** Treasures of the generals, the rarest first. */
export class BagGeneralTreasurePanel extends skinned(BagPage, BagTreasureSkin) {
  static override TITLE = '宝物';
  static override NAME = '宝物';
  static override ICON = 'ui_fy1_baowu';
  static override TAG = TagType.HeroBw;

  override OnOpen(): void {
    super.OnOpen();
    this.AddClick(this.btnWorkshop, () => GG.ViewManager.open('HeroTreasureWin'));
    this.registerTag(TagType.HeroBw, this.btnWorkshop.redPoint);
  }

  protected override listItems(): ItemData[] {
    return rarestFirst(BagType.HERO_TREASURE);
  }
}

export const rarestFirst = (store: BagType): ItemData[] =>
  GG.UserBag.getItemListConcat(store).sort((one, other) => other.itemConfig.quality - one.itemConfig.quality);
