import type { DisplayObject } from '../../../engine/display/DisplayObject';
import { Ease, Tween } from '../../../engine/time/tween';
import { Component } from '../../../engine/ui/Component';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { TweenUtil } from './TweenUtil';

const inside = { left: 3, right: 3, top: 3, bottom: 3 } as const;

/** Three layers over each other; a skin may have any number, and markers or none. */
export const BarMoreSkin = skin(
  'BarMoreSkin',
  { width: 300, height: 28 },
  image({ source: pictures.barTrack, left: 0, right: 0, top: 0, bottom: 0 }),
  image('thumb0', { ...inside, source: pictures.barRed }),
  image('thumb1', { ...inside, source: pictures.barYellow }),
  image('thumb2', { ...inside, source: pictures.barGreen }),
  label('labelDisplay', { look: 'number', horizontalCenter: 0, verticalCenter: -1 }),
  label('labelRadioDisplay', { look: 'number', horizontalCenter: 0, verticalCenter: -1 }),
);

/** One value spread over several layers, each of which must fill before the next one shows. */
export class BarMore extends skinned(Component, BarMoreSkin) {
  private readonly _thumbs = this._parts('thumb');
  private readonly _targets = this._parts('target');
  private _value = 0;
  private _maximum = 100;
  private _count = 0;
  /** How far a marker travels while its layer fills. */
  private _way = this._targets[0]?.x ?? 0;

  constructor() {
    super();
    this.setMaxBarNum(this._thumbs.length);
    this.setLabelVisible(false, true);
    for (const target of this._targets) target.visible = false;
  }

  get value(): number {
    return this._value;
  }
  set value(value: number) {
    this._value = Math.max(0, value);
    this._show();
  }

  setMaxValue(maximum: number): void {
    this._maximum = maximum;
  }

  setMaxBarNum(count: number): void {
    this._count = Math.min(count, this._thumbs.length);
    this._thumbs.forEach((thumb, index) => {
      thumb.visible = index < this._count;
    });
  }

  setLabelVisible(hasValue: boolean, hasRatio: boolean): void {
    this.labelDisplay.visible = hasValue;
    this.labelRadioDisplay.visible = hasRatio;
  }

  reset(): void {
    for (const thumb of this._thumbs) fill(thumb);
    for (const target of this._targets) {
      Tween.removeTweens(target);
      target.visible = true;
      target.x = this._way;
    }
    this._value = this._count = this._way = 0;
    this._maximum = 100;
  }

  private _show(): void {
    const { _value: value, _maximum: maximum } = this;
    this.labelDisplay.text = `${value}/${maximum}`;
    this.labelRadioDisplay.text = `${((value / maximum) * 100).toFixed(2)}%`;
    const layer = maximum / this._count;
    let full = Math.min(this._count, Math.floor(value / layer));
    let rest = value % layer;
    // A layer that is just full shows itself, not an empty next one.
    if (!rest && value > 0) {
      full--;
      rest = layer;
    }
    this._thumbs.forEach((thumb, index) => {
      if (index < full) fill(thumb);
      thumb.visible = index <= full;
    });
    this._targets.forEach((target, index) => {
      target.visible = index === full;
    });
    if (full < this._count) this._glide(full, rest / layer);
  }

  private _glide(index: number, part: number): void {
    const [thumb, target] = [this._thumbs[index], this._targets[index]];
    if (thumb) TweenUtil.tweenScale(thumb, part);
    if (!target) return;
    Tween.removeTweens(target);
    Tween.get(target).to({ x: part * this._way }, 500, Ease.circOut);
  }

  private _parts(name: string): DisplayObject[] {
    const members = this as unknown as Record<string, DisplayObject | undefined>;
    const found: DisplayObject[] = [];
    for (let next = members[`${name}0`]; next; next = members[`${name}${found.length}`]) found.push(next);
    return found;
  }
}

function fill(thumb: DisplayObject): void {
  Tween.removeTweens(thumb);
  thumb.scaleX = 1;
  thumb.visible = true;
}

export const barMore = part(BarMore);
