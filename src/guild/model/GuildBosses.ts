import { FightType } from '../../battle/constants/FightType';
import { MessageDef } from '../../core/events/MessageDef';
import type { RewardEntry } from '../../core/helpers/Util';
import { toRewards } from '../../core/money/toRewards';
import { GG } from '../../core/registry/GG';
import { BattleDefaultFinishData } from '../../fight/result/BattleDefaultFinishData';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { GangBossInfo } from '../GangBossInfo';
import { GrainRobbing } from './GrainRobbing';

type ChiefRank = Sproto['guild_chief_rank'][];

const isOpen = 1;
const ofGuilds = 1;

/** The boss of the guild's boss map, whom all attack together, and the bosses of the chapters. */
export class GuildBosses extends GrainRobbing {
  /** Status 1 while he can be fought. */
  readonly mGangBossInfo = new GangBossInfo();
  GangBossStatus = false;
  GangBossKill = 0;
  GangBossKiller = '';
  /** Server seconds. */
  PreTime = 0;
  /** When he has fallen; 0 while he stands. */
  GangBossDead = 0;
  /** Damage of guilds, and of players. */
  GangBossRank: Sproto['guild_boss_rank'][] = [];
  GangBossHurtRank: Sproto['guild_boss_rank'][] = [];
  MyGangBossDamage = 0;
  MyGangBossRank = 0;

  /** The chapter that is fought for; those before it are won. Chapters begin with 1. */
  CurBoss = 0;
  /** Steps of the buff that the guild has bought, and the server second in which it ends. */
  buffCnt = 0;
  GangBossBuffTime = 0;
  /** When everybody was called last. */
  msgtime = 0;
  /** Fights that the player has bought, and that he has left. */
  GangBossBuyCount = 0;
  GangBossLeftCount = 0;
  /** The last fight, by which a sweep is settled: its chapter, and its damage. */
  GangBossNow = 0;
  GangBossValue = 0;
  /** By chapter: the best, and the boss's hit points in hundredths of a percent. */
  readonly GangBossRankTopList = new Map<number, ChiefRank>();
  readonly GangBossRankHpList = new Map<number, number>();
  /** The same of the chapter that was told last. */
  GangBossRankTop: ChiefRank = [];
  GangBossHp = 0;
  /** The whole ranking of the chapter that was asked for last. */
  GangBossRankList: ChiefRank = [];

  constructor() {
    super();
    this._hearOfMapBoss();
    this._hearOfChapters();
  }

  override resetInfo(): void {
    super.resetInfo();
    this.mGangBossInfo.UpdateInfo({ status: 0 });
    // Fights belong to the guild that the player has left.
    this.GangBossLeftCount = 0;
    this.GangBossRankTopList.clear();
    this.GangBossRankHpList.clear();
    GG.MessageCenter.dispatch(MessageDef.GANG_UPDATE_NEW_GANG_BOSS);
  }

  /** False once the boss of the map has fallen. */
  GuildBossState(): boolean {
    return this.GangBossDead <= 0;
  }

  // The boss of the map

  sendRebirthBoss(): void {
    this.Rpc(C2sProtocol.cs_guild_boss_revive);
  }

  /** Asks for a ranking: 1 of guilds, 2 of players. */
  sendGetBossRank(ranktype: number): void {
    this.Rpc(C2sProtocol.cs_guild_boss_get_rank, { ranktype });
  }

  // The bosses of the chapters

  /** Whether the player has a fight left and there is a boss: the last one does not come back. */
  canFightChief(): boolean {
    return this.GangBossLeftCount > 0 && GG.Config.GuildChiefChapterConfig?.[this.CurBoss || 1] !== undefined;
  }

  GetGangBossInfo(chapter: number): void {
    this.Rpc(C2sProtocol.cs_guild_new_boss_get_info, { bossid: chapter });
  }

  GangBossFight(chapter: number): void {
    this.Rpc(C2sProtocol.cs_guild_new_boss_fight, { bossid: chapter });
  }

  /** Settles a fight with the damage of the last one. */
  GangBossSD(chapter: number): void {
    this.Rpc(C2sProtocol.cs_guild_new_boss_sweep, { bossid: chapter });
  }

  GangBossAddBuff(): void {
    this.Rpc(C2sProtocol.cs_guild_new_boss_add_buff);
  }

  GetGangBossRank(chapter: number): void {
    this.Rpc(C2sProtocol.cs_guild_new_boss_get_rank, { bossid: chapter });
  }

  BuyGangBossTime(): void {
    this.Rpc(C2sProtocol.cs_guild_new_boss_buy_count);
  }

  /** Calls the whole guild to the boss. */
  GangBossJiJie(chapter: number): void {
    this.Rpc(C2sProtocol.cs_guild_new_boss_send_msg, { bossid: chapter });
  }

  // What the server tells

  private _hearOfMapBoss(): void {
    const tell = () => GG.MessageCenter.dispatch(MessageDef.GANG_UPDATA_GANG_BOSS_INFO);
    this.regNetMsg(S2cProtocol.sc_guild_boss_status_info, (message) => {
      const { status = 0, killname = '', pretime = 0 } = message;
      this.GangBossStatus = status === isOpen;
      this.mGangBossInfo.UpdateInfo(message);
      this.GangBossKill = status;
      this.GangBossKiller = killname;
      this.PreTime = pretime;
      tell();
    });
    this.regNetMsg(S2cProtocol.sc_guild_boss_update_deadtime, ({ deadtime = 0 }) => {
      this.GangBossDead = deadtime;
      GG.MessageCenter.dispatch(MessageDef.GANG_BOSS_DEAD);
    });
    this.regNetMsg(S2cProtocol.sc_guild_boss_rank_list, ({ ranktype, list = [] }) => {
      if (ranktype === ofGuilds) this.GangBossRank = list;
      else this.GangBossHurtRank = list;
      tell();
    });
    this.regNetMsg(S2cProtocol.sc_guild_boss_update_damage, ({ damage = 0, rank = 0 }) => {
      this.MyGangBossDamage = damage;
      this.MyGangBossRank = rank;
      tell();
    });
    this.regNetMsg(S2cProtocol.sc_guild_boss_finish_result, this._finish);
  }

  private _hearOfChapters(): void {
    const tell = () => GG.MessageCenter.dispatch(MessageDef.GANG_UPDATE_NEW_GANG_BOSS);
    this.regNetMsg(S2cProtocol.sc_guild_new_boss_one_boss, ({ bossid = 0, hpperc = 0, ranktop = [] }) => {
      this.GangBossRankTopList.set(bossid, ranktop);
      this.GangBossRankHpList.set(bossid, hpperc);
      this.GangBossRankTop = ranktop;
      this.GangBossHp = hpperc;
      tell();
    });
    this.regNetMsg(
      S2cProtocol.sc_guild_new_boss_base_info,
      ({ buffcnt = 0, bufftime = 0, curboss = 0, msgtime = 0 }) => {
        this.buffCnt = buffcnt;
        this.GangBossBuffTime = bufftime;
        this.CurBoss = curboss;
        this.msgtime = msgtime;
        tell();
        GG.MessageCenter.dispatch(MessageDef.GANG_UPDATE_NEW_GANG_BOSSLIST);
      },
    );
    this.regNetMsg(S2cProtocol.sc_guild_new_boss_rank_info, ({ ranklist = [] }) => {
      this.GangBossRankList = ranklist;
      tell();
    });
    this.regNetMsg(
      S2cProtocol.sc_guild_new_boss_update_count,
      ({ buycnt = 0, leftcnt = 0, damageboss = 0, damageval = 0 }) => {
        this.GangBossBuyCount = buycnt;
        this.GangBossLeftCount = leftcnt;
        this.GangBossNow = damageboss;
        this.GangBossValue = damageval;
        tell();
      },
    );
  }

  /** Shows the rewards of the guild and of the player, unless he has left the battle. */
  private _finish({ grewards, prewards }: Sproto['sc_guild_boss_finish_result_request']): void {
    const fight = GG.getFightModel();
    if (!fight?.isInMap()) return;
    const rewards: RewardEntry[][] = [];
    for (const list of [grewards, prewards]) if (list) rewards.push(toRewards(list));
    const entry = fight.fightInfo;
    const told = { isWin: true, fightType: FightType.GuildBoss, rewards, entry };
    fight.setFightResult(Object.assign(new BattleDefaultFinishData(), told));
  }
}
