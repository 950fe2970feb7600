/*
 * Lays out the arena's page and turns its clicks into requests. What it shows is read from
 * `GG.Arena`, which keeps the server's replies; the `_show` methods that draw it are handed to
 * `follow` on opening. A challenge goes from a slot through `_challenge` to the server. A purchase
 * runs from `_offerMore` through the question to the player into `_buy`, and comes back to
 * `_bought` as a message.
 */
import { askToPay } from '../../../core/checks/askToPay';
import { Checker } from '../../../core/checks/Checker';
import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { MessageDef } from '../../../core/events/MessageDef';
import { MoneyConst } from '../../../core/money/MoneyConst';
import { GG } from '../../../core/registry/GG';
import { StringUtils } from '../../../core/text/StringUtils';
import { GameServer } from '../../../core/time/GameServer';
import type { DisplayObject } from '../../../engine/display/DisplayObject';
import { button } from '../../../engine/ui/Button';
import { group, row } from '../../../engine/ui/Group';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import type { Sproto } from '../../../net/schema';
import { TagType } from '../../../redpoint/constants/TagType';
import { isFighting } from '../../../shared/dungeons/dungeonFights';
import { BaseView } from '../../../ui/framework/BaseView';
import { inMiddle } from '../../../ui/framework/growing';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { ViewIndexDef } from '../../../ui/navigation/constants/ViewIndexDef';
import { Color } from '../../../ui/widgets/Color';
import { consumeTwoLabel } from '../../../ui/widgets/price/ConsumeTwoLabel';
import { entryButton } from '../../../ui/widgets/small/dottedButtons';
import { panel } from '../../../ui/widgets/small/panel';
import { DurationLabel, durationLabel } from '../../../ui/widgets/timing/DurationLabel';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { type ArenaRoleItem, arenaRoleItem } from './ArenaRoleItem';
import { arenaGround } from './arenaGround';

const [slots, columns] = [9, 3];
/** The first ones are only looked at. */
const firstOpponent = 3;
/**
 * Counted from 0, so this is the last slot of the second row. It has to be `firstOpponent` or
 * more, since the slots before that get no click.
 */
const guided = 5;

const line = { wordWrap: false } as const;
/**
 * Slots fill row by row: number 4 stands in column 1 of row 1, at x 8 + 240 = 248 and y 248.
 */
const slot = (_: unknown, at: number) =>
  arenaRoleItem({ name: `role${at}`, x: 8 + 240 * (at % columns), y: 248 * Math.floor(at / columns) });

/**
 * The names given to the parts are the fields by which the class below reaches them, such as
 * `showGp` or `buyBtn`, so the two have to be renamed together.
 */
const ArenaInfoSkin = pageSkin(
  'ArenaInfoSkin',
  ...inMiddle(
    0,
    745,
    arenaGround,
    group('showGp', { x: 0, y: 4, width: 720, height: 740 }, ...Array.from({ length: slots }, slot)),
    row(
      { horizontalCenter: 0, y: 752, gap: 40 },
      entryButton('rankBtn', { icon: 'ui_jjc_paihang', label: '排行奖励' }),
      entryButton('mallBtn', { icon: 'ui_jjc_shangdian', label: '竞技商店' }),
      entryButton('arenaRecord', { icon: 'ui_jjc_jilu', label: '挑战记录' }),
      entryButton('changeChengleBtn', { icon: 'ui_jjc_shuaxin', label: '换一批' }),
    ),
    panel(
      { x: 12, y: 862, width: 696, height: 196 },
      label('myRank', { look: 'heading', x: 24, y: 20, ...line }),
      label('myPower', { look: 'heading', right: 24, y: 20, ...line }),
      row(
        { x: 24, y: 62, height: 48, gap: 4, align: 'center' },
        label('myReward', line),
        consumeTwoLabel('consumeLabel'),
      ),
      label('labTipsTime', { look: 'note', right: 24, y: 76, ...line }),
      row(
        { x: 24, y: 124, height: 56, gap: 14, align: 'center' },
        label({ text: '挑战次数：', ...line }),
        label('countTxt', { look: 'heading', ...line }),
        durationLabel('timeTxt', { visible: false }),
      ),
      button('buyBtn', { label: '购买次数', skinName: 'BlueButtonSkin', right: 24, y: 122, width: 170, height: 60 }),
    ),
  ),
);

const yellow = (value: number | string): string => StringUtils.addColor(value, Color.YellowColor);

/** The arena of the player's server: whom he can challenge, and what his place is worth. */
export class ArenaInfoPanel extends skinned(BaseView, ArenaInfoSkin) {
  static override NAME = '竞技场';
  static override TITLE = '竞技';
  static override ICON = 'jj_jjc';
  static override TAG = TagType.ArenaOne;
  static override OPENID = DeblockingType.TYPE_42;
  static override SCREEN_FULL = true;

  /**
   * The cast holds only while `showGp` contains nothing but slots. Their order is also the order
   * in which the opponents are dealt out.
   */
  private get _slots(): ArenaRoleItem[] {
    return this.showGp.children as ArenaRoleItem[];
  }

  /**
   * Purchases still open today. Until the info has come, none count as made. Callers test for 0 or
   * less, as the limit may be smaller than what was bought.
   */
  private get _mayBuy(): number {
    return GG.Arena.getVipBuyCount() - (GG.Arena.arenaInfoRsp?.buycount ?? 0);
  }

  override OnOpen(): void {
    // The place is read at the click and not here, because the same slot shows somebody else after
    // a refresh.
    for (const item of this._slots.slice(firstOpponent)) this.AddClick(item, () => this._challenge(item.getRank()));
    this.AddClick(this.rankBtn, () => GG.ViewManager.open('ArenaNewRankWin'));
    this.AddClick(this.mallBtn, () => GG.ViewManager.Guide(ViewIndexDef.TYPE_1101));
    this.AddClick(this.arenaRecord, () => GG.ViewManager.open('ArenaRecordPanle'));
    // This fetches the whole info, so the place, the counts and the goals are renewed along with
    // the opponents.
    this.AddClick(this.changeChengleBtn, () => GG.Arena.sendArenaData());
    this.AddClick(this.buyBtn, this._offerMore);
    this.observe(MessageDef.ARENA_BUY_RESULT, this._bought);
    this.labTipsTime.text = `每天${GG.Config.ArenaConfig.rewardHour}点结算`;
    // Info before records: its reply notes when the place was told, and the latest battle replaces
    // that place only if it is not older.
    GG.Arena.sendArenaData();
    GG.Arena.sendArenaRecord();
    for (const show of [this._showOpponents, this._showPlace, this._showCount, this._showPower]) this.follow(show);
  }

  GetGuideTarget(): Record<number, DisplayObject | undefined> {
    return { 1: this._slots[guided] };
  }

  private _say(text: typeof this.myPower, caption: string, value: number): void {
    text.textFlow = [{ text: caption }, { text: String(value), style: { color: Color.YellowColor } }];
  }

  private _showPower(): void {
    this._say(this.myPower, '当前战力：', GG.actorModel.power);
  }

  private _showOpponents(): void {
    const targets = GG.Arena.GetChallengeList();
    // Every slot is updated, even past the end of the list. With seven targets, slots 7 and 8 get
    // `undefined` instead of keeping whom they showed before.
    for (const [index, item] of this._slots.entries()) item.updateData(targets[index], index);
  }

  private _showPlace(): void {
    const { Arena } = GG;
    this._say(this.myRank, '我的排名：', Arena.myRank);
    // A place outside the bands, such as 0, yields an empty list. The caption then says that there
    // is no reward, and the amounts are hidden.
    const rewards = Arena.GetMyRewards(Arena.myRank, GG.Config.ArenaRankRewardConfig);
    this.myReward.text = rewards.length ? '奖励：' : '奖励：无';
    UIHelper.SetVisible(this.consumeLabel, rewards.length > 0);
    this.consumeLabel.Set(rewards, true);
  }

  private _showCount(): void {
    const { surpPKCount, recoverTime } = GG.Arena;
    const most = GG.Arena.getPKCount();
    this.countTxt.text = `${surpPKCount}/${most}`;
    // The clock runs only while a challenge is missing and the time of its return lies ahead. With
    // 7 of 10 left and the return in 300 seconds it shows; with 10 of 10, or a `recoverTime` of 0,
    // it is stopped.
    this.timeTxt.visible = surpPKCount < most && recoverTime > GameServer.serverTime;
    if (this.timeTxt.visible) this.timeTxt.SetEndTime(recoverTime, DurationLabel.TIMETEXT_TYPE_CLOCK);
    else this.timeTxt.Stop();
    // Goals by place and goals of the week share the one dot on this button.
    this.rankBtn.redPoint.visible = GG.Arena.IsReachReward() || GG.Arena.IsWeekReachReward();
  }

  /**
   * Sends the place and not the player. If that is refused, `Arena` fetches the info again, which
   * brings the current opponents. During a fight the click is dropped without a word.
   */
  private _challenge(place: number): void {
    if (!place) return;
    if (GG.Arena.surpPKCount <= 0) GG.UserTips.InfoTip('挑战次数不足');
    else if (!isFighting()) GG.Arena.sendArenaChallenge(place);
  }

  /**
   * Asks even when nothing can be bought, since the text itself tells how many purchases are left.
   * The limits are checked in `_buy`, after the player has agreed, because counts and ingots may
   * have changed while the question stood open.
   */
  private _offerMore(): void {
    const { Arena, actorModel } = GG;
    const price = `是否消耗${yellow(Arena.getPKCountBuy())}元宝购买${yellow(Arena.getAddPKCount())}次挑战机会？`;
    const left = `剩余购买次数：${yellow(this._mayBuy)}`;
    const daily = `VIP${actorModel.vipLv}每天可购买${yellow(Arena.getVipBuyCount())}次`;
    askToPay({ text: `${price}\n${left}\n\n${daily}`, onConfirm: () => this._buy(), canRefuse: true });
  }

  /**
   * The first obstacle decides the message: no purchases left, then too few ingots, then no room.
   * At 10 of 10 the purchase is turned down; at 9 of 10 it goes through, however many challenges
   * it adds.
   */
  private _buy(): void {
    const { Arena, actorModel } = GG;
    if (this._mayBuy <= 0) GG.UserTips.InfoTip('您的购买次数不足');
    else if (actorModel.GetNum(MoneyConst.yuanbao) < Arena.getPKCountBuy()) Checker.YunbaoTip();
    else if (Arena.surpPKCount >= Arena.getPKCount()) GG.UserTips.InfoTip('次数已满，无需购买');
    else Arena.sendArenaBuyCount();
  }

  /**
   * On success nothing is left to do, as `Arena` has stored the new counts before it sends the
   * message. A refusal, or no reply at all, carries no reason that is read here: with purchases
   * used up the player is told so, otherwise he gets the tip about ingots.
   */
  private _bought(reply: Sproto['cs_buy_pk_response'] | undefined): void {
    if (reply?.ret) return;
    if (this._mayBuy <= 0) GG.UserTips.InfoTip('购买剩余次数不足，购买失败！');
    else Checker.YunbaoTip();
  }
}
