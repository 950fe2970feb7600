/*
 * Runs a veiled guide from its first row to the report to the server. Start shows step 0 and hooks
 * the inherited tick into the timer; a tap on the control comes back through OnTargetTap, which
 * queues the next step or finishes. The queued step reaches DoGuide from the tick, so nothing
 * advances once Finish has removed it.
 */
import { GG } from '../../core/registry/GG';
import { TimerManager } from '../../core/timer/TimerManager';
import { GuideConst } from './GuideConst';
import { KuaFuGuideHand } from './KuaFuGuideHand';
import { NO_GUIDE, Pointer, raiseAbove, StepRunner } from './StepRunner';

/** Leads the player through a guide in which all but the next control is dark. The server remembers that it is done. */
export class KuaFuGuideUtil extends StepRunner {
  private guideHand: KuaFuGuideHand | undefined;

  get mGuideHand(): KuaFuGuideHand {
    this.guideHand ??= new KuaFuGuideHand(this);
    return this.guideHand;
  }

  Start(guideId: number): void {
    TimerManager.ins().doFrame(1, 0, this.tick, this);
    this.begin(guideId);
  }

  /** The player went through all of it. */
  Finish(guideId: number): void {
    GG.KuaFuGuideModel.SendGuideFinish(guideId);
    this.closeHand();
    TimerManager.ins().remove(this.tick, this);
    this.m_ShowState = Pointer.idle;
    // Taps that still carry the finished guide's number no longer match and are dropped in
    // OnTargetTap.
    this.m_GuideId = NO_GUIDE;
    this.m_GuideStep = undefined;
  }

  OnTargetTap(guideId: number, step: number): void {
    if (guideId !== this.m_GuideId) return;
    const steps = GG.Config.VipGuideConfig[guideId];
    if (!steps) this.HideGuideHand();
    else if (steps[step + 1]) this.Guide(step + 1);
    else this.Finish(guideId);
  }

  protected DoGuide(step: number): void {
    const row = GG.Config.VipGuideConfig[this.m_GuideId]?.[step];
    const { view, control } = (row && GuideConst.GetTarget(row.panel, row.pos)) ?? {};
    // Without a row, an open window or a control the hand is sent away, and the server is told
    // nothing: only Finish reports.
    if (!row || !view || !control) {
      this.HideGuideHand();
      return;
    }
    const hand = this.mGuideHand;
    // Done anew for each step, since the next control may stand on another layer, and a tap beside
    // the control may have taken the hand off the stage.
    raiseAbove(hand, view);
    hand.MoveToTarget(this.m_GuideId, step, row, control);
    this.m_ShowState = Pointer.shown;
  }

  protected follow(): void {
    if (this.guideHand?.stage) this.guideHand.OnUpdate();
  }

  protected closeHand(): void {
    this.guideHand?.OnClose();
  }
}
