/*
 * Keeps how many challenges of one kind a player has left, and how many he has bought and how
 * often he has revived a boss today. The stock lasts beyond the day, while purchases and revivals
 * lie in a daily slice and begin at 0 again. Checks come before changes and count on player.refuse
 * to break off the method.
 */
import { VipChallengeTimesConfig } from '../../../sample/tables/bosses';
import type { ChallengeShop } from '../../../src/boss/tables';
import { MoneyConst } from '../../../src/core/money/MoneyConst';
import { stakeTry } from '../../battle/spoils';
import { type Player, slice } from '../../game/Player';
import { dailySlice, nothingOwed } from '../../game/terms';
import { pay } from '../../goods/trade';
import { vipOf } from '../character';

/** Seconds after which a challenge comes back. */
const recovery = 1800;

const limitsOf = (player: Player) => VipChallengeTimesConfig[vipOf(player.actor)]!;

/** A player's stock of challenges of one kind: it fills by itself, and for ingots. */
export class Challenges {
  private readonly _stock;
  private readonly _today;

  private readonly _name: string;

  constructor(
    name: string,
    private readonly _shop: ChallengeShop,
    /** Purchases a day. */
    private readonly _mostBought = (player: Player) => limitsOf(player).challenge,
  ) {
    this._name = `${name}Challenges`;
    this._stock = slice(this._name, () => ({ left: _shop.maxCount, recoverAt: 0 }));
    this._today = dailySlice(`${name}Purchases`, () => ({ bought: 0, revived: 0 }), nothingOwed);
  }

  of(player: Player) {
    return { ...this._stock(player), ...this._today(player) };
  }

  /** Answers whether some have come back. */
  recover(player: Player): boolean {
    const own = this._stock(player);
    const { left } = own;
    // With none left and the next due at second 1800, a call at second 3900 adds two and leaves
    // the third due at 5400. A full stock ends the loop, however old recoverAt is.
    while (own.left < this._shop.maxCount && own.recoverAt <= player.server.time) {
      own.left++;
      own.recoverAt += recovery;
    }
    return own.left > left;
  }

  use(player: Player): void {
    const own = this._stock(player);
    if (own.left < 1) player.refuse('挑战次数不足');
    // The clock starts when a full stock is first touched, and later uses leave it running. It has
    // to be asked before the decrement, or the first challenge taken from exactly maxCount would
    // start no clock.
    if (own.left >= this._shop.maxCount) own.recoverAt = player.server.time + recovery;
    own.left--;
    this.stake(player);
  }

  /** If the battle has no result for him, he has a challenge more. */
  stake(player: Player): void {
    stakeTry(player, this._name);
  }

  buy(player: Player): void {
    const own = this._stock(player);
    if (own.left >= this._shop.maxCount) player.refuse('挑战次数已达上限');
    if (this._today(player).bought >= this._mostBought(player)) player.refuse('购买次数已达上限');
    pay(player, [{ type: 0, id: MoneyConst.yuanbao, count: this._shop.cost.count }]);
    this._today(player).bought++;
    // Only the stock before the purchase is checked, so an income above 1 can lift it over
    // maxCount.
    own.left += this._shop.income;
  }

  refuseRevival(player: Player): void {
    if (this._today(player).revived >= limitsOf(player).purchasingtimes) player.refuse('复活次数已达上限');
  }

  countRevival(player: Player): void {
    this._today(player).revived++;
  }
}
