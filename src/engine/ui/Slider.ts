import { Touch, type TouchEvent, type TouchFollower } from '../input/touch';
import { UIEvent } from './events';
import type { Image } from './Image';
import { image } from './parts';
import { Range } from './Range';
import { type AnySkin, part, skin } from './skin';
import { pictures } from './theme';

export const SliderSkin = skin(
  'SliderSkin',
  { minWidth: 200, height: 60 },
  image('track', { source: pictures.barTrack, left: 10, right: 10, height: 24, verticalCenter: 0 }),
  image('fill', { source: pictures.barYellow, x: 13, height: 18, verticalCenter: 0 }),
  image('thumb', { source: pictures.knob, width: 52, height: 52, verticalCenter: 0 }),
);

/** A knob to slide along a track. Raises `CHANGE` at every step the player makes and `CHANGE_END` when he lets go. */
export class Slider extends Range implements TouchFollower {
  static readonly takesSkin = true;
  declare readonly thumb?: Image;
  /** The part of the track before the knob. */
  declare readonly fill?: Image;
  /** Values are multiples of it from the minimum on. */
  step = 1;

  constructor(look: string | AnySkin = SliderSkin) {
    super();
    this.touchChildren = false;
    this.skinName = look;
    this.addEventListener(Touch.BEGIN, this._touchBegan, this);
  }

  touchMoved(event: TouchEvent): void {
    const way = this.width - this._knobWidth;
    const { x } = this.globalToLocal(event.stageX, event.stageY);
    const length = Math.max(0, this.maximum - this.minimum);
    const wanted = way > 0 ? ((x - this._knobWidth / 2) / way) * length : 0;
    const before = this.value;
    this.value = this.minimum + (this.step > 0 ? Math.round(wanted / this.step) * this.step : wanted);
    if (this.value !== before) this.dispatchEventWith(UIEvent.CHANGE);
  }

  touchEnded(): void {
    this.dispatchEventWith(UIEvent.CHANGE_END);
  }

  protected override rangeChanged(): void {
    this.invalidateLayout();
  }

  protected override updateLayout(width: number, height: number): void {
    super.updateLayout(width, height);
    const at = Math.round((width - this._knobWidth) * this.ratio);
    if (this.thumb) this.thumb.x = at;
    if (this.fill) this.fill.setLayoutSize(Math.max(0, at + this._knobWidth / 2 - this.fill.x), this.fill.height);
  }

  private get _knobWidth(): number {
    return this.thumb?.width ?? 0;
  }

  /** The touch belongs to the slider at once, so that no scroller around it moves. */
  private _touchBegan(event: TouchEvent): void {
    if (event.isTooSoon || !event.claim()) return;
    event.follow(this);
    this.touchMoved(event);
  }
}

export const slider = part(Slider);
