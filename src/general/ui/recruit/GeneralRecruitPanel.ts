/*
 * Runs the page for recruiting: a score bar with a reward box, three kinds of draws, and a box to
 * tick for dismissing three-star generals. A tap in a row comes back through onDraw to _draw,
 * which checks the cost, asks before yuanbao is first spent, and then calls draw of HuntPage.
 * isForPage and showResult say which results belong here and open the panel with the cards.
 * UpdateContent fills the bar, the box and the rows from TreasureHuntModel.
 */
import { askToPay } from '../../../core/checks/askToPay';
import { Checker } from '../../../core/checks/Checker';
import { MoneyConst } from '../../../core/money/MoneyConst';
import { GG } from '../../../core/registry/GG';
import type { DisplayObject } from '../../../engine/display/DisplayObject';
import { Tween } from '../../../engine/time/tween';
import { button } from '../../../engine/ui/Button';
import { checkBox } from '../../../engine/ui/CheckBox';
import { column, group } from '../../../engine/ui/Group';
import { progressBar } from '../../../engine/ui/ProgressBar';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { type DrawResult, HuntPage } from '../../../shared/trade/HuntPage';
import { TreasureType } from '../../../shop/constants/TreasureType';
import type { TopItem } from '../../../ui/framework/BaseEuiView';
import { inMiddle } from '../../../ui/framework/growing';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { itemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { panel } from '../../../ui/widgets/small/panel';
import { isRecruitFree, recruitCost } from '../../recruitCost';
import { generalRecruitCom } from './GeneralRecruitCom';

const { normal, hfhd, high, sxtx } = TreasureType;
/** From the top. */
const offered = [normal, hfhd, high] as const;
/** Their results come as cards. */
const shownAsCards: readonly number[] = [...offered, sxtx];

/**
 * The anchor is half of the 90 by 90 box, so x and y give its middle: it reaches from 516 to 606
 * across. That makes _pulse scale it about its middle; with the anchor in a corner it would swell
 * to one side.
 */
const middleOfBox = { x: 561, y: 61, anchorOffsetX: 45, anchorOffsetY: 45 };

const GeneralRecruitSkin = pageSkin(
  'GeneralRecruitSkin',
  // All at the lower edge: in the middle of a high screen a paid button would lie where the quest was before.
  ...inMiddle(
    0,
    0,
    panel(
      { x: 12, y: 10, width: 696, height: 124 },
      label({ text: '招募积分', look: 'heading', x: 24, y: 20 }),
      progressBar('bar', { x: 24, y: 66, width: 470, height: 32, slides: false }),
      group('box', { ...middleOfBox, width: 90, height: 90, touchChildren: false }, itemBaseNotName('award')),
      button('btnHelp', { skinName: 'HelpButtonSkin', x: 620, y: 30 }),
    ),
    column({ x: 12, y: 146, gap: 12 }, generalRecruitCom('row0'), generalRecruitCom('row1'), generalRecruitCom('row2')),
    checkBox('boxAuto', { label: '已拥有过的三星武将，招募后自动遣散为材料', horizontalCenter: 0, y: 984 }),
  ),
);

/** Recruits generals of all camps, one or ten at a time. */
export class GeneralRecruitPanel extends skinned(HuntPage, GeneralRecruitSkin) {
  static override ICON = 'ui_tyzy_bq_wjzm';
  static override NAME = '招募';
  static override TITLE = '招募';
  static override TAG = TagType.NormalTreasure;
  static override SCREEN_FULL = true;

  /** Whether the player has agreed to pay since the page opened: a tap may be meant for what he has just seen there. */
  private _mayPay = false;

  override OnOpen(): void {
    this._mayPay = false;
    super.OnOpen();
    for (const row of this._rows) row.onDraw = (type, count) => this._draw(type, count);
    this.AddClick(this.box, this._claim);
    this.AddClick(this.btnHelp, () => GG.ViewManager.open('GeneralRateShowWin'));
    // Set before the listener is added, so filling in the stored choice cannot run the handler
    // below.
    this.boxAuto.selected = GG.TreasureHuntModel.isAutoResGeneral;
    this.AddChange(this.boxAuto, () => {
      GG.TreasureHuntModel.isAutoResGeneral = this.boxAuto.selected;
    });
    this.follow(this.UpdateContent);
  }

  override OnClose(): void {
    // The pulse loops without end, so it has to be stopped when the page goes.
    this._pulse(false);
  }

  UpdateContent(): void {
    const { mStageScoreArr, mStageRewardArr, mLuckScore: score } = GG.TreasureHuntModel;
    // Stage 0 is taken as stage 1, which keeps the index below from becoming -1.
    const stage = Math.max(1, GG.TreasureHuntModel.GetCanDrawStage());
    const needed = mStageScoreArr[stage - 1] ?? 0;
    this.bar.maximum = needed;
    // The score can pass what is needed: with 120 of 100 the bar stands full at 100, while its
    // label still reads 120/100.
    this.bar.value = Math.min(score, needed);
    this.bar.labelFunction = () => `${score}/${needed}`;
    this.award.data = mStageRewardArr[stage - 1];
    this._pulse(GG.TreasureHuntModel.CanDraw());
    this._rows.forEach((row, index) => {
      // Rows and kinds are matched by index: row0 is normal, row1 hfhd, row2 high. Both lists must
      // keep the same length and order, as the exclamation mark hides a missing kind from the type
      // check.
      row.UpdateContent(offered[index]!);
    });
  }

  GetCostData(): TopItem[] {
    return [{ type: 0, id: MoneyConst.yuanbao }];
  }

  /** What the tutorial points at. */
  GetGuideTarget(): Record<number, DisplayObject> {
    // Step 1 points to ten draws of the high kind, in the lowest row, and step 2 to ten normal
    // ones, in the top row.
    return { 1: this.row2.btn10, 2: this.row0.btn10 };
  }

  protected override isForPage(type: number): boolean {
    // Wider than the rows on the page: results of sxtx are accepted too, though no row offers it.
    return shownAsCards.includes(type);
  }

  protected override showResult(result: DrawResult): void {
    GG.ViewManager.open('GeneralRecruitResultPanel', result);
  }

  private get _rows() {
    return [this.row0, this.row1, this.row2];
  }

  private _pulse(isOn: boolean): void {
    const { box } = this;
    // UpdateContent calls this each time it runs. A box that already does what is wanted is left
    // alone, or the pulse would start over with each update.
    if (isOn === Tween.isMoving(box)) return;
    Tween.removeTweens(box);
    // Removing the tween leaves the box at the size it had just then, so it is set back to 1, both
    // for rest and as the start of a new pulse.
    box.scaleX = box.scaleY = 1;
    if (isOn) {
      const [large, usual] = [1.15, 1].map((scale) => ({ scaleX: scale, scaleY: scale }));
      // Grows to 1.15 in 500 ms and shrinks to 1 in 800 ms. A round of 1.3 seconds ends at the
      // size it began with, so the loop has no jump.
      Tween.get(box, { loop: true }).to(large!, 500).to(usual!, 800);
    }
  }

  private _draw(type: number, count: number): void {
    const cost = recruitCost(type, count);
    const isFree = count === 1 && isRecruitFree(type);
    // While a draw is running, a tap ends here before the Checker is called. A free draw skips the
    // Checker, so it needs no money at all.
    if (this.isDrawing || !(isFree || Checker.Data(cost))) return;
    // The question is for yuanbao alone: a draw that is free or costs anything else goes ahead at
    // once, and so does one in yuanbao after the player has agreed.
    if (isFree || this._mayPay || cost.type !== 0 || cost.id !== MoneyConst.yuanbao) this.draw(type, count);
    else this._askToPay(cost.count, type, count);
  }

  private _askToPay(ingots: number, type: number, count: number): void {
    const onConfirm = () => {
      // Must be set before _draw is called, which would otherwise ask again.
      this._mayPay = true;
      // Goes through _draw and not straight to draw, so that the cost and a running draw are
      // checked once more; either may have changed while the question was open.
      this._draw(type, count);
    };
    askToPay({ text: `是否花费${ingots}元宝招募${count}次？`, canRefuse: true, onConfirm });
  }

  private _claim(): void {
    // The same box takes the reward when one is ready, and otherwise opens the popup that tells
    // what is still needed.
    if (GG.TreasureHuntModel.CanDraw()) GG.TreasureHuntModel.takeScoreReward();
    else GG.ViewManager.open('GeneralRecruitAddedRewardWin');
  }
}
