import { rowsOf } from '../../../../config/tables';
import { GG } from '../../../../core/registry/GG';
import { DateUtils } from '../../../../core/time/DateUtils';
import { TimerManager } from '../../../../core/timer/TimerManager';
import { label } from '../../../../engine/ui/parts';
import { part, skin, skinned } from '../../../../engine/ui/skin';
import { BaseView } from '../../../../ui/framework/BaseView';
import { itemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import { UIHelper } from '../../../../ui/widgets/UIHelper';

const OnlineAwardIconSkin = skin(
  'OnlineAwardIconSkin',
  { width: 188, height: 44, touchEnabled: true, touchThrough: false, touchChildren: false },
  itemBaseNotName('item', { left: 0, verticalCenter: 0, scaleX: 0.44, scaleY: 0.44 }),
  label('lbFlag', { look: 'number', left: 50, verticalCenter: 0, wordWrap: false }),
);

/** The next reward for staying online, until all were taken. */
export class OnlineAwardIcon extends skinned(BaseView, OnlineAwardIconSkin) {
  override OnOpen(): void {
    this.AddClick(this, () => GG.ViewManager.open('OnlineAwardPanel'));
    this.follow(this.Show);
  }

  Show(): void {
    const next = this._next;
    UIHelper.SetVisible(this, next !== undefined);
    if (next) {
      this.item.data = next.reward[0];
      this.AddLoopTimer(1000, this._count);
    } else TimerManager.ins().remove(this._count, this);
  }

  private get _next() {
    return rowsOf(GG.Config.onlineRewardCardConfig).find(({ id }) => !GG.FuliModel.IsGetOnlineAwrad(id));
  }

  private _count(): void {
    const rest = (this._next?.time ?? 0) - GG.FuliModel.GetOnlineTime();
    this.lbFlag.text = rest > 0 ? DateUtils.GetFormatSecond(rest) : '可领取';
  }
}

export const onlineAwardIcon = part(OnlineAwardIcon);
