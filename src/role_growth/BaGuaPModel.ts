import type { Table } from '../config/tables';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';

declare module '../config/tables' {
  interface ConfigTables {
    /** Skills of the cards, by the awakening that they need. */
    baguapaiSkillConfig: Table<{ level: number; skill: readonly number[]; icon: string; pic?: string }>;
  }
}

/** The bagua cards. */
export class BaGuaPModel extends BaseSystem {
  /** The picture of a card's skill. */
  GetSkillResIcon(skillId: number): string {
    const rows = Object.values(GG.Config.baguapaiSkillConfig ?? {});
    return rows.find((row) => row?.skill.includes(skillId))?.icon ?? '';
  }
}
