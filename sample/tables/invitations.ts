/*
 * Holds the rewards for platform actions and for inviting friends: the first invitation, daily
 * invitations, the number of friends invited and the levels those friends reach. The goals for
 * friends' levels are written once in friendTargets, with the level as a number, and
 * InvitationLvupConfig is derived from them without it.
 */
import type { FriendTargetRow } from '../../src/recharge/host/tables';
import { HelpType } from '../../src/ui/framework/HelpType';
import { coins, ingots, item } from '../entries';
import type { Sample } from '../types';

/** For those who subscribe, put the game on their desktop, learn about fraud, or watch a film. */
export const PlatRewardConfig: Sample<'PlatRewardConfig'> = {
  1: { reward: [ingots(100)] },
  2: { reward: [ingots(100), item(200001, 5)] },
  3: { reward: [ingots(50)] },
  4: { reward: [ingots(20)] },
};

/** What is paid in place of the first friend. */
export const firstFriendId = 2218;

/**
 * The recharge id comes from the exported firstFriendId, so code that imports that constant and
 * this row cannot disagree about it.
 */
export const InvitationBaseConfig: Sample<'InvitationBaseConfig'> = {
  FirstInvitationReward: [ingots(200), item(200012, 5), item(200001, 10)],
  PlayerLevel: 30,
  FirstInvitationRechargeId: firstFriendId,
  helpinfo1: HelpType.FIRSTINVITE,
  helpinfo2: HelpType.FIRENDINVITE,
};

/**
 * Key, index and the number in the text say the same thing three times, so a changed or added row
 * must keep all three in step.
 */
export const InvitationDailyConfig: Sample<'InvitationDailyConfig'> = {
  1: { index: 1, text: '邀请1次', dailyreward: [ingots(10)] },
  2: { index: 2, text: '邀请2次', dailyreward: [coins(20_000)] },
  3: { index: 3, text: '邀请3次', dailyreward: [item(200001, 2)] },
  4: { index: 4, text: '邀请4次', dailyreward: [coins(50_000)] },
  5: { index: 5, text: '邀请5次', dailyreward: [ingots(30)] },
};

/**
 * These rows count friends, while the daily ones count invitations. Key, index and text must agree
 * here too.
 */
export const InvitationFriendConfig: Sample<'InvitationFriendConfig'> = {
  1: { index: 1, text: '邀请1人', reward: [ingots(100)] },
  2: { index: 2, text: '邀请2人', reward: [item(200001, 10)] },
  3: { index: 3, text: '邀请3人', reward: [item(200012, 5)] },
  4: { index: 4, text: '邀请4人', reward: [ingots(200)] },
  5: { index: 5, text: '邀请5人', reward: [item(200012, 10)] },
};

/** Each with the level that a friend must reach, which only the server needs. */
export const friendTargets: readonly (FriendTargetRow & { level: number })[] = [
  { index: 1, level: 40, count: 5, text: '好友40级', reward: [ingots(20)] },
  { index: 2, level: 50, count: 5, text: '好友50级', reward: [coins(100_000)] },
  { index: 3, level: 60, count: 3, text: '好友60级', reward: [ingots(50)] },
  { index: 4, level: 80, count: 3, text: '好友80级', reward: [item(200001, 10)] },
  { index: 5, level: 100, count: 3, text: '好友100级', reward: [ingots(100)] },
];

/**
 * Taking level out by destructuring leaves index, count, text and reward in the row. The level
 * then survives only in the text, so a goal changed in friendTargets needs both its level and its
 * text changed. Rows are keyed by the target's own index and not by its place in the array, so two
 * targets with the same index would leave only the later one.
 */
export const InvitationLvupConfig: Sample<'InvitationLvupConfig'> = Object.fromEntries(
  friendTargets.map(({ level: _, ...target }) => [target.index, target]),
);
