import { ZhuanZhiInfo } from '../../src/events/class_change/ZhuanZhiInfo';
import { GeneralSoulInfo } from '../../src/general_growth/soul/GeneralSoulInfo';
import { DunshuInfo } from '../../src/role_growth/holy_sword/DunshuInfo';
import type { Case } from './cases';

const price = [{ type: 1, id: 10, count: 1 }];
const money = { id: 10 };

const experience = { ExpConfig: { 1: { exp: 100 }, 2: { exp: 100 } } };
const titles = { TitleConf: { 1001: { skinid: 1001, itemid: { id: 10 } } } };
const ranks = { officialProConfig: { 1: { needactive: 50, cost: price }, 2: {} } };
const official = { lv: 1, isSalary: true, rewardNum: 1 };

const professions = { zyExpConfig: { 1: { exp: 500 }, 2: {} } };
const profession = (state: Partial<ZhuanZhiInfo>) => ({
  mZhuanZhiList: new Map([[1, Object.assign(new ZhuanZhiInfo(1), state)]]),
});
const tasks = { xiulianConfig: { 1: [[], [{ day: 2, missionid: 9 }]] } };
const training = new Map([[2, new Map([[9, { status: 2 }]])]]);

const swords = {
  dunshuListConfig: { 1: { type: 2 }, 2: { type: 1, actCond: 1 } },
  dunshuTaskConfig: { 7: { condition: { value: 3 } } },
  dunshuZhulingConfig: { 5: { dnengjie: 5 } },
};
const task = new Map([[7, { id: 7, progress: 3 }]]);
const armoury = (...states: Partial<DunshuInfo>[]) => ({
  dunshuMap: new Map(states.map((state, at) => [at + 1, Object.assign(new DunshuInfo(at + 1), state)])),
});

const souls = {
  jianghunListConfig: { 1: { quality: 3 } },
  jianghunLvproConfig: { 4: { awaketalent: 3 } },
  jianghunTalentConfig: {
    1: { id: 1, type: 1 },
    2: { id: 2, type: 1, pretalent: [{ id: 1, value: 2 }], prointtalent: 1 },
  },
  jianghunTalenteffectConfig: { 2: [{ consume: price }] },
  jianghunFushiConfig: { 3: [{}, { cost: price }] },
  jianghunBaseConfig: { fushiLimit: [0, 5] },
};
const soul = (talent: number, state: Partial<GeneralSoulInfo> = {}) => {
  const info = Object.assign(new GeneralSoulInfo(1), { lv: 4, talents: { 1: talent }, ...state });
  return { mGeneralSoulMap: new Map([[1, info]]) };
};

export const role: Case[] = [
  ['there is just enough experience', 'RoleLevelUp', experience, { actorModel: { _level: 1, exp: 100 } }],
  ['nobody rises above the last level', '', experience, { actorModel: { _level: 2, exp: 900 } }],
  ['the item of a title is there', 'RoleTitle', titles, {}, money],
  ['the player has the title', '', titles, { UserTitle: { _owned: [{ titleid: 1001 }] } }, money],
  ["the day's salary was not taken", 'RolePosition', ranks, { UserPosition: { ...official, isSalary: false } }],
  ['the next rank can be paid for', 'RolePosition', ranks, { UserPosition: { ...official, actNum: 50 } }, money],
  ['there are too few points for it', '', ranks, { UserPosition: { ...official, actNum: 49 } }, money],
  [
    'the pool has enough for a profession',
    'ZhuanZhi',
    professions,
    { ZhuanZhiModel: { ...profession({ isOpenTask: true, curLevel: 1 }), curExpBallValue: 500 } },
  ],
  [
    'it is at its last level',
    '',
    professions,
    { ZhuanZhiModel: { ...profession({ isOpenTask: true, curLevel: 2 }), curExpBallValue: 500 } },
  ],
  [
    'a task of the training is done',
    'ZZTASK',
    tasks,
    { ZhuanZhiModel: { ...profession({ isOpenTask: true, taskList: training }), curRound: 1, curTaskDay: 2 } },
  ],
  [
    'its day has not come',
    '',
    tasks,
    { ZhuanZhiModel: { ...profession({ isOpenTask: true, taskList: training }), curRound: 1, curTaskDay: 1 } },
  ],
  ['the tasks of a sword are done', 'Dunshu', swords, { DunshuModel: armoury({ level: 0 }, { taskMap: task }) }],
  ['the sword before it is missing', '', swords, { DunshuModel: armoury({}, { taskMap: task }) }],
  ['a breakthrough costs nothing', 'Dunshu', swords, { DunshuModel: armoury({ level: 0, sprite: 5 }) }],
  ['a talent is unlocked, with a point left', 'GeneralSoulTalent', souls, { GeneralSoulModel: soul(2) }, money],
  ['no point is left', '', souls, { GeneralSoulModel: soul(3) }, money],
  ['the talent before it is too weak', '', souls, { GeneralSoulModel: soul(1) }, money],
  [
    'a star lets stones grow',
    'GeneralSoulStone',
    souls,
    { GeneralSoulModel: soul(1, { starLv: 1, stones: { 2: 4 } }) },
    money,
  ],
  [
    'they have grown as far as it lets them',
    '',
    souls,
    { GeneralSoulModel: soul(1, { starLv: 1, stones: { 2: 5 } }) },
    money,
  ],
];
