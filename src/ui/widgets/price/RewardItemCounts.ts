/*
 * Shows a picture with an amount, and the owned amount before it once that is known. Setters store
 * the id, price or owned amount and then rewrite the label from what is stored. Price and owned
 * amount skip the write when their value is unchanged. Nothing here follows the player's stock, so
 * the caller has to pass new owned amounts.
 */
import { itemPicture } from '../../../assets/itemPicture';
import { GG } from '../../../core/registry/GG';
import { StringUtils } from '../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { row } from '../../../engine/ui/Group';
import { ImageEvent } from '../../../engine/ui/Image';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import type { ItemBaseData } from '../../../shared/items/ItemBaseData';
import { BaseView } from '../../framework/BaseView';
import { isBagItem } from '../item/itemForms';
import { UIHelper } from '../UIHelper';
import { PriceMode } from './PriceIcon';

const RewardItemCountSkin = skin(
  'RewardItemCount',
  { minHeight: 44 },
  row(
    { gap: 6, align: 'center', verticalCenter: 0 },
    image('iconImg', { width: 44, height: 44 }),
    label('priceLabel', { look: 'outlined', wordWrap: false }),
  ),
);

/** Amounts above this are written in ten-thousands. */
const longest = 1_000_000;

/** One reward or cost in a line: its picture and its amount. */
export class RewardItemCounts extends skinned(BaseView, RewardItemCountSkin) {
  private _type = 0;
  private _price: number | string | undefined;
  private _owned: number | undefined;

  constructor() {
    super();
    this.iconImg.addEventListener(ImageEvent.COMPLETE, () => UIHelper.SetRatio(this.iconImg, 44, 44));
  }

  get type(): number {
    return this._type;
  }
  set type(id: number) {
    this._type = id;
    this.iconImg.source = itemPicture(id);
  }
  getType(): number {
    return this._type;
  }

  get price(): number | string {
    return this._price ?? 0;
  }
  set price(value: number | string) {
    this.setPrice(value);
  }
  getPrice(): number | string {
    return this.price;
  }
  setPrice(value: number | string, mode = PriceMode.Plain): void {
    // Compares with the field, not the getter: the field starts undefined, so a first price of 0
    // is still written. The same value with another mode is not written again.
    if (this._price === value) return;
    this._price = value;
    this._write(mode);
  }

  setMyCount(owned: number): void {
    if (this._owned === owned) return;
    this._owned = owned;
    this._write(PriceMode.Plain);
  }

  /** Writes only the price, in the colour that tells whether it is enough. */
  setEnoughCount(owned: number): void {
    if (this._owned === owned) return;
    this._owned = owned;
    this.text = StringUtils.addColor(this.price, this._color());
  }

  /** An entry of a reward, perhaps with what the player has of it, or something of the bag. */
  setData(data: { id: number; count: number; owned?: number } | ItemBaseData): void {
    this.type = isBagItem(data) ? data.configID : data.id;
    // The price goes in before the owned amount, so the last write compares the new amount with
    // the new price.
    this.setPrice(data.count);
    if ('owned' in data && data.owned !== undefined) this.setMyCount(data.owned);
  }

  set text(markup: string) {
    this.priceLabel.textFlow = TextFlowMaker.generateTextFlow(markup);
  }
  setText(markup: string): void {
    this.text = markup;
  }

  /**
   * An owned amount of 0 or an unknown one is never enough, even for a price of 0.
   */
  isEnough(): boolean {
    return Boolean(this._owned) && this._owned! >= Number(this.price);
  }

  get labelColor(): number {
    return this.priceLabel.textColor;
  }
  set labelColor(color: number) {
    this.priceLabel.textColor = color;
  }
  setColor(color: number): void {
    this.labelColor = color;
  }

  set size(size: number) {
    this.priceLabel.size = size;
  }

  get typeName(): string {
    return GG.GetItem(this._type)?.name ?? '';
  }

  private _write(mode: PriceMode): void {
    const { price } = this;
    // A known owned amount wins over the mode, which matters only for a price standing alone.
    if (this._owned !== undefined) this.text = `${StringUtils.addColor(this._owned, this._color())}/${price}`;
    else if (mode === PriceMode.Plain) this.text = String(price);
    else if (mode === PriceMode.Short && Number(price) > longest) this.text = `x${Number(price) / 10000}万`;
    else this.text = `x${price}`;
  }

  /**
   * An unknown owned amount counts as 0 here, so a price of 0 comes out green although isEnough
   * answers false.
   */
  private _color(): string {
    return (this._owned ?? 0) >= Number(this.price) ? '0x00ff00' : '0xff0000';
  }
}
