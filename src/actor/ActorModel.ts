import { isGameMaster } from '../core/host/launcher';
import { MoneyConst } from '../core/money/MoneyConst';

/** The player's own account: who it is and what it owns. */
export class ActorModel {
  actorID = 0;
  name = '';
  job = 0;
  sex = 0;
  /** 0 until the server has told. */
  level = 0;
  power = 0;
  vipLv = 0;
  yb = 0;
  gold = 0;
  byb = 0;
  /** When the role was created, in server seconds. */
  createtime = 0;
  age = 0;
  /** 0 without a guild. */
  guildID = 0;
  guildName = '';
  mNobilityLv = 0;
  /** Server seconds. */
  loginTime = 0;
  /** Amounts by currency, as the server lists them. */
  currencys = new Map<number, number>();

  static IsGM(): boolean {
    return isGameMaster();
  }

  HasGuild(): boolean {
    return this.guildID !== 0;
  }

  GetNum(currency: number): number {
    const listed = this.currencys.get(currency);
    if (listed !== undefined) return listed;
    if (currency === MoneyConst.gold) return this.gold;
    if (currency === MoneyConst.yuanbao) return this.yb;
    return currency === MoneyConst.byb ? this.byb : 0;
  }
}
