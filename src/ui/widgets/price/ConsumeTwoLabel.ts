/*
 * Shows up to two costs through two PriceIcon children. Set and Set2 differ only in the callback
 * they give to _show, which picks the visible icons and runs the callback for each. _show also
 * keeps the list and callback in writeAgain, so a change of amounts while on stage repeats the
 * same drawing.
 */
import { CommonUtils } from '../../../core/helpers/CommonUtils';
import type { RewardEntry } from '../../../core/helpers/Util';
import { ownedOf } from '../../../core/money/ownedOf';
import { StringUtils } from '../../../core/text/StringUtils';
import { Component } from '../../../engine/ui/Component';
import { row } from '../../../engine/ui/Group';
import { label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { away } from '../../framework/skinParts';
import { Color } from '../Color';
import { UIHelper } from '../UIHelper';
import { followingAmounts } from './followingAmounts';
import { type PriceIcon, priceIcon } from './PriceIcon';

const ConsumeTwoLabelSkin = skin(
  'ConsumeTwoLabelSkin',
  { minHeight: 44 },
  row(
    { gap: 14, align: 'center', verticalCenter: 0, horizontalCenter: 0 },
    label('xiaohao', { text: '消耗：', ...away }),
    priceIcon('priceicon'),
    priceIcon('priceicon1', away),
  ),
);

type Show = (icon: PriceIcon, cost: RewardEntry) => void;

/** One or two costs side by side. */
export class ConsumeTwoLabel extends skinned(followingAmounts(Component), ConsumeTwoLabelSkin) {
  /** Shows the word for "cost" before them. */
  ShowCost = false;

  /** Plain, items show only what is needed. */
  Set(costs: readonly RewardEntry[] | null | undefined, isPlain = false): void {
    this._show(costs, (icon, cost) => showCost(icon, cost, isPlain));
  }

  /** Currencies turn red when the player has too little. */
  Set2(costs: readonly RewardEntry[] | null | undefined): void {
    this._show(costs, (icon, cost) => {
      showCost(icon, cost, false);
      // Items already have their owned amount in the text from showCost; only currencies need the
      // colour added.
      if (cost.type !== 0) return;
      const color = ownedOf(0, cost.id) < cost.count ? Color.RedColor1 : Color.White1Color;
      // Writing text leaves icon.price alone, so it still holds the shortened amount, such as "2万"
      // for 20000, while the colour is chosen from the full numbers.
      icon.text = StringUtils.addColor(icon.price, color);
    });
  }

  private _show(costs: readonly RewardEntry[] | null | undefined, show: Show): void {
    // An empty list changes nothing: the costs shown before stay and go on following the amounts.
    if (!costs?.length) return;
    this.writeAgain = () => this._show(costs, show);
    const icons = [this.priceicon, this.priceicon1];
    // Hides both, and the loop below shows the first again, so a second cost from an earlier call
    // does not linger.
    if (costs.length === 1) for (const icon of icons) UIHelper.SetVisible(icon, false);
    // Entries after the second are dropped.
    costs.slice(0, icons.length).forEach((cost, index) => {
      UIHelper.SetVisible(icons[index], true);
      show(icons[index]!, cost);
    });
    UIHelper.SetVisible(this.xiaohao, this.ShowCost);
  }
}

function showCost(icon: PriceIcon, { type, id, count }: RewardEntry, isPlain: boolean): void {
  if (type !== 0 && type !== 1) return;
  icon.type = id;
  if (type === 0) icon.price = CommonUtils.overLength(count);
  else if (isPlain) icon.price = count;
  else icon.text = CommonUtils.SetCostStr(id, count);
}

export const consumeTwoLabel = part(ConsumeTwoLabel);
