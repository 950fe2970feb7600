import type { Table } from '../config/tables';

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
    StoryDescConfig: Table<StoryRow>;
    /** Lines of monsters, by their avatar and by the skill that hits them. */
    BubbleDialogConfig: Table<Table<readonly string[]>>;
    /** Skills of the player by slot, from 1: one for each profession, and the level that opens them. */
    SkillsOpenConfig: Table<{ id: readonly number[]; level: number }>;
    SpecialBuffConfig: Table<{ type: number; showImg?: string }>;
  }
}
