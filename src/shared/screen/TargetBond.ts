import { DisplayEvent, type DisplayObject } from '../../engine/display/DisplayObject';
import { Touch } from '../../engine/input/touch';

/** The control answers a tap first, whoever else listens. */
export const AFTER_ALL_OTHERS = -999;

/** Whoever is told what happens to the control of a step. */
export interface StepListener {
  OnTargetTap(guideId: number, step: number): void;
  OnTargetRemoved(guideId: number, step: number): void;
}

function holds(outer: DisplayObject, inner: DisplayObject): boolean {
  for (let at: DisplayObject | null = inner; at; at = at.parent) if (at === outer) return true;
  return false;
}

/** Connects a step of a guide with its control. If the next step has the same control, only `step` changes. */
export class TargetBond {
  private _isListening = false;

  constructor(
    readonly target: DisplayObject,
    private readonly _listener: StepListener,
    private readonly _onPlaced: () => void,
    public guideId: number,
    public step: number,
  ) {}

  /** A control that its own tap handler removes still reports the tap. */
  listen(): void {
    if (this._isListening) return;
    this._isListening = true;
    this.target.addEventListener(DisplayEvent.REMOVED_FROM_STAGE, this._removed, this);
    this.target.addEventListener(DisplayEvent.ADDED, this._added, this);
    this.target.addEventListener(Touch.TAP, this.tap, this, AFTER_ALL_OTHERS);
  }

  release(): void {
    this._isListening = false;
    this.target.removeEventListener(DisplayEvent.REMOVED_FROM_STAGE, this._removed, this);
    this.target.removeEventListener(DisplayEvent.ADDED, this._added, this);
    this.target.removeEventListener(Touch.TAP, this.tap, this);
  }

  /** Nobody is sent to a control that he cannot see, also while its page still loads its pictures. */
  get isSeen(): boolean {
    for (let at: DisplayObject | null = this.target; at; at = at.parent) if (!at.visible || !at.alpha) return false;
    return true;
  }

  /** Another window lies over the control: a tap would meet something that neither belongs to it nor holds it. */
  get isCovered(): boolean {
    const { target } = this;
    const { x, y } = target.localToGlobal(target.width / 2, target.height / 2);
    const hit = target.stage?.hitTest(x, y);
    return Boolean(hit) && !holds(target, hit!) && !holds(hit!, target);
  }

  /** The middle of the control in the coordinates of another object. */
  centreIn(space: DisplayObject): { x: number; y: number } {
    const { width, height } = this.target;
    const { x, y } = this.target.localToGlobal(Math.floor(width / 2), Math.floor(height / 2));
    return space.globalToLocal(x, y);
  }

  tap(): void {
    this._listener.OnTargetTap(this.guideId, this.step);
  }

  private _removed(): void {
    this._listener.OnTargetRemoved(this.guideId, this.step);
  }

  /** Children tell of themselves, too. */
  private _added({ target }: { target: unknown }): void {
    if (target === this.target) this._onPlaced();
  }
}
