import { ResDataPath } from '../../../assets/ResDataPath';
import { GG } from '../../../core/registry/GG';
import { image } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import type { Sproto } from '../../../net/schema';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { generalStarLevel } from '../../../ui/widgets/heads/GeneralStarLevel';
import { itemIcon } from '../../../ui/widgets/item/ItemIcon';

const NewDunShuHeadSkin = skin(
  'NewDunShuHeadSkin',
  { width: 100, height: 112 },
  itemIcon('bgIcon', { horizontalCenter: 0, y: 4 }),
  image('iconImg', { horizontalCenter: 0, y: 12, width: 74, height: 74 }),
  generalStarLevel('star', { horizontalCenter: 0, y: 84, scaleX: 0.7, scaleY: 0.7 }),
);

/** A book of another player, with its stars. */
export class NewDunShuHeadRender extends skinned(ItemRenderer<Sproto['dunshu_equip_data']>, NewDunShuHeadSkin) {
  protected override dataChanged(): void {
    const { id = 0, refine = 0 } = this.data;
    const { quality = 0, icon } = GG.Config.newdunshuListConfig[id] ?? {};
    this.bgIcon.SetQuality(quality);
    this.iconImg.source = icon ? ResDataPath.GetItemFullPath(icon) : '';
    this.star.StarLv = refine;
  }
}
