import type { EnhanceAttrConfig, RefineAttrConfig } from '../config/records';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { ForgeType } from './constants/ForgeType';

type ForgeRow = EnhanceAttrConfig | RefineAttrConfig;

/** Strengthening, refining and gems of the role's equipment slots. */
export class ForgeModel extends BaseSystem {
  /** What an equipment slot gives at a level. Gems have no such rows. */
  GetForgeConfigByPos(position: number, level: number, type: ForgeType): ForgeRow | undefined {
    const { EnhanceAttrConfig, RefineAttrConfig } = GG.Config;
    if (type !== ForgeType.BOOST && type !== ForgeType.REFINE) return undefined;
    const table = type === ForgeType.BOOST ? EnhanceAttrConfig : RefineAttrConfig;
    for (const key of table.Keys()) {
      const row = table.Get(key);
      if (row?.posId === position && row.level === level) return row;
    }
    return undefined;
  }
}
