/*
 * Draws a day of the monthly fund with its first reward, its number and a mark for its state. The
 * state is worked out anew from the models whenever the row gets data. Taps are not handled here:
 * MoonFundPanel passes the tapped day to claimDay.
 */
import { image, label } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { itemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import { DayState, dayStateOf } from '../moonDays';
import type { FundDayRow } from '../tables';

/**
 * The same place and size for the shade as the icon has, so that it covers it.
 */
const icon = { horizontalCenter: 0, y: 4, width: 90, height: 90 } as const;

const JLMYItemSkin = skin(
  'JLMYItemSkin',
  { width: 114, height: 130, touchEnabled: true, touchThrough: false },
  itemBaseNotName('item', { horizontalCenter: 0, y: 4 }),
  image('rect', { source: 'ui_tyzy_hd', alpha: 0.5, touchEnabled: false, ...icon }),
  image('getImg', { horizontalCenter: 0, y: 30, width: 102, height: 38, touchEnabled: false }),
  label('day', { look: 'number', horizontalCenter: 0, y: 98, wordWrap: false }),
);

/**
 * Typed by the enum, so a new state does not compile without a mark. A day ahead has none.
 */
const marks: Readonly<Record<DayState, string>> = {
  [DayState.Ahead]: '',
  [DayState.WithPurchase]: 'ui_qd_jihuolingqu',
  [DayState.Claimable]: 'ui_qd_gold_kelingqu',
  [DayState.Taken]: 'ui_qd_yilingqu',
};

/** A day of the monthly fund. */
export class JLMYDayItem extends skinned(ItemRenderer<FundDayRow>, JLMYItemSkin) {
  protected override dataChanged(): void {
    const { index, reward } = this.data;
    const state = dayStateOf(this.data);
    this.item.data = reward[0];
    // When it can be claimed, the day takes the tap instead of the icon.
    this.item.touchEnabled = this.item.touchChildren = state !== DayState.Claimable;
    this.day.text = `第${index}天`;
    // The shade makes the mark stand out on days that can be taken or were; days that need the
    // purchase keep a clear icon.
    this.rect.visible = state === DayState.Claimable || state === DayState.Taken;
    this.getImg.source = marks[state];
  }
}
