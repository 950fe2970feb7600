import { Touch } from '../input/touch';
import { Component } from './Component';
import type { Image } from './Image';
import type { Label } from './Label';
import { image, label } from './parts';
import { part, skin } from './skin';

/** The standard button: gold lacquer, as wide as its text asks for. */
export const ButtonSkin = skin(
  'ButtonSkin',
  { minWidth: 150, minHeight: 62 },
  image('background', { source: 'ui_btn_yellow', left: 0, right: 0, top: 0, bottom: 0 }),
  image('iconDisplay', { horizontalCenter: 0, verticalCenter: 0 }),
  label('labelDisplay', { look: 'button', horizontalCenter: 0, verticalCenter: -2 }),
).withStates({ down: { background: { alpha: 0.8 } }, disabled: { background: { alpha: 0.5 } } });

/** Something to press. States: "up", "down", "disabled"; parts, if the skin has them: labelDisplay, iconDisplay. */
export class Button extends Component {
  declare readonly labelDisplay?: Label;
  declare readonly iconDisplay?: Image;
  private _label = '';
  private _icon = '';
  private _isDown = false;

  constructor(look: string | typeof ButtonSkin = ButtonSkin) {
    super();
    this.touchChildren = false;
    this.skinName = look;
    this.addEventListener(Touch.BEGIN, this._press, this);
  }

  get label(): string {
    return this._label;
  }
  set label(value: string | number) {
    this._label = String(value);
    if (this.labelDisplay) this.labelDisplay.text = this._label;
  }

  get icon(): string {
    return this._icon;
  }
  set icon(value: string) {
    this._icon = value;
    if (this.iconDisplay) this.iconDisplay.source = value;
  }

  /** Hook: the button was pressed and let go on itself. */
  protected buttonReleased(): void {
    releaseStep(this);
  }

  protected override onSkinApplied(_name: string): void {
    if (this.labelDisplay && this._label) this.labelDisplay.text = this._label;
    if (this.iconDisplay && this._icon) this.iconDisplay.source = this._icon;
  }

  protected override getSkinState(): string {
    return this.enabled ? (this._isDown ? 'down' : 'up') : 'disabled';
  }

  private _press(): void {
    this._setDown(true);
    this.addEventListener(Touch.END, this._release, this);
    this.addEventListener(Touch.RELEASE_OUTSIDE, this._letGo, this);
  }

  private _release(): void {
    this._letGo();
    this.buttonReleased();
  }

  private _letGo(): void {
    this.removeEventListener(Touch.END, this._release, this);
    this.removeEventListener(Touch.RELEASE_OUTSIDE, this._letGo, this);
    this._setDown(false);
  }

  private _setDown(isDown: boolean): void {
    this._isDown = isDown;
    this.invalidateState();
  }
}

let releaseStep: (button: Button) => void = () => {};

/** What every button does when it is released, for example its click sound. */
export function setButtonReleaseStep(step: (button: Button) => void): void {
  releaseStep = step;
}

export const button = part(Button);
