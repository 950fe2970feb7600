import { MessageDef } from '../core/events/MessageDef';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { GameServer } from '../core/time/GameServer';
import { UserFb } from '../fb/UserFb';
import { C2sProtocol } from '../net/ids/c2s';
import { S2cProtocol } from '../net/ids/s2c';
import { ViewIndexDef } from '../ui/navigation/constants/ViewIndexDef';
import './tables';

const running = 1;

/** Server milliseconds at a time of today, given as hours:minutes:seconds. */
function todayAt(time: string): number {
  const [hours = 0, minutes = 0, seconds = 0] = time.split(':').map(Number);
  return new Date(GameServer.serverTimeMilli).setHours(hours, minutes, seconds, 0);
}

/** The player's guild. */
export class GangModel extends BaseSystem {
  /** The bonfire burns. */
  FireState = false;
  /** Grain is being robbed, and the guild takes part. */
  cropsState = false;
  cropsJoin = false;
  /** The player's own place in the guild; nothing before the guild is known. */
  myGangInfo: { mOffice: number } | undefined;
  protected isBossDead = false;
  private _whenRobKnown: (() => void) | undefined;

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_guild_bonfire, ({ open }) => {
      this.FireState = open ?? false;
      GG.MessageCenter.dispatch(MessageDef.GANG_FIRE);
    });
    this.regNetMsg(S2cProtocol.sc_teamrob_status_info, ({ status }) => {
      this.cropsState = status === running;
    });
    this.regNetMsg(S2cProtocol.sc_teamrob_rob_info, ({ join }) => {
      this.cropsJoin = join ?? false;
      const callback = this._whenRobKnown;
      this._whenRobKnown = undefined;
      callback?.();
    });
  }

  /** False once the guild's boss has fallen. */
  GuildBossState(): boolean {
    return !this.isBossDead;
  }

  HasGang(): boolean {
    return GG.actorModel.HasGuild();
  }

  /** Asks whether the guild takes part; the callback runs once, when the answer is there. */
  SendCropsInfo(callback?: () => void): void {
    this._whenRobKnown = callback;
    this.Rpc(C2sProtocol.cs_teamrob_get_rob_info);
  }

  /** Leads to the bonfire while it burns. */
  enterAutoExpOpen(): void {
    if (!UserFb.CheckFighting()) return;
    if (!this.HasGang()) GG.UserTips.showTips('您还没有加入联盟');
    else if (this.FireState) GG.ViewManager.Guide(ViewIndexDef.TYPE_1060);
    else {
      const [begin, end] = GG.Config.GuildConfig.autoexpopen;
      const now = GameServer.serverTimeMilli;
      if (now < todayAt(begin)) GG.UserTips.showTips('活动未开启');
      else if (now > todayAt(end)) GG.UserTips.showTips('活动已结束');
    }
  }

  SendGetPanTaoHuiInfo(): void {
    this.Rpc(C2sProtocol.cs_guild_peach_info);
  }

  sendGetSkillInfos(): void {
    this.Rpc(C2sProtocol.cs_guild_skill_info);
  }

  sendGetProtectorInfo(): void {
    this.Rpc(C2sProtocol.cs_guild_protector_info);
  }

  SendGetApplicantList(): void {
    this.Rpc(C2sProtocol.cs_guild_getapply);
  }
}
