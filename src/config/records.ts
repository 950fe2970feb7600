import { actionLayout, chapterRewardLayout, enhanceLayout, itemLayout, monsterLayout, refineLayout } from './layouts';
import { recordOf } from './record';

export const ActionDesConfig = recordOf(actionLayout);
export type ActionDesConfig = InstanceType<typeof ActionDesConfig>;

export const MonstersConfig = recordOf(monsterLayout);
export type MonstersConfig = InstanceType<typeof MonstersConfig>;

export const EnhanceAttrConfig = recordOf(enhanceLayout);
export type EnhanceAttrConfig = InstanceType<typeof EnhanceAttrConfig>;

export const RefineAttrConfig = recordOf(refineLayout);
export type RefineAttrConfig = InstanceType<typeof RefineAttrConfig>;

export const ItemConfig = recordOf(itemLayout);
export type ItemConfig = InstanceType<typeof ItemConfig>;

export const ChapterRewardConfig = recordOf(chapterRewardLayout);
export type ChapterRewardConfig = InstanceType<typeof ChapterRewardConfig>;

/** The classes of the tables whose rows are binary records, by table name. */
export const recordClasses = {
  ActionDesConfig,
  MonstersConfig,
  EnhanceAttrConfig,
  RefineAttrConfig,
  ItemConfig,
  ChapterRewardConfig,
};

export type RecordTable = keyof typeof recordClasses;
