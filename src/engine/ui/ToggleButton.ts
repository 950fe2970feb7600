import { Button } from './Button';
import { UIEvent } from './events';

/** A button that stays chosen. States: those of the button, and "selected". */
export class ToggleButton extends Button {
  /** Whether a release turns the button over; otherwise its owner does. */
  autoSelected = true;
  private _selected = false;

  get selected(): boolean {
    return this._selected;
  }
  /** Raises no change: that is for the player's own touch. */
  set selected(value: boolean) {
    if (this._selected === value) return;
    this._selected = value;
    this.selectedChanged();
    this.invalidateState();
  }

  /** Hook: shows what no state of the skin shows. */
  protected selectedChanged(): void {}

  protected override buttonReleased(): void {
    super.buttonReleased();
    if (!this.autoSelected) return;
    this.selected = !this._selected;
    this.dispatchEventWith(UIEvent.CHANGE);
  }

  protected override getSkinState(): string {
    return this.enabled && this._selected ? 'selected' : super.getSkinState();
  }
}
