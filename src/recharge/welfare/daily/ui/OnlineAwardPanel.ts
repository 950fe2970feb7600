import { rowsOf } from '../../../../config/tables';
import { GG } from '../../../../core/registry/GG';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection';
import { gridList } from '../../../../engine/ui/List';
import { skinned } from '../../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../../ui/framework/PopupView';
import { dottedButton } from '../../../../ui/widgets/small/dottedButtons';
import { OnlineAwardItem, type OnlineReward } from './OnlineAwardItem';

const OnlineAwardSkin = popupSkin(
  'OnlineAwardSkin',
  { title: '在线奖励' },
  gridList('list', { itemRenderer: OnlineAwardItem, columns: 4, horizontalGap: 4, verticalGap: 6 }),
  dottedButton('btn', { label: '一键领取', width: 220 }),
);

/** Rewards for staying online. */
export class OnlineAwardPanel extends skinned(PopupView, OnlineAwardSkin) {
  /** The first reward whose time has not come; the last such one when all have. */
  static nextRewardId = 0;
  private readonly _rewards = new ArrayCollection<OnlineReward>();

  override OnOpen(): void {
    super.OnOpen();
    this.list.dataProvider = this._rewards;
    this.AddClick(this.btn, this._claimAll);
    this.follow(this._show);
    this.AddTimer(1000, 0, this._show);
  }

  private get _hasReward(): boolean {
    return this._rewards.source.some(({ id }) => GG.FuliModel.IsDone(id) && !GG.FuliModel.IsGetOnlineAwrad(id));
  }

  private _show(): void {
    const rows = rowsOf(GG.Config.onlineRewardCardConfig);
    const next = rows.find(({ id }) => !GG.FuliModel.IsDone(id));
    if (next) OnlineAwardPanel.nextRewardId = next.id;
    this._rewards.replaceAll(rows.map((row) => ({ ...row, isNext: row === next })));
    this.btn.redPoint.visible = this._hasReward;
  }

  private _claimAll(): void {
    if (this._hasReward) GG.FuliModel.SendGetOnlineAward(0);
    else GG.UserTips.InfoTip('没有可领取奖励');
  }
}
