/*
 * Shows a hunt with five prizes on display, a countdown to the free draw and a button for the
 * score reward, on top of TreasurePage. OnOpen wires the parts, and UpdateContent refills them
 * from the pool, the progress and the hunt's freetime in GG.TreasureHuntModel. The overrides below
 * adapt entitlement, wording and cost to this hunt.
 */
import type { Cost } from '../../../../core/checks/Checker';
import { LocationProperty } from '../../../../core/host/LocationProperty';
import { GG } from '../../../../core/registry/GG';
import { GameServer } from '../../../../core/time/GameServer';
import { label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { entryButton } from '../../../../ui/widgets/small/dottedButtons';
import { DurationLabel, durationLabel } from '../../../../ui/widgets/timing/DurationLabel';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import { huntSkin } from './huntSkins';
import { newDunShuShowItem } from './NewDunShuShowItem';
import { TreasurePage } from './TreasurePage';

const height = 690;

const ComTreasureStyle1Skin = huntSkin(
  'ComTreasureStyle1Skin',
  height,
  label('labLookReward', { right: 30, y: 70, height: 48, verticalAlign: 'middle', touchEnabled: true }),
  newDunShuShowItem('dItem0', { x: 285, y: 150 }),
  newDunShuShowItem('dItem1', { x: 90, y: 230 }),
  newDunShuShowItem('dItem2', { x: 480, y: 230 }),
  newDunShuShowItem('dItem3', { x: 170, y: 430 }),
  newDunShuShowItem('dItem4', { x: 400, y: 430 }),
  entryButton('btnTQ', { icon: 'ui_xb_tequan', label: '寻踪特权', x: 24, y: 580 }),
  entryButton('btnReward', { icon: 'ui_xb_baoxiang', label: '额外奖励', right: 24, y: 580 }),
  durationLabel('durationLabel', { horizontalCenter: 0, y: 650 }),
);

/** The hunt for books, with a privilege that makes it cheaper. */
export class ComTreasureStyle1Panel extends skinned(TreasurePage, ComTreasureStyle1Skin) {
  /**
   * The order counts: the display at position n shows entry n of the pool's showitem.
   */
  private get _displays() {
    return [this.dItem0, this.dItem1, this.dItem2, this.dItem3, this.dItem4];
  }

  override OnOpen(): void {
    UIHelper.SetLinkStyleLabel(this.labLookReward, '奖励一览');
    this.durationLabel.SetTextFormat('免费重置：|C:0x58bc58&T:{0}|');
    // Redrawing compares freetime with the server's time again, so the label goes once the free
    // draw is due.
    this.durationLabel.SetCallbackFunc(() => this.UpdateContent());
    this.AddClick(this.labLookReward, () => GG.ViewManager.open('NewDunShuDrawRewardPanel', this.pool.chanceitem));
    this.AddClick(this.btnTQ, () => GG.ViewManager.open('NewDunShuTeQuanPanel', this.treasureType));
    this.AddClick(this.btnReward, this._tapReward);
    UIHelper.SetVisible(this.btnTQ, !LocationProperty.UnRecharge());
    for (const display of this._displays) {
      // The id is read at the tap, so it follows later updates; without one nothing opens.
      this.AddClick(display, () => display.itemId && GG.ViewManager.open('NewDunShuTipsPanel', display.itemId));
    }
    // Comes last, so that handlers and callback are in place when the page below starts its own
    // work.
    super.OnOpen();
  }

  override UpdateContent(): void {
    super.UpdateContent();
    // A pool with fewer than five prizes gives 0 to the remaining displays, so none keeps an
    // earlier prize.
    for (const [at, display] of this._displays.entries()) display.SetItemInfo(this.pool.showitem?.[at]?.id ?? 0);
    UIHelper.ShowRedPoint(this.btnReward, this.progress.canTake);
    const { freetime = 0 } = GG.TreasureHuntModel.GetTreasureInfo(this.treasureType) ?? {};
    // At the very second it is due this turns false, just as GetIsFree turns true. An unknown hunt
    // counts as 0 and shows no countdown either.
    const isWaiting = freetime > GameServer.serverTime;
    this.durationLabel.visible = isWaiting;
    if (isWaiting) this.durationLabel.SetEndTime(freetime, DurationLabel.TIMETEXT_TYPE_DDHH_HHMMSS);
    else this.durationLabel.Stop();
  }

  protected override get isEntitled(): boolean {
    // Without a configured condition the threshold is 0 and nobody is held back, whereas
    // CanDrawByIndex in the model takes a missing one as Infinity.
    return GG.RechargeModel.getTotalMoney() >= (GG.Config.LuckBaseConfig?.rewardCondition2 ?? 0);
  }

  /** Whoever has to recharge first has taken nothing yet. */
  protected override get lastWord(): string {
    // An entitled player, or a missing text, falls through to the wording of the page below.
    const condition = this.isEntitled ? undefined : GG.Config.LuckBaseConfig?.rewardConditionDesc2;
    return condition ?? super.lastWord;
  }

  /** Undefined until the server has sent the privilege. */
  protected override costOf(draws: number): Cost | undefined {
    return GG.TreasureHuntModel.GetTreasureInfo(this.treasureType) && super.costOf(draws);
  }

  private _tapReward(): void {
    // With stages at 100 and 200, 150 points and the first reward taken, the popup gets 50 as min
    // and 100 as max.
    const { canTake, done: min, length: max, reward } = this.progress;
    if (canTake) this.takeReward();
    else GG.ViewManager.open('NewDunShuDrawExtraRewdPanel', { min, max, reward });
  }
}
