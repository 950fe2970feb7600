import { ItemConfig } from '../config/ItemConfig';
import { MessageDef } from '../core/events/MessageDef';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { C2sProtocol } from '../net/ids/c2s';
import { S2cProtocol } from '../net/ids/s2c';
import type { Sproto } from '../net/schema';
import './tables';

/** The player's official rank. */
export class UserPosition extends BaseSystem {
  lv = 0;
  /** Points towards the next rank. */
  actNum = 0;
  /** The highest rank whose reward was taken. */
  rewardNum = 0;
  /** Today's salary was taken. */
  isSalary = false;

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_official_info, this._take);
  }

  GetPower(): number {
    return ItemConfig.CalcAttrScoreValue(GG.Config.officialProConfig[this.lv]?.attrpower);
  }

  SendGainInfo(): void {
    this.Rpc(C2sProtocol.cs_official_info);
  }

  SendUpgrade(): void {
    this.Rpc(C2sProtocol.cs_official_andlv);
  }

  /** The salary of the day. */
  SendDailyReward(): void {
    this.Rpc(C2sProtocol.cs_official_salary);
  }

  /** The reward that each rank gives once. */
  SendGainReward(): void {
    this.Rpc(C2sProtocol.cs_official_getandlv);
  }

  private _take(push: Sproto['sc_official_info_request']): void {
    const { lv = 0, honoractive = 0, upgrade = 0, isSalary = false } = push;
    if (lv === this.lv + 1) GG.MessageCenter.dispatch(MessageDef.Position_SHOWUPGRADE);
    this.lv = lv;
    this.actNum = honoractive;
    this.rewardNum = upgrade;
    this.isSalary = isSalary;
    GG.MessageCenter.dispatch(MessageDef.Position_INFO);
    GG.MessageCenter.dispatch(MessageDef.Position_RECEIVE);
  }
}
