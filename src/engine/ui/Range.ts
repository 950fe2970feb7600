import { Component } from './Component';

/** Base of controls that show a value between two ends. */
export abstract class Range extends Component {
  private _minimum = 0;
  private _maximum = 100;
  private _value = 0;

  get minimum(): number {
    return this._minimum;
  }
  set minimum(value: number) {
    this._set(value, this._maximum, this._value);
  }

  get maximum(): number {
    return this._maximum;
  }
  set maximum(value: number) {
    this._set(this._minimum, value, this._value);
  }

  /** Never outside the two ends, in whatever order the three are set. */
  get value(): number {
    return Math.max(this._minimum, Math.min(this._maximum, this._value));
  }
  set value(value: number) {
    this._set(this._minimum, this._maximum, value);
  }

  /** Share of the way from one end to the other, 0 to 1. Where the ends meet there is no way. */
  get ratio(): number {
    const length = this._maximum - this._minimum;
    return length > 0 ? (this.value - this._minimum) / length : 0;
  }

  /** Hook: one of the three changed. */
  protected abstract rangeChanged(): void;

  private _set(minimum: number, maximum: number, value: number): void {
    if (minimum === this._minimum && maximum === this._maximum && value === this._value) return;
    this._minimum = minimum;
    this._maximum = maximum;
    this._value = Number(value) || 0;
    this.rangeChanged();
  }
}
