import { ResDataPath } from '../../assets/ResDataPath';
import type { Table } from '../../config/tables';
import { GG } from '../../core/registry/GG';

export interface AppearanceRow {
  /** Percent. */
  scale?: number;
}

declare module '../../config/tables' {
  interface ConfigTables {
    AppearanceConfig: Table<AppearanceRow>;
  }
}

export class AppearanceConfig {
  /** By how much a figure is shown larger, so that it fills the place of one that is drawn at that many percent. */
  static GetScale(appearanceId: number): number {
    const scale = GG.Config.AppearanceConfig[appearanceId]?.scale;
    return scale ? 1 / (0.01 * scale) : 1;
  }

  /** The clip of a body. */
  static GetAppe(bodyId: number, _job?: number, _sex?: number): string {
    return ResDataPath.GetMonsterBodyPath(bodyId);
  }
}
