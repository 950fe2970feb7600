/*
 * Draws one cell of the sign-in gift grid: the first reward of a day, a mark if it was taken, a
 * red dot and a caption. Whenever the cell gets a row, it compares the row's index with the day
 * count and the bit record in `GG.FuliModel.FuliData`. It only displays; the window that owns the
 * list answers taps.
 */
import { BitUtil } from '../../../core/helpers/BitUtil';
import { GG } from '../../../core/registry/GG';
import { StringUtils } from '../../../core/text/StringUtils';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { redPoint, whole } from '../../../ui/framework/skinParts';
import { itemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import type { LoginDayRow } from '../tables';

const OpenDayGifItemSkin = skin(
  'OpenDayGifItemSkin',
  { width: 112, height: 142, touchChildren: false },
  image('background', { source: pictures.panel, ...whole }),
  itemBaseNotName('item', { horizontalCenter: 0, y: 10, scaleX: 0.9, scaleY: 0.9 }),
  image('imgGet', { source: 'ui_qd_yilingqu', horizontalCenter: 0, y: 34, width: 96, height: 50 }),
  label('labDay', { look: 'number', horizontalCenter: 0, bottom: 8, wordWrap: false }),
  redPoint({ right: 0, top: 0 }),
).withStates({ selected: { background: { source: pictures.rowChosen } } });

/** What a day of signing in has to offer, and whether it waits or was taken. */
export class OpenDayGifItem extends skinned(ItemRenderer<LoginDayRow>, OpenDayGifItemSkin) {
  day = 0;

  protected override dataChanged(): void {
    if (!this.data) return;
    this.day = Number(this.data.index);
    const { dayCnt, record } = GG.FuliModel.FuliData;
    // Bit number `day` stands for that day, so bit 0 is not used: 0b010 means that day 1 was
    // taken.
    const isTaken = BitUtil.Has(record, this.day);
    // With `dayCnt` 3 and record 0b1010, only day 2 can be taken; days 1 and 3 were, and day 4 is
    // yet to come.
    const canTake = dayCnt >= this.day && !isTaken;
    this.labDay.text = canTake ? '可领取' : `第${StringUtils.numberToChinese(this.day)}天`;
    this.imgGet.visible = isTaken;
    this.redPoint.visible = canTake;
    this.item.data = this.data.rewards[0];
    this.item.alpha = isTaken ? 0.4 : 1;
  }
}
