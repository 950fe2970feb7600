import type { Image } from './Image';
import { image, label } from './parts';
import { type AnySkin, part, skin } from './skin';
import { ToggleButton } from './ToggleButton';
import { pictures } from './theme';

export const CheckBoxSkin = skin(
  'CheckBoxSkin',
  { minHeight: 60, minWidth: 60 },
  image('background', { source: pictures.box, left: 10, verticalCenter: 0, width: 40, height: 40 }),
  image('mark', { source: pictures.tick, left: 12, verticalCenter: -2, width: 40, height: 40, visible: false }),
  label('labelDisplay', { look: 'outlined', left: 60, verticalCenter: 0 }),
).withStates({ disabled: { background: { alpha: 0.5 } } });

/** A box to tick, with its words beside it. */
export class CheckBox extends ToggleButton {
  /** Shown while the box is ticked, whatever its state. */
  declare readonly mark?: Image;

  constructor(look: string | AnySkin = CheckBoxSkin) {
    super(look);
  }

  protected override selectedChanged(): void {
    if (this.mark) this.mark.visible = this.selected === true;
  }

  protected override onSkinApplied(name: string): void {
    super.onSkinApplied(name);
    this.selectedChanged();
  }
}

/** A switch to slide over: on or off. */
export const SwitchSkin = skin(
  'SwitchSkin',
  { width: 100, height: 60 },
  image('background', { source: pictures.barTrack, left: 0, right: 0, top: 12, bottom: 12 }),
  image('mark', { source: pictures.barGreen, left: 3, right: 3, top: 15, bottom: 15, visible: false }),
  image('knob', { source: pictures.knob, x: 0, verticalCenter: 0, width: 46, height: 46 }),
).withStates({ selected: { knob: { x: 54 } }, disabled: { background: { alpha: 0.5 } } });

export class ToggleSwitch extends CheckBox {
  constructor(look: string | AnySkin = SwitchSkin) {
    super(look);
  }
}

export const checkBox = part(CheckBox);
export const toggleSwitch = part(ToggleSwitch);
