import type { DisplayObject } from '../display/DisplayObject';

/** A field that the player can type into. */
export interface EditableField extends DisplayObject {
  readonly text: string;
  readonly size: number;
  readonly textColor: number;
  readonly textAlign: 'left' | 'center' | 'right';
  readonly multiline: boolean;
  /** 0 is without limit. */
  readonly maxChars: number;
  /** What keyboard phones show; "number" for digits only. */
  readonly inputMode: 'text' | 'number';
  /** The player typed. Returns the resulting text, since the field and its listeners may change it. */
  typed(text: string): string;
  /** While the field has the focus the page shows its text, and the field draws none. */
  focusChanged(hasFocus: boolean): void;
}

/** Gives keyboard and cursor to fields: in the browser the page does, tests call `typed` themselves. */
export interface TextInputHost {
  /** Takes the focus from any other field. */
  focus(field: EditableField): void;
  blur(field: EditableField): void;
}

let host: TextInputHost = {
  focus: (field) => field.focusChanged(true),
  blur: (field) => field.focusChanged(false),
};

export function setTextInputHost(next: TextInputHost): void {
  host = next;
}

export function textInputHost(): TextInputHost {
  return host;
}
