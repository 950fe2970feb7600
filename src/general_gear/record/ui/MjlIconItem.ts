import { ResDataPath } from '../../../assets/ResDataPath';
import { group } from '../../../engine/ui/Group';
import { image } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { redPoint, whole } from '../../../ui/framework/skinParts';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import type { MingjiangluInfo } from '../MingjiangluInfo';

/** An icon takes this much of the strip. */
export const iconWidth = 113;

const MjlIconItemSkin = skin(
  'MjlIconItemSkin',
  { width: iconWidth, height: 112 },
  image('imgChosen', { source: pictures.rowChosen, ...whole, visible: false }),
  group(
    'gpHead',
    { width: 96, height: 96, horizontalCenter: 0, verticalCenter: 0 },
    image('imgFrame', whole),
    image('imgHead', { width: 84, height: 84, horizontalCenter: 0, verticalCenter: 0 }),
  ),
  redPoint({ right: 2, top: 0 }),
).withStates({ selected: { imgChosen: { visible: true } } });

/** A general of the strip; grey until his record is activated. */
export class MjlIconItem extends skinned(ItemRenderer<MingjiangluInfo>, MjlIconItemSkin) {
  protected override dataChanged(): void {
    const info = this.data;
    this.imgFrame.source = ResDataPath.GetMJLItemQualityName(info.quality);
    this.imgHead.source = ResDataPath.GetPetHeadImgPath(info.generakCfg?.icon ?? '');
    this.redPoint.visible = info.canUplv();
    UIHelper.SetGrayFilter(this.gpHead, !info.act);
  }
}
