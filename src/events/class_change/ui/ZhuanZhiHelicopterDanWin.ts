/*
 * Popup for the pill that yields the remaining rewards of a training. Opening stores the
 * profession and hands _show to follow; _show then reads the state from the model and switches
 * between the part with price and button and the notice that a pill is at work. The price comes
 * from the base configuration.
 */
import { Checker } from '../../../core/checks/Checker';
import { GG } from '../../../core/registry/GG';
import { column, group } from '../../../engine/ui/Group';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { itemBase } from '../../../ui/widgets/item/ItemBase';
import { consumeItem } from '../../../ui/widgets/price/ConsumeItem';
import { gainLabel } from '../../../ui/widgets/price/GainLabel';
import { dottedButton } from '../../../ui/widgets/small/dottedButtons';
import { UIHelper } from '../../../ui/widgets/UIHelper';

const ZhuanZhiHelicopterDanSkin = popupSkin(
  'ZhuanZhiHelicopterDanSkin',
  { title: '研修直升丹', gap: 18 },
  label({ text: '服用后，可直接领取本次研修尚未领取的全部奖励', width: 520, textAlign: 'center' }),
  group({ height: 124 }, itemBase('reward', { horizontalCenter: 0 })),
  column(
    'gpUse',
    { gap: 14, align: 'center' },
    consumeItem('cost'),
    gainLabel('way'),
    dottedButton('btnUse', { label: '使用', minWidth: 220 }),
  ),
  label('lbUsing', { text: '直升丹生效中', look: 'heading', wordWrap: false }),
);

/** A pill that gives at once what a training still has to give. */
export class ZhuanZhiHelicopterDanWin extends skinned(PopupView, ZhuanZhiHelicopterDanSkin) {
  private _profession = 0;

  override OnOpen(profession = 0): void {
    super.OnOpen();
    this._profession = profession;
    this.AddClick(this.btnUse, () => {
      // The whole list of costs must pass the check before anything is sent. The request names no
      // profession; _profession serves the display alone.
      if (Checker.Datas(this._costs, true, true)) GG.ZhuanZhiModel.SendUseDan();
    });
    this.follow(this._show);
  }

  private get _costs() {
    return GG.Config.zzBaseConfig?.yanxiu;
  }

  /**
   * Without info the pill still counts as unused, so gpUse shows and lbUsing stays hidden. The
   * price shows the first cost alone. A reward without an id is hidden and its old data left in
   * place.
   */
  private _show(): void {
    const info = GG.ZhuanZhiModel.GetZhuanZhiInfo(this._profession);
    const [cost] = this._costs ?? [];
    const rest = info?.GetRemainTaskReward();
    UIHelper.SetVisible(this.gpUse, !info?.isUsingDrag);
    UIHelper.SetVisible(this.lbUsing, info?.isUsingDrag ?? false);
    this.reward.visible = Boolean(rest?.id);
    if (rest?.id) this.reward.data = rest;
    this.cost.SetCost(cost);
    this.way.SetJustLabel(cost?.id ?? 0);
    this.btnUse.redPoint.visible = info?.CheckDragRedPoint() ?? false;
  }
}
