/*
 * Lets the player pick a number by slider or by two buttons that repeat while held. Slider,
 * buttons and setMost all end in _set, which clamps the number and brings slider, label and
 * buttons in line with it. The owner calls setMost whenever the limit changes and reads count when
 * it needs the result.
 */
import { Touch, type TouchEvent } from '../../../engine/input/touch';
import { clock } from '../../../engine/time/clock';
import { type Button, button } from '../../../engine/ui/Button';
import { Component } from '../../../engine/ui/Component';
import { UIEvent } from '../../../engine/ui/events';
import { label } from '../../../engine/ui/parts';
import { slider } from '../../../engine/ui/Slider';
import { part, skin, skinned } from '../../../engine/ui/skin';

/** Between two steps of a button that is held. */
const pace = 200;

const step = { skinName: 'BlueButtonSkin', minWidth: 0, width: 64, height: 60, bottom: 0 } as const;
const ChooseCountSkin = skin(
  'ChooseCountSkin',
  { width: 500, height: 100 },
  label('lbCount', { look: 'heading', horizontalCenter: 0, top: 0, wordWrap: false }),
  button('btnLess', { label: '-', ...step, left: 0 }),
  slider('slider', { left: 76, right: 76, bottom: 0, height: 60 }),
  button('btnMore', { label: '+', ...step, right: 0 }),
);

/** A number from 1 to the most there is, or 0 if there is nothing. */
export class ChooseCount extends skinned(Component, ChooseCountSkin) {
  private _most = 0;
  private _count = 0;
  private _beat: number | undefined;

  constructor() {
    super();
    this.slider.addEventListener(UIEvent.CHANGE, () => this._set(this.slider.value));
    this._holdToStep(this.btnLess, -1);
    this._holdToStep(this.btnMore, 1);
  }

  get count(): number {
    return this._count;
  }

  /** Begins with all. After that the player's number stays, as far as it is possible. */
  setMost(most: number): void {
    // Both fields start at 0, so the first call selects all. Later, 10 of 10 becomes 12 of 12 when
    // the limit rises to 12, while a chosen 4 of 10 stays 4 and drops to 3 only if the limit falls
    // to 3.
    const isAll = this._count === this._most;
    this._most = this.slider.maximum = most;
    this._set(isAll ? most : this._count);
  }

  protected override onRemovedFromStage(): void {
    super.onRemovedFromStage();
    // Otherwise a button held while the window closes would go on stepping.
    this._stop();
  }

  private _set(count: number): void {
    // The limit is applied last, so a limit of 0 gives 0 and not 1.
    this._count = Math.min(Math.max(1, count), this._most);
    this.slider.value = this._count;
    this.lbCount.text = `${this._count}/${this._most}`;
    this.btnLess.enabled = this._count > 1;
    this.btnMore.enabled = this._count < this._most;
  }

  private _holdToStep(control: Button, change: number): void {
    control.addEventListener(Touch.BEGIN, ({ isTooSoon }: TouchEvent) => {
      if (isTooSoon) return;
      // Ends an earlier hold first, so that one beat at most is running. The first step is taken
      // at once, and the others follow every 200 ms.
      this._stop();
      this._set(this._count + change);
      this._beat = clock.every(pace, () => {
        this._set(this._count + change);
        // A disabled button gets no event when the finger leaves it.
        if (!control.enabled) this._stop();
      });
    });
    // Moving the finger ends the hold as well, not just lifting it.
    for (const end of [Touch.END, Touch.MOVE, Touch.RELEASE_OUTSIDE]) control.addEventListener(end, this._stop, this);
  }

  private _stop(): void {
    clock.cancel(this._beat);
    this._beat = undefined;
  }
}

export const chooseCount = part(ChooseCount);
