/*
 * Shows one chapter of the guild's bosses at a time and lets the player fight, sweep, buy fights,
 * strengthen the guild or call it together. `_index` is the chapter looked at and `_present` the
 * one the guild had reached at the last turn; every choice goes through `_choose`, which asks the
 * server for the chapter and has `_refresh` draw it from `GG.GangModel`. Buttons either act on the
 * model directly or pass through `ChiefOrders`, which asks the player first and reports purchases
 * when the server's news arrive.
 */
import { MonsterDataManager } from '../../../battle/records/MonsterDataManager';
import { monsterHead } from '../../../battle/records/monsterHead';
import { rowsOf } from '../../../config/tables';
import { MessageDef } from '../../../core/events/MessageDef';
import { CommonUtils } from '../../../core/helpers/CommonUtils';
import { GG } from '../../../core/registry/GG';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { DateUtils } from '../../../core/time/DateUtils';
import { GameServer } from '../../../core/time/GameServer';
import type { DisplayObject } from '../../../engine/display/DisplayObject';
import type { ListItemEvent } from '../../../engine/ui/events';
import { skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { BaseView } from '../../../ui/framework/BaseView';
import { HelpType } from '../../../ui/framework/HelpType';
import { WindowBgType } from '../../../ui/framework/WindowBgType';
import { Color } from '../../../ui/widgets/Color';
import { ListLRBtnCtrl } from '../../../ui/widgets/lists/ListLRBtnCtrl';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { GangConst } from '../../GangConst';
import { buyable, ChiefOrders } from '../ChiefOrders';
import { chapterWidth, openIndex } from './GangBossItemPanel';
import { fullLife, GangBossSkin } from './GangBossSkin';

/** Chapter by chapter, the members of a guild bring its bosses down together. */
export class GangBossPanel extends skinned(BaseView, GangBossSkin) {
  static override NAME = '联盟首领';
  static override TITLE = '联盟';
  static override ICON = 'sl_lmsl';
  static override TAG = TagType.GangBoss;
  static override HELP = HelpType.LMSL;
  static override BG = WindowBgType.BG2;

  /** The place of the chapter that is shown. */
  private _index = 0;
  /** The place of the chapter that was fought for when the page last turned. */
  private _present = 0;
  /**
   * Holds the purchase that still waits for the server, so the observer and the buttons must use
   * the same instance.
   */
  private _orders = new ChiefOrders();
  private _arrows: ListLRBtnCtrl | undefined;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this._arrows = new ListLRBtnCtrl(this.BossList, this.Left, this.Right, chapterWidth);
    this.adHPBar.maximum = fullLife;
    // The life is told in hundredths of a percent: 5,000 reads as 50%.
    this.adHPBar.labelFunction = (value) => `${value / 100}%`;
    for (const link of [this.detail, this.RankInfo, this.RewardInfo]) UIHelper.SetLinkStyleLabel(link);
  }

  override OnOpen(): void {
    // A new instance forgets a purchase left pending from an earlier opening, so its toast or
    // sweep cannot turn up now.
    this._orders = new ChiefOrders();
    this.observe(MessageDef.GANG_UPDATE_NEW_GANG_BOSS, () => this._orders.check());
    this.observe(MessageDef.GANG_UPDATE_NEW_GANG_BOSSLIST, this._followPresent);
    this.AddTimer(1000, 0, this._countDown);
    this.AddItemClick(this.BossList, ({ itemIndex }: ListItemEvent) => this._tapChapter(itemIndex));
    this._listenToButtons();
    this.BossList.dataProvider = rowsOf(GG.Config.GuildChiefChapterConfig);
    // No row has this place, so `_choose` takes the present chapter as new and asks for its data
    // even if it was shown before. The rows must be set by now, since `_turnToPresent` counts
    // them.
    this._index = -1;
    this._turnToPresent();
  }

  GetGuideTarget(): Record<number, DisplayObject> {
    return { 1: this.goBtn };
  }

  /**
   * Tables, requests and the model's maps go by chapter, counted from 1, while the list counts
   * from 0.
   */
  private get _chapter(): number {
    return this._index + 1;
  }

  /**
   * Undefined if the table has no such chapter; `_refresh` then treats it as won and `_showBoss`
   * leaves out name and head.
   */
  private get _boss() {
    const row = GG.Config.GuildChiefChapterConfig[this._chapter];
    return row && MonsterDataManager.ins().GetMonInfo(row.bossid);
  }

  private _listenToButtons(): void {
    // Reads the chapter at the tap, not when the listener is added, so it follows the page.
    const showRewards = () => GG.ViewManager.open('GuildNewBossAwardsPanel', this._chapter);
    this.AddClick(this.RankInfo, showRewards);
    this.AddClick(this.RewardInfo, showRewards);
    this.AddClick(this.detail, () => GG.ViewManager.open('GuildNewBossRankPanel', this._chapter));
    this.AddClick(this.goBtn, this._fight);
    this.AddClick(this.sdBtn, this._sweep);
    this.AddClick(this.Add, () => this._orders.buy());
    this.AddClick(this.SkillGroup, () => this._orders.strengthen());
    this.AddClick(this.haojiao, this._call);
  }

  // Chapters

  /** The same news tells of buffs and calls: they leave the player with the chapter that he looks at. */
  private _followPresent(): void {
    if (openIndex() !== this._present) this._turnToPresent();
  }

  /** After the last chapter the first one comes again. */
  private _turnToPresent(): void {
    // Keeps the place even where it lies past the last row. With 20 rows and place 20 the page
    // shows row 0, yet later news with the same place do not turn it again.
    this._present = openIndex();
    this._choose(this._present < this.BossList.numElements ? this._present : 0);
    // The list has to be laid out before it is scrolled to the chosen row and the arrows are
    // refreshed.
    this.BossList.validateNow();
    UIHelper.SetScrollHIndex(this.BossList, this._index);
    this._arrows?.OnRefresh();
  }

  private _tapChapter(index: number): void {
    // With the guild at place 2, rows 0 to 2 can be chosen and row 3 only gives the hint.
    if (index <= openIndex()) this._choose(index);
    else GG.UserTips.showTips('通关上一章开启');
    // After a refused tap this puts the selection back on the chapter that is still shown.
    this.BossList.selectedIndex = this._index;
  }

  private _choose(index: number): void {
    // Has to be compared before the next line overwrites `_index`; choosing the same chapter again
    // starts no new requests.
    const isNew = index !== this._index;
    this._index = this.BossList.selectedIndex = index;
    if (isNew) this.askEveryMinute(() => GG.GangModel.GetGangBossInfo(this._chapter));
    // Comes after `_index` is set, because all that `_refresh` draws depends on it.
    this.follow(this._refresh);
  }

  // The chosen chapter

  private _refresh(): void {
    const row = GG.Config.GuildChiefChapterConfig[this._chapter];
    const isWon = this._index < openIndex() || !this._boss;
    this.killed.visible = isWon;
    this.gpAD.visible = this.haojiao.visible = this.timesG.visible = !isWon;
    this.KillRewardList.dataProvider = GG.Config.GuildChiefBaseConfig.killrewards;
    this.HurtRewardList.dataProvider = row?.reward ?? [];
    this._showButtons();
    this._showBoss();
    this._showBuff();
    this._showBest();
  }

  /** Without fights left the buttons are grey, but a tap still explains why. */
  private _showButtons(): void {
    const { GangBossLeftCount: left, GangBossNow, GangBossValue } = GG.GangModel;
    const isWon = this._index < openIndex();
    this.goBtn.enabled = !isWon;
    // A sweep repeats the damage of the last fight, so there must be some, and it must have been
    // dealt to the boss of this very chapter.
    this.sdBtn.enabled = !isWon && GangBossValue > 0 && GangBossNow === this._chapter;
    this.TzTimes.text = String(left);
    this.SdTimes.text = String(buyable());
    // With no fight left but 2 to buy, the buttons keep their colour, since a tap then offers a
    // purchase.
    const isOver = left <= 0 && buyable() <= 0;
    for (const button of [this.goBtn, this.sdBtn]) {
      button.filters = isOver || !button.enabled ? Color.grayFilters : null;
    }
  }

  private _showBoss(): void {
    const { _boss: boss } = this;
    // Both a missing entry and a 0 show a full bar.
    this.adHPBar.value = GG.GangModel.GangBossRankHpList.get(this._chapter) || fullLife;
    if (!boss) return;
    this.adNameLabel.text = boss.name;
    this.adIconImage.source = monsterHead(boss);
    this.petShowPanel.SetUpdateAvatarId(boss.actionid);
  }

  /** The buff may end while the window is open. */
  private _countDown(): void {
    // Written to the model and not just to the page, because `strengthen` takes its price text,
    // gain and step from `buffCnt` and must begin again at the first step.
    if (GG.GangModel.GangBossBuffTime <= GameServer.serverTime) GG.GangModel.buffCnt = 0;
    this._showBuff();
  }

  private _showBuff(): void {
    const left = GG.GangModel.GangBossBuffTime - GameServer.serverTime;
    // Checks the time itself, so an expired buff is not shown even before the timer has cleared
    // it.
    const buffCnt = left > 0 ? GG.GangModel.buffCnt : 0;
    // Steps count from 1 and the table from 0: step 2 reads `buffup[1]`, whereas `strengthen`
    // reads `buffup[2]` for the step to come.
    const percent = buffCnt ? (GG.Config.GuildChiefBaseConfig.buffup[buffCnt - 1] ?? 0) : 0;
    // The time left is in seconds, and the formatter gets milliseconds.
    const time = buffCnt ? `|C:0x0fc06&T:(${DateUtils.format_16(1000 * left)}后失效)|` : '';
    this.SkillDes.textFlow = TextFlowMaker.generateTextFlow(`全联盟成员攻击力+${percent}%${time}`);
    this.Act.visible = !buffCnt;
    this.imgSkill.filters = buffCnt ? null : Color.grayFilters;
  }

  private _showBest(): void {
    const best = GG.GangModel.GangBossRankTopList.get(this._chapter) ?? [];
    const places = [
      [this.Name0, this.Hurt0],
      [this.Name1, this.Hurt1],
      [this.Name2, this.Hurt2],
    ] as const;
    for (const [place, [name, hurt]] of places.entries()) {
      // Fewer than three members may have fought; a free place gets the placeholder and no damage.
      const member = best[place];
      name.text = member?.name ?? '虚位以待';
      hurt.text = member ? `${CommonUtils.overLengthTwo(member.damage ?? 0)}伤害` : '';
    }
  }

  // Buttons

  /** Whether there is a fight left; otherwise another one is offered, if there is one. */
  private _hasFight(offer: () => void): boolean {
    if (GG.GangModel.GangBossLeftCount > 0) return true;
    if (buyable() > 0) offer();
    else GG.UserTips.InfoTip('挑战次数不足');
    // False even when a purchase was offered: the answer comes later, so the caller must not go on
    // now.
    return false;
  }

  private _fight(): void {
    // Buying here only adds a fight, and the player has to tap again to start it.
    if (GG.UserFb.IsFighting()) GG.UserTips.ErrorTip('在副本中');
    else if (this._hasFight(() => this._orders.buy())) GG.GangModel.GangBossFight(this._chapter);
  }

  private _sweep(): void {
    const { _chapter: chapter } = this;
    // Unlike in `_fight`, the purchase carries the sweep with it, which follows once the server
    // has confirmed the new count.
    if (this._hasFight(() => this._orders.buyAndSweep(chapter))) this._orders.sweep(chapter);
  }

  private _call(): void {
    // Ordinary members are turned away before any question about the price.
    if (GG.GangModel.myGangInfo.mOffice === GangConst.MEMBER_OFFICE) {
      GG.UserTips.showTips('只有盟主、副盟主才可发出集结号角');
    } else this._orders.call(this._chapter, this._boss?.name ?? '');
  }
}
