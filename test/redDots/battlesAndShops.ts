import type { Case } from './cases';

const boss = { m_PublicBossInfo: [{ id: 1, level: 1, iskill: false }] };
const goal = { MilestonesConfig: { 1: { condition: 50 } } };
const unread = { type: 0, receive: 1 };
const done = { type: 1, receive: 1 };
const guild = { mGangId: 1, mApplicantList: [{}], getPantao: true };
const forge = (master: number) => ({
  EnhanceCostConfig: { 4: { level: 4, cost: { type: 0, id: 1, count: 500 } } },
  EnhanceSuitConfig: { 1: { level: master } },
});
/** All slots have the same level. */
const forged = (level: number) => ({ GetRoleData: () => ({ GetMinEquipIndexAndLevel: () => [0, level] }) });
const firstRecharge = (id: number, recharge: number) => ({ id, recharge, show: [{ day: 1 }, { day: 2 }] });

export const battlesAndShops: Case[] = [
  ['a public boss lives', 'PublicBoss', {}, { actorModel: { level: 1 }, BossModel: { ...boss, pBossChallengenum: 1 } }],
  ['no challenge of it is left', '', {}, { actorModel: { level: 1 }, BossModel: boss }],
  ['the stage of a goal is passed', 'FBStageReward', goal, { UserFb: { guanqiaID: 51 } }],
  ['it is only reached', '', goal, { UserFb: { guanqiaID: 50 } }],
  [
    'a floor has earned a draw',
    'FBGgzj',
    {},
    { GGZJModel: { tFbTiantingServerData: { layer: 4, totalDrawCount: 3 } } },
  ],
  ['the newest mail is unread', 'Email NewCityEmail', {}, { MailModel: { mailData: [unread, done] } }],
  ['an older one is', 'Email NewCityEmail', {}, { MailModel: { mailData: [done, unread] } }],
  [
    'all coins of the day were given',
    '',
    { FriendBaseConfig: { givecoin: 5, receivecoin: 5 } },
    { FriendModel: { FriendData: { friendsDate: [{ gift: false }], fansData: [], curCoinNum: 5 } } },
  ],
  [
    'an officer may let someone join',
    'GangApply',
    {},
    { GangModel: { ...guild, mMyGangInfo: { mOffice: 3, mGangName: '蜀汉' } } },
  ],
  ['a plain member has no say', '', {}, { GangModel: { ...guild, mMyGangInfo: { mOffice: 0, mGangName: '蜀汉' } } }],
  [
    'a slot can be strengthened',
    'Strengthen',
    forge(9),
    { actorModel: { level: 4, GetNum: () => 500 }, SubRoles: forged(3) },
  ],
  [
    'not above the level of the player',
    '',
    forge(3),
    { actorModel: { level: 3, GetNum: () => 500 }, SubRoles: forged(3) },
  ],
  ['all slots are ready for the next stage', 'Strengthen', forge(3), { actorModel: { level: 4 }, SubRoles: forged(3) }],
  [
    'just enough was recharged today',
    'DailyFirstCharge',
    { WelfareBaseConfig: { dailychargeval: 60 } },
    { RechargeModel: { mDailyrechareyb: 60 } },
  ],
  [
    'a second day of the greater first recharge',
    'ShouChongThirty',
    { FirstChongConfig: { 7: firstRecharge(7, 30), 8: firstRecharge(8, 6) } },
    { RechargeModel: { loginreward: [7, 8].map((id) => ({ id, daycnt: id === 7 ? 2 : 1, reward: 0b10 })) } },
  ],
];
