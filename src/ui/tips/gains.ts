import { itemPicture } from '../../assets/itemPicture';
import { whenFree } from '../../core/display/whenFree';
import { MoneyConst } from '../../core/money/MoneyConst';
import { GG } from '../../core/registry/GG';
import { StringUtils } from '../../core/text/StringUtils';
import { TimerManager } from '../../core/timer/TimerManager';
import { colorIn, QUALITY_COLOR } from '../widgets/item/itemColors';

/** What the player has gained is told here, whatever it is: at once, or as `Gains` of a moment. */

type Tell = (id: number, amount: number) => void;

/** Told at once, by names of their own. */
const coins: Readonly<Partial<Record<number, string>>> = {
  [MoneyConst.gold]: '铜钱',
  [MoneyConst.yuanbao]: '元宝',
  [MoneyConst.byb]: '绑元',
};

export const tellCoins: Tell = (currency, gain) => {
  if (gain <= 0) return;
  GG.UserTips.showContTips(StringUtils.addColor(`${coins[currency]}  +${gain}`, 0xffb02d), itemPicture(currency));
};

const tellMoney: Tell = (currency, amount) => {
  const name = GG.GetItem(currency)?.name ?? '';
  const isHonoured = currency === MoneyConst.SoldierExp || currency === MoneyConst.Grading;
  const text = isHonoured ? `恭喜获得${amount}${name}` : `${name} +${amount}`;
  const isGreen = currency === MoneyConst.exp;
  GG.UserTips.showContTips(isGreen ? StringUtils.addColor(text, 0x23ca23) : text, itemPicture(currency));
};

export const tellItem: Tell = (itemId, count) => {
  const item = GG.GetItem(itemId);
  if (!item) return;
  const name = StringUtils.addColor(item.name, colorIn(QUALITY_COLOR, item.quality));
  GG.UserTips.showContTips(`获得${name} x ${count}`, itemPicture(itemId), item.quality);
};

/** A popup shows the best items, too, one after the other. */
const isBest = (itemId: number): boolean => GG.Config.GourmetTipsBaseConfig?.id.includes(itemId) ?? false;

const celebrateItem: Tell = (itemId, count) => {
  tellItem(itemId, count);
  if (isBest(itemId)) whenFree(() => GG.ViewManager.open('TipsBestEquip', GG.GetItem(itemId), count));
};

/** Also while the popup still shows the last one. */
export const celebrateNow: Tell = (itemId, count) => {
  if (isBest(itemId)) GG.ViewManager.close('TipsBestEquip');
  celebrateItem(itemId, count);
};

/** Gains that come in a burst are told together, one line for each kind. */
export class Gains {
  static readonly money = (): Gains => new Gains(tellMoney, 260);
  static readonly items = (): Gains => new Gains(celebrateItem, 300);

  private readonly _sums = new Map<number, number>();

  /** `_wait` is the length of a burst in milliseconds. */
  private constructor(
    private readonly _tell: Tell,
    private readonly _wait: number,
  ) {}

  add(id: number, amount: number): void {
    if (!this._sums.size) TimerManager.ins().doTimer(this._wait, 1, this._tellAll, this);
    this._sums.set(id, (this._sums.get(id) ?? 0) + amount);
  }

  private _tellAll(): void {
    const sums = [...this._sums].sort(([one], [other]) => one - other);
    this._sums.clear();
    for (const [id, amount] of sums) this._tell(id, amount);
  }
}
