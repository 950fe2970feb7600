import { MessageDef } from '../../core/events/MessageDef';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { DateUtils } from '../../core/time/DateUtils';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { NightAttackUtil } from './NightAttackUtil';
import { NightEnum, type Span } from './nightPhases';

/** The night attack: first on a boss, then on each other. */
export class NightAttackModel extends BaseSystem {
  /** What is left to the player of either. */
  cCount = 0;
  robCount = 0;
  /** Whom he can rob, and whom he has robbed or who robbed him. */
  robList: readonly Sproto['nightattackwc_target'][] = [];
  robRecord: readonly Sproto['nightattackwc_rob'][] = [];
  /** Both phases of today. */
  openTime1: Span = [0, 0];
  openTime2: Span = [0, 0];
  curType = NightEnum.Wait;
  nextType = NightEnum.Wait;
  /** When that begins, in server seconds. */
  nextTime = 0;

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_nightattackwc_info, this.receiveData);
    this.regNetMsg(S2cProtocol.sc_nightattackwc_target_info, ({ target = [] }) => {
      this.robList = target;
      GG.MessageCenter.dispatch(MessageDef.NIGHT_ROBLIST);
    });
    this.regNetMsg(S2cProtocol.sc_nightattackwc_record, ({ rob_record = [] }) => {
      this.robRecord = rob_record;
      GG.MessageCenter.dispatch(MessageDef.NIGHT_RECORD);
    });
  }

  protected override Init(): void {
    this._count();
    GG.MessageCenter.addListener(MessageDef.NEW_MINUTE, NightAttackUtil.catchUp, this);
  }

  /** Reads when the phases of today begin and end. */
  initOpenTime(): void {
    const { opentime1, opentime2 } = GG.Config.attackwuchaoBaseConfig;
    const at = (time: string) => DateUtils.FormatTimeString(time) / 1000;
    this.openTime1 = [at(opentime1[0]), at(opentime1[1])];
    this.openTime2 = [at(opentime2[0]), at(opentime2[1])];
  }

  sendChallenge(): void {
    this.Rpc(C2sProtocol.cs_nightattackwc_challenge);
  }

  /** Places in the list count from 1. */
  sendRob(index: number): void {
    if (NightAttackUtil.checkCountByType(NightEnum.Rob)) {
      this.Rpc(C2sProtocol.cs_nightattackwc_rob_target, { index });
    }
  }

  reqRobRocd(): void {
    this.Rpc(C2sProtocol.cs_nightattackwc_rob_record);
  }

  reqRobList(): void {
    this.Rpc(C2sProtocol.cs_nightattackwc_target_list);
  }

  receiveData({ challenge_time, rob_time }: Sproto['sc_nightattackwc_info_request']): void {
    this._count(challenge_time, rob_time);
    GG.MessageCenter.dispatch(MessageDef.NIGHT_COUNT);
    NightAttackUtil.getNextType();
  }

  private _count(challenges = 0, robs = 0): void {
    const { challengenum = 0, attacknum = 0 } = GG.Config.attackwuchaoBaseConfig ?? {};
    this.cCount = Math.max(0, challengenum - challenges);
    this.robCount = Math.max(0, attacknum - robs);
  }
}
