import { rowsOf } from '../../../config/tables';
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { list } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { UserVip } from '../../../shared/player/UserVip';
import { BaseView } from '../../../ui/framework/BaseView';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { redPoint } from '../../../ui/framework/skinParts';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import type { PrivilegeGiftRow } from '../tables';
import { VipSpecGiftItem } from './VipSpecGiftItem';

const linkColor = 0x58bc58;

const VipSpecGiftSkin = pageSkin(
  'VipSpecGiftSkin',
  image({ source: 'ui_tq_banner', x: 12, y: 10, width: 696, height: 180 }),
  label('lbDaily', { x: 52, y: 118, height: 56, verticalAlign: 'middle', touchEnabled: true, wordWrap: false }),
  redPoint({ x: 168, y: 122 }),
  scroller({ x: 12, y: 200, width: 696, height: 860 }, list('list', { itemRenderer: VipSpecGiftItem, gap: 10 })),
);

/** Gifts that bring privileges, and one for each day. */
export class VipSpecGiftPanel extends skinned(BaseView, VipSpecGiftSkin) {
  static override NAME = '特权';
  static override TITLE = '特权';
  static override ICON = 'ui_tq_tq';
  static override TAG = TagType.SpecGifg;

  override OnOpen(): void {
    UIHelper.SetLinkStyleLabel(this.lbDaily, '每日礼包>>', linkColor);
    this.observe(MessageDef.VIP_SPECGIFT_UPDATE, this._celebrate);
    this.follow(this.UpdateContent);
    this.AddClick(this.lbDaily, this._takeDaily);
    this.AddLoopTimer(1000, this._showTime);
    this._forgetBought();
  }

  UpdateContent(): void {
    const { specList, isGetDailyReward } = GG.VipModel;
    const gifts = rowsOf(GG.Config.AddConfig).map((config) => ({ config, vipData: specList.get(config.type) }));
    this.list.dataProvider = gifts;
    UIHelper.SetGrayFilter(this.lbDaily, isGetDailyReward);
    this.redPoint.visible = !isGetDailyReward;
  }

  private _showTime(): void {
    for (const row of this.list.rows as VipSpecGiftItem[]) row.showState();
  }

  private _takeDaily(): void {
    if (GG.VipModel.isGetDailyReward) GG.UserTips.showTips('已领取');
    else UserVip.ins().sendXuanNvAwards();
  }

  /** The event has other reasons, too, so purchases are celebrated only once they are in effect. */
  private _celebrate(): void {
    for (const gift of this._forgetBought()) {
      if (gift.special) GG.ViewManager.open('VipSpecActivePanel', gift);
      else GG.UserTips.showGetRewardTips(gift.reward);
    }
  }

  /** Removes the purchases that have taken effect, and answers them. */
  private _forgetBought(): PrivilegeGiftRow[] {
    const { curbuyCfg: bought } = VipSpecGiftItem;
    const come = [...bought].filter(({ type }) => GG.VipModel.isGiftInEffect(type));
    for (const gift of come) bought.delete(gift);
    return come;
  }
}
