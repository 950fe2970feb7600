/*
 * Asks in one line whether to spend the given price, and passes a yes or no on through
 * PriceQuestion. OnOpen hands the callback and the price to ask before it wires the two buttons to
 * answer.
 */
import { button } from '../../../engine/ui/Button';
import { row } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { popupSkin } from '../../../ui/framework/PopupView';
import { type Answer, PriceQuestion } from './PriceQuestion';

const MainHangKssdWarnSkin = popupSkin(
  'MainHangKssdWarnSkin',
  { title: '提示', width: 520, gap: 32 },
  row(
    { gap: 8, align: 'center' },
    label({ text: '是否花费', size: 24 }),
    image({ source: 'tyzy_huobi3', width: 44, height: 44 }),
    label('lbPrice', { look: 'outlined' }),
  ),
  row(
    { gap: 36 },
    button('btnCanel', { label: '取消', skinName: 'BlueButtonSkin', minWidth: 180 }),
    button('btnEnter', { label: '确定', minWidth: 180 }),
  ),
);

/** The same question in short. */
export class HangKssdWarnWin extends skinned(PriceQuestion, MainHangKssdWarnSkin) {
  /**
   * The callback and the price come together in one array, unlike in MainHangKssdShowPanel. Opened
   * without them, the label reads x0.
   */
  override OnOpen([callback, price = 0]: readonly [callback?: Answer, price?: number] = []): void {
    super.OnOpen();
    this.ask(callback, price);
    this.lbPrice.text = `x${price}`;
    this.AddClick(this.btnEnter, () => this.answer(true));
    this.AddClick(this.btnCanel, () => this.answer(false));
  }
}
