import { ActNoticeType } from '../activity/constants/ActNoticeType';
import { Deblocking } from '../core/deblocking/Deblocking';
import { DeblockingType } from '../core/deblocking/DeblockingType';
import { MessageDef } from '../core/events/MessageDef';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { GameServer } from '../core/time/GameServer';
import { C2sProtocol } from '../net/ids/c2s';
import { S2cProtocol } from '../net/ids/s2c';
import type { Sproto } from '../net/schema';

const unknownHp = 9999;

/** What `BossModel` knows of the bosses that whole crowds fight on a map: the world boss, and the guild's. */
export abstract class WorldBossModel extends BaseSystem {
  worldBossMaxHp = unknownHp;
  worldBossNowHp = unknownHp;
  GuildBossMaxHp = unknownHp;
  GuildBossNowHp = unknownHp;
  /** Which world boss it is, and how the player stands. */
  MyInfo: Sproto['sc_world_boss_rank_info_request'] | undefined;
  /** The player's place among those who fight the world boss, 0 for none, and what he has dealt. */
  MyRankValue = 0;
  MyDamage = 0;
  /** The hardest blows first. */
  WorldList: Sproto['world_boss_damage'][] = [];
  /** Who holds how many boxes of the fallen world boss. */
  WorldBoxList: Sproto['world_boss_boxes'][] = [];
  WorldBoxGuildList: Sproto['world_boss_guild_boxes'][] = [];
  /** Until then the player lies dead before the world boss, in server seconds. */
  wBossRebirthTime = 0;

  /** How many of his boxes the player holds. */
  get ownBoxes(): number {
    return this.WorldBoxList.find(({ dbid }) => dbid === GG.actorModel.actorID)?.boxNum ?? 0;
  }

  sendWorldBoss(): void {
    this.Rpc(C2sProtocol.cs_world_boss_info);
  }

  /** Outside the event the server says that it is closed. */
  sendWorldBossJoin(): void {
    this.Rpc(C2sProtocol.cs_world_boss_challenge);
  }

  sendWorldBossRebirth(): void {
    this.Rpc(C2sProtocol.cs_world_boss_revive);
  }

  /** Whether the player is alive to fight the world boss. */
  WorldBossState(): boolean {
    return this.wBossRebirthTime <= GameServer.serverTime;
  }

  /** The monster that the world boss is. */
  WorldBossId(): number {
    const { type = 1, id = 1 } = this.MyInfo ?? {};
    return GG.Config.GlobalBossCopyConfig?.[type]?.[id - 1]?.bossid ?? 0;
  }

  /** Whether the fight against the world boss is on. */
  IsWorldBossNotice(): boolean {
    const isOpen = Deblocking.Check(DeblockingType.TYPE_1019, true);
    return isOpen && GG.ActivityModel.CheckAcitvityOpen(ActNoticeType.worldBoss);
  }

  protected override Init(): void {
    const tell = (event: number) => GG.MessageCenter.dispatch(event);
    this.regNetMsg(S2cProtocol.sc_world_boss_rank_info, (info) => {
      this.MyInfo = info;
      this._setMine(info);
      tell(MessageDef.WORLD_BOSS_UPDATE);
    });
    this.regNetMsg(S2cProtocol.sc_world_boss_damage, (mine) => {
      this._setMine(mine);
      tell(MessageDef.WORLD_BOSS_UPDATE_MYRANK);
    });
    this.regNetMsg(S2cProtocol.sc_world_boss_rank_list, ({ list = [], maxhp = 0, hp = 0 }) => {
      list.sort((one, other) => (other.damage ?? 0) - (one.damage ?? 0));
      Object.assign(this, { WorldList: list, worldBossMaxHp: maxhp, worldBossNowHp: hp });
      tell(MessageDef.WORLD_BOSS_UPDATE_HURT);
    });
    this.regNetMsg(S2cProtocol.sc_world_boss_challenge_list, ({ list = [], guildlist = [] }) => {
      this.WorldBoxList = list;
      this.WorldBoxGuildList = guildlist;
      tell(MessageDef.WORLD_BOSS_UPDATE);
    });
    this.regNetMsg(S2cProtocol.sc_world_boss_update_deadtime, ({ deadtime = 0 }) => {
      this.wBossRebirthTime = deadtime;
      tell(MessageDef.WORLD_BOSS_REBIRTH);
    });
    this.regNetMsg(S2cProtocol.sc_world_update_boss_hp, ({ maxhp = 0, hp = 0 }) => {
      Object.assign(this, { worldBossMaxHp: maxhp, worldBossNowHp: hp });
      if (hp <= 0) tell(MessageDef.WORLD_BOSS_DEATH);
      tell(MessageDef.WORLD_BOSS_UPDATE_HURT);
    });
    this.regNetMsg(S2cProtocol.sc_guild_boss_hp_percent, ({ maxhp = 0, hp = 0 }) => {
      Object.assign(this, { GuildBossMaxHp: maxhp, GuildBossNowHp: hp });
      if (hp <= 0) tell(MessageDef.GANG_BOSS_DEATH);
      tell(MessageDef.GANG_UPDATA_GANG_BOSS_INFO);
    });
  }

  private _setMine({ rank = 0, damage = 0 }: { rank?: number; damage?: number }): void {
    this.MyRankValue = rank;
    this.MyDamage = damage;
  }
}
