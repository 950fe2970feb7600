/*
 * Lists generals in a popup grid with the chance of each. The opener hands over pairs of id and
 * rate, OnOpen turns them into item data that carry the rate along, and RateShowItem writes that
 * rate where the name of an item goes.
 */
import { gridList } from '../../../engine/ui/List';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { ItemBase } from '../../../ui/widgets/item/ItemBase';

/** What can come, and under it how likely it is. */
export class RateShowItem extends ItemBase {
  protected override dataChanged(): void {
    // Goes first, so that the rate is written over whatever the base class puts there as the name.
    super.dataChanged();
    const { rate } = this.data as { rate: number };
    // The rate is already in percent: 0.5 reads 0.5%, not 50%.
    this.setNameText(`${rate}%`);
    this.setTextColor(0xe5ab47);
  }
}

const GeneralRateDetailsSkin = popupSkin(
  'GeneralRateDetailsSkin',
  { title: '奖励预览', width: 680 },
  scroller(
    { width: 612, height: 760 },
    gridList('rates', { itemRenderer: RateShowItem, columns: 4, horizontalGap: 36, verticalGap: 14, padding: 4 }),
  ),
);

/** How likely recruiting brings each general. */
export class GeneralRateDetailsWin extends skinned(PopupView, GeneralRateDetailsSkin) {
  override OnOpen(rates: readonly { id: number; rate: number }[] = []): void {
    super.OnOpen();
    // Type and count are the same for each entry, so the ids must all belong to type 1.
    this.rates.dataProvider = rates.map(({ id, rate }) => ({ type: 1, id, count: 1, rate }));
  }
}
