/*
 * Defines a toggle button with an icon, a caption and a red point, and wraps it with part so that
 * other skins can place it by name.
 */
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { ToggleButton } from '../../../engine/ui/ToggleButton';
import { redPoint, whole } from '../../../ui/framework/skinParts';

const MenuButtonSkin = skin(
  'MainMenuButtonSkin',
  { width: 92, height: 104 },
  image('chosen', { source: 'ui_zjm_xuanzhong', ...whole, visible: false }),
  image('iconDisplay', { width: 74, height: 74, horizontalCenter: 0, top: 4 }),
  label('labelDisplay', { look: 'outlined', horizontalCenter: 0, bottom: 2, wordWrap: false }),
  redPoint({ right: 6, top: 4 }),
).withStates({ selected: { chosen: { visible: true } }, down: { iconDisplay: { alpha: 0.75 } } });

/** A button of the menu. The window that is open decides which one is chosen. */
export class MenuButton extends skinned(ToggleButton, MenuButtonSkin) {
  /**
   * A tap does not select the button; selected has to be set from outside, and the skin then shows
   * the chosen picture.
   */
  override autoSelected = false;
}

export const menuButton = part(MenuButton);
