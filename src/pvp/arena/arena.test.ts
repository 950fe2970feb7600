/*
 * Plays the server's part against one `Arena`, the ladder it inherits from included. A test calls
 * a sender and answers it with `reply`, or brings unasked news with `push`, then reads the fields
 * and getters that result. The cases for reward bands and stage names need no server. Everything
 * is built anew before each test, so counts and places do not leak from one to the next.
 */
import { beforeEach, expect, test } from 'vitest';
import { setTables } from '../../config/testing';
import { GG } from '../../core/registry/GG';
import { type Kernel, startKernel } from '../../core/testing';
import { serverClock } from '../../core/time/serverClock';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import { TagType } from '../../redpoint/constants/TagType';
import { showRedDot } from '../../redpoint/testing';
import { UnparallelUiutl } from '../../shared/ranks/UnparallelUiutl';
import { Arena } from './Arena';

let kernel: Kernel;
let arena: Arena;

const reward = (count: number) => [{ type: 0, id: 2, count }];
/**
 * The ends 1, 5, 10, 50 and 100 make the bands 1, 2–5, 6–10, 11–50 and 51–100, under the keys 1 to
 * 5. Each pays its own last place as the amount, so a reward tells which band was found.
 */
const bands = Object.fromEntries(
  [1, 5, 10, 50, 100].map((rankEnd, at, ends) => [
    at + 1,
    { rankBegin: (ends[at - 1] ?? 0) + 1, rankEnd, rankReward: reward(rankEnd) },
  ]),
);

beforeEach(() => {
  kernel = startKernel();
  setTables({
    ArenaConfig: { initRank: 500, normalPKCount: 10 },
    ArenaRankRewardConfig: bands,
    ArenaRankTargetConfig: { 1: { id: 1, rank: 1000 }, 2: { id: 2, rank: 100 } },
    ArenaMarkTargetConfig: { 1: { id: 1, mark: 5 } },
    OverlordBaseConfig: { quantity: 5 },
    OverlordSegmentconfig: { 1: { reward: [] }, 35: { reward: [] } },
    OverlordPromotionconfig: { 35: { VictoryIntegral: 3000 } },
  });
  // The tables have to be set by now: `Init` copies the free matches and the highest stage, here
  // 35, out of them.
  arena = GG.Arena = new Arena();
  arena.InitConfig();
});

/**
 * The request goes first, since the reply is handled by its callback. Counts and lists that the
 * body leaves out fall back to 0 or empty.
 */
const info = (body: object) => {
  arena.sendArenaData();
  kernel.server.reply(C2sProtocol.cs_arena_info, body);
};

test.each([
  [1, 1, 1],
  [7, 3, 10],
  [100, 5, 100],
  [101, 6, undefined],
  [0, 6, undefined],
])('place %i lies in band %i', (place, band, worth) => {
  expect([arena.GetCurRanktRewIndex(place, bands), arena.getRankRewards(place)?.[0]?.count]).toEqual([band, worth]);
  expect(arena.GetMyRewards(place, bands)).toEqual(worth ? reward(worth) : []);
});

// A lower place is a better one: 150 reaches only the goal of 1000, 100 both. `rewardvis: [1]`
// marks goal 1 as taken, so goal 2 still waits.
test.each([
  ['never placed', { maxrank: 0 }, false, false],
  ['a place reached', { maxrank: 150 }, true, false],
  ['its reward taken', { maxrank: 150, rewardvis: [1] }, false, false],
  ['the next one reached', { maxrank: 100, rewardvis: [1] }, true, false],
  ['enough challenges', { weekpkcount: 5 }, false, true],
  ['their reward taken', { weekpkcount: 9, rewardstate: [1] }, false, false],
])('goals: %s', (_, body, place, week) => {
  info(body);
  expect([arena.IsReachReward(), arena.IsWeekReachReward()]).toEqual([place, week]);
});

test('whoever has lost his place learns it from the latest fight, unless he was told since', () => {
  const hear = (time: number, rank: number) => {
    arena.sendArenaRecord();
    kernel.server.reply(C2sProtocol.cs_arena_getrecord, { record: [{ time, rank }] });
    return arena.myRank;
  };
  // The place 9 is told at 1000. The battle of 990 is older and changes nothing, while that of
  // 1060 moves the player to 14.
  serverClock.set(1000);
  info({ rank: 9 });
  expect([hear(990, 7), hear(1060, 14)]).toEqual([9, 14]);
});

test('what was refused changes nothing; the dot shows while challenges are left', () => {
  const dot = showRedDot(TagType.ArenaOne);
  info({ pkcount: 1, buycount: 2, rewardvis: [1] });
  kernel.advance(100);
  expect([dot.visible, arena.getPKSurpCount()]).toEqual([true, 1]);
  arena.sendArenaBuyCount();
  kernel.server.reply(C2sProtocol.cs_buy_pk, { ret: false });
  // The empty reply counts as a refusal, so the arena asks for its info again. That request stays
  // unanswered here, which keeps the counts comparable.
  arena.sendArenaChallenge(7);
  kernel.server.reply(C2sProtocol.cs_arena_pk, {});
  expect(kernel.server.sent.at(-1)!.id).toBe(C2sProtocol.cs_arena_info);
  arena.sendAreanReachReward(2);
  kernel.server.reply(C2sProtocol.cs_arena_maxrank_get_reward, {});
  expect([arena.getPKSurpCount(), arena.arenaInfoRsp?.buycount, arena.arenaReachList]).toEqual([1, 2, [1]]);
  arena.sendArenaChallenge(7);
  // Without `pkcount` but with a weekly count the challenge did take place, and none are left.
  kernel.server.reply(C2sProtocol.cs_arena_pk, { weekpkcount: 1 });
  kernel.advance(100);
  expect([dot.visible, arena.getPKSurpCount()]).toEqual([false, 0]);
});

test('matches left on the ladder, and whether the last one led to a new stage', () => {
  const push = (body: object) => {
    kernel.server.push(S2cProtocol.sc_arenaking_info, body);
    return [arena.getWSZBSurpCount(), arena.isShowPromote];
  };
  // No ladder info has come yet, so the amount is held back and merged into the first one.
  arena.setGong(77);
  expect(push({ stage: 12, matchnum: 7, buynum: 5 })).toEqual([0, true]);
  expect(arena.zhanBaBaseInfo?.gong).toBe(77);
  kernel.server.push(S2cProtocol.sc_arenaking_rank_info, { open: true, rank: 4 });
  // Now that the ladder is open, 5 free − 7 fought + 5 bought leave 3. A score of 2999 is one
  // short of the highest stage, so place 4 does not count yet.
  expect(push({ stage: 12, matchnum: 7, buynum: 5, score: 2999 })).toEqual([3, false]);
  expect(arena.IsWSZBKingGrade()).toBe(0);
  expect(push({ stage: 35, score: 3000 })).toEqual([5, true]);
  expect(arena.IsWSZBKingGrade()).toBe(4);
  // Closed, the place stays.
  kernel.server.push(S2cProtocol.sc_arenaking_rank_info, {});
  expect([push({ stage: 35, score: 3000 }), arena.IsWSZBKingGrade()]).toEqual([[0, false], 4]);
});

// Within a tier the steps count down from 5 to 1: stage 7 is the second of tier 2, hence step 4.
test.each([
  [0, '英勇青铜 1段', 1],
  [1, '英勇青铜 5段', 1],
  [5, '英勇青铜 1段', 1],
  [7, '不屈白银 4段', 2],
  [30, '永恒星耀 1段', 6],
  [31, '最强王者', 7],
  [36, ' 1段', 36],
])('stage %i is called %s', (stage, name, tier) => {
  expect([UnparallelUiutl.GetRankIconTwo(stage), UnparallelUiutl.GetGradingIndex(stage)]).toEqual([name, tier]);
});

test('a new day is asked about by whoever knows the arena', () => {
  const asked = () => kernel.server.sent.filter(({ id }) => id === C2sProtocol.cs_arena_info).length;
  arena.OnDayTimer();
  expect(asked()).toBe(0);
  // This request and the one of the second day timer make two. The empty reply then sets the
  // week's challenges back to 0, below the goal of 5.
  info({ weekpkcount: 5 });
  arena.OnDayTimer();
  kernel.server.reply(C2sProtocol.cs_arena_info, {});
  expect([asked(), arena.IsWeekReachReward()]).toEqual([2, false]);
});
