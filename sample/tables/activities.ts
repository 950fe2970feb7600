import type { Sample } from '../types';

/** Filled by what the server tells of its activities. */
export const ActivityShowConfig: Sample<'ActivityShowConfig'> = {};
export const ActivityType1Config = {};
export const ActivityType3Config = {};
export const ActivityType8Config = {};
export const ActivityType19Config = {};
export const ActivityType74Config = {};

/** The contest of the server's first days. */
export const ProgressCrazyBaseConfig: Sample<'ProgressCrazyBaseConfig'> = { mainIcon: ['ui_A_mrph'] };
export const ProgressCrazynewShopConfig: Sample<'ProgressCrazynewShopConfig'> = { 1: {}, 2: {}, 3: {}, 4: {}, 5: {} };

/** Rewards for recharging: day after day, and in all. */
export const FirstRechargeBaseConfig: Sample<'FirstRechargeBaseConfig'> = { overday1: 8, overday2: 8 };
