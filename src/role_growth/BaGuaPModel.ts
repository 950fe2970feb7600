import { rowsOf, type Table } from '../config/tables';
import { Checker, type Cost } from '../core/checks/Checker';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';

declare module '../config/tables' {
  interface ConfigTables {
    baguapaiTypeConfig: Table<{ type: number }>;
    /** By type, then by part: what awakening costs. */
    baguapaiPartConfig: Table<Table<{ id: number; cost?: readonly Cost[] }>>;
    /** Skills of the cards, by the awakening that they need. */
    baguapaiSkillConfig: Table<{ level: number; skill: readonly number[]; icon: string; pic?: string }>;
  }
}

/** A card of the player's. */
export interface BaGuaPInfo {
  readonly type: number;
  /** Whether the next level is allowed and can be paid for: of the card, of its rune, of its gates. */
  IsStrength(): boolean;
  IsFuYin(): boolean;
  IsSpeical(): boolean;
}

/** The bagua cards. */
export class BaGuaPModel extends BaseSystem {
  /** By type. */
  readonly mBaGuaPList = new Map<number, BaGuaPInfo>();

  GetBaGuaInfo(type: number): BaGuaPInfo | undefined {
    return this.mBaGuaPList.get(type);
  }

  /** Whether some part of the card can be awakened, or further awakened, with what the player has. */
  IsNoAwake(type: number): boolean {
    return rowsOf(GG.Config.baguapaiPartConfig?.[type]).some(({ cost }) => Checker.Datas(cost, false));
  }

  /** The picture of a card's skill. */
  GetSkillResIcon(skillId: number): string {
    const rows = Object.values(GG.Config.baguapaiSkillConfig ?? {});
    return rows.find((row) => row?.skill.includes(skillId))?.icon ?? '';
  }
}
