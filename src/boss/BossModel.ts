import { MonsterDataManager } from '../battle/records/MonsterDataManager';
import { rowsOf } from '../config/tables';
import { HashMap } from '../core/collections/HashMap';
import { MessageDef } from '../core/events/MessageDef';
import { GG } from '../core/registry/GG';
import { GameServer } from '../core/time/GameServer';
import { clock } from '../engine/time/clock';
import { C2sProtocol } from '../net/ids/c2s';
import { S2cProtocol } from '../net/ids/s2c';
import type { Sproto } from '../net/schema';
import { canBuyChallenges, offerChallenges } from './buyChallenges';
import { Enum_BOSSTYPE, FieldBossState } from './constants/bosses';
import {
  announcedEscapeTime,
  type FieldBossDay,
  fieldBossDay,
  haveEscaped,
  isResting,
  nextRefresh,
  untilEscape,
} from './fieldBossTimes';
import { FieldBossInfo } from './records/FieldBossInfo';
import { PublicBossInfo } from './records/PublicBossInfo';
import type { VipBossInfo } from './records/VipBossInfo';
import { WorldBossModel } from './WorldBossModel';
import './tables';

const serverMilliseconds = (): number => GameServer.serverTime * 1000;

/** Updates the bosses of a message, skipping those that no table has. */
function updateAll<Told extends { id?: number }>(
  bosses: readonly { id: number; parser(told: Told): void }[],
  news: readonly Told[],
): void {
  for (const told of news) {
    const boss = bosses.find(({ id }) => id === told.id);
    if (boss) boss.parser(told);
    else console.log(`not boss id => ${told.id}`);
  }
}

/** Bosses that the players of a server share: field bosses, public bosses, the world boss. */
export class BossModel extends WorldBossModel {
  m_FieldBossInfo: FieldBossInfo[] = [];
  m_PublicBossInfo: PublicBossInfo[] = [];
  m_VipBossInfo: VipBossInfo[] = [];
  m_VipBoss2Info: VipBossInfo[] = [];

  /** Challenges of public bosses: those left, the most that one can hold, and when the next comes, in server seconds. */
  pBossChallengenum = 0;
  pBossSumNum = 0;
  pBossRecovertiem = 0;
  pBossCount = 0;
  /** Challenges bought, and dead bosses called back, today. */
  purchasecount = 0;
  reborncount = 0;

  /** By public boss: 1 where the player wants to hear that he is back. */
  readonly publicBossMap = new HashMap<number>();
  /** The same settings as a bit mask, beginning with bit 1. */
  bossRemind = 0;

  /** The last public boss asked about: the player's damage and place, 0 for none, and everybody's damage. */
  PublicInjure: number | undefined;
  PublicRank = 0;
  PublicRankList: Sproto['boss_damage'][] = [];
  /** Who has killed the boss that was asked about, the latest first. */
  publicKills: readonly Sproto['public_boss_kill'][] = [];

  m_OpenTime: FieldBossDay | undefined;
  /** Cached for a second, since every row of the lists asks for it. */
  readonly mIsChallengeTime = { mTime: -1000, mIsChallenge: false };

  GetBossInfoById(kind: Enum_BOSSTYPE, id: number): FieldBossInfo | PublicBossInfo | undefined {
    return this.GetBossInfos(kind)?.find((boss) => boss.id === id);
  }

  GetBossInfos(kind: Enum_BOSSTYPE.field_boss): FieldBossInfo[];
  GetBossInfos(kind: Enum_BOSSTYPE.public_boss): PublicBossInfo[];
  GetBossInfos(kind: Enum_BOSSTYPE): (FieldBossInfo | PublicBossInfo)[] | undefined;
  GetBossInfos(kind: Enum_BOSSTYPE): (FieldBossInfo | PublicBossInfo)[] | undefined {
    if (kind === Enum_BOSSTYPE.field_boss) return this.m_FieldBossInfo;
    return kind === Enum_BOSSTYPE.public_boss ? this.m_PublicBossInfo : undefined;
  }

  getVipBossInfo(): VipBossInfo[] {
    return this.m_VipBossInfo;
  }

  getVipBoss2Info(): VipBossInfo[] {
    return this.m_VipBoss2Info;
  }

  // When field bosses are there.

  GetOpenTime(): FieldBossDay {
    this.m_OpenTime ??= fieldBossDay(serverMilliseconds());
    return this.m_OpenTime;
  }

  IsChallengeTime(): boolean {
    const cache = this.mIsChallengeTime;
    if (clock.now - cache.mTime >= 1000) {
      cache.mTime = clock.now;
      cache.mIsChallenge = !this._isResting() && !this.IsRun();
    }
    return cache.mIsChallenge;
  }

  /** Whether they have run away in this half hour. */
  IsRun(): boolean {
    return haveEscaped(serverMilliseconds(), GG.Config.FieldBossCommonConfig.escapetime);
  }

  /** Milliseconds until they run; below 0 once they have. */
  GetRunLeftTime(): number {
    return untilEscape(serverMilliseconds(), GG.Config.FieldBossCommonConfig.escapetime);
  }

  GetNextRefreshTime(): string {
    return this._isResting() ? GG.Config.FieldBossCommonConfig.Openime : nextRefresh(serverMilliseconds());
  }

  GetRunTime(): string {
    return this._isResting() ? GG.Config.FieldBossCommonConfig.Openime : announcedEscapeTime(serverMilliseconds());
  }

  private _isResting(): boolean {
    return isResting(serverMilliseconds(), this.GetOpenTime());
  }

  override OnDayTimer(): void {
    this.m_OpenTime = undefined;
  }

  // Whether something waits for the player.

  IsPublicBossNotice(): boolean {
    if (this.pBossChallengenum <= 0) return false;
    return this.m_PublicBossInfo.some(({ level, isDie }) => level <= GG.actorModel.level && !isDie);
  }

  IsFieldBossNotice(): boolean {
    return this.m_FieldBossInfo.some((boss) => {
      const props = boss.GetConfig()?.needbossprops;
      const isOpen = boss.level <= GG.actorModel.level && boss.status === FieldBossState.OPEN;
      return isOpen && (!props || GG.UserBag.GetCount(props.id) >= props.count);
    });
  }

  IsPayBossNotice(): boolean {
    return this.m_VipBoss2Info.some((boss) => boss.isWaiting());
  }

  // Requests. What comes of them the server tells everybody.

  sendCallFieldBossList(): void {
    this.Rpc(C2sProtocol.cs_field_boss_boss_list);
  }

  sendChallenge(id: number): void {
    this.Rpc(C2sProtocol.cs_field_boss_challenge, { id });
  }

  sendPublicChallenge(id: number): void {
    this.Rpc(C2sProtocol.cs_public_boss_challenge, { id });
  }

  /** Calls a dead boss back for ingots, and fights him. */
  sendPublicReBornChallenge(id: number): void {
    this.Rpc(C2sProtocol.cs_public_boss_challenge_reborn, { id });
  }

  /** What is known of another boss counts no more. */
  sendPublicRecord(id: number): void {
    Object.assign(this, { PublicRankList: [], PublicRank: 0, PublicInjure: undefined });
    this.Rpc(C2sProtocol.cs_public_boss_record_attack, { id });
  }

  sendPublicKillRecord(id: number): void {
    this.publicKills = [];
    this.Rpc(C2sProtocol.cs_public_boss_record_kill, { id });
  }

  sendVipPrivate(type: number, fbid: number): void {
    this.Rpc(C2sProtocol.cs_vip_private_boss_challenge, { type, fbid });
  }

  sendBuyChallege(): void {
    this.Rpc(C2sProtocol.cs_public_boss_buy_challenge);
  }

  buyFunc(): void {
    offerChallenges(GG.Config.PublicBossBaseConfig, this.purchasecount, () => this.onBuy());
  }

  onBuy(): void {
    if (canBuyChallenges(GG.Config.PublicBossBaseConfig, this.purchasecount)) this.sendBuyChallege();
  }

  /** `onoff` is 1 to hear of the boss when he is back. */
  sendAttenBoss(id: number, onoff: number): void {
    this.Rpc(C2sProtocol.cs_public_boss_set_remind, { id, onoff });
  }

  getRemindByIndex(index: number): boolean {
    return Boolean((this.bossRemind >> (index + 1)) & 1);
  }

  /** Toggles the reminders in the mask. */
  setRemind(mask: number): void {
    this.bossRemind ^= mask;
    this.sendSaveRemind();
  }

  sendSaveRemind(): void {
    this.Rpc(C2sProtocol.cs_public_boss_reborn_mark, { rebornmark: this.bossRemind });
  }

  protected override Init(): void {
    super.Init();
    this.pBossSumNum = GG.Config.PublicBossBaseConfig?.maxCount ?? 0;
    for (const { fbid, level } of rowsOf(GG.Config.FieldBossConfig)) {
      const boss = new FieldBossInfo(fbid, level);
      boss.status = FieldBossState.CLOSE;
      this.m_FieldBossInfo.push(boss);
    }
    this.m_PublicBossInfo = rowsOf(GG.Config.PublicBossConfig).map(({ id, level }) => new PublicBossInfo(id, level));
    for (const bosses of [this.m_FieldBossInfo, this.m_PublicBossInfo]) bosses.sort((a, b) => a.id - b.id);
    this._hearOfFieldBosses();
    this._hearOfPublicBosses();
    this._hearOfRecords();
  }

  private _hearOfFieldBosses(): void {
    const update = (news: Sproto['field_boss_info'][]) => {
      updateAll(this.m_FieldBossInfo, news);
      GG.MessageCenter.dispatch(MessageDef.FIELD_BOSS_UPDATE);
    };
    this.regNetMsg(S2cProtocol.sc_field_boss_base_list, ({ bossInfos = [] }) => update(bossInfos));
    this.regNetMsg(S2cProtocol.sc_field_boss_update_one, ({ bossInfo }) => update(bossInfo ? [bossInfo] : []));
    this.regNetMsg(S2cProtocol.sc_field_boss_info, ({ fbid, killer, list = [], rank = 0 }) => {
      const boss = this.m_FieldBossInfo.find(({ id }) => id === fbid);
      if (boss) Object.assign(boss, { ownerInfo: killer, hurtList: list, myRank: rank });
      GG.MessageCenter.dispatch(MessageDef.FIELD_BOSS_UPDATE);
    });
  }

  private _hearOfPublicBosses(): void {
    const changed = () => GG.MessageCenter.dispatch(MessageDef.PUBLIC_BOSS_UPDATE);
    this.regNetMsg(S2cProtocol.sc_public_boss_base_list, ({ bossInfos = [] }) => {
      updateAll(this.m_PublicBossInfo, bossInfos);
      changed();
    });
    this.regNetMsg(S2cProtocol.sc_public_boss_update_one, ({ bossInfo }) => {
      if (bossInfo) updateAll(this.m_PublicBossInfo, [bossInfo]);
      if (bossInfo?.reborn) this._tellOfRebirth(bossInfo.id ?? 0);
      changed();
    });
    this.regNetMsg(S2cProtocol.sc_public_boss_update_challenge, (told) => {
      this.pBossChallengenum = told.challengenum ?? 0;
      this.pBossRecovertiem = told.recovertiem ?? 0;
      this.purchasecount = told.purchasecount ?? 0;
      this.reborncount = told.reborncount ?? 0;
      this.bossRemind = told.rebornmark ?? 0;
      this.pBossCount = told.totalcount ?? 0;
      changed();
    });
    this.regNetMsg(S2cProtocol.sc_public_boss_challenge_fail, () => GG.UserTips.ErrorTip('挑战失败，BOSS已经死亡'));
    this.regNetMsg(S2cProtocol.sc_public_boss_remind_info, ({ list = [] }) => {
      this.publicBossMap.clear();
      for (const [index, flag] of list.entries()) this.publicBossMap.add(index + 1, flag);
    });
  }

  private _hearOfRecords(): void {
    const { PUBLIC_BOSS_RECORD, PUBLIC_BOSS_RECORD_KILL, PUBLIC_BOSS_UPDATE } = MessageDef;
    this.regNetMsg(S2cProtocol.sc_public_boss_record_attack, ({ attackinfos = [], injure = 0, rank = 0 }) => {
      this.PublicInjure = injure;
      this.PublicRank = rank;
      this.PublicRankList = attackinfos.sort((a, b) => (b.injure ?? 0) - (a.injure ?? 0));
      GG.MessageCenter.dispatch(PUBLIC_BOSS_RECORD, [rank, this.PublicRankList]);
      GG.MessageCenter.dispatch(PUBLIC_BOSS_UPDATE);
    });
    this.regNetMsg(S2cProtocol.sc_public_boss_record_kill, ({ killinfos = [] }) => {
      this.publicKills = killinfos.sort((a, b) => (b.killtime ?? 0) - (a.killtime ?? 0));
      GG.MessageCenter.dispatch(PUBLIC_BOSS_RECORD_KILL, killinfos);
      GG.MessageCenter.dispatch(PUBLIC_BOSS_UPDATE);
    });
  }

  /** Only if the player asked for a reminder and is strong enough. */
  private _tellOfRebirth(id: number): void {
    const monster = MonsterDataManager.ins().GetMonInfo(GG.Config.PublicBossConfig[id]?.bossid ?? 0);
    const isWanted = this.publicBossMap.get(id) === 1 && monster && monster.level <= GG.actorModel.level;
    if (isWanted) GG.MessageCenter.dispatch(MessageDef.PUBLIC_BOSS_REBORN, id, true);
  }
}
