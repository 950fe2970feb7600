import type { Cost } from '../../../core/checks/Checker';
import { Button } from '../../../engine/ui/Button';
import { image } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { redPoint, whole } from '../../framework/skinParts';
import { commonButtonPriceAndLabel } from './CommonButtonPriceAndLabel';

const PriceButtonSkin = skin(
  'PriceButtonSkin',
  { minWidth: 200, minHeight: 66 },
  image('background', { source: pictures.buttonYellow, ...whole }),
  commonButtonPriceAndLabel('content', { horizontalCenter: 0, verticalCenter: -2 }),
  redPoint({ right: -6, top: -6 }),
).withStates({ down: { background: { alpha: 0.8 } }, disabled: { background: { alpha: 0.5 } } });

/** A button that says what it costs, in red while the player cannot pay. */
export class PriceButton extends skinned(Button, PriceButtonSkin) {
  /** Without a cost there is only the name. */
  SetPriceOrName(cost: Cost | undefined, name: string): void {
    this.content.SetBtnContent(cost, name);
  }
}

export const priceButton = part(PriceButton);
