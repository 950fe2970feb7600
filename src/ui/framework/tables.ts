import type { Table } from '../../config/tables';

declare module '../../config/tables' {
  interface ConfigTables {
    HelpInfoConfig: Table<{ text: string; title?: string }>;
  }
}
