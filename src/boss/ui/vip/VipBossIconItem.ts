import { ResDataPath } from '../../../assets/ResDataPath';
import { GG } from '../../../core/registry/GG';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import { Color } from '../../../ui/widgets/Color';
import { VipBossState } from '../../VipBossModel';

export type VipBoss = NonNullable<ReturnType<typeof GG.VipBossModel.getBossCfg>>;

export const iconWidth = 113;

const VipBossIconItemSkin = skin(
  'VipBossIconItemSkin',
  { width: iconWidth, height: 136 },
  image('imgChosen', { source: pictures.rowChosen, ...whole, visible: false }),
  image('imgHead', { width: 92, height: 92, horizontalCenter: 0, y: 8 }),
  image('imgFlag', { source: 'ui_vipsl_bqyijibai', width: 92, height: 40, horizontalCenter: 0, y: 38 }),
  label('lbName', { look: 'number', horizontalCenter: 0, bottom: 8, wordWrap: false }),
).withStates({ selected: { imgChosen: { visible: true } } });

/** The head of a VIP boss. */
export class VipBossIconItem extends skinned(ItemRenderer<VipBoss>, VipBossIconItemSkin) {
  protected override dataChanged(): void {
    const { id, name, head } = this.data;
    const state = GG.VipBossModel.getBossState(id);
    this.lbName.text = name;
    this.imgHead.source = ResDataPath.GetPetHeadImgPath(head);
    this.imgHead.filters = state === VipBossState.Locked ? Color.grayFilters : null;
    this.imgFlag.visible = state === VipBossState.Done;
  }
}
