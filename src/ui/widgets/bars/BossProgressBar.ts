import { Tween } from '../../../engine/time/tween';
import { part, skinned } from '../../../engine/ui/skin';
import { BossBarSkin, LayerBar } from './LayerBar';

/** How long what was just lost stays to be seen. */
const loseTime = 500;

/** The life of a boss in several layers. */
export class BossProgressBar extends skinned(LayerBar, BossBarSkin) {
  private _count = 5;
  private _maximum = 0;
  private _value = 0;
  private _labelFunction: ((value: number, maximum: number) => string) | undefined;

  get maximum(): number {
    return this._maximum;
  }
  set maximum(value: number) {
    this._maximum = Math.trunc(value) || 0;
    this.refresh();
  }

  get value(): number {
    return this._value;
  }
  /** Nothing stands for the maximum. A bar without one takes the first value for it. */
  set value(value: number | undefined) {
    const next = Math.trunc(value ?? this._maximum);
    this._maximum ||= next;
    this._value = Math.min(next, this._maximum);
    this.refresh();
  }

  get labelFunction(): ((value: number, maximum: number) => string) | undefined {
    return this._labelFunction;
  }
  set labelFunction(value: ((value: number, maximum: number) => string) | undefined) {
    this._labelFunction = value;
    this.refresh();
  }

  changeBarNum(layers: number | undefined): void {
    if (!layers) return;
    this._count = Math.min(layers, LayerBar.MOST_LAYERS);
    this.shownLayer = -1;
    this.refresh();
  }

  /** For another boss: the first layer comes without a pulse. */
  init(): void {
    Tween.removeTweens(this.lost);
    this.lost.part = this.kept.part = 1;
    this.shownLayer = -1;
    this.refresh();
  }

  protected override show(): void {
    const { _value: value, _maximum: maximum, _count: count } = this;
    // A skin may do without it.
    if (this.labelDisplay) this.labelDisplay.text = this._labelFunction?.(value, maximum) ?? `${value} / ${maximum}`;
    this.showLayer(value && maximum ? Math.floor(((maximum - value) * count) / maximum) : 0, count);
    for (const thumb of [this.thumb, this.thumbTop, this.thumbDown]) thumb.visible = value > 0;
    this.barNum_txt.text = `${maximum ? Math.round((value / maximum) * 100) : 0}%`;
    const below = count - this.shownLayer - 1;
    const left = maximum ? Math.max(0, (value * count) / maximum - below) : 0;
    this.kept.part = left;
    Tween.removeTweens(this.lost);
    if (this.lost.part > left) Tween.get(this.lost).to({ part: left }, loseTime);
    else this.lost.part = left;
  }
}

export const bossProgressBar = part(BossProgressBar);
