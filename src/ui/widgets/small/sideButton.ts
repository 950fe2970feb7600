import { Button } from '../../../engine/ui/Button';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { redPoint, whole } from '../../framework/skinParts';

const SideButtonSkin = skin(
  'SideButtonSkin',
  { width: 140, height: 56 },
  image('background', { source: pictures.tab, ...whole }),
  label('labelDisplay', { look: 'button', horizontalCenter: 0, verticalCenter: 0, wordWrap: false }),
  redPoint({ right: -4, top: -4 }),
).withStates({ down: { background: { alpha: 0.8 } }, disabled: { background: { source: pictures.tabChosen } } });

/** One of the sides of a page, such as 角色装备 and 武将装备. The page disables the one that it shows. */
export class SideButton extends skinned(Button, SideButtonSkin) {}

export const sideButton = part(SideButton);
