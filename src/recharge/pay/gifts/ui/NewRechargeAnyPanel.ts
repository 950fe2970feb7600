import { MessageDef } from '../../../../core/events/MessageDef';
import { BitUtil } from '../../../../core/helpers/BitUtil';
import { GG } from '../../../../core/registry/GG';
import { group } from '../../../../engine/ui/Group';
import type { Image } from '../../../../engine/ui/Image';
import { type List, rowList } from '../../../../engine/ui/List';
import { image, label } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { pictures } from '../../../../engine/ui/theme';
import { TagType } from '../../../../redpoint/constants/TagType';
import { NewActivityJumpAssist } from '../../../../shared/activities/NewActivityJumpAssist';
import { BaseView } from '../../../../ui/framework/BaseView';
import { whole } from '../../../../ui/framework/skinParts';
import { ViewIndexDef } from '../../../../ui/navigation/constants/ViewIndexDef';
import { ItemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import { dottedButton } from '../../../../ui/widgets/small/dottedButtons';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import { GameRechargeUtil } from '../../../GameRechargeUtil';
import { RechargeModel } from '../../../RechargeModel';
import type { FirstRechargeRow } from '../tables';
import { buyPulse } from './pulse';

const [width, bannerHeight, rowHeight] = [596, 220, 142];

/** A day's rewards, with the stamp of those that were taken. */
const day = <const Rewards extends string, const Taken extends string>(at: number, rewards: Rewards, taken: Taken) =>
  group(
    { x: 0, y: bannerHeight + 6 + at * (rowHeight + 6), width, height: rowHeight },
    image({ source: pictures.row, ...whole }),
    label({ text: `第${'一二三'[at]}天`, look: 'heading', size: 24, x: 18, y: 8 }),
    rowList(rewards, { itemRenderer: ItemBaseNotName, gap: 10, x: 16, y: 42 }),
    image(taken, { source: 'tyzy_syicon_ylq', width: 116, height: 60, right: 14, verticalCenter: 0 }),
  );

const NewRechargeAwardAnySkin = skin(
  'NewRechargeAwardAny',
  { width, height: 792 },
  image('imgBg', { x: 0, y: 0, width, height: bannerHeight }),
  day(0, 'rewards1', 'imgTaken1'),
  day(1, 'rewards2', 'imgTaken2'),
  day(2, 'rewards3', 'imgTaken3'),
  label({ text: '最高单笔充值', look: 'outlined', size: 20, x: 20, y: bannerHeight - 36 }),
  label('lbAmount', { look: 'number', size: 22, x: 152, y: bannerHeight - 37, wordWrap: false }),
  dottedButton('btnBuy', {
    label: '前往充值',
    width: 230,
    height: 66,
    anchorOffsetX: 115,
    anchorOffsetY: 33,
    x: 298,
    y: 733,
  }),
  dottedButton('btnTake', { width: 230, height: 66, horizontalCenter: 0, y: 700 }),
  buyPulse,
);

/** The tier to show where the platform has none for this page. */
const usualTier = 1;
/** What its button says on each day. */
const takePictures: Readonly<Record<number, string>> = { 1: 'ui_sc_dytjl', 2: 'ui_sc_detjl', 3: 'ui_sc_dstjl' };
/** The frame for the head that comes with the last gift. */
const headFrame = 7;

/** Rewards on three days for the first payment of an amount. Each subclass shows another amount. */
export class NewRechargeAnyPanel extends skinned(BaseView, NewRechargeAwardAnySkin) {
  static override NAME = '首充赠礼';
  static override TAG = TagType.ShouChongBasic;
  /** Position among the platform's amounts, from 0, and the picture for amounts without one of their own. */
  protected readonly rank: number = 0;
  protected readonly picture: string = 'ui_sc_sczlbg01';

  override OnOpen(): void {
    this.AddClick(this.btnBuy, this._buy);
    this.AddClick(this.btnTake, this._take);
    this.observe(MessageDef.PLAYER_HEAD_INIT, this._wearFrame);
    this.imgBg.source = RechargeModel.GetFirstRechargeList()[this.rank]?.pic || this.picture;
    for (const [at, list] of this._lists.entries()) {
      list.dataProvider = this._tier?.show[at]?.rewards ?? [];
    }
    this.pulse.play();
    this.follow(this._show);
  }

  override OnClose(): void {
    this.pulse.stop();
    this.btnBuy.scaleX = this.btnBuy.scaleY = 1;
  }

  private get _lists(): List[] {
    return [this.rewards1, this.rewards2, this.rewards3];
  }

  private get _stamps(): Image[] {
    return [this.imgTaken1, this.imgTaken2, this.imgTaken3];
  }

  private get _tier(): FirstRechargeRow | undefined {
    return RechargeModel.GetFirstRechargeList()[this.rank] ?? GG.Config.FirstChongConfig?.[usualTier];
  }

  private get _record() {
    return GG.RechargeModel.GetLoginRewardDataById(this._tier?.id ?? usualTier);
  }

  /** The day whose rewards come next, from 0. */
  private get _entry(): number {
    const last = this._lists.length - 1;
    return Math.min(last, GG.RechargeModel.getRewardDay(this._tier?.id ?? usualTier) + 1);
  }

  private _show(): void {
    const { _tier: tier, _record: record } = this;
    const { MaxRechargeNum: most } = GG.RechargeModel;
    const needed = tier?.recharge ?? 0;
    const day = tier?.show[this._entry]?.day ?? 0;
    this.lbAmount.text = `${most}/${needed}`;
    this.btnBuy.visible = most < needed;
    this.btnTake.visible = !this.btnBuy.visible;
    this.btnTake.background.source = takePictures[day] ?? takePictures[2]!;
    UIHelper.setGray(this.btnTake, !(record && BitUtil.Has(record.reward, day)));
    for (const [at, stamp] of this._stamps.entries()) {
      stamp.visible = record !== undefined && BitUtil.Has(record.reward, tier?.show[at]?.day ?? 0);
    }
  }

  private _take(): void {
    const { _tier: tier, _record: record } = this;
    const day = tier?.show[this._entry]?.day ?? 0;
    if (!tier || !record) GG.UserTips.InfoTip('尚未购买！');
    else if (record.daycnt < day) GG.UserTips.InfoTip(`登录第${day}天可领取`);
    else GG.RechargeModel.sendGetReward(tier.id, this._entry + 1);
  }

  /** Offers of the day are tried first, then the usual list. */
  private _buy(): void {
    if (!NewActivityJumpAssist.JumpToWin(ViewIndexDef.TYPE_4025, false)) GameRechargeUtil.GotoMain();
    GG.ViewManager.close('NewRechargeAwardPanel');
  }

  /** Puts on the frame of the last gift automatically, until the first day's rewards were taken. */
  private _wearFrame(): void {
    const [first] = RechargeModel.GetFirstRechargeList();
    const record = first && GG.RechargeModel.GetLoginRewardDataById(first.id);
    const frame = GG.Config.ChangeAvatarConfig?.[headFrame];
    if (!record || !frame || !GG.RechargeModel.IsFinishFirstRecharged() || BitUtil.Has(record.reward, 1)) return;
    GG.PlayerInfoModel.sendChangeHead(frame.id);
  }
}

export class NewRechargeThirtyPanel extends NewRechargeAnyPanel {
  static override NAME = '30元赠礼';
  static override TAG = TagType.ShouChongThirty;
  protected override readonly rank = 1;
  protected override readonly picture = 'ui_sc_30zlbg01';
}

export class NewRechargeMaxPanel extends NewRechargeAnyPanel {
  static override NAME = '100元赠礼';
  static override TAG = TagType.ShouChongMax;
  protected override readonly rank = 2;
  protected override readonly picture = 'ui_sc_100zlbg01';
}

export class NewRecharge200Panel extends NewRechargeAnyPanel {
  static override NAME = '200元赠礼';
  static override TAG = TagType.ShouChong200;
  protected override readonly rank = 3;
  protected override readonly picture = 'ui_sc_200zlbg01';
}
