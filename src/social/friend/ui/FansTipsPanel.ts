import { ResDataPath } from '../../../assets/ResDataPath';
import { CommonUtils } from '../../../core/helpers/CommonUtils';
import { GG } from '../../../core/registry/GG';
import { column, row } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { Color } from '../../../ui/widgets/Color';
import { yesNoButtons } from '../../../ui/widgets/small/yesNoButtons';
import type { Person } from '../FriendData';

const FriendTipsSkin = popupSkin(
  'FriendTipsSkin',
  { title: '提示', width: 560 },
  label('lbTip', { width: 480, textAlign: 'center' }),
  row(
    { gap: 20, align: 'center' },
    image('imgHead', { width: 84, height: 84 }),
    column(
      { gap: 10 },
      label('lbName', { look: 'heading', wordWrap: false }),
      label('lbLevel', { wordWrap: false }),
      label('lbPower', { wordWrap: false }),
    ),
  ),
  yesNoButtons,
);

/** Asks whether somebody may follow the player no longer. */
export class FansTipsPanel extends skinned(PopupView, FriendTipsSkin) {
  override OnOpen({ dbid = 0, name = '', job = 0, sex = 0, level = 0, power = 0 }: Person = {}): void {
    super.OnOpen();
    this.commonDialog.showReturnBtn(false);
    this.lbTip.textFlow = [{ text: '是否删除粉丝【' }, { text: name, style: { color: Color.Green } }, { text: '】？' }];
    this.imgHead.source = ResDataPath.GetHeadImgName(job, sex);
    this.lbName.text = name;
    this.lbLevel.text = `等级：${level}`;
    this.lbPower.text = `战力：${CommonUtils.overLength(power) || 0}`;
    this.AddClick(this.btnN, this.CloseSelf);
    this.AddClick(this.btnY, () => {
      GG.FriendModel.sendDleFans(dbid);
      this.CloseSelf();
    });
  }
}
