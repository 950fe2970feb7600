import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import type { Sproto } from '../../net/schema';
import { BaseView } from '../../ui/framework/BaseView';

export type DrawResult = Sproto['sc_luck_ret_request'];

/** What was drawn is shown after a flash. */
const resultDelay = 800;

/** A page that recruits generals or hunts for treasures: the next draw waits until the last one was shown. */
export abstract class HuntPage extends BaseView {
  private _result: DrawResult | undefined;

  override OnOpen(): void {
    this.observe(MessageDef.LUCK_RET_ANIM, this._drawn);
    this._result = undefined;
  }

  /** For the hand: whoever leaves now never sees what he has drawn. */
  get isBusy(): boolean {
    return GG.TreasureHuntModel.isRecruitReward;
  }

  /** Whether the page shows what this kind of draw brings. */
  protected abstract isForPage(type: number): boolean;

  /** Hook: the flash. */
  protected flash(): void {}

  protected showResult(_result: DrawResult): void {}

  /** Whether the last draw is still to be shown. */
  protected get isDrawing(): boolean {
    return this._result !== undefined;
  }

  protected draw(type: number, count: number): void {
    GG.TreasureHuntModel.SendTreasure(type, count);
  }

  private _drawn(result: DrawResult): void {
    if (!this.isForPage(result.luck_type ?? 0)) return;
    this._result = result;
    this.flash();
    this.AddTimer(resultDelay, 1, this._show);
  }

  private _show(): void {
    const result = this._result;
    this._result = undefined;
    if (result) this.showResult(result);
  }
}
