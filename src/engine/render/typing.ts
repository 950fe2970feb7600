import { LINE_HEIGHT } from '../text/layout';
import type { EditableField, TextInputHost } from '../ui/textInputHost';
import { fontOf } from './fonts';
import type { Screen } from './Screen';

type Box = HTMLInputElement | HTMLTextAreaElement;

/** The code of every key that belongs to a composition. */
const composing = 229;

/** Lays the browser's own input over a field while it has the focus, so that every keyboard works. */
export class Typing implements TextInputHost {
  private _field: EditableField | null = null;
  private _box: Box | null = null;
  private _isComposing = false;
  /** Whether the latest touch has called the keyboard. */
  private _isCalled = false;

  constructor(private readonly _screen: Screen) {
    const { canvas } = _screen;
    canvas.addEventListener('pointerdown', () => (this._isCalled = false));
    // After a touch, browsers click there with a mouse, too, which would take the focus away again.
    canvas.addEventListener('mousedown', (event) => this._isCalled && event.preventDefault());
  }

  focus(field: EditableField): void {
    if (this._field === field) return;
    if (this._field) this.blur(this._field);
    const box = (this._box = this._makeBox(field));
    this._field = field;
    this._screen.canvas.parentElement?.append(box);
    this.follow();
    field.focusChanged(true);
    box.focus();
    this._isCalled = true;
  }

  blur(field: EditableField): void {
    const box = this._box;
    if (this._field !== field || !box) return;
    this._field = this._box = null;
    this._isComposing = false;
    box.remove();
    field.focusChanged(false);
  }

  /** Keeps the input over its field; a field that left the stage loses the focus. */
  follow(): void {
    const field = this._field;
    if (field && !field.stage) this.blur(field);
    if (!field || !this._box) return;
    const { scale, canvas } = this._screen;
    const from = field.localToGlobal(0, 0);
    const to = field.localToGlobal(field.width, field.height);
    const { style } = this._box;
    style.left = `${canvas.offsetLeft + from.x * scale}px`;
    style.top = `${canvas.offsetTop + from.y * scale}px`;
    style.width = `${(to.x - from.x) * scale}px`;
    style.height = `${(to.y - from.y) * scale}px`;
    style.font = fontOf(((to.y - from.y) / field.height) * field.size * scale, false, '');
    // Lines stay where the field has drawn them.
    style.lineHeight = String(LINE_HEIGHT);
  }

  private _makeBox(field: EditableField): Box {
    const box = document.createElement(field.multiline ? 'textarea' : 'input');
    if (field.inputMode === 'number') box.inputMode = 'numeric';
    box.value = field.text;
    // Names and codes count as they are typed.
    box.autocomplete = box.autocapitalize = 'off';
    box.spellcheck = false;
    box.style.cssText =
      'position:absolute;box-sizing:border-box;margin:0;padding:0;border:0;outline:0;background:none;resize:none;' +
      `color:#${field.textColor.toString(16).padStart(6, '0')};text-align:${field.textAlign}`;
    box.addEventListener('compositionstart', () => (this._isComposing = true));
    box.addEventListener('compositionend', () => {
      this._isComposing = false;
      this._pass(field, box);
    });
    box.addEventListener('input', () => this._pass(field, box));
    box.addEventListener('blur', () => this.blur(field));
    box.addEventListener('keydown', (event) => {
      const { key, keyCode } = event as KeyboardEvent;
      // Safari ends a composition before it tells of the Enter that did, and marks that one by its code.
      if (key === 'Enter' && keyCode !== composing && !field.multiline && !this._isComposing) this.blur(field);
    });
    return box;
  }

  /** Letters that are still being composed belong to the keyboard. */
  private _pass(field: EditableField, box: Box): void {
    if (this._isComposing || this._field !== field) return;
    const text = field.typed(box.value);
    if (box.value !== text) box.value = text;
  }
}
