/*
 * Adds up currency gains and shows each sum as a toast. The first `add` schedules `_tell`, and
 * later ones only raise the sums until it runs: 5 and then 3 of one currency give a single toast
 * for 8.
 */
import { itemPicture } from '../assets/itemPicture';
import { MoneyConst } from '../core/money/MoneyConst';
import { GG } from '../core/registry/GG';
import { StringUtils } from '../core/text/StringUtils';
import { TimerManager } from '../core/timer/TimerManager';

/** Timer frames. */
const mergeTime = 8;

function wordingOf(currency: number, amount: number): string {
  const name = GG.GetItem(currency)?.name ?? '';
  if (currency === MoneyConst.exp) return StringUtils.addColor(`${name} +${amount}`, 0x23ca23);
  const isHonoured = currency === MoneyConst.SoldierExp || currency === MoneyConst.Grading;
  return isHonoured ? `恭喜获得${amount}${name}` : `${name} +${amount}`;
}

/** Gains that come in a burst are told together, one toast for each currency. */
export class GainNotices {
  private _sums = new Map<number, number>();

  add(currency: number, amount: number): void {
    // An empty map means that no `_tell` is pending, so this test must precede the `set`.
    if (!this._sums.size) TimerManager.ins().doFrame(mergeTime, 1, this._tell, this);
    this._sums.set(currency, (this._sums.get(currency) ?? 0) + amount);
  }

  private _tell(): void {
    const sums = [...this._sums].sort(([a], [b]) => a - b);
    // Cleared after the copy is taken, so that the next gain schedules a new `_tell`.
    this._sums.clear();
    for (const [currency, amount] of sums) {
      GG.UserTips.showContTips(wordingOf(currency, amount), itemPicture(currency));
    }
  }
}
