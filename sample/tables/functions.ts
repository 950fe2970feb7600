import type { Sample } from '../types';

/** Kinds of conditions, as far as these rows need them. */
const Level = 2;
const OpenDay = 4;
const Union = 6;

/** When functions open. One that has no row is open from the start. */
export const FuncOpenConfig: Sample<'FuncOpenConfig'> = {
  1: { id: 1, conditionkind: Level, conditionnum: 10, opencondition: '10级开启' },
  2: { id: 2, conditionkind: Level, conditionnum: 20, opencondition: '20级开启' },
  3: { id: 3, conditionkind: OpenDay, conditionnum: 2, opencondition: '开服第2天开启' },
  4: { id: 4, conditionkind: Union, opencondition: '加入联盟后开启' },
};

export const ActivityConfig: Sample<'ActivityConfig'> = {};

export const dunshuListConfig: Sample<'dunshuListConfig'> = { 1: { name: '太平要术' } };

export const newdunshuListConfig: Sample<'newdunshuListConfig'> = { 1: { name: '奇门遁甲' } };
