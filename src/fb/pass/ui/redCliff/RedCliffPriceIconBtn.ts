/*
 * Provides a button with a price laid over its label, both centred on the same spot. The methods
 * pass everything on to the price part and leave the label alone, so the caller has to hide item
 * or empty the label, as RedCliffSecretPanel does.
 */
import type { Cost } from '../../../../core/checks/Checker';
import { Button } from '../../../../engine/ui/Button';
import { image, label } from '../../../../engine/ui/parts';
import { part, skin, skinned } from '../../../../engine/ui/skin';
import { pictures } from '../../../../engine/ui/theme';
import { whole } from '../../../../ui/framework/skinParts';
import { priceIcon } from '../../../../ui/widgets/price/PriceIcon';

/**
 * The price takes no touches itself, so a tap on it counts for the button.
 */
const RedCliffPriceIconBtnSkin = skin(
  'RedCliffPriceIconBtnSkin',
  { minWidth: 220, minHeight: 70 },
  image('background', { source: pictures.buttonYellow, ...whole }),
  label('labelDisplay', { look: 'button', horizontalCenter: 0, verticalCenter: -2, wordWrap: false }),
  priceIcon('item', { horizontalCenter: 0, verticalCenter: -2, touchEnabled: false, touchChildren: false }),
).withStates({ down: { background: { alpha: 0.8 } }, disabled: { background: { alpha: 0.5 } } });

/** A button that shows a price, a word in its place, or its label. */
export class RedCliffPriceIconBtn extends skinned(Button, RedCliffPriceIconBtnSkin) {
  setData({ id, count }: Pick<Cost, 'id' | 'count'>): void {
    this.setType(id);
    this.setPrice(count);
  }

  setType(id: number): void {
    this.item.setType(id);
  }

  /**
   * A string takes the place of the number, for instance 已领完 when nothing is left to buy.
   */
  setPrice(price: number | string): void {
    this.item.setPrice(price);
  }

  setMyCount(owned: number): void {
    this.item.setMyCount(owned);
  }
}

/**
 * Lets skins place this button by name, as RedCliffSecretPanel does with btnTake.
 */
export const redCliffPriceIconBtn = part(RedCliffPriceIconBtn);
