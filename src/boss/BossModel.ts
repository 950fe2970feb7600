import { ActNoticeType } from '../activity/constants/ActNoticeType';
import { rowsOf, type Table } from '../config/tables';
import { Deblocking } from '../core/deblocking/Deblocking';
import { DeblockingType } from '../core/deblocking/DeblockingType';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { GameServer } from '../core/time/GameServer';
import { C2sProtocol } from '../net/ids/c2s';
import { S2cProtocol } from '../net/ids/s2c';

declare module '../config/tables' {
  interface ConfigTables {
    PublicBossConfig: Table<{ id: number; level: number; bossid: number }>;
  }
}

/** A boss that all players of the server can attack. */
export interface PublicBossInfo {
  readonly id: number;
  /** Of the player, from which on he may. */
  readonly level: number;
  iskill: boolean;
}

/** Public and field bosses. */
export class BossModel extends BaseSystem {
  /** Challenges of public bosses that are left. */
  pBossChallengenum = 0;
  readonly m_PublicBossInfo: PublicBossInfo[] = [];
  /** What the player has dealt to the world boss. */
  MyDamage = 0;
  /** When the world boss is there again, in server seconds. */
  protected worldBossRebirth = 0;

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_world_boss_damage, ({ damage = 0 }) => {
      this.MyDamage = damage;
    });
  }

  /** Whether the world boss is there. */
  WorldBossState(): boolean {
    return this.worldBossRebirth <= GameServer.serverTime;
  }

  /** Whether the player can attack a public boss. */
  IsPublicBossNotice(): boolean {
    if (this.pBossChallengenum <= 0) return false;
    return this.m_PublicBossInfo.some(({ level, iskill }) => level <= GG.actorModel.level && !iskill);
  }

  /** Whether the fight against the world boss is on. */
  IsWorldBossNotice(): boolean {
    const isOpen = Deblocking.Check(DeblockingType.TYPE_1019, true);
    return isOpen && GG.ActivityModel.CheckAcitvityOpen(ActNoticeType.worldBoss);
  }

  protected override Init(): void {
    for (const { id, level } of rowsOf(GG.Config.PublicBossConfig)) {
      this.m_PublicBossInfo.push({ id, level, iskill: false });
    }
  }

  sendCallFieldBossList(): void {
    this.Rpc(C2sProtocol.cs_field_boss_boss_list);
  }
}
