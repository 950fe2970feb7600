import { GG } from '../../../core/registry/GG';
import { group } from '../../../engine/ui/Group';
import { ProgressBar } from '../../../engine/ui/ProgressBar';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { BaseView } from '../../../ui/framework/BaseView';
import { whole } from '../../../ui/framework/skinParts';
import { ViewIndexDef } from '../../../ui/navigation/constants/ViewIndexDef';
import { UIHelper } from '../../../ui/widgets/UIHelper';

const VipTargetSkin = skin(
  'VipTargetSkin',
  { width: 210, height: 76 },
  group(
    'rewardGroup',
    { ...whole, touchEnabled: true, touchThrough: false, touchChildren: false },
    image({ source: 'ui_zjm_bossdi', ...whole }),
    label('lbLevel', { look: 'heading', size: 22, left: 14, top: 10, wordWrap: false }),
    label('lbText', { look: 'number', right: 14, top: 12, wordWrap: false }),
    part(ProgressBar)('bar', { left: 12, right: 12, bottom: 10, height: 22 }),
  ),
);

/** How far the player has come with the targets of the next VIP level. */
export class VipTargetView extends skinned(BaseView, VipTargetSkin) {
  override OnOpen(): void {
    this.AddClick(this.rewardGroup, () => GG.ViewManager.Guide(ViewIndexDef.TYPE_30032));
    this.follow(this._show);
  }

  private _show(): void {
    const model = GG.goldSystemModel;
    const type = model.getCurrentId();
    const progress = model.getProgress(type);
    UIHelper.SetVisible(this, progress !== undefined);
    if (!progress) return;
    this.bar.maximum = progress.all;
    this.bar.value = progress.done;
    this.lbLevel.text = `V${type}`;
    this.lbText.text = GG.Config.ArtifactTypeConfig[type]?.showtext;
    UIHelper.SetBtnEffe(this.rewardGroup, 'effcet_vip_free', model.isCanActive(type), 1, 1, 105, 38);
  }
}

export const vipTargetView = part(VipTargetView);
