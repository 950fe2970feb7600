/*
 * Lets the player choose how many elixirs to use and sends that number to the growth system they
 * belong to. Buttons and typing both end in _setAmount, which keeps useNum, the field and the four
 * step buttons in line. _show reads the used and held counts, works out maxNum from them and
 * lowers the chosen amount if it no longer fits. _use checks the bag and the system's limit once
 * more before it sends the request.
 */
import { Checker } from '../../../core/checks/Checker';
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { UIEvent } from '../../../engine/ui/events';
import { column, row } from '../../../engine/ui/Group';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { textInput } from '../../../engine/ui/TextInput';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { ItemBase } from '../../../ui/widgets/item/ItemBase';
import { itemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { gainLabel } from '../../../ui/widgets/price/GainLabel';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { DANTYPE } from '../../constants/DANTYPE';
import { mostOffered, typedAmount } from '../elixirAmounts';
import { growthLevelsOf } from '../growthLevelsOf';
import { systemOfElixirs } from '../growthSystems';

const step = { skinName: 'BlueButtonSkin', minWidth: 0, width: 78, height: 62 } as const;
const UseAttrDanSkin = popupSkin(
  'UseAttrDanSkin',
  { title: '属性丹', gap: 20 },
  row(
    { gap: 24, align: 'center' },
    itemBaseNotName('item'),
    column(
      { gap: 4, width: 300 },
      label('labName', { size: 26, maxWidth: 300 }),
      row({ gap: 28 }, label('labUsed', { look: 'note' }), label('labHeld', { look: 'note' })),
      gainLabel('getWay'),
    ),
  ),
  column('attributes', { gap: 2 }),
  row(
    { gap: 8, align: 'center' },
    button('btnMin', { label: '最小', ...step }),
    button('btnLess', { label: '-1', ...step }),
    textInput('input', { width: 130, restrict: '0-9', maxChars: 6, textAlign: 'center' }),
    button('btnMore', { label: '+1', ...step }),
    button('btnMax', { label: '最大', ...step }),
  ),
  button('btnUse', { label: '使用', minWidth: 220 }),
);

/** Uses some elixirs of a growth system; each of them makes the player stronger for good. */
export class UseAttrDan extends skinned(PopupView, UseAttrDanSkin) {
  danId = 0;
  danType = DANTYPE.Ride;
  useNum = 1;
  maxNum = 1;

  /**
   * The second argument is ignored, since the used count is read from the system's levels. The
   * elixir and its type must be stored before _show runs, because it looks up the levels by them.
   */
  override OnOpen(elixir = 0, _used = 0, type = DANTYPE.Ride): void {
    super.OnOpen();
    Object.assign(this, { danId: elixir, danType: type });
    this.AddClick(this.btnMin, () => this._setAmount(1));
    this.AddClick(this.btnLess, () => this._setAmount(Math.max(1, this.useNum - 1)));
    this.AddClick(this.btnMore, () => this._setAmount(Math.min(this.maxNum, this.useNum + 1)));
    this.AddClick(this.btnMax, () => this._setAmount(this.maxNum));
    this.AddClick(this.btnUse, this._use);
    this.AddChange(this.input, this._typed);
    // Writes the amount back when the field loses focus, so a field left empty shows a number
    // again.
    this.AddEvent(UIEvent.FOCUS_OUT, () => this._setAmount(this.useNum), this, this.input);
    this.item.data = elixir;
    const { name, quality = 0 } = GG.GetItem(elixir) ?? {};
    this.labName.text = name;
    ItemBase.SetColor(this.labName, quality);
    this.getWay.SetJustLabel(elixir);
    this.follow(this._show);
    // Has to follow the call above, because maxNum gets its real value in _show. The window thus
    // opens with the largest amount chosen.
    this._setAmount(this.maxNum);
  }

  get userDanCount(): number {
    return this._levels?.elixirs ?? 0;
  }

  /**
   * Undefined when no system takes this type of elixir; _show then counts with zeros and _use does
   * nothing.
   */
  private get _levels() {
    const system = systemOfElixirs(this.danType);
    return system && growthLevelsOf(system.type);
  }

  private _show(): void {
    const { userDanCount: used } = this;
    const held = GG.UserBag.GetCount(this.danId);
    this.labUsed.text = `已使用：${used}`;
    this.labHeld.text = `拥有：${held}`;
    this.maxNum = mostOffered(held, used, this._levels?.mostElixirs ?? 0);
    // The amount is only ever lowered here: 5 chosen with a new maximum of 3 becomes 3, while 2
    // stays 2. Both branches refresh the step buttons, the first through _setAmount.
    if (this.useNum > this.maxNum) this._setAmount(this.maxNum);
    else this._showSteps();
    UIHelper.SetGroupAttrs(this.attributes, this._levels?.elixirAttributes());
  }

  /**
   * Does not check the range, so callers must pass an amount that fits.
   */
  private _setAmount(amount: number): void {
    this.useNum = amount;
    this.input.text = amount;
    this._showSteps();
  }

  /**
   * With 1 chosen of 3, the two lower buttons are off and the two upper ones on; with 1 of 1, all
   * four are off.
   */
  private _showSteps(): void {
    this.btnMin.enabled = this.btnLess.enabled = this.useNum > 1;
    this.btnMax.enabled = this.btnMore.enabled = this.useNum < this.maxNum;
  }

  /** An emptied field stays empty until the player leaves it, since he is about to type a new number. */
  private _typed(): void {
    // The text is read first, because _setAmount overwrites the field.
    const { text } = this.input;
    this._setAmount(typedAmount(text, this.maxNum));
    if (!text) this.input.text = '';
  }

  private _use(): void {
    const { useNum: count, userDanCount: used, _levels: levels } = this;
    if (!levels || count <= 0 || !Checker.Data({ type: 1, id: this.danId, count })) return;
    if (used >= levels.mostElixirs) GG.UserTips.InfoTip('使用数量已达上限');
    else if (count > levels.mostElixirs - used) GG.UserTips.InfoTip('使用数量超出上限');
    else systemOfElixirs(this.danType)?.useElixirs(count);
  }
}
