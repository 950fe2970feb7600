import type { Tap } from '../input/touch';
import { clock } from '../time/clock';
import { Container } from './Container';
import { DisplayEvent } from './DisplayObject';

export const StageEvent = {
  /** Every frame, after the clock's frame callbacks and before layout and drawing. */
  ENTER_FRAME: 'enterFrame',
  /** A finger is about to come down or to lift: whatever has changed is to be shown before it hits anything. */
  BEFORE_TOUCH: 'beforeTouch',
  /** The page came to the front or went to the back. */
  ACTIVATE: 'activate',
  DEACTIVATE: 'deactivate',
  /** The graphics card is back after a loss: pictures that were drawn from others are empty and must be drawn again. */
  CARD_RESTORED: 'cardRestored',
  /** The graphics card does not come back: the screen shows nothing new any more. */
  CARD_GONE: 'cardGone',
} as const;

/** Milliseconds within which the second tap of a double tap comes. */
export const doubleTap = 300;
/** Most units between its two taps. */
const doubleTapReach = 80;

/** The root of the display tree. */
export class Stage extends Container {
  /** Whether something changed since the renderer last drew it. */
  isStale = true;
  frameRate = 60;
  maxTouches = 2;
  /**
   * How the design size is fitted into the page: "fixedWidth" lets the height follow but never shows less than the
   * design height, "fixedHeight" lets the width follow, "showAll" keeps both.
   */
  scaleMode = 'fixedWidth';
  /** When the player last touched something, or typed. */
  usedAt = 0;
  /** Drags and taps that came too late do not count. */
  latestTap: Tap | undefined;
  private _restsUntil = 0;
  private _stageWidth: number;
  private _stageHeight: number;

  constructor(width = 720, height = 1280) {
    super();
    this._stageWidth = width;
    this._stageHeight = height;
    this.touchEnabled = true;
    this.enterStage(this);
  }

  /** Ignores taps for a moment: the player may have aimed at what was there before. */
  rest(): void {
    this._restsUntil = clock.now + doubleTap;
  }

  isResting(): boolean {
    return clock.now < this._restsUntil;
  }

  /** Something else may just have come where the player has tapped. */
  override isTooNew(x: number, y: number): boolean {
    const { latestTap: tap } = this;
    return !!tap && clock.now - tap.replacedAt < doubleTap && Math.hypot(x - tap.x, y - tap.y) < doubleTapReach;
  }

  get stageWidth(): number {
    return this._stageWidth;
  }

  get stageHeight(): number {
    return this._stageHeight;
  }

  override get width(): number {
    return this._stageWidth;
  }

  override get height(): number {
    return this._stageHeight;
  }

  resize(width: number, height: number): void {
    if (width === this._stageWidth && height === this._stageHeight) return;
    this._stageWidth = width;
    this._stageHeight = height;
    this.dispatchEventWith(DisplayEvent.RESIZE);
  }

  /** Begins telling everyone of each frame of the clock. */
  start(): void {
    clock.addFrame(this._enterFrame, this);
  }

  stop(): void {
    clock.removeFrame(this._enterFrame, this);
  }

  private _enterFrame(): void {
    this.dispatchEventWith(StageEvent.ENTER_FRAME);
  }
}

let current: Stage | undefined;

/** The stage of this page; in tests one of the design size comes into being on first use. */
export function getStage(): Stage {
  current ??= new Stage();
  return current;
}

export function setStage(stage: Stage | undefined): void {
  current = stage;
}
