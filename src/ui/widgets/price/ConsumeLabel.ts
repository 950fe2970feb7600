/*
 * Writes a cost as one line of coloured text, with an optional picture before it. SetCost,
 * SetItem, SetData and the property setters store the id, the name and the two amounts, then
 * _refresh builds the line from those fields. A tip takes the place of that line. Only SetCost
 * looks up the owned amount itself, so it alone leaves a writeAgain behind, which runs on each
 * change of amounts while the widget is on stage.
 */
import { itemPicture } from '../../../assets/itemPicture';
import { CommonUtils } from '../../../core/helpers/CommonUtils';
import type { RewardEntry } from '../../../core/helpers/Util';
import { isMoney } from '../../../core/money/MoneyConst';
import { ownedOf } from '../../../core/money/ownedOf';
import { GG } from '../../../core/registry/GG';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { Touch } from '../../../engine/input/touch';
import type { TextRun } from '../../../engine/text/run';
import { Component } from '../../../engine/ui/Component';
import { row } from '../../../engine/ui/Group';
import { ImageEvent } from '../../../engine/ui/Image';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { away } from '../../framework/skinParts';
import { Color } from '../Color';
import { showItemDetails } from '../item/itemDetails';
import { UIHelper } from '../UIHelper';
import { ownedOverNeeded } from './costTexts';
import { followingAmounts } from './followingAmounts';

const ConsumeLabelSkin = skin(
  'ConsumeLabelSkin',
  { minHeight: 44 },
  row(
    { gap: 6, align: 'center', verticalCenter: 0, horizontalCenter: 0 },
    row(
      'imgGroup',
      { gap: 6, align: 'center', ...away },
      label('Cost', { text: '消耗：', ...away }),
      image('typeImg', { width: 44, height: 44, touchEnabled: true }),
    ),
    label('label', { wordWrap: false }),
  ),
);

/**
 * Takes the leading whole number of a value: "12.7" gives 12. What does not begin with a number,
 * undefined and null included, gives undefined, which _amounts reads as not known.
 */
const whole = (value: unknown): number | undefined => {
  const number = Number.parseInt(String(value), 10);
  return Number.isNaN(number) ? undefined : number;
};

/** A cost in words: its name or picture, what the player has, and what is needed. */
export class ConsumeLabel extends skinned(followingAmounts(Component), ConsumeLabelSkin) {
  /** Shows the picture of the cost in place of its name. */
  mIsImg = false;
  /**
   * Read only when SetCost, SetItem or SetData runs, so set it before them.
   */
  ShowCost = true;
  private _itemId = 0;
  private _name = '';
  private _owned: number | undefined;
  private _needed: number | undefined;
  private _isShort = false;
  private _maxTip = '';

  SetCost(cost: RewardEntry | null | undefined): void {
    if (!cost) return;
    // Runs the whole call again, so that ownedOf is asked anew. SetItem and SetData clear this,
    // because their amounts come from the caller and must not be overwritten by an older cost.
    this.writeAgain = () => this.SetCost(cost);
    const { type, id, count } = cost;
    this._isShort = isMoney(type, id);
    this._owned = ownedOf(type, id);
    this._needed = count;
    // This setter redraws, so the amounts and the short form have to be stored before it.
    this.consumeItemId = id;
    this._showCaption();
  }

  /** A value that is not given stays. */
  SetItem(itemId: number, needed?: number, owned?: number): void {
    this.writeAgain = undefined;
    if (needed !== undefined) this._needed = needed;
    if (owned !== undefined) this._owned = owned;
    this.consumeItemId = itemId;
    this._showCaption();
  }

  /** For costs that are no item: words, and the values. */
  SetData(name: string, needed?: number, owned?: number): void {
    this.writeAgain = undefined;
    // A name made of digits also serves as the item id for the picture and its tap; words give 0.
    this._itemId = Number(name) || 0;
    this._name = name;
    this._needed = needed;
    this._owned = owned;
    this._refresh();
    this._showCaption();
  }

  get consumeItemId(): number {
    return this._itemId;
  }
  set consumeItemId(value: number | string) {
    this._itemId = Number(value);
    // An id without an item gives an empty name, and _refresh then leaves out the name and its
    // colon.
    this._name = GG.GetItem(this._itemId)?.name ?? '';
    this._refresh();
  }

  get consumeType(): string {
    return this._name;
  }
  set consumeType(value: string) {
    this._name = value;
    this._refresh();
  }

  get consumeValue(): number | undefined {
    return this._needed;
  }
  set consumeValue(value: number | string | undefined) {
    this._needed = whole(value);
    this._refresh();
  }

  get curValue(): number | undefined {
    return this._owned;
  }
  set curValue(value: number | string | undefined) {
    this._owned = whole(value);
    this._refresh();
  }

  /**
   * Does not redraw, so it shows with the next write. SetCost sets it anew from the kind of cost.
   */
  set overLengthFlag(isShort: boolean) {
    this._isShort = isShort;
  }

  set textColor(color: number) {
    this.label.textColor = color;
  }

  /** Rich text that takes the place of the whole line while it is not empty. */
  set maxTip(markup: string) {
    this._maxTip = markup;
    this._refresh();
  }
  /** The same until the next change. */
  ShowMaxTip(markup: string | undefined): void {
    if (!markup) return;
    // Without this the next change of amounts would write the cost over the tip.
    this.writeAgain = undefined;
    this.label.textFlow = TextFlowMaker.generateTextFlow(markup);
    UIHelper.SetVisible(this.imgGroup, false);
  }

  static GetValue(owned: number, needed: number): boolean {
    return owned >= needed;
  }

  static GetValueColor(owned: number | undefined, needed: number): TextRun[] {
    return ConsumeLabel.GetValueColor2(owned, needed);
  }

  /**
   * An unknown owned amount counts as 0, so it is enough only where nothing is needed.
   */
  static GetValueColor2(owned: number | undefined, needed: number, enough: number = Color.l_green_1): TextRun[] {
    return ownedOverNeeded(owned ?? 0, needed, (owned ?? 0) >= needed, enough, Color.Red);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.typeImg.addEventListener(ImageEvent.COMPLETE, () => UIHelper.SetRatio(this.typeImg, 44, 44));
    this.typeImg.addEventListener(Touch.TAP, () => showItemDetails(this._itemId));
    this._refresh();
  }

  /**
   * The caption lies inside imgGroup, which _refresh hides unless mIsImg is set, so it takes both
   * flags to see it.
   */
  private _showCaption(): void {
    UIHelper.SetVisible(this.Cost, this.ShowCost);
  }

  private _refresh(): void {
    if (this._maxTip) {
      this.ShowMaxTip(this._maxTip);
      return;
    }
    UIHelper.SetVisible(this.imgGroup, this.mIsImg);
    if (this.mIsImg) this.typeImg.source = itemPicture(this._itemId);
    // The name is a run of its own without a colour, so only the owned amount after it turns green
    // or red.
    const name = !this.mIsImg && this._name ? [{ text: `${this._name}：` }] : [];
    this.label.textFlow = [...name, ...this._amounts()];
  }

  /**
   * With no owned amount only the need is written, and a missing need reads as 0: SetData with
   * just a name gives "次数：0". With no need there is nothing to compare, so the line stays
   * uncoloured.
   */
  private _amounts(): TextRun[] {
    const { _owned: owned, _needed: needed } = this;
    const write = (value: number) => String(this._isShort ? CommonUtils.overLength(value) : value);
    const need = write(needed ?? 0);
    if (owned === undefined) return [{ text: need }];
    if (needed === undefined) return [{ text: `${owned}/${need}` }];
    // The comparison is made on the numbers, before they become text: as strings "9" would count
    // as more than "10".
    return ownedOverNeeded(write(owned), need, owned >= needed, Color.l_green_1, 0xff0000);
  }
}

export const consumeLabel = part(ConsumeLabel);
