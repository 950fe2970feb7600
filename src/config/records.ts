/*
 * Builds the record class of each binary table from its layout, once at load, and exports the
 * instance type under the same name, so one import serves as both constructor and type.
 * `ConfigProvider` picks its class from `recordClasses` by table name; `satisfies` stops
 * compilation when a table of `recordLayouts` has no class there.
 */
import { type RecordTable, recordLayouts } from './layouts';
import { recordOf } from './record';

export const ActionDesConfig = recordOf(recordLayouts.ActionDesConfig);
export type ActionDesConfig = InstanceType<typeof ActionDesConfig>;

export const MonstersConfig = recordOf(recordLayouts.MonstersConfig);
export type MonstersConfig = InstanceType<typeof MonstersConfig>;

export const EnhanceAttrConfig = recordOf(recordLayouts.EnhanceAttrConfig);
export type EnhanceAttrConfig = InstanceType<typeof EnhanceAttrConfig>;

export const RefineAttrConfig = recordOf(recordLayouts.RefineAttrConfig);
export type RefineAttrConfig = InstanceType<typeof RefineAttrConfig>;

export const ItemConfig = recordOf(recordLayouts.ItemConfig);
export type ItemConfig = InstanceType<typeof ItemConfig>;

export const ChapterRewardConfig = recordOf(recordLayouts.ChapterRewardConfig);
export type ChapterRewardConfig = InstanceType<typeof ChapterRewardConfig>;

/** The classes of the tables whose rows are binary records, by table name. */
export const recordClasses = {
  ActionDesConfig,
  MonstersConfig,
  EnhanceAttrConfig,
  RefineAttrConfig,
  ItemConfig,
  ChapterRewardConfig,
} satisfies Record<RecordTable, unknown>;
