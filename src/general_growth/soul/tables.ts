import type { Table } from '../../config/tables';
import type { Cost } from '../../core/checks/Checker';

export interface GeneralSoulRow {
  /** Avatar in battles, and its scale. */
  actionid: number;
  scale: number;
  quality?: number;
  /** What activates it. */
  actreward?: readonly Cost[];
  /** Its tree of talents. */
  Talent?: number;
}

export interface GeneralSoulStarRow {
  id: number;
  skill: number;
  cost?: readonly Cost[];
}

export interface SoulTalentRow {
  id: number;
  type: number;
  /** Talents that lead to it, with the level that they need, and the points that it takes. */
  pretalent?: readonly { id: number; value: number }[];
  prointtalent?: number;
}

declare module '../../config/tables' {
  interface ConfigTables {
    jianghunListConfig: Table<GeneralSoulRow>;
    /** By soul, then by star. */
    jianghunStarConfig: Table<Table<GeneralSoulStarRow>>;
    /** By level; `awaketalent`: the points for talents that there are then. */
    jianghunLvproConfig: Table<{ cost?: readonly Cost[]; awaketalent?: number }>;
    /** By level of casting. */
    jianghunZhuhunConfig: Table<{ cost?: readonly Cost[] }>;
    jianghunTalentConfig: Table<SoulTalentRow>;
    /** By talent, then by level. */
    jianghunTalenteffectConfig: Table<Table<{ consume?: readonly Cost[] }>>;
    /** By quality of the soul: its stones. */
    jianghunFushiConfig: Table<readonly { cost?: readonly Cost[] }[]>;
    /** By star: how far stones can rise. */
    jianghunBaseConfig: { fushiLimit: readonly number[] };
  }
}
