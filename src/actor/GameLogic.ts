import { MessageDef } from '../core/events/MessageDef';
import { MoneyConst } from '../core/money/MoneyConst';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { StringUtils } from '../core/text/StringUtils';
import { TimerManager } from '../core/timer/TimerManager';
import { RewardData } from '../items/RewardData';
import { C2sProtocol } from '../net/ids/c2s';
import { S2cProtocol } from '../net/ids/s2c';
import type { PushOf } from '../net/messages';
import { ActorModel } from './ActorModel';
import './schema';

/** The currencies with a member of their own. */
const purses = {
  [MoneyConst.gold]: { member: 'gold', name: '铜钱', event: MessageDef.GOLD_CHANGE },
  [MoneyConst.yuanbao]: { member: 'yb', name: '元宝', event: MessageDef.YB_CHANGE },
  [MoneyConst.byb]: { member: 'byb', name: '绑元', event: MessageDef.BYB_CHANGE },
} as const;

/** Milliseconds. */
const heartBeat = 5000;

/** Keeps the player's own state in step with the server. */
export class GameLogic extends BaseSystem {
  readonly actorModel = new ActorModel();
  /** The server wants the player to be greeted. */
  isOpenWclcome = false;

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_actor_base, this._takeBase);
    this.regNetMsg(S2cProtocol.gold_change, this._changeMoney);
    this.regNetMsg(S2cProtocol.exp_change, this._changeLevel);
    this.regNetMsg(S2cProtocol.sub_role_att_change, ({ power = 0 }) => this.actorModel.SetPower(power));
    this.RegNetMsgs(S2cProtocol.player_guild_change, ({ guildID, guildName }) =>
      this.actorModel.setGuild(guildID, guildName),
    );
    this.regNetMsg(S2cProtocol.sc_welcome, () => {
      this.isOpenWclcome = true;
    });
    TimerManager.ins().doTimer(heartBeat, 0, this._sendHeartBeat, this);
  }

  /** Turns the log of all messages on and off. */
  showProto(): void {
    GG.GameSocket.bShowLog = !GG.GameSocket.bShowLog;
  }

  /** The greeting was seen. */
  SendWelcome(): void {
    this.Rpc(C2sProtocol.cs_welcome_confirm);
  }

  private _takeBase(base: PushOf<typeof S2cProtocol.sc_actor_base>): void {
    this.actorModel.takeBase(base);
  }

  private _changeLevel({ level = 0, exp = 0 }: PushOf<typeof S2cProtocol.exp_change>): void {
    const actor = this.actorModel;
    actor.level = level;
    if (exp === actor.exp) return;
    actor.exp = exp;
    GG.MessageCenter.dispatch(MessageDef.EXP_CHANGE);
  }

  /** Tells the server that the client is still there. */
  private _sendHeartBeat(): void {
    this.Rpc(C2sProtocol.cs_send_heart_beat, undefined, () => {});
  }

  private _changeMoney({ type = 0, value = 0 }: { type?: number; value?: number }): void {
    const actor = this.actorModel;
    const purse = purses[type as keyof typeof purses];
    if (purse) {
      const gain = value - actor[purse.member];
      actor[purse.member] = value;
      if (gain > 0) tellGain(type, purse.name, gain);
      if (gain) GG.MessageCenter.dispatch(purse.event);
    } else actor.currencys.set(type, value);
    GG.MessageCenter.dispatch(MessageDef.CHANGE_CURRENCYS);
  }
}

function tellGain(currency: number, name: string, gain: number): void {
  GG.UserTips.showContTips(StringUtils.addColor(`${name}  +${gain}`, 0xffb02d), RewardData.getCurrencyRes(currency));
}
