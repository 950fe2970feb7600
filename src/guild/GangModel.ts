import { Deblocking } from '../core/deblocking/Deblocking';
import { DeblockingType } from '../core/deblocking/DeblockingType';
import { MessageDef } from '../core/events/MessageDef';
import { BitUtil } from '../core/helpers/BitUtil';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { isWithin } from '../core/time/daySpan';
import { GameServer } from '../core/time/GameServer';
import { UserFb } from '../fb/campaign/UserFb';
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

export interface MyGangInfo {
  mOffice: number;
  /** Empty without a guild. */
  mGangName?: string;
}

export interface GangSkillInfo {
  readonly id: number;
  /** Whether the guild allows the next level, and the player can pay for it. */
  CanUpgrade(): boolean;
}

/** The player's guild. */
export class GangModel extends BaseSystem {
  /** The bonfire burns. */
  FireState = false;
  /** Grain is being robbed, and the guild takes part. */
  cropsState = false;
  cropsJoin = false;
  /** Robberies left. */
  cropsTimes = 0;
  /** The player's own place in the guild; nothing before the guild is known. */
  myGangInfo: MyGangInfo | undefined;
  /** Who wants to join; nothing before the server has told. */
  applicantList: readonly object[] | undefined;
  /** What all have done for the guild; nothing before the server has told. */
  protectorInfo: { protectorLv: number; totalActive: number } | undefined;
  readonly mSkillMap = new Map<number, GangSkillInfo>();
  /** The player has fed the feast today. */
  getPantao = false;
  /** How far the feast has come, and bits of the boxes that were not taken yet, the first box being bit 0. */
  panTaoHuiExp = 0;
  rewardMark = 0;
  /** The guild's boss; status 1 while it can be fought. */
  readonly mGangBossInfo = { mStatus: 0 };
  /** Fights left against the bosses of the chapters. */
  GangBossLeftCount = 0;
  /** The castle: 1 after a battle for it, who won, and what the player has done since. */
  statusLmzb = 0;
  guildidLmzb = 0;
  hasworshipLmzb = false;
  hasrewardLmzb = false;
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

  /** Whether someone waits whom the player could accept. */
  HasApplicant(): boolean {
    return this.HasGang() && Boolean(this.myGangInfo?.mOffice) && Boolean(this.applicantList?.length);
  }

  CanGangSkillUpgrade(): boolean {
    return this.HasGang() && [...this.mSkillMap.values()].some((skill) => skill.CanUpgrade());
  }

  /** Whether the player can still feed the feast today. */
  HasPantao(): boolean {
    return this.HasGang() && !this.getPantao;
  }

  /** Whether the feast has filled a box that the player has not taken. */
  HasPanTaoAward(): boolean {
    const boxes = Object.entries(GG.Config.GuildPeachRewardConfig ?? {});
    const isFull = ([id, box]: (typeof boxes)[number]) =>
      BitUtil.Has(this.rewardMark, Number(id) - 1) && box!.exp <= this.panTaoHuiExp;
    return this.HasGang() && boxes.some(isFull);
  }

  /** Whether the guild gathers on its map. */
  IsGangMapAssembledTIme(): boolean {
    const time = GG.Config.GuildConfig?.doubletime;
    return this.HasGang() && time !== undefined && isWithin(time);
  }

  /** Whether the guild's boss can be fought, or grain robbed. */
  CanChallenge(): boolean {
    if (this.mGangBossInfo.mStatus === running) return true;
    const canRob = this.cropsJoin && this.cropsState && this.cropsTimes > 0;
    return canRob && Deblocking.Check(DeblockingType.TYPE_1080, true);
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

  /** The guild's own window; without a guild, the list of all. */
  OpenGangView(): void {
    if (GG.actorModel.HasGuild()) GG.ViewManager.openUI('GangMainWin', 'GangInfoMainPanel');
    else GG.ViewManager.open('GangListWin');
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

  /** Guilds that the player has asked to take him. */
  SendGetApplyList(): void {
    this.Rpc(C2sProtocol.cs_guild_apply_list);
  }

  SendGetApplicantList(): void {
    this.Rpc(C2sProtocol.cs_guild_getapply);
  }
}
