import type { Table } from '../config/tables';
import type { RewardEntry } from '../core/helpers/Util';

export interface InspireLevel {
  spend: readonly { id: number; count: number }[];
  /** The whole bonus of this level, in hundredths of a percent. */
  hurt: number;
}

export interface StoryRow {
  id: number;
  content: string;
  nextId?: number;
  generalId?: number;
  monsterId?: number;
  name?: string;
}

declare module '../config/tables' {
  interface ConfigTables {
    InspireConfig: { OpenId: number };
    /** By kind of battle: what can be had for bound ingots, and for ingots. */
    InspireConsume: Table<readonly [readonly InspireLevel[], readonly InspireLevel[]]>;
    /** Skills that follow a number of hits in a row. */
    DamageAdjustConfig: { evenchopskill?: Readonly<Record<string, number>> };
    StoryDescConfig: Table<StoryRow>;
    /** Lines of monsters, by their avatar and by the skill that hits them. */
    BubbleDialogConfig: Table<Table<readonly string[]>>;
    /** Skills of the player by slot, from 1: one for each profession, and the level that opens them. */
    SkillsOpenConfig: Table<{ id: readonly number[]; level: number }>;
    /** What a drop may give, as it is shown beforehand. */
    PreviewConfig: Table<{ view: readonly RewardEntry[] }>;
    /** How many pieces of a boss's shield there are in a day. */
    ShieldConfig: { frequency: number };
    SpecialBuffConfig: Table<{ type: number; showImg?: string }>;
  }
}
