import { Button } from '../../../engine/ui/Button';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { redPoint } from '../../../ui/framework/skinParts';

const SideButtonSkin = skin(
  'CitySideButtonSkin',
  { width: 66, height: 84 },
  image('iconDisplay', { width: 60, height: 60, horizontalCenter: 0, top: 0 }),
  label('labelDisplay', { look: 'number', horizontalCenter: 0, bottom: 0, wordWrap: false }),
  redPoint({ right: -2, top: -4 }),
).withStates({ down: { iconDisplay: { alpha: 0.75 } } });

class SideButton extends skinned(Button, SideButtonSkin) {}

/** The small buttons over the city that are always there. */
export const sideButton = part(SideButton);

/** Shows whether a row of buttons is folded: a cross that turns into a plus. */
export const foldMark = <const Id extends string>(id: Id) =>
  image(id, { source: 'ui_zc_shouqi', width: 44, height: 44, x: 32, y: 32, anchorOffsetX: 22, anchorOffsetY: 22 });

/** The dot of all buttons that are folded. */
export const foldedDot = <const Id extends string>(id: Id) =>
  image(id, { source: 'tyzy_red', visible: false, right: -2, top: -2 });
