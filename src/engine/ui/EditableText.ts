import { Touch } from '../input/touch';
import type { TextRun } from '../text/run';
import { clock } from '../time/clock';
import { UIEvent } from './events';
import { Label } from './Label';
import { palette } from './palette';
import { part } from './skin';
import { type EditableField, textInputHost } from './textInputHost';

/** Text that the player can change. Raises `CHANGE` for every edit; the listener may set the text to something else. */
export class EditableText extends Label implements EditableField {
  /** 0 is without limit. */
  maxChars = 0;
  private _restrict = '';
  private _refused: RegExp | undefined;
  private _prompt = '';
  private _hasFocus = false;

  constructor(text = '') {
    super(text);
    this.touchEnabled = true;
    this.multiline = false;
    this.verticalAlign = 'middle';
    this.addEventListener(Touch.TAP, this.focus, this);
  }

  /** Takes several lines. */
  get multiline(): boolean {
    return this.wordWrap;
  }
  set multiline(value: boolean) {
    this.wordWrap = value;
  }

  /** Characters that can be typed, such as "0-9", or with "^" before them those that cannot. */
  get restrict(): string {
    return this._restrict;
  }
  set restrict(value: string | undefined) {
    this._restrict = value ?? '';
    const letters = this._restrict.replace(/^\^/, '').replace(/[\\\]]/g, '\\$&');
    const isBarred = this._restrict.startsWith('^');
    this._refused = letters ? new RegExp(`[${isBarred ? '' : '^'}${letters}]`, 'gu') : undefined;
  }

  get inputMode(): 'text' | 'number' {
    return this._restrict === '0-9' ? 'number' : 'text';
  }

  /** Shows while nothing is typed. */
  get prompt(): string {
    return this._prompt;
  }
  set prompt(value: string) {
    this._prompt = value;
    this.textChanged();
  }

  get hasFocus(): boolean {
    return this._hasFocus;
  }

  /** What is drawn: nothing while the page shows the text in its own input. */
  override get textFlow(): readonly TextRun[] {
    if (this._hasFocus) return [];
    if (!this.text) return [{ text: this._prompt, style: { color: palette.muted } }];
    return super.textFlow;
  }
  override set textFlow(value: readonly TextRun[] | null | undefined) {
    super.textFlow = value;
  }

  /** What is longer than the field ends with dots there. */
  protected override get room(): number {
    return this.givenWidth ?? this.maxWidth;
  }

  /** A field does not grow with what is typed. */
  protected override measure(): void {
    this.setMeasuredSize(0, this.textHeight);
  }

  focus(): void {
    if (this.enabled) textInputHost().focus(this);
  }

  blur(): void {
    textInputHost().blur(this);
  }

  typed(text: string): string {
    if (this.stage) this.stage.usedAt = clock.now;
    let next = this._refused ? text.replace(this._refused, '') : text;
    if (!this.multiline) next = next.replace(/[\r\n]/g, '');
    if (this.maxChars) next = [...next].slice(0, this.maxChars).join('');
    if (next === this.text) return next;
    this.text = next;
    this.dispatchEventWith(UIEvent.CHANGE);
    return this.text;
  }

  focusChanged(hasFocus: boolean): void {
    if (this._hasFocus === hasFocus) return;
    this._hasFocus = hasFocus;
    this.textChanged();
    this.dispatchEventWith(hasFocus ? UIEvent.FOCUS_IN : UIEvent.FOCUS_OUT);
  }
}

export const editableText = part(EditableText);
