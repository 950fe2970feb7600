/*
 * Shows the fund of the life card: its total worth, how far the player's recharges reach towards
 * its price, and the rewards by level. OnOpen binds one collection to the list, and _refresh
 * refills it and derives the totals, labels and red points from the same rows. The buttons only
 * send requests or open other views; what they change becomes visible when _refresh runs again.
 * Claiming reads that collection too, so it works on the states of the last refresh.
 */
import { rowsOf } from '../../../config/tables';
import { Checker } from '../../../core/checks/Checker';
import { GG } from '../../../core/registry/GG';
import { DateUtils } from '../../../core/time/DateUtils';
import { GameServer } from '../../../core/time/GameServer';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection';
import { group, row } from '../../../engine/ui/Group';
import { progressBar } from '../../../engine/ui/ProgressBar';
import { image, label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { BaseView } from '../../../ui/framework/BaseView';
import { dottedButton } from '../../../ui/widgets/small/dottedButtons';
import { panel } from '../../../ui/widgets/small/panel';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { GameRechargeUtil } from '../../GameRechargeUtil';
import { type FundReward, FundState, listFund, sumFund } from '../funds/fundRewards';
import { fundPageSkin, fundRows } from '../funds/ui/fundPage';
import { FuliLifeItem } from './FuliLifeItem';

const line = { look: 'body', wordWrap: false } as const;

const FuliLifelongCardSkin = fundPageSkin(
  'FuliLifelongCardSkin',
  'ui_zsk_banner',
  row(
    { x: 44, y: 196, gap: 8, align: 'center' },
    label({ text: '总价值', ...line }),
    label('All', { look: 'title', wordWrap: false }),
  ),
  row('TG', { x: 44, y: 246, gap: 8 }, label({ text: '剩余时间', ...line }), label('Time', line)),
  panel(
    { x: 12, y: 308, width: 696, height: 150 },
    row({ x: 24, y: 18, gap: 10 }, label('desc', line), label('LeftNum', line)),
    label({ text: '累计充值（元）', x: 24, y: 62, look: 'note' }),
    progressBar('probar', { x: 24, y: 98, width: 280, height: 28 }),
    label('probarValue', { look: 'number', x: 320, y: 98, wordWrap: false }),
    group('NotAct', { x: 512, y: 12, width: 170, height: 62 }, dottedButton('rechargeBtn', { width: 170, height: 62 })),
    image('Active', { source: 'ui_yk_shengxiao', x: 530, y: 16, width: 130, height: 50 }),
    dottedButton('btnOnKey', { label: '一键领取', x: 512, y: 80, width: 170, height: 62 }),
  ),
  fundRows(FuliLifeItem, 468),
);

/** The card for life: free for whoever has recharged enough, it pays at the levels that he reaches. */
export class FuliLifelongCardPanel extends skinned(BaseView, FuliLifelongCardSkin) {
  static override TITLE = '福利';
  static override NAME = '终身卡';
  static override ICON = 'dz_jj';
  static override TAG = TagType.LifeLong;
  /**
   * The list is bound to this one collection on opening, so its contents are replaced and the
   * collection itself stays the same.
   */
  private readonly _rewards = new ArrayCollection<FundReward>();

  /** It is not offered any more. */
  static IsShowTar = (): boolean => false;

  /**
   * Without the config the price is 0, and a recharge total of 0 then already counts as paid.
   */
  private get _price(): number {
    return GG.Config.WelfareBaseConfig?.lifecardrecharge ?? 0;
  }

  private get _isPaid(): boolean {
    return GG.RechargeModel.totalRechargeMoney >= this._price;
  }

  override OnOpen(): void {
    this.list.dataProvider = this._rewards;
    // The bar's own label is hidden because probarValue writes the amounts beside it.
    this.probar.labelDisplay!.visible = false;
    // The button has two jobs, chosen at the moment of the tap by the same _isPaid that gives it
    // its label in _refresh.
    this.AddClick(this.rechargeBtn, () => (this._isPaid ? GG.FuliModel.sendAcForeveryCard() : GameRechargeUtil.Open()));
    this.AddClick(this.btnOnKey, this._takeAll);
    this.AddLoopTimer(1000, this._countDown);
    this.follow(this._refresh);
  }

  private _countDown(): void {
    // The second entry of the setting is used, and one less is passed on: an entry of 7 asks
    // leftTime for 6.
    const [, lastDay = 0] = GG.Config.WelfareBaseConfig?.maillifetime ?? [];
    const left = GG.FuliModel.leftTime('24:00:00', lastDay - 1) - GameServer.serverTimeMilli;
    // Once the time is over the row disappears, and the formatter gets 0 instead of a negative
    // number.
    this.TG.visible = left > 0;
    this.Time.text = DateUtils.format_12(Math.max(0, left), 4);
  }

  private _refresh(): void {
    const { lifelongreward, FuliData } = GG.FuliModel;
    const rows = rowsOf(GG.Config.LifeLongRewardConfig);
    const rewards = listFund(rows, GG.actorModel.level, lifelongreward);
    this._rewards.replaceAll(rewards);
    const { taken, total } = sumFund(rewards);
    // Counts the rows up to the player's level, whether claimed or not. With rows at levels 50,
    // 100 and 150, a player of level 120 has the first two counted, while total covers all three.
    const reached = sumFund(rewards.filter(({ level }) => level <= GG.actorModel.level)).total;
    const isActive = Boolean(FuliData.lifelong);
    // Rounds down to full thousands and writes the zeros as text: 128900 becomes "128,000", and
    // anything from 0 to 999 becomes "0,000".
    this.All.text = `${Math.floor(total / 1000)},000`;
    this.desc.text = isActive ? '已领取基金' : '可领取基金';
    // An active card shows what was already taken; before that, the number shows what the player's
    // level would open at once.
    this.LeftNum.text = String(isActive ? taken : reached);
    this.Active.visible = isActive;
    this.NotAct.visible = !isActive;
    this.rechargeBtn.label = this._isPaid ? '激活' : '充值';
    // Being paid is enough of a condition here, since the whole NotAct group with this button is
    // hidden once the card is active.
    this.rechargeBtn.redPoint.visible = this._isPaid;
    this.btnOnKey.redPoint.visible = rewards.some(({ state }) => state === FundState.Claimable);
    // The condition also holds for an empty list, because every is true when there is nothing to
    // test.
    UIHelper.SetGrayFilter(
      this.btnOnKey,
      rewards.every(({ state }) => state === FundState.Taken),
    );
    this._showPaid();
  }

  private _showPaid(): void {
    // Capped at the price, so a player who recharged 150 towards 100 reads "100/100" and the bar
    // stays within its maximum.
    const paid = Math.min(GG.RechargeModel.totalRechargeMoney, this._price);
    this.probar.maximum = this._price;
    this.probar.value = paid;
    this.probarValue.text = `${paid}/${this._price}`;
  }

  /** Starts the card first, if it can be had. */
  private _takeAll(): void {
    // An active card claims at once, a paid one is activated before it claims, and an unpaid one
    // only brings up the question about recharging.
    if (GG.FuliModel.FuliData.lifelong) this._claimAll();
    else if (this._isPaid) {
      GG.FuliModel.sendAcForeveryCard();
      // The activation request goes out first and the claims follow once, 100 ms later. _claimAll
      // then reads the rows as they are at that time, not as they were at the tap.
      this.AddTimer(100, 1, this._claimAll);
    } else Checker.YunbaoTip('您的累计充值金额不足，\n是否前往充值？');
  }

  private _claimAll(): void {
    const waiting = this._rewards.source.filter(({ state }) => state === FundState.Claimable);
    const isLeft = this._rewards.source.some(({ state }) => state === FundState.Ahead);
    // Each claimable row needs a request of its own. A hint appears only if none was waiting, and
    // isLeft decides whether it speaks of a level still to be reached or of nothing left to take.
    for (const { index } of waiting) GG.FuliModel.sendGetLife(index);
    if (waiting.length) return;
    GG.UserTips.InfoTip(isLeft ? '您的等级不足请等级达标后再领取' : '没有奖励可领取');
  }
}
