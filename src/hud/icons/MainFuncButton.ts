import { Button } from '../../engine/ui/Button';
import { group } from '../../engine/ui/Group';
import type { Image } from '../../engine/ui/Image';
import type { Label } from '../../engine/ui/Label';
import { ProgressBar } from '../../engine/ui/ProgressBar';
import { image, label } from '../../engine/ui/parts';
import { type AnySkin, part, skin } from '../../engine/ui/skin';
import { redPoint, whole } from '../../ui/framework/skinParts';

const small = { look: 'number', horizontalCenter: 0, verticalCenter: 0, wordWrap: false } as const;

export const MainFuncBtnSkin = skin(
  'MainFuncBtnSkin',
  { width: 88, height: 116 },
  // Some of the pictures are called like those whose edges never stretch.
  image('iconDisplay', { width: 88, height: 94, left: 0, top: 0, slice: [0, 0, 0, 0] }),
  group(
    { left: 0, right: 0, bottom: 0, height: 22, visible: false },
    image('Block', { source: 'ui_zjm_kaiqishijian2', ...whole }),
    label('time_txt', small),
  ),
  group({ left: 6, right: 6, bottom: 0, height: 16, visible: false }, part(ProgressBar)('valueBar', whole)),
  group({ horizontalCenter: 0, top: -18, height: 24, visible: false }, label('startTipsLabel', small)),
  redPoint({ right: 4, top: -4 }),
).withStates({ down: { iconDisplay: { alpha: 0.75 } } });

/** The round button of a function or an event on the main screens. Skins may leave out all but the picture. */
export class MainFuncButton extends Button {
  declare redPoint?: Image;
  /** A countdown, and the picture behind it. */
  declare time_txt?: Label;
  declare Block?: Image;
  declare valueBar?: ProgressBar;
  declare startTipsLabel?: Label;

  constructor(look: string | AnySkin = MainFuncBtnSkin) {
    super(look);
  }
}
