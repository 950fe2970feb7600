/*
 * Shows one value as a stack of layers, each standing for an equal share of the maximum. Setting
 * the value updates the texts, fills the layers below the current one and lets the current one
 * glide to its part, along with its marker if the skin has one. Layers and markers are found by
 * numbered names and then remembered. After a reset the number of layers is 0, so it has to be set
 * again before the value.
 */
import type { DisplayObject } from '../../../engine/display/DisplayObject';
import { Ease, Tween } from '../../../engine/time/tween';
import { Component } from '../../../engine/ui/Component';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { whole } from '../../framework/skinParts';
import { TweenUtil } from './TweenUtil';

const inside = { left: 3, right: 3, top: 3, bottom: 3 } as const;

/** Three layers over each other; a skin may have any number, and markers or none. */
const BarMoreSkin = skin(
  'BarMoreSkin',
  { width: 300, height: 28 },
  image({ source: pictures.barTrack, ...whole }),
  image('thumb0', { ...inside, source: pictures.barRed }),
  image('thumb1', { ...inside, source: pictures.barYellow }),
  image('thumb2', { ...inside, source: pictures.barGreen }),
  label('labelDisplay', { look: 'number', horizontalCenter: 0, verticalCenter: -1 }),
  label('labelRadioDisplay', { look: 'number', horizontalCenter: 0, verticalCenter: -1 }),
);

/** One value spread over several layers, each of which must fill before the next one shows. */
export class BarMore extends skinned(Component, BarMoreSkin) {
  private _foundThumbs: DisplayObject[] | undefined;
  private _foundTargets: DisplayObject[] | undefined;
  private _value = 0;
  private _maximum = 100;
  private _count: number | undefined;
  /** How far a marker travels while its layer fills. */
  private _way: number | undefined;
  private _hasValue = false;
  private _hasRatio = true;

  get value(): number {
    return this._value;
  }
  set value(value: number) {
    this._value = Math.max(0, value);
    this._show();
  }

  /**
   * Nothing is redrawn here; the new maximum shows with the next value, so it is set first.
   */
  setMaxValue(maximum: number): void {
    this._maximum = maximum;
  }

  setMaxBarNum(count: number): void {
    // More layers than the skin has would leave part of the value without a thumb, so the count is
    // capped.
    this._count = Math.min(count, this._thumbs.length);
    this._thumbs.forEach((thumb, index) => {
      thumb.visible = index < this._count!;
    });
  }

  /** The value over the maximum, or its share in percent. */
  setLabelVisible(hasValue: boolean, hasRatio: boolean): void {
    this._hasValue = hasValue;
    this._hasRatio = hasRatio;
    this._showTexts();
  }

  reset(): void {
    for (const thumb of this._thumbs) fill(thumb);
    for (const target of this._targets) {
      // A marker still gliding would otherwise move on after being put back.
      Tween.removeTweens(target);
      target.visible = true;
      target.x = this._way ?? 0;
    }
    this._value = this._count = this._way = 0;
    this._maximum = 100;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this._show();
  }

  private get _thumbs(): readonly DisplayObject[] {
    return (this._foundThumbs ??= this._parts('thumb'));
  }

  private get _targets(): readonly DisplayObject[] {
    return (this._foundTargets ??= this._parts('target'));
  }

  private _showTexts(): void {
    const { _value: value, _maximum: maximum, labelDisplay, labelRadioDisplay } = this;
    labelDisplay.visible = this._hasValue;
    // The texts show the value as it is, even above the maximum: 350 of 300 reads '350/300'.
    labelDisplay.text = `${value}/${maximum}`;
    labelRadioDisplay.visible = this._hasRatio;
    labelRadioDisplay.text = `${((value / maximum) * 100).toFixed(2)}%`;
  }

  private _show(): void {
    this._showTexts();
    const { _value: value } = this;
    const count = this._count ?? this._thumbs.length;
    // With a maximum of 300 and three layers, each holds 100. A value of 250 gives two full layers
    // and a rest of 50, so the third glides to 0.5. A value of 200 has no rest and becomes one
    // full layer with a rest of 100, so the second glides to 1 and the third stays hidden.
    const layer = this._maximum / count;
    let full = Math.min(count, Math.floor(value / layer));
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
    // A value above the maximum can leave every layer full, and then there is none left to glide.
    if (full < count) this._glide(full, rest / layer);
  }

  private _glide(index: number, part: number): void {
    const [thumb, target] = [this._thumbs[index], this._targets[index]];
    if (thumb) TweenUtil.tweenScale(thumb, part);
    if (!target) return;
    Tween.removeTweens(target);
    // The first marker's place in the skin is the length of the way. It is read before the first
    // tween, since x changes from then on. With a way of 280, a part of 0.5 leads to 140.
    this._way ??= this._targets[0]!.x;
    Tween.get(target).to({ x: part * this._way }, 500, Ease.circOut);
  }

  private _parts(name: string): DisplayObject[] {
    const members = this as unknown as Record<string, DisplayObject | undefined>;
    const found: DisplayObject[] = [];
    // The number found so far is also the number of the next name, so the search ends at the first
    // gap: thumb0 and thumb2 without thumb1 give one layer.
    for (let next = members[`${name}0`]; next; next = members[`${name}${found.length}`]) found.push(next);
    return found;
  }
}

function fill(thumb: DisplayObject): void {
  // Tweens go first, or one still running could change the scale again after it is set to full.
  Tween.removeTweens(thumb);
  thumb.scaleX = 1;
  thumb.visible = true;
}

export const barMore = part(BarMore);
