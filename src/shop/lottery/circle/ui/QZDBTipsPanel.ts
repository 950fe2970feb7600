/*
 * Asks whether the player wants to go and get more tokens. Refusing closes just this popup;
 * agreeing also closes the circle, then follows the go-to id or opens the circle again on the
 * week's rewards.
 */
import { GG } from '../../../../core/registry/GG';
import { button } from '../../../../engine/ui/Button';
import { row } from '../../../../engine/ui/Group';
import { label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../../ui/framework/PopupView';

const QZDBTipsSkin = popupSkin(
  'QZDBTipsSkin',
  { title: '温馨提示', width: 540 },
  label('warnLabel', { width: 440, textAlign: 'center' }),
  row(
    { gap: 36 },
    button('notBtn', { label: '取消', skinName: 'BlueButtonSkin', minWidth: 180 }),
    button('sureBtn', { label: '前往', minWidth: 180 }),
  ),
);

/**
 * Must stay equal to `View.Week` in QZDBDrawPanel, for which QZDBMainPanel takes it as its opening
 * argument.
 */
const week = 1;

/** Offers the way to more tokens: where a go-to id leads, or the rewards for what was spent. */
export class QZDBTipsPanel extends skinned(PopupView, QZDBTipsSkin) {
  override OnOpen(text = '', goTo = 0): void {
    super.OnOpen();
    this.warnLabel.text = text;
    this.AddClick(this.notBtn, this.CloseSelf);
    this.AddClick(this.sureBtn, () => {
      this.CloseSelf();
      GG.ViewManager.close('QZDBMainPanel');
      // 0, the default, stands for no go-to id.
      if (goTo) GG.ViewManager.Guide(goTo);
      else GG.ViewManager.open('QZDBMainPanel', week);
    });
  }
}
