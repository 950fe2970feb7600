import { ResDataPath } from '../../../assets/ResDataPath';
import { GG } from '../../../core/registry/GG';
import { row } from '../../../engine/ui/Group';
import { Image } from '../../../engine/ui/Image';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { redPoint } from '../../../ui/framework/skinParts';
import { reuseLines } from '../../../ui/widgets/attr/reuseLines';
import { ItemBase } from '../../../ui/widgets/item/ItemBase';
import { itemIcon } from '../../../ui/widgets/item/ItemIcon';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { fashionsOf } from '../roleSkinModel';

const RoleSkinItemSkin = skin(
  'RoleSkinItemSkin',
  { width: 110, height: 158 },
  image('imgSelect', { source: 'ui_row_gold_bg', left: 2, right: 2, top: 0, bottom: 0, visible: false }),
  itemIcon('bgIcon', { x: 10, y: 10 }),
  image('itemIcon', { width: 74, height: 74, x: 18, y: 18 }),
  image('hasDress', { source: 'ui_sz_chuandaizhong', x: 4, y: 4 }),
  row('groupStar', { gap: -8, horizontalCenter: 0, y: 82 }),
  label('nameLabel', { look: 'number', width: 110, y: 106, textAlign: 'center' }),
  image('isActive', { source: 'ui_sz_weijihuo', horizontalCenter: 0, y: 128 }),
  redPoint({ right: 6, top: 2 }),
).withStates({ selected: { imgSelect: { visible: true } } });

class SmallStar extends Image {
  constructor() {
    super('tyzy_wujiaoxing');
    this.width = this.height = 18;
  }
}

/** One fashion of the strip; grey until it is activated. */
export class RoleSkinItem extends skinned(ItemRenderer<number>, RoleSkinItemSkin) {
  protected override dataChanged(): void {
    const fashion = this.data;
    const model = GG.roleSkinModel;
    const { quality = 1, icon = '', name = '' } = fashionsOf(GG.actorModel.sex)[fashion] ?? {};
    const isOwned = model.CheckIsSkinAct(fashion);
    this.hasDress.visible = fashion === model.currentSkinId;
    this.bgIcon.SetQuality(quality);
    this.itemIcon.source = icon && ResDataPath.GetRideHeadImgPath(icon);
    UIHelper.SetGrayFilter(this.itemIcon, !isOwned);
    this.nameLabel.text = name;
    this.nameLabel.textColor = ItemBase.GetColorByQuality(quality);
    this.isActive.visible = !isOwned;
    reuseLines(this.groupStar, isOwned ? model.GetSkinStarLv(fashion) : 0, SmallStar);
    this.redPoint.visible = model.ghSkinRed(fashion);
  }
}
