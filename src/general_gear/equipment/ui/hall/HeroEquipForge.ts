/*
 * Refines the chosen piece step by step after a single tap. The tap notes place and level and
 * starts a timer, and each tick sends one more step while the level is still the same and the
 * count of sent steps allows it. A second tap, another slot or place, a lack of means or
 * HERO_EQUIP_ONEREFINE ends the run, and each of these goes through _stop. A run is on exactly
 * while _place is set.
 */
import type { Attribute } from '../../../../core/attr/AttributeData';
import { DeblockingType } from '../../../../core/deblocking/DeblockingType';
import { MessageDef } from '../../../../core/events/MessageDef';
import { GG } from '../../../../core/registry/GG';
import { TimerManager } from '../../../../core/timer/TimerManager';
import { SentSteps } from '../../../../ui/widgets/advance/SentSteps';
import { refining } from '../../pieceSteps';
import { PlaceGrowthPage } from './PlaceGrowthPage';

/** Milliseconds from one step to the next. */
const pace = 200;

/** Refines pieces: one tap begins, and the steps go on until the next level. */
export class HeroEquipForge extends PlaceGrowthPage {
  static override ICON = 'dz_jl';
  static override NAME = '精炼';
  static override TITLE = '精炼';
  static override OPENID = DeblockingType.TYPE_2006;

  protected override readonly unit = '阶';
  protected override readonly lastLabel = '已满阶';
  protected override readonly track = refining;
  /** The place whose piece is being refined automatically. */
  private _place: number | undefined;
  /** The level at which that began. */
  private _level = 0;
  /**
   * Gets a test for whether a run is on and a way to end it, so it needs no state of this page.
   */
  private readonly _sent = new SentSteps(
    () => this._place !== undefined,
    () => this._stop(),
  );

  override OnOpen(): void {
    super.OnOpen();
    this.observe(MessageDef.HERO_EQUIP_ONEREFINE, this._stop);
    // Also gives the button its first caption, which is set nowhere else outside a run.
    this._stop();
  }

  protected override canStep(place: number, slot: number): boolean {
    return GG.HeroEquipModel.CheckPosCanForge(place, slot);
  }

  protected override attributesAt(itemId: number, level: number): readonly Attribute[] {
    return GG.HeroEquipModel.GetFAttrBy(itemId, level);
  }

  protected override attributesOf(place: number): readonly Attribute[] {
    return GG.HeroEquipModel.GetAllForgeAttr(place);
  }

  protected override chooseSlot(slot: number): void {
    // Comes before the change of slot: the timer reads the slot from the context and compares only
    // the place, so a run left on would go on with the new piece.
    this._stop();
    super.chooseSlot(slot);
  }

  protected override tapStep(): void {
    if (this._place !== undefined) {
      this._stop();
      return;
    }
    this._place = this.mContext.battleId;
    this._level = this.level;
    this.step.text = '停 止';
    this.AddTimer(pace, 0, this._step);
  }

  private _step(): void {
    const { battleId, placeId } = this.mContext;
    // Means are checked only while no sent step is counted, so a run with steps still open is not
    // broken off for lack of them.
    if (battleId !== this._place || (!this._sent.count && !this.checkCost())) this._stop();
    else if (this.level === this._level && this._sent.canAdd(this.stepsLeft, this.cost)) {
      // Not reached once the level has risen, so a tick that comes before the run is stopped sends
      // nothing into the next level.
      GG.HeroEquipModel.SendHeroEquipForge(battleId, placeId);
      this._sent.add();
    }
  }

  private _stop(): void {
    // Runs without harm when nothing is going on, as at opening or on a change of slot: it then
    // only sets the caption again.
    this._place = undefined;
    this.step.text = '自动精炼';
    TimerManager.ins().remove(this._step, this);
  }
}
