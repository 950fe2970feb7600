/*
 * Lays a price icon and a text side by side in one centred row and lets callers fill and show each
 * of them on its own. `SetBtnContent` serves both at once: it fills a half only when there is
 * something for it, then switches that half on or off, so the same instance can be given another
 * cost or text later.
 */
import { Component } from '../../../engine/ui/Component';
import { row } from '../../../engine/ui/Group';
import { palette } from '../../../engine/ui/palette';
import { label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { priceIcon } from '../price/PriceIcon';
import { UIHelper } from '../UIHelper';

const CommonButtonPriceAndLabelSkin = skin(
  'CommonButtonPriceAndLabelSkin',
  { touchEnabled: false, minHeight: 44 },
  row(
    { gap: 8, align: 'center', horizontalCenter: 0, verticalCenter: 0, paddingLeft: 18, paddingRight: 18 },
    priceIcon('priceIcon'),
    label('labelDisplay', { look: 'button', wordWrap: false }),
  ),
);

/** What stands on a button that costs something: the price, the text, or both. */
export class CommonButtonPriceAndLabel extends skinned(Component, CommonButtonPriceAndLabelSkin) {
  SetBtnContent(cost: { type?: number; id?: number; count?: number } | undefined, text: string): void {
    // An id of 0 counts as no cost, just like undefined; a missing count goes on as 0.
    if (cost?.id) this.SetPrice(cost.id, cost.count ?? 0, cost.type);
    this.SetPriceVisible(Boolean(cost?.id));
    // With an empty text the label keeps its old words and is merely hidden.
    if (text) this.labelDisplay.text = text;
    this.SetLabVisible(Boolean(text));
  }

  SetPrice(id: number, count: number, type?: number): void {
    const canPay = this.priceIcon.setCost({ type, id, count });
    // Red letters need a light edge on the colours of buttons.
    this.priceIcon.priceLabel.strokeColor = canPay ? palette.ink : palette.white;
  }

  SetLabel(text: string): void {
    this.labelDisplay.text = text;
    // An empty label gives up its place in the row, so the gap beside it doesn't push the price
    // off centre.
    this.labelDisplay.includeInLayout = text !== '';
  }

  SetLabVisible(isVisible: boolean): void {
    UIHelper.SetVisible(this.labelDisplay, isVisible);
  }

  SetPriceVisible(isVisible: boolean): void {
    UIHelper.SetVisible(this.priceIcon, isVisible);
  }
}

export const commonButtonPriceAndLabel = part(CommonButtonPriceAndLabel);
