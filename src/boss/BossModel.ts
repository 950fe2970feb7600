import { BaseSystem } from '../core/registry/BaseSystem';
import { GameServer } from '../core/time/GameServer';
import { C2sProtocol } from '../net/ids/c2s';
import { S2cProtocol } from '../net/ids/s2c';

/** Public and field bosses. */
export class BossModel extends BaseSystem {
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

  sendCallFieldBossList(): void {
    this.Rpc(C2sProtocol.cs_field_boss_boss_list);
  }
}
