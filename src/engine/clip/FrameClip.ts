import { type ArmatureClock, type Clocked, SelfDrivenClock } from '../armature/ArmatureClock';
import { DisplayObject } from '../display/DisplayObject';
import type { Stage } from '../display/Stage';
import type { GlyphVisual } from '../display/visuals';
import type { ClipData, ClipFrame } from './ClipFactory';

export const ClipEvent = {
  /** The clip has played as often as it should; it keeps its last frame. */
  COMPLETE: 'complete',
  /** The pictures will not come; the event's data names what was asked for. */
  FAILED: 'failed',
} as const;

/** Advances the clips that play on stage. */
const time = new SelfDrivenClock();

/** Shows the pictures of a frame animation one after the other, while it is on stage. */
export class FrameClip extends DisplayObject implements Clocked {
  clock: ArmatureClock | null = null;
  timeScale = 1;
  /** Frames lie anywhere about the origin, so they are drawn like the letters of a picture font. */
  readonly visual: GlyphVisual = this.draws({ type: 'glyphs', glyphs: [], smoothing: true });
  private _shown: ClipFrame | undefined;
  private _data: ClipData | null = null;
  private _time = 0;
  /** Plays still to come, with the running one; -1 is without end. */
  private _timesLeft = 0;
  private _isPlaying = false;

  get data(): ClipData | null {
    return this._data;
  }
  /** Shows the first frame; the clip stands still until it is played. */
  set data(value: ClipData | null) {
    this.stop();
    this._data = value;
    this._time = 0;
    this._showFrame();
  }

  get isPlaying(): boolean {
    return this._isPlaying;
  }

  /** Which frame is shown, from 0. */
  get frame(): number {
    return Math.min(Math.floor(this._time), Math.max(0, this._length - 1));
  }

  override get width(): number {
    return this._shown?.texture.width ?? 0;
  }

  override get height(): number {
    return this._shown?.texture.height ?? 0;
  }

  /** Plays from the first frame so many times, -1 is without end. */
  play(times = -1): void {
    if (!this._data || times === 0) return;
    this._time = 0;
    this._timesLeft = times;
    this._isPlaying = true;
    this._showFrame();
    if (this.stage) time.add(this);
  }

  stop(): void {
    this._isPlaying = false;
    time.remove(this);
  }

  /** Whoever loads the pictures says here that they will not come, so that owners need not wait for the end. */
  fail(source: string): void {
    this.stop();
    this.dispatchEventWith(ClipEvent.FAILED, false, source);
  }

  advance(seconds: number): void {
    const { _data: data, _length: length } = this;
    if (!this._isPlaying || !data) return;
    this._time += seconds * this.timeScale * data.frameRate;
    const plays = length ? Math.floor(this._time / length) : Infinity;
    const isOver = this._timesLeft > 0 && plays >= this._timesLeft;
    if (isOver) this._time = length;
    else if (plays) {
      this._time = length ? this._time % length : 0;
      if (this._timesLeft > 0) this._timesLeft -= plays;
    }
    this._showFrame();
    if (!isOver) return;
    this.stop();
    this.completed();
  }

  /** Hook: it has played as often as it should. */
  protected completed(): void {
    this.dispatchEventWith(ClipEvent.COMPLETE);
  }

  override enterStage(stage: Stage): void {
    if (this._isPlaying) time.add(this);
    super.enterStage(stage);
  }

  override leaveStage(): void {
    time.remove(this);
    super.leaveStage();
  }

  protected override hitTestLocal(x: number, y: number): DisplayObject | null {
    return this._shown ? super.hitTestLocal(x - this._shown.x, y - this._shown.y) : null;
  }

  private get _length(): number {
    return this._data?.frames.length ?? 0;
  }

  private _showFrame(): void {
    const shown = this._data?.frames[this.frame];
    if (this._shown === shown) return;
    this._shown = shown;
    this.visual.glyphs = shown ? [shown] : [];
    this.redraw();
  }
}
