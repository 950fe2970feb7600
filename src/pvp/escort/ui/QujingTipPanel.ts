import { GG } from '../../../core/registry/GG';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { yesNoButtons } from '../../../ui/widgets/small/yesNoButtons';
import { startEscort } from './startEscort';

const QujingTipSkin = popupSkin(
  'QujingTipSkin',
  { title: '提示' },
  label('lbTip', { width: 520, textAlign: 'center' }),
  label('lbNote', { look: 'note', width: 520, textAlign: 'center' }),
  yesNoButtons,
).withStates({
  1: { lbNote: { text: '现在并非双倍时段，是否仍要护送？' }, btnY: { label: '前往护送' } },
  2: {
    lbTip: { text: '当前军粮并非最高品质，是否开始护送？' },
    lbNote: { text: '品质越高，奖励越丰厚。' },
    btnY: { label: '开始护送' },
  },
});

/** A better moment, or a better convoy, would bring more. */
export class QujingTipPanel extends skinned(PopupView, QujingTipSkin) {
  override OnOpen(isEarly = false, isDouble = false): void {
    super.OnOpen();
    this.currentState = isEarly ? '1' : '2';
    const hours = GG.Config.EscortBaseConfig.doubletime.map(({ star, ends }) => `${star}-${ends}`);
    if (isEarly) this.lbTip.text = `${hours.join('和')}奖励翻倍`;
    this.AddClick(this.btnN, this.CloseSelf);
    this.AddClick(this.btnY, () => {
      this.CloseSelf();
      if (isEarly) GG.ViewManager.open('QujingChooseWin');
      else startEscort(isDouble);
    });
  }
}
