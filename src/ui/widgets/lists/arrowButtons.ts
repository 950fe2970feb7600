/*
 * Builds four arrow skins from a single picture, which differ only in its rotation. Other code can
 * refer to them by name, as `PageButtonSkin` does through `skinName`.
 */
import { image } from '../../../engine/ui/parts';
import { skin } from '../../../engine/ui/skin';

/**
 * The anchor is half of 48, so the picture turns about its own middle.
 */
const arrowSkin = (name: string, rotation: number) =>
  skin(
    name,
    { width: 64, height: 64 },
    image('background', {
      source: 'ui_jiantou_you',
      width: 48,
      height: 48,
      horizontalCenter: 0,
      verticalCenter: 0,
      anchorOffsetX: 24,
      anchorOffsetY: 24,
      rotation,
    }),
  ).withStates({ down: { background: { alpha: 0.8 } }, disabled: { background: { alpha: 0.4 } } });

/** Buttons that turn pages and move lists. */
export const LeftButtonSkin = arrowSkin('LeftButtonSkin', 180);
export const RightButtonSkin = arrowSkin('RightButtonSkin', 0);
export const UpButtonSkin = arrowSkin('UpButtonSkin', 270);
export const DownButtonSkin = arrowSkin('DownButtonSkin', 90);
