import { Component } from '../../../engine/ui/Component';
import { label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';

const GetwayLabelSkin = skin(
  'GetwayLabelSkin',
  { minHeight: 44 },
  // As high as a thumb needs it.
  label('label', { height: 44, verticalAlign: 'middle', wordWrap: false }),
);

/** Words that look like a link; the window listens for taps on them. */
export class GetwayLabel extends skinned(Component, GetwayLabelSkin) {
  private _color: number | undefined;

  get text(): string {
    return this.label.text;
  }
  /** Shown as it is, markup or not. */
  set text(value: string) {
    const color = this._color === undefined ? {} : { color: this._color };
    this.label.textFlow = [{ text: value, style: { href: 'event:', underline: true, ...color } }];
  }

  set textColor(color: number) {
    this._color = color;
    this.text = this.text;
  }
}

export const getwayLabel = part(GetwayLabel);
