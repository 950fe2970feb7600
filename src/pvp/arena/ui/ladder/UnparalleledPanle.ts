/*
 * Runs the ladder page, from the player's standing to the start of his next match. Opening
 * subscribes to ladder news, asks for the current state and sets up automatic matching; the page
 * is then drawn from GG.Arena. A match, asked for by tap or by the auto check box, comes back as
 * an event that opens the countdown view, and the end of that countdown asks for the battle.
 * Buying more matches is a side path with its own question and checks.
 */
import { FightType } from '../../../../battle/constants/FightType';
import { askToPay } from '../../../../core/checks/askToPay';
import { Checker } from '../../../../core/checks/Checker';
import { DeblockingType } from '../../../../core/deblocking/DeblockingType';
import { MessageDef } from '../../../../core/events/MessageDef';
import { GG } from '../../../../core/registry/GG';
import { StringUtils } from '../../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../../core/text/TextFlowMaker';
import { button } from '../../../../engine/ui/Button';
import { column, group, row } from '../../../../engine/ui/Group';
import { progressBar } from '../../../../engine/ui/ProgressBar';
import { image, label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { mayFight } from '../../../../fight/mayFight';
import { TagType } from '../../../../redpoint/constants/TagType';
import { UserVip } from '../../../../shared/player/UserVip';
import { UnparallelUiutl } from '../../../../shared/ranks/UnparallelUiutl';
import { BaseView } from '../../../../ui/framework/BaseView';
import { inMiddle } from '../../../../ui/framework/growing';
import { HelpType } from '../../../../ui/framework/HelpType';
import { pageSkin } from '../../../../ui/framework/pageSkin';
import { Color } from '../../../../ui/widgets/Color';
import { panel } from '../../../../ui/widgets/small/panel';
import { autoDoCheckBox } from '../../../../ui/widgets/timing/AutoDoCheckBox';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import { LadderRequest } from '../../SeasonLadder';
import { arenaGround } from '../arenaGround';
import { tierIcon } from './tierIcon';

const line = { wordWrap: false } as const;
const middle = { horizontalCenter: 0 } as const;

const UnparalleledSkin = pageSkin(
  'UnparalleledSkin',
  ...inMiddle(
    0,
    730,
    arenaGround,
    image('rankIcon', { ...middle, y: 70, width: 330, height: 330 }),
    column(
      'gpPhase',
      { ...middle, y: 420, gap: 20, align: 'center' },
      row({ gap: 14, align: 'center' }, image('imgGrad', { height: 56 }), image('imgStage', { height: 56 })),
      progressBar('phaseExpBar', { width: 440, height: 32 }),
    ),
    column(
      'gpKing',
      { ...middle, y: 420, gap: 14, align: 'center', visible: false },
      image('imgGradKing', { height: 56 }),
      label('nowKingRank', { look: 'heading', ...line }),
      label('scoreRank', { size: 22, ...line }),
    ),
    panel(
      { x: 60, y: 590, width: 600, height: 130 },
      label('tipText', { left: 24, right: 24, verticalCenter: 0, textAlign: 'center', lineSpacing: 10 }),
    ),
    button('seasonReward', { label: '赛季奖励', skinName: 'BlueButtonSkin', x: 60, y: 740, width: 180, height: 60 }),
    label('record', { text: '战斗记录', size: 22, right: 60, y: 742, height: 56, verticalAlign: 'middle', ...line }),
    panel(
      { x: 12, y: 820, width: 696, height: 238 },
      group(
        { left: 24, right: 24, y: 16, height: 60 },
        row(
          { left: 0, verticalCenter: 0, gap: 4, align: 'center' },
          label({ text: '剩余匹配次数：', ...line }),
          label('countTxt', { look: 'heading', ...line }),
        ),
        button('buyBtn', { label: '购买次数', skinName: 'BlueButtonSkin', right: 0, width: 170, height: 60 }),
      ),
      button('btnMatch', { ...middle, y: 92, width: 260, height: 76 }),
      autoDoCheckBox('autoCheck', { ...middle, y: 182 }),
    ),
  ),
);

/**
 * The %d takes the seconds left, so the second text counts down from autoSeconds.
 */
const autoTexts = ['自动匹配', '%ds后自动匹配'] as const;
const autoSeconds = 3;

const yellow = (value: number | string): string => StringUtils.addColor(value, Color.YellowColor);

/** The ladder of the season: how far the player is, and the way to his next match. */
export class UnparalleledPanle extends skinned(BaseView, UnparalleledSkin) {
  static override NAME = '无双争霸';
  static override TITLE = '竞技';
  static override ICON = 'jj_wszb';
  static override TAG = TagType.Unparalleled;
  static override HELP = HelpType.WSZB;
  static override OPENID = DeblockingType.TYPE_61;
  static override SCREEN_FULL = true;

  /** An opponent was found, and the battle has not been asked for yet. */
  private _IsMathSuccess = false;

  /**
   * Read anew from the ladder state on each use, so the label and the checks can't disagree.
   */
  private get nowMateCount(): number {
    return GG.Arena.getWSZBSurpCount();
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    UIHelper.SetLinkStyleLabel(this.record, '战斗记录');
    this.tipText.textFlow = TextFlowMaker.generateTextFlow(GG.Config.OverlordBaseConfig?.timetext);
  }

  override OnOpen(): void {
    // Subscribed before the requests below are sent, so their answers find a listener.
    this.observe(MessageDef.ZHENG_BA_BASE_INFO, this._checkAuto);
    this.observe(MessageDef.ZHENG_BA_MATE, this._showMatch);
    this.AddClick(this.scoreRank, () => GG.ViewManager.open('UnparalleledScoreRankWin'));
    this.AddClick(this.record, () => GG.ViewManager.open('UnparallelRecordPanle'));
    this.AddClick(this.seasonReward, () => GG.ViewManager.open('UnparalleledRankMainWin'));
    this.AddClick(this.btnMatch, this._match);
    this.AddClick(this.buyBtn, this._offerMore);
    GG.Arena.sendGetZhengBaOP(LadderRequest.OwnRank);
    GG.Arena.sendGetZhengBa();
    // The check box must know its callbacks before _checkAuto may start it.
    this.autoCheck.SetInfo(FightType.ArenaKing, autoSeconds, this._autoMatch, this._countMatches, this, autoTexts);
    // The ladder state may be there from an earlier visit, so this doesn't wait for the answer. If
    // it isn't, the observer above tries again when the news comes.
    this._checkAuto();
    this.follow(this._show);
  }

  override OnClose(): void {
    // Otherwise a running countdown could ask for a match after the page has been closed.
    this.autoCheck.Stop();
  }

  private _show(): void {
    const { zhanBaBaseInfo: info, wszbIsOpen } = GG.Arena;
    // Before the first answer there is nothing to draw, and the page stays as the skin made it.
    if (!info) return;
    this._showStage(info.stage ?? 0, info.score ?? 0);
    this.countTxt.textFlow = [{ text: `${this.nowMateCount}次`, style: { color: Color.GreenColor } }];
    this.btnMatch.label = wszbIsOpen ? '开始匹配' : '未开始';
    this.autoCheck.visible = wszbIsOpen;
  }

  private _checkAuto(): void {
    // Automatic matching needs both the player's state and an open ladder.
    if (GG.Arena.zhanBaBaseInfo && GG.Arena.wszbIsOpen) this.autoCheck.CheckAuto();
  }

  /** The score on the way to the next stage, or the place among the best. */
  private _showStage(stage: number, score: number): void {
    const { lastStage } = GG.Arena;
    const place = GG.Arena.IsWSZBKingGrade();
    // Held at lastStage so that the top stage still finds an entry: with a lastStage of 20, stage
    // 19 and stage 20 both read entry 20.
    const next = GG.Config.OverlordPromotionconfig?.[Math.min(stage + 1, lastStage)];
    // The place among the best replaces the progress bar once the player has one, or when there is
    // no entry to progress towards.
    const isKing = !next || place > 0;
    const name = UnparallelUiutl.GetPhaseNameImg(stage);
    const level = UnparallelUiutl.GetPhaseLv(stage);
    this.rankIcon.source = tierIcon(stage);
    this.gpPhase.visible = !isKing;
    this.gpKing.visible = isKing;
    // Both groups get the same picture, as only one of them is visible.
    this.imgGrad.source = this.imgGradKing.source = name;
    // A stage without a level shows no numeral.
    this.imgStage.source = level ? `ui_wszb_zi2_${level}d` : '';
    // The bar runs to the score the next stage asks for: 30 of 100 fills it to three tenths.
    // Without an entry it is hidden, and 0 will do.
    this.phaseExpBar.maximum = next?.VictoryIntegral ?? 0;
    this.phaseExpBar.value = score;
    this.nowKingRank.text = `排名：${place}`;
    UIHelper.SetLinkStyleLabel(this.scoreRank, `积分：${score}`, Color.GREEN_LIGHT);
  }

  private _match(): void {
    // The order decides what the player is told: a closed ladder comes first, then a match already
    // found or a fight not allowed, which ends here without a tip, and the missing matches last.
    if (!GG.Arena.CheckWSZBOpen()) GG.UserTips.InfoTip('活动未开启');
    else if (this._IsMathSuccess || !mayFight()) return;
    else if (this.nowMateCount > 0) GG.Arena.sendGetZhengBaMate();
    else GG.UserTips.InfoTip('匹配次数不足');
  }

  private _autoMatch(): void {
    // Doesn't look at the count itself; _countMatches gives that to the check box.
    if (!this._IsMathSuccess && mayFight()) GG.Arena.sendGetZhengBaMate();
  }

  private _countMatches(isTapped: boolean): number {
    // 0 tells the check box that there is nothing to do now, even if matches are left.
    if (!mayFight(isTapped) || !GG.GeneralModel.CheckHaveMainBattle()) return 0;
    return Math.max(0, this.nowMateCount);
  }

  private _showMatch(): void {
    const { myMatchData, enemyMatchData } = GG.Arena;
    // Set until _fight runs, so that neither a tap nor the check box can ask for a second match
    // during the countdown.
    this._IsMathSuccess = true;
    this.autoCheck.Stop();
    // The owner has to be passed along with the callback, since WSZBStarFight drops a callback
    // that has none.
    GG.ViewManager.open('WSZBStarFight', myMatchData, enemyMatchData, this._fight, this);
  }

  private _fight(): void {
    // Lifted as the battle is asked for, which makes matching possible again.
    this._IsMathSuccess = false;
    GG.Arena.sendGetZhengBaChalleng();
  }

  private _offerMore(): void {
    const { lv } = UserVip.ins();
    const offer = GG.Config.OverlordFrequencyconfig?.[lv];
    // No question is asked while the ladder is closed or when this VIP level has no offer.
    if (!GG.Arena.CheckWSZBOpen() || !offer) return;
    const { buynum = 0 } = GG.Arena.zhanBaBaseInfo ?? {};
    const price = `是否消耗${yellow(offer.money[0]?.count ?? 0)}元宝购买${yellow('5次')}匹配`;
    // With 10 allowed a day and 4 bought, 6 are left.
    const left = `剩余购买次数：${yellow(offer.challenge - buynum)}`;
    const daily = `VIP${lv}每天可购买${yellow(offer.challenge)}次`;
    askToPay({ text: `${price}\n${left}\n\n${daily}`, onConfirm: () => this._buy(), canRefuse: true });
  }

  /** The new count comes with the next news of the ladder. */
  private _buy(): void {
    // Read again and not taken from the question, because the level and the number bought may have
    // changed while it was open.
    const { challenge = 0, money = [] } = GG.Config.OverlordFrequencyconfig?.[UserVip.ins().lv] ?? {};
    const { buynum = 0 } = GG.Arena.zhanBaBaseInfo ?? {};
    // A full count is checked first, so the player isn't told about his VIP level when he needs no
    // more matches. The price is checked last, and the request goes out only if that check passes
    // too.
    if (this.nowMateCount >= GG.Arena.wszbDailyTime) GG.UserTips.InfoTip('次数已满，无需购买');
    else if (buynum >= challenge) GG.UserTips.InfoTip('VIP等级不足');
    else if (Checker.Data(money[0])) GG.Arena.sendGetZhengBaOP(LadderRequest.BuyMatches);
  }
}
