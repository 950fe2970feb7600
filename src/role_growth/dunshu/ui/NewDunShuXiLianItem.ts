/*
 * Shows one drawn attribute as a row: its name, its value on a bar that is measured against the
 * highest value for the book's quality, and a lock. Setting the row's data leads to dataChanged,
 * which sets the lock and then fills the rest through _show or _showNothing. The row keeps no
 * state about locking. A tap on the lock sends out the row's index, and the panel that listens
 * builds new rows with the changed isLocked.
 */
import { type Attribute, AttributeData } from '../../../core/attr/AttributeData';
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { progressBar } from '../../../engine/ui/ProgressBar';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { colorOfValue, highestValue } from '../bookRules';

/** By the colour of the value. */
const bars = ['tyzy_jdtiao', 'tyzy_jdtiaolan', 'tyzy_jdtiaozi', 'tyzy_jdtiaocheng', 'tyzy_jindutiao1'];

const NewDunShuXiLianItemSkin = skin(
  'NewDunShuXiLianItemSkin',
  { width: 640, height: 50 },
  label('labName', { x: 0, width: 96, verticalCenter: 0, wordWrap: false }),
  progressBar('bar', { x: 100, width: 470, height: 32, verticalCenter: 0 }),
  label('labValue', { look: 'number', x: 100, width: 470, textAlign: 'center', verticalCenter: 0 }),
  image('imgLock', { width: 44, height: 44, right: 0, verticalCenter: 0, touchEnabled: true }),
);

export interface RerolledRow {
  /** Of the book. */
  quality: number;
  /** Nothing before it was drawn. */
  attribute?: Attribute;
  /**
   * Taken from the panel's set of locks when the rows are built; the row just reads it.
   */
  isLocked: boolean;
}

/** An attribute that was drawn by lot, how close it is to the best one, and whether it stays. */
export class NewDunShuXiLianItem extends skinned(ItemRenderer<RerolledRow>, NewDunShuXiLianItemSkin) {
  protected override addEvents(): void {
    // The index is read at the tap, not when the handler is added, so a renderer that was given
    // another row still reports the right position.
    this.AddClick(this.imgLock, () => GG.MessageCenter.dispatch(MessageDef.NEWDUNSHU_XILIANCLK, this.itemIndex));
  }

  protected override dataChanged(): void {
    const { quality, attribute, isLocked } = this.data;
    // labValue lies over the bar with the same x and width, so the bar's own text would show
    // through it.
    if (this.bar.labelDisplay) this.bar.labelDisplay.visible = false;
    this.imgLock.visible = attribute !== undefined;
    this.imgLock.source = isLocked ? 'ui_tyzy_suo' : 'ui_tyzy_suo2';
    if (attribute) this._show(attribute, quality);
    else this._showNothing();
  }

  private _show(attribute: Attribute, quality: number): void {
    const { type, value } = attribute;
    // The maximum depends on quality and type, so bars compare closeness to the best draw, not raw
    // values: 300 of at most 400 fills three quarters.
    const most = highestValue(GG.Config, quality, type);
    const textOf = (number: number) => AttributeData.toAttValue(type, number);
    this.labName.text = AttributeData.getAttrStrByType(type);
    this.labValue.text = `${textOf(value)} (最高${textOf(most)})`;
    this.bar.maximum = most;
    this.bar.value = value;
    // Colours count from 1 and the array from 0: colour 1 takes the first picture, colour 5 the
    // last.
    if (this.bar.thumb) this.bar.thumb.source = bars[colorOfValue(GG.Config, quality, attribute) - 1];
  }

  private _showNothing(): void {
    this.labName.text = '??????';
    this.labValue.text = '';
    this.bar.maximum = 10;
    this.bar.value = 0;
  }
}
