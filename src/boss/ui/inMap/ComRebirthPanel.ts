import { Checker, type Cost } from '../../../core/checks/Checker';
import { MessageDef } from '../../../core/events/MessageDef';
import { MoneyConst } from '../../../core/money/MoneyConst';
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { column, row } from '../../../engine/ui/Group';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { priceIcon } from '../../../ui/widgets/price/PriceIcon';

type Callback = (...args: never[]) => void;

const usualSeconds = 10;

const ComRebirthSkin = popupSkin(
  'ComRebirthSkin',
  { title: '复活', width: 520, gap: 14 },
  label({ text: '本场战斗已结束，休整后可再次挑战', look: 'light' }),
  label('lbTime', { look: 'title', size: 60 }),
  row(
    { gap: 32 },
    button('btnQuit', { label: '离开', skinName: 'BlueButtonSkin', width: 190 }),
    column(
      { gap: 2, align: 'center' },
      button('btnRebirth', { label: '立即复活', width: 190 }),
      priceIcon('priceIcon'),
    ),
  ),
);

/** Whoever has fallen before a boss waits until he gets up, pays for it, or goes. */
export class ComRebirthPanel extends skinned(PopupView, ComRebirthSkin) {
  /** The time that is left counts down already. */
  override readonly resumes = true;
  private _left = 0;
  private _cost: Cost = { type: 0, id: MoneyConst.yuanbao, count: 0 };

  override OnOpen(
    seconds = 0,
    cost?: Cost,
    revive?: Callback,
    quit?: Callback,
    owner?: object,
    args: never[] = [],
  ): void {
    super.OnOpen();
    this.commonDialog.hideBtn = true;
    if (this.commonDialog.closeBtn) this.commonDialog.closeBtn.visible = false;
    this._left = Math.floor(seconds) || usualSeconds;
    this._cost = cost ?? { type: 0, id: MoneyConst.yuanbao, count: 0 };
    this.priceIcon.setType(this._cost.id);
    this.priceIcon.setPrice(this._cost.count);
    const choose = (callback: Callback | undefined) => {
      if (!callback || !owner) return;
      callback.apply(owner, args);
      this.CloseSelf();
    };
    this.AddClick(this.btnRebirth, () => Checker.Data(this._cost) && choose(revive));
    this.AddClick(this.btnQuit, () => choose(quit));
    this.AddLoopTimer(1000, this._countDown);
  }

  private _countDown(): void {
    if (this._left > 0) {
      this.lbTime.text = String(this._left--);
      return;
    }
    GG.MessageCenter.dispatch(MessageDef.GANG_UPDATA_GANG_BOSS_INFO);
    this.CloseSelf();
  }
}
