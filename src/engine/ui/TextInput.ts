import { Touch } from '../input/touch';
import { Component } from './Component';
import { type EditableText, editableText } from './EditableText';
import { UIEvent } from './events';
import { image } from './parts';
import { type AnySkin, part, skin } from './skin';
import { pictures } from './theme';

export const TextInputSkin = skin(
  'TextInputSkin',
  { minWidth: 200, minHeight: 60 },
  image('background', { source: pictures.input, left: 0, right: 0, top: 0, bottom: 0 }),
  editableText('field', { left: 18, right: 18, top: 8, bottom: 8 }),
);

/** A framed field to type into. What else can be set of its text lies in `field`. */
export class TextInput extends Component {
  static readonly takesSkin = true;
  declare readonly field: EditableText;

  constructor(look: string | AnySkin = TextInputSkin) {
    super();
    this.skinName = look;
    this.addEventListener(Touch.TAP, this.focus, this);
    for (const type of [UIEvent.CHANGE, UIEvent.FOCUS_IN, UIEvent.FOCUS_OUT]) {
      this.field.addEventListener(type, () => this.dispatchEventWith(type));
    }
  }

  get text(): string {
    return this.field.text;
  }
  set text(value: string | number) {
    this.field.text = value;
  }

  get prompt(): string {
    return this.field.prompt;
  }
  set prompt(value: string) {
    this.field.prompt = value;
  }

  get restrict(): string {
    return this.field.restrict;
  }
  set restrict(value: string | undefined) {
    this.field.restrict = value;
  }

  get maxChars(): number {
    return this.field.maxChars;
  }
  set maxChars(value: number) {
    this.field.maxChars = value;
  }

  get multiline(): boolean {
    return this.field.multiline;
  }
  set multiline(value: boolean) {
    this.field.multiline = value;
    this.field.verticalAlign = value ? 'top' : 'middle';
  }

  get textAlign(): EditableText['textAlign'] {
    return this.field.textAlign;
  }
  set textAlign(value: EditableText['textAlign']) {
    this.field.textAlign = value;
  }

  focus(): void {
    if (this.enabled) this.field.focus();
  }
}

export const textInput = part(TextInput);
