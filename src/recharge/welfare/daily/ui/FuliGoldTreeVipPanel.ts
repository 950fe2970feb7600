import { LocationProperty } from '../../../../core/host/LocationProperty';
import { openRecharge } from '../../../../core/registry/dialogs';
import { parseHtml } from '../../../../engine/text/htmlParser';
import { button } from '../../../../engine/ui/Button';
import { row } from '../../../../engine/ui/Group';
import { label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../../ui/framework/PopupView';
import { UIHelper } from '../../../../ui/widgets/UIHelper';

const FuliGoldTreeVIPCountSkin = popupSkin(
  'FuliGoldTreeVIPCountSkin',
  { title: '提 示', width: 560 },
  label('describeLabel', { look: 'body', width: 460, textAlign: 'center' }),
  row(
    { gap: 40 },
    button('okBtn', { label: '确 定', skinName: 'BlueButtonSkin', width: 180 }),
    button('goBtn', { label: '前往充值', width: 180 }),
  ),
);

/** Tells how the gold tree can be shaken more often. */
export class FuliGoldTreeVipPanel extends skinned(PopupView, FuliGoldTreeVIPCountSkin) {
  /** A text with simple HTML. */
  override OnOpen(text = ''): void {
    super.OnOpen();
    this.commonDialog.closeBtn.visible = false;
    this.describeLabel.textFlow = parseHtml(text);
    UIHelper.SetVisible(this.goBtn, !LocationProperty.UnRecharge());
    this.AddClick(this.okBtn, this.CloseSelf);
    this.AddClick(this.goBtn, this._recharge);
  }

  private _recharge(): void {
    this.CloseSelf();
    openRecharge();
  }
}
