import { GG } from '../../core/registry/GG';
import type { DisplayObject } from '../../engine/display/DisplayObject';
import { clock } from '../../engine/time/clock';
import { GuideConst } from './GuideConst';

/** States of the hand. From `leaving` it counts down to `gone` and then disappears. */
export const Pointer = { idle: 0, shown: 1, gone: 2, leaving: 5 } as const;

/** No guide has this number. */
export const NO_GUIDE = -1;

/** Ticks between a tap and the next step: time for the window that it opened. */
const patience = 3;

/** Walks through the steps of one guide after the other. It acts on every second tick. */
export abstract class StepRunner {
  protected m_GuideId = NO_GUIDE;
  protected m_GuideStep: number | undefined;
  protected m_GuideDelay = 0;
  protected m_ShowState: number = Pointer.idle;
  protected m_LastTime = 0;
  guideFrame = 0;

  get GuideId(): number {
    return this.m_GuideId;
  }

  /** Lets a step of the current guide come after so many ticks. */
  Guide(step: number, delay = patience): void {
    this.m_GuideStep = step;
    this.m_GuideDelay = delay;
  }

  /** Begins a guide with its first step. */
  protected begin(guideId: number): void {
    this.m_GuideId = guideId;
    this.m_GuideStep = undefined;
    this.DoGuide(0);
  }

  /** Sends the hand away, unless another step needs it soon. */
  HideGuideHand(): void {
    this.m_ShowState = Pointer.leaving;
  }

  /** The control left the screen. */
  OnTargetRemoved(guideId: number, _step: number): void {
    if (guideId === this.m_GuideId) this.HideGuideHand();
  }

  protected tick(): boolean {
    if (this.guideFrame++ % 2) return true;
    this._runQueued();
    const elapsed = clock.now - this.m_LastTime;
    this.m_LastTime = clock.now;
    if (this.m_ShowState === Pointer.shown) this.follow(elapsed);
    if (this.m_ShowState >= Pointer.gone && --this.m_ShowState <= Pointer.gone) {
      this.m_ShowState = Pointer.idle;
      this.closeHand();
    }
    return true;
  }

  protected abstract DoGuide(step: number): void;
  protected abstract follow(milliseconds: number): void;
  protected abstract closeHand(): void;

  private _runQueued(): void {
    const step = this.m_GuideStep;
    if (step === undefined || GG.GameSocket.isWaiting || this.m_GuideDelay-- > 0 || GuideConst.isBusy) return;
    this.m_GuideStep = undefined;
    this.DoGuide(step);
  }
}

/** Puts a hand above all windows of the layer on which the view stands, and beneath the layers above. */
export function raiseAbove(hand: DisplayObject, view: DisplayObject): void {
  hand.removeFromParent();
  let layer: DisplayObject | null = view;
  while (layer && !(layer as { __TOP_LAYER__?: boolean }).__TOP_LAYER__) layer = layer.parent;
  const stack = layer?.parent;
  if (layer && stack) stack.addChildAt(hand, stack.getChildIndex(layer) + 1);
}
