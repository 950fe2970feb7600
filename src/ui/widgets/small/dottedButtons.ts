/*
 * Defines two buttons that differ in their skins alone, since neither class adds anything to
 * `Button`. Each skin has a red dot that juts out over the top edge, a `labelDisplay`, and one
 * picture that the states make paler while the button is pressed. Only the wide one also has a
 * look for disabled.
 */
import { Button } from '../../../engine/ui/Button';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { redPoint, whole } from '../../framework/skinParts';

/** Buttons that can carry a red dot. */

const DottedButtonSkin = skin(
  'DottedButtonSkin',
  { minWidth: 150, minHeight: 62 },
  image('background', { source: pictures.buttonYellow, ...whole }),
  label('labelDisplay', {
    look: 'button',
    textAlign: 'center',
    wordWrap: false,
    left: 20,
    right: 20,
    verticalCenter: -2,
  }),
  redPoint({ right: -6, top: -6 }),
).withStates({ down: { background: { alpha: 0.8 } }, disabled: { background: { alpha: 0.5 } } });

/** The standard button. */
export class DottedButton extends skinned(Button, DottedButtonSkin) {}

/**
 * The picture takes the upper 72 of 100, which leaves 28 below it for the name.
 */
const EntryButtonSkin = skin(
  'EntryButtonSkin',
  { width: 88, height: 100 },
  image('iconDisplay', { width: 72, height: 72, horizontalCenter: 0, top: 0 }),
  label('labelDisplay', { look: 'number', horizontalCenter: 0, bottom: 2, wordWrap: false }),
  redPoint({ right: 4, top: -2 }),
).withStates({ down: { iconDisplay: { alpha: 0.75 } } });

/** A picture over its name: the way to another window. */
export class EntryButton extends skinned(Button, EntryButtonSkin) {}

/**
 * Other skins place the buttons through these two, giving a part name and its properties.
 */
export const dottedButton = part(DottedButton);
export const entryButton = part(EntryButton);
