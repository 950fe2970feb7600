import { clock } from '../time/clock';
import type { Image } from './Image';
import type { Label } from './Label';
import { image, label } from './parts';
import { Range } from './Range';
import { type AnySkin, part, skin } from './skin';
import { pictures } from './theme';

/** Milliseconds in which the bar makes up most of the way to a new value. */
const SLIDE_TIME = 90;

export const ProgressBarSkin = skin(
  'ProgressBarSkin',
  { minWidth: 120, height: 28 },
  image('background', { source: pictures.barTrack, left: 0, right: 0, top: 0, bottom: 0 }),
  image('thumb', { source: pictures.barYellow, left: 3, right: 3, top: 3, bottom: 3 }),
  label('labelDisplay', { look: 'number', horizontalCenter: 0, verticalCenter: -1 }),
);

/** A bar that fills. Hide its words with `labelDisplay.visible`. */
export class ProgressBar extends Range {
  static readonly takesSkin = true;
  /** As the skin places it, it is full. */
  declare readonly thumb?: Image;
  declare readonly labelDisplay?: Label;
  /** Whether the bar glides to a new value; its words change at once. */
  slides = true;
  private _labelFunction: ((value: number, maximum: number) => string) | undefined;
  private _shown: number | undefined;
  private _time = 0;
  private _fullWidth = 0;

  constructor(look: string | AnySkin = ProgressBarSkin) {
    super();
    this.touchEnabled = false;
    this.skinName = look;
  }

  /** Makes the words of the bar; otherwise they are "value/maximum". */
  get labelFunction(): ((value: number, maximum: number) => string) | undefined {
    return this._labelFunction;
  }
  set labelFunction(value: ((value: number, maximum: number) => string) | undefined) {
    this._labelFunction = value;
    this._showText();
  }

  protected override onSkinApplied(_name: string): void {
    this._showText();
  }

  protected override rangeChanged(): void {
    this._showText();
    const isSeen = this.stage && this._shown !== undefined;
    if (this.slides && isSeen) {
      if (clock.addFrame(this._slide, this)) this._time = clock.now;
    } else this._show(this.ratio);
  }

  protected override updateLayout(width: number, height: number): void {
    super.updateLayout(width, height);
    this._fullWidth = this.thumb?.width ?? 0;
    this._show(this._shown ?? this.ratio);
  }

  protected override onRemovedFromStage(): void {
    super.onRemovedFromStage();
    clock.removeFrame(this._slide, this);
    this._show(this.ratio);
  }

  private _slide(now: number): void {
    const rest = this.ratio - (this._shown ?? 0);
    const isThere = Math.abs(rest) * this._fullWidth < 0.5;
    if (isThere) clock.removeFrame(this._slide, this);
    this._show(isThere ? this.ratio : this.ratio - rest * Math.exp((this._time - now) / SLIDE_TIME));
    this._time = now;
  }

  private _show(ratio: number): void {
    this._shown = ratio;
    const { thumb } = this;
    if (!thumb) return;
    thumb.visible = ratio > 0;
    thumb.setLayoutSize(Math.round(this._fullWidth * ratio), thumb.height);
  }

  private _showText(): void {
    if (!this.labelDisplay) return;
    const { value, maximum } = this;
    this.labelDisplay.text = this._labelFunction?.(value, maximum) ?? `${Math.trunc(value)}/${maximum}`;
  }
}

export const progressBar = part(ProgressBar);
