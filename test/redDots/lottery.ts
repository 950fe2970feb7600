import { GameServer } from '../../src/core/time/GameServer';
import type { Case } from './cases';

const token = { type: 1, id: 10, count: 2 };
const hunts = {
  LuckTypeConfig: { 4: { drawcost: token }, 8: { drawcost: { ...token, id: 11 } } },
  LuckBaseConfig: { rewardCondition: 6, luckreward: [[50], [100]] },
};
const recruited = { mLuckScore: 50, rewardFlag: 0 };

const turntables = {
  LuckyRoundTinyConfig: { rewardcost1: token, rewardcost2: { ...token, count: 3 } },
  LuckyRoundProConfig: { 2: { 1: { index: 1, value: 30 } } },
};
const circle = {
  ItemConfig: { 8001: { id: 8001, type: 1 } },
  CircleDrawConfig: { 0: { cost: [{ count: 1 }] } },
  CircleDrawConsumeConfig: { 1: { index: 1, consume: 500 } },
};

const pass = { OrderLevelConfig: { 1: { level: 1, reward: [] }, 2: { level: 2, highreward: [] }, 3: { level: 3 } } };
const draws = { OrderBaseConfig: { drawcost: { type: 0, id: 36, count: 10 } } };
const season = { seasonEndTime: GameServer.serverTime + 1e9 };
const task = (type: number) => ({ taskList: new Map([[1, { type, status: 2 }]]) });

const tower = { OrderZhanjiangConfig: { 1: { floor: 10 } }, OrderZhanjiang2Config: { 1: { floor: 20 } } };
const cleared = (layer: number) => ({ GGZJModel: { tFbTiantingServerData: { layer, totalDrawCount: layer } } });
/** What became of the only row of each pass. */
const passes = (first: number, second: number, rgtype = 0) => ({
  commonZhanLingMap: new Map([
    [1, { rgtype, data: [{ id: 1, status: first }] }],
    [2, { rgtype, data: [{ id: 1, status: second }] }],
  ]),
});

export const lottery: Case[] = [
  ['tokens are enough for a draw', 'HighTreasure', hunts, {}, { id: 10, count: 2 }],
  ['tokens of another kind of hunt', 'xbdt', hunts, {}, { id: 11, count: 2 }],
  ['too few tokens', '', hunts, {}, { id: 10, count: 1 }, { id: 11, count: 1 }],
  [
    'the free draw is due',
    'NormalTreasure',
    {},
    { TreasureHuntModel: { treasureInfoList: new Map([[2, { freetime: GameServer.serverTime - 1 }]]) } },
  ],
  [
    'a reward for recruiting is reached',
    'NormalTreasure',
    hunts,
    { TreasureHuntModel: recruited, RechargeModel: { totalRechargeMoney: 6 } },
  ],
  [
    'too little was recharged for it',
    '',
    hunts,
    { TreasureHuntModel: recruited, RechargeModel: { totalRechargeMoney: 5 } },
  ],
  ['one of the turntables can be turned', 'luckDraw', turntables, {}, { id: 10, count: 2 }],
  [
    'luck has earned something',
    'SeniorTurntable',
    turntables,
    { LuckturntableModel: { lucklist: new Map([[2, { luckval: 30 }]]) } },
  ],
  [
    'it was taken',
    '',
    turntables,
    { LuckturntableModel: { lucklist: new Map([[2, { luckval: 30, rewardflag: 0b10 }]]) } },
  ],
  ['the circle can be drawn from', 'QZDBDraw', circle, { QZDBModel: { drawCount: 0 } }, { id: 8001 }],
  ['the server has not told of it yet', '', circle, {}, { id: 8001 }],
  ['it is empty', '', circle, { QZDBModel: { drawCount: 1 } }, { id: 8001 }],
  ['enough was spent this week', 'QZDBDraw', circle, { QZDBModel: { consume: 500 } }],
  ['a level of the pass is reached', 'ZhanLingReward', pass, { ZhanLingModel: { ...season, zhanLingLv: 1 } }],
  ['the season is over', '', pass, { ZhanLingModel: { zhanLingLv: 1 } }],
  ['the other rewards are for buyers', '', pass, { ZhanLingModel: { ...season, zhanLingLv: 2, getNormRew: [1] } }],
  [
    'for them there is experience, too',
    'ZhanLingReward ZLDailyExp',
    pass,
    { ZhanLingModel: { ...season, zhanLingLv: 2, getNormRew: [1], unlockType: 1 } },
  ],
  ['at the last level there is none', '', pass, { ZhanLingModel: { zhanLingLv: 3, unlockType: 1 } }],
  ['a task of the week is done', 'ZLWeekTask', {}, { ZhanLingModel: task(2) }],
  ['a task of the season is done', '', {}, { ZhanLingModel: task(3) }],
  ['so it is by a buyer', 'ZLUpTask', {}, { ZhanLingModel: { ...task(3), unlockType: 1 } }],
  ['coins of the pass are enough for a draw', 'ZhanLingDraw', draws, { ZhanLingModel: { zlCoin: 10 } }],
  ['they are too few', '', draws, { ZhanLingModel: { zlCoin: 9 } }],
  ['the floor is cleared', 'ZhanJiangZhanLingReward', tower, { ...cleared(10), ZhanLingModel: passes(0, 0) }],
  ['the free reward was taken', '', tower, { ...cleared(10), ZhanLingModel: passes(1, 0) }],
  ['the one for buyers was not', 'ZhanJiangZhanLingReward', tower, { ...cleared(10), ZhanLingModel: passes(1, 0, 1) }],
  ['the second pass begins higher', '', tower, { ...cleared(19), ZhanLingModel: passes(3, 0) }],
  [
    'the ten cards of a set are not drawn',
    'CrazyDraw',
    { insaneDrawCardConfig: { 1: {} } },
    { CrazyLuckDrawModel: { _rewardsMap: new Map([[1, [{}]]]) } },
  ],
];
