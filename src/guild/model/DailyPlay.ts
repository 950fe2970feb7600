import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { isWithin } from '../../core/time/daySpan';
import { GameServer } from '../../core/time/GameServer';
import { mayFight } from '../../fight/mayFight';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { ViewIndexDef } from '../../ui/navigation/constants/ViewIndexDef';
import { GangConst } from '../GangConst';
import { GangProtectorInfo } from '../GangProtectorInfo';
import { GangSkillInfo, nextInTurn } from '../GangSkillInfo';
import { isMarked } from '../marks';
import { Membership } from './Membership';

type Skill = Sproto['guild_skill'];

/** Server milliseconds at a time of today, given as hours:minutes:seconds. */
function todayAt(time: string): number {
  const [hours = 0, minutes = 0, seconds = 0] = time.split(':').map(Number);
  return new Date(GameServer.serverTimeMilli).setHours(hours, minutes, seconds, 0);
}

/** What members do every day: skills, activity, the peach feast and the bonfire. */
export class DailyPlay extends Membership {
  /** By position. */
  readonly mSkillMap = new Map<number, GangSkillInfo>();
  /** Undefined until the server has sent it. */
  mProtectorInfo: GangProtectorInfo | undefined;
  /** The last known level, which is kept when the record is reset. */
  protectorLv: number | undefined;
  gangProtectorTaskInfo: Sproto['guild_protector_task'][] = [];

  /** Offerings to the feast, the oldest first, and how far they have brought it. */
  panTaoHuiList: Sproto['guild_peach_record'][] = [];
  panTaoHuiExp = 0;
  /** Bits of the feast's boxes that the player has not taken yet. */
  rewardMark = 0;
  /** The player has made his offering of today. */
  getPantao = false;

  /** The bonfire burns. */
  FireState = false;
  FireLevel = 0;
  /** How often the player has gathered at it. */
  FireCnt = 0;
  /** Whether to ask before paying for the bonfire's next level. */
  FireTip = true;

  constructor() {
    super();
    this._hearOfSkills();
    this._hearOfActivity();
    this._hearOfFeast();
    this.regNetMsg(S2cProtocol.sc_guild_bonfire, ({ open = false, level = 0, rewardcnt = 0 }) => {
      this.FireState = open;
      this.FireLevel = level;
      this.FireCnt = rewardcnt;
      GG.MessageCenter.dispatch(MessageDef.GANG_FIRE);
    });
  }

  get protectorInfo(): GangProtectorInfo | undefined {
    return this.mProtectorInfo;
  }

  override resetInfo(): void {
    super.resetInfo();
    this.mSkillMap.clear();
    this.mProtectorInfo = undefined;
    this.gangProtectorTaskInfo = [];
    this.panTaoHuiList = [];
    this.panTaoHuiExp = this.rewardMark = 0;
    this.getPantao = false;
  }

  override OnDayTimer(): void {
    super.OnDayTimer();
    this.getPantao = false;
    GG.MessageCenter.dispatch(MessageDef.GANG_UPDATE_PANTAOINFO);
  }

  // Skills

  /** Whether the next lesson can be had: it always raises the skill that is next in turn. */
  CanGangSkillUpgrade(): boolean {
    const skills = [...this.mSkillMap].map(([posId, skill]) => ({ posId, level: skill.mLevel, skill }));
    return this.HasGang() && (nextInTurn(skills)?.skill.CanUpgrade() ?? false);
  }

  sendGetSkillInfos(): void {
    this.Rpc(C2sProtocol.cs_guild_skill_info);
  }

  sendLearnGangSkill(): void {
    this.Rpc(C2sProtocol.cs_guild_skill_learn);
  }

  // Activity

  sendGetProtectorInfo(): void {
    this.Rpc(C2sProtocol.cs_guild_protector_info);
  }

  sendProtectorUpLv(): void {
    this.Rpc(C2sProtocol.cs_guild_protector_uplevel);
  }

  /** Takes a box of the day (`GuildEverydayConfig`). */
  sendGetProtectorEveryDataAward(rewardId: number): void {
    this.Rpc(C2sProtocol.cs_guild_protector_everyday_reward, { rewardId });
  }

  // The peach feast

  /** Whether the player can still make an offering today. */
  HasPantao(): boolean {
    return this.HasGang() && !this.getPantao;
  }

  /** Whether the feast has filled a box that the player has not taken. */
  HasPanTaoAward(): boolean {
    const boxes = Object.keys(GG.Config.GuildPeachRewardConfig ?? {});
    return this.HasGang() && boxes.some((id) => this.getPanTaoRed(Number(id)) === 2);
  }

  /** A box of the feast: false once it was taken, 1 while it fills, 2 when it can be taken. */
  getPanTaoRed(id: number): false | 1 | 2 {
    if (!isMarked(this.rewardMark, id)) return false;
    return this._isBoxFull(id) ? 2 : 1;
  }

  SendGetPanTaoHuiInfo(): void {
    this.Rpc(C2sProtocol.cs_guild_peach_info);
  }

  /** Makes an offering: the first is paid in coins, the others in ingots. */
  panTaoeatPeach(id: number): void {
    const { gold, yb } = GG.actorModel;
    const [name, owned] = id === 1 ? ['铜币', gold] : ['元宝', yb];
    const price = GG.Config.GuildPeachConfig?.[id]?.cost.count ?? 0;
    if (this.getPantao) GG.UserTips.InfoTip('每日仅可捐献一次');
    else if (owned < price) GG.UserTips.InfoTip(`${name}不足，无法捐献`);
    else this.Rpc(C2sProtocol.cs_guild_peach_eat, { id });
  }

  /** Takes a box of the feast. */
  panTaoBoxPeach(id: number): void {
    if (!isMarked(this.rewardMark, id)) GG.UserTips.InfoTip('奖励已领取');
    else if (!this._isBoxFull(id)) GG.UserTips.InfoTip('未达到所需进度值');
    else this.Rpc(C2sProtocol.cs_guild_peach_reward, { id });
  }

  private _isBoxFull(id: number): boolean {
    return (GG.Config.GuildPeachRewardConfig?.[id]?.exp ?? 0) <= this.panTaoHuiExp;
  }

  // The bonfire, and the guild's map

  SendUpFire(): void {
    this.Rpc(C2sProtocol.cs_guild_bonfire_level);
  }

  SendPickFire(): void {
    this.Rpc(C2sProtocol.cs_guild_bonfire_reward);
  }

  /** Leads to the bonfire while it burns. */
  enterAutoExpOpen(): void {
    if (!mayFight()) return;
    if (!GG.actorModel.HasGuild()) GG.UserTips.showTips('您还没有加入联盟');
    else if (this.FireState) GG.ViewManager.Guide(ViewIndexDef.TYPE_1060);
    else if (GG.Config.GuildConfig) {
      const [begin, end] = GG.Config.GuildConfig.autoexpopen;
      const now = GameServer.serverTimeMilli;
      if (now < todayAt(begin)) GG.UserTips.showTips('活动未开启');
      else if (now > todayAt(end)) GG.UserTips.showTips('活动已结束');
    }
  }

  /** Whether the guild gathers on its map. */
  IsGangMapAssembledTIme(): boolean {
    const time = GG.Config.GuildConfig?.doubletime;
    return this.HasGang() && time !== undefined && isWithin(time);
  }

  // What the server tells

  private _hearOfSkills(): void {
    this.regNetMsg(S2cProtocol.sc_guild_skill_info, ({ skillInfos = [] }) => {
      for (const info of skillInfos) this._keepSkill(info);
      GG.MessageCenter.dispatch(MessageDef.GANG_SKILL_UP, [...skillInfos].sort(GangConst.sortSkill));
    });
    this.regNetMsg(S2cProtocol.sc_guild_skill_learn_ret, ({ skillInfo = {} }) => {
      this.mSkillMap.get(skillInfo.posId ?? 0)?.UpdateInfo(skillInfo);
      GG.MessageCenter.dispatch(MessageDef.GANG_SKILL_LEARN_UP, skillInfo);
    });
  }

  private _keepSkill(info: Skill): void {
    const { posId = 0 } = info;
    const skill = this.mSkillMap.get(posId) ?? new GangSkillInfo();
    this.mSkillMap.set(posId, skill);
    skill.UpdateInfo(info);
  }

  private _hearOfActivity(): void {
    this.regNetMsg(S2cProtocol.sc_guild_protector_info, (message) => {
      const info = new GangProtectorInfo();
      info.parser(message);
      this.mProtectorInfo = info;
      const hasRisen = this.protectorLv !== undefined && this.protectorLv < info.protectorLv;
      this.protectorLv = info.protectorLv;
      if (hasRisen) GG.MessageCenter.dispatch(MessageDef.GANG_PROTECT_UP);
      GG.MessageCenter.dispatch(MessageDef.GANG_UPDATA_PROTECTOR_INFO, message);
    });
    this.regNetMsg(S2cProtocol.sc_guild_protector_task_info, (message) => {
      this.gangProtectorTaskInfo = message.taskinfos ?? [];
      GG.MessageCenter.dispatch(MessageDef.GANG_UPDATA_PROTECTOR_TASK_INFO, message);
    });
  }

  private _hearOfFeast(): void {
    const tell = () => GG.MessageCenter.dispatch(MessageDef.GANG_UPDATE_PANTAOINFO);
    this.regNetMsg(S2cProtocol.sc_guild_peach_info, ({ rewardMark = 0, eatStatus = false }) => {
      this.rewardMark = rewardMark;
      this.getPantao = eatStatus;
      tell();
    });
    this.regNetMsg(S2cProtocol.sc_guild_peach_record, ({ eatRecord = [], peachExp = 0 }) => {
      this.panTaoHuiList = eatRecord;
      this.panTaoHuiExp = peachExp;
      tell();
    });
    this.regNetMsg(S2cProtocol.sc_guild_peach_record_add, ({ eatRecord, peachExp = 0 }) => {
      if (eatRecord) this.panTaoHuiList.push(eatRecord);
      this.panTaoHuiExp = peachExp;
      tell();
    });
  }
}
