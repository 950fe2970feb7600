import { itemPicture } from '../../../assets/itemPicture';
import { CommonUtils } from '../../../core/helpers/CommonUtils';
import { ownedOf } from '../../../core/money/ownedOf';
import { StringUtils } from '../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { Touch } from '../../../engine/input/touch';
import { Component } from '../../../engine/ui/Component';
import { row } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { Color } from '../Color';
import { showItemDetails } from '../item/itemDetails';
import { followingAmounts } from './followingAmounts';

const { addColor } = StringUtils;

const PriceIconSkin = skin(
  'PriceIconSkin',
  { minHeight: 44 },
  row(
    { gap: 6, align: 'center', verticalCenter: 0, horizontalCenter: 0 },
    image('iconImg', { width: 44, height: 44, touchEnabled: true }),
    label('priceLabel', { look: 'outlined', wordWrap: false }),
  ),
);

/** How a price without an owned amount is written: as it is, in green, or shortened and in green. */
export enum PriceMode {
  Plain = 0,
  Green = 1,
  Short = 2,
}

/** A price, and where the window tells it what the player has, whether that is enough. */
export class PriceIcon extends skinned(followingAmounts(Component), PriceIconSkin) {
  static readonly GetResIcon = itemPicture;

  private _type: number | undefined;
  private _price: number | string = 0;
  private _owned: number | undefined;

  constructor() {
    super();
    this.iconImg.addEventListener(Touch.TAP, this._showDetail, this);
  }

  /** The currency or item. */
  get type(): number {
    return this._type ?? 0;
  }
  set type(id: number) {
    if (this._type === id) return;
    this._type = id;
    this.iconImg.source = itemPicture(id);
  }
  setType(id: number): void {
    this.type = id;
  }
  getType(): number {
    return this.type;
  }

  /** A number, or one that was shortened already. */
  get price(): number | string {
    return this._price;
  }
  set price(value: number | string) {
    this.setPrice(value);
  }
  getPrice(): number | string {
    return this._price;
  }
  setPrice(value: number | string, mode = PriceMode.Plain): void {
    this._price = value;
    this._write(mode, false);
  }

  /** Shows what the player has beside the price, or with `onlyPrice` only colours the price. */
  setMyCount(owned: number, onlyPrice = false): void {
    this._owned = owned;
    this._write(PriceMode.Plain, onlyPrice);
  }

  /** What the player is to pay; in red while he cannot. Answers whether he can. */
  setCost(cost: { type?: number; id: number; count: number }, mode = PriceMode.Plain): boolean {
    const { type, id, count } = cost;
    this.type = id;
    this.setPrice(count, mode);
    const isEnough = ownedOf(type, id) >= count;
    if (!isEnough) this.text = addColor(mode === PriceMode.Short ? CommonUtils.overLength(count) : count, '0xff0000');
    this.writeAgain = () => void this.setCost(cost, mode);
    return isEnough;
  }

  /** Rich text in place of the price. */
  set text(markup: string) {
    this.writeAgain = undefined;
    this.priceLabel.textFlow = TextFlowMaker.generateTextFlow(markup);
  }
  setText(markup: string): void {
    this.text = markup;
  }

  /** Never true for somebody who has nothing. */
  isEnough(): boolean {
    return Boolean(this._owned) && this._owned! >= Number(this._price);
  }

  setColor(color: number, stroke?: number, strokeColor?: number): void {
    this.priceLabel.textColor = color;
    if (stroke !== undefined) this.priceLabel.stroke = stroke;
    if (strokeColor !== undefined) this.priceLabel.strokeColor = strokeColor;
  }

  setsource(picture: string): void {
    this.iconImg.source = picture;
  }

  /** Whether a tap on the picture describes the currency or item. */
  SetTouchEnabled(isEnabled: boolean): void {
    this.iconImg.touchEnabled = isEnabled;
  }

  destruct(): void {
    this.iconImg.removeEventListener(Touch.TAP, this._showDetail, this);
  }

  private _write(mode: PriceMode, onlyPrice: boolean): void {
    const { _price: price, _owned: owned } = this;
    if (owned === undefined) this.text = withoutOwned(price, mode);
    else if (onlyPrice) this.text = addColor(price, owned >= Number(price) ? '0x00ff00' : '0xff0000');
    else {
      const color = this.isEnough() ? Color.GreenColor1 : Color.RedColor1;
      this.text = `${addColor(CommonUtils.overLength(owned), color)}/${price}`;
    }
  }

  private _showDetail(): void {
    if (this._type !== undefined) showItemDetails(this._type);
  }
}

function withoutOwned(price: number | string, mode: PriceMode): string {
  if (mode === PriceMode.Plain) return String(price);
  const isShort = mode === PriceMode.Short && typeof price === 'number';
  return addColor(isShort ? CommonUtils.overLength(price) : price, Color.GreenColor1);
}

export const priceIcon = part(PriceIcon);
