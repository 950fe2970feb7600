import { Component } from './Component';

/** States that follow from the row's own condition; skins name only those that look different. */
const ownStates = new Set(['', 'up', 'down', 'selected', 'disabled']);

/** One row of a list. It can also stand alone in a layout, with its data set by hand. */
// biome-ignore lint/suspicious/noExplicitAny: the class that derives says what it shows
export class ItemRenderer<T = any> extends Component {
  /** Place in the list; known before the data comes. */
  itemIndex = -1;
  private _data: T | undefined;
  private _selected = false;
  private _isDown = false;

  get data(): T {
    return this._data as T;
  }
  /** Setting the same again shows it again, since it may have changed inside. */
  set data(value: T) {
    this._data = value;
    this.dataChanged();
  }

  /** Chosen in the list; known before the data comes. */
  get selected(): boolean {
    return this._selected;
  }
  set selected(value: boolean) {
    if (this._selected === value) return;
    this._selected = value;
    this.invalidateState();
  }

  /** A finger rests on the row. */
  get isDown(): boolean {
    return this._isDown;
  }
  set isDown(value: boolean) {
    if (this._isDown === value) return;
    this._isDown = value;
    this.invalidateState();
  }

  /** Hook: shows the data. Rows are used again for other entries, so it must set everything that it ever sets. */
  protected dataChanged(): void {}

  /** A state of its own that the code has set stays, unless the skin defines one for the row's condition. */
  protected override getSkinState(): string | undefined {
    const state = !this.enabled ? 'disabled' : this._selected ? 'selected' : this._isDown ? 'down' : 'up';
    return this.skin?.hasState(state) || ownStates.has(this.currentState) ? state : undefined;
  }
}

export type ItemRendererClass = new () => ItemRenderer;
