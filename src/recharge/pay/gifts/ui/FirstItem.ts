/*
 * Draws one sum of the day with its icon and rate, and tells how far the player still is from it.
 * Selection changes only the highlight, through the skin's state, so it needs no code in the
 * class.
 */
import { GG } from '../../../../core/registry/GG';
import { image, label } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { pictures } from '../../../../engine/ui/theme';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { whole } from '../../../../ui/framework/skinParts';
import { Color } from '../../../../ui/widgets/Color';
import type { DailyTierRow } from '../tables';

const text = { size: 24, verticalCenter: 0, wordWrap: false } as const;

const FirstItemSkin = skin(
  'FirstItemSkin',
  { width: 696, height: 92 },
  image('background', { source: pictures.row, ...whole }),
  image('imgChosen', { source: pictures.rowChosen, ...whole, visible: false }),
  image('imgIcon', { width: 72, height: 72, x: 16, verticalCenter: 0 }),
  label('lbAmount', { look: 'heading', x: 110, ...text }),
  label('lbRate', { look: 'number', x: 270, ...text }),
  label('lbState', { look: 'note', right: 24, ...text }),
).withStates({ selected: { imgChosen: { visible: true } } });

/** A sum of the day, and what is missing to it. */
export class FirstItem extends skinned(ItemRenderer<DailyTierRow>, FirstItemSkin) {
  protected override dataChanged(): void {
    if (!this.data) return;
    const { icon = '', recharge, rate = 1 } = this.data;
    // For a sum of 100, a day's total of 60 leaves 40 to recharge. At 100 or more the result is 0
    // or negative, and the sum counts as gained.
    const missing = recharge - GG.FuliModel.dailyrecharge;
    this.imgIcon.source = icon;
    this.lbAmount.text = `${recharge}元`;
    this.lbRate.text = `${rate}倍数量`;
    this.lbState.text = missing > 0 ? `还需充值${missing}元` : '已获得';
    // Sets the colour in both cases, since the same renderer may be given another row and would
    // otherwise keep green.
    this.lbState.textColor = missing > 0 ? Color.White : Color.Green;
  }
}
