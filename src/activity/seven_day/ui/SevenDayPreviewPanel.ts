import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { rowList } from '../../../engine/ui/List';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { ItemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import type { ThemeBoxRow } from '../tables';

const SevenDayPreviewSkin = popupSkin(
  'SevenDayPreviewSkin',
  { title: '宝箱奖励' },
  label('lbNumber', { look: 'note' }),
  rowList('rewards', { itemRenderer: ItemBaseNotName, gap: 12 }),
  button('btnGet', { label: '领取', width: 200 }),
);

/** What lies in a box, and the button that takes it. */
export class SevenDayPreviewPanel extends skinned(PopupView, SevenDayPreviewSkin) {
  override OnOpen(box?: ThemeBoxRow): void {
    super.OnOpen();
    if (!box) return;
    this.lbNumber.text = `完成${box.number}个任务可领取`;
    this.rewards.dataProvider = box.reward;
    this.AddClick(this.btnGet, () => {
      this._take(box);
      this.CloseSelf();
    });
  }

  private _take({ number, order }: ThemeBoxRow): void {
    const theme = GG.SevenDayThemeModel;
    if (theme.finishCnt < number) GG.UserTips.InfoTip(GG.Config.WeekActiveBaseConfig.tips2);
    else if (theme.boxRedPoint(order - 1)) theme.sendGetBoxReward(order);
    else GG.UserTips.InfoTip('已领取过！');
  }
}
