import { MessageDef } from '../core/events/MessageDef';
import { MoneyConst } from '../core/money/MoneyConst';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { StringUtils } from '../core/text/StringUtils';
import { RewardData } from '../items/RewardData';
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

/** Keeps the player's own state in step with the server. */
export class GameLogic extends BaseSystem {
  readonly actorModel = new ActorModel();

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_actor_base, this._takeBase);
    this.regNetMsg(S2cProtocol.gold_change, this._changeMoney);
  }

  private _takeBase(base: NonNullable<PushOf<(typeof S2cProtocol)['sc_actor_base']>>): void {
    const actor = this.actorModel;
    actor.actorID = base.actorid ?? 0;
    actor.name = base.actorname ?? '';
    actor.job = base.job ?? 0;
    actor.sex = base.sex ?? 0;
    actor.level = base.level ?? 0;
    actor.power = base.power ?? 0;
    actor.gold = base.gold ?? 0;
    actor.yb = base.yuanbao ?? 0;
    actor.byb = base.byb ?? 0;
    actor.createtime = base.createtime ?? 0;
    actor.guildID = base.guildid ?? 0;
    actor.guildName = base.guildname ?? '';
    actor.currencys = new Map((base.currencys ?? []).map(({ type = 0, value = 0 }) => [type, value]));
    GG.MessageCenter.dispatch(MessageDef.INIT_ACTOR);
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
