import type { Table } from '../config/tables';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';

declare module '../config/tables' {
  interface ConfigTables {
    VipBoss1Config: Table<{ id: number; levelLimit: number; viplvlimit: number }>;
  }
}

export enum VipBossState {
  Locked = 0,
  /** Beaten today. */
  Done = 1,
  Waiting = 2,
}

/** Bosses for VIP players. */
export class VipBossModel extends BaseSystem {
  /** How often each was beaten today. */
  bossInfos: readonly { id?: number; count?: number }[] = [];

  getBossState(id: number): VipBossState {
    if (this.bossInfos.find((info) => info.id === id)?.count) return VipBossState.Done;
    const row = GG.Config.VipBoss1Config?.[id];
    const { level, vipLv } = GG.actorModel;
    const isOpen = row && level >= row.levelLimit && vipLv >= row.viplvlimit;
    return isOpen ? VipBossState.Waiting : VipBossState.Locked;
  }
}
