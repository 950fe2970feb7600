import { beforeEach, describe, expect, it, vi } from 'vitest';
import { FightType } from '../../battle/constants/FightType';
import { Deblocking } from '../../core/deblocking/Deblocking';
import { setHostPage } from '../../core/host/page';
import { GG } from '../../core/registry/GG';
import { startKernel } from '../../core/testing';
import { GuideIndexDef } from './constants/GuideIndexDef';
import { ViewIndexDef } from './constants/ViewIndexDef';
import { type Features, features } from './features';
import { UIViewUtil, viewRoutes } from './UIViewUtil';

/** All that the player would notice, in order. */
let seen: string[];
let locked: Set<number>;
let claimed: Set<number>;
let inFight: boolean;

const say = (...words: unknown[]) => seen.push(words.filter((word) => word !== undefined).join(' '));

beforeEach(() => {
  startKernel();
  setHostPage({ __CONFIG__: { __CLIENT_CONFIG_PARAM__: {} } });
  seen = [];
  locked = new Set();
  claimed = new Set();
  inFight = false;
  vi.spyOn(console, 'warn').mockImplementation((text: string) => say('warns', text));
  vi.spyOn(Deblocking, 'Check').mockImplementation((id) => !locked.has(id));
  const counts = new Map([[8052, 1]]);
  Object.assign(GG, {
    ViewManager: {
      open: (name: string, ...args: unknown[]) => say('open', name, ...args),
      openUI: (name: string, page?: string, ...args: unknown[]) => say('show', name, page, ...args),
      close: (name: string) => say('close', name),
      isShow: () => false,
      Guide: viewRoutes.Guide,
    },
    UserTips: { showTips: (text: string) => say('tells', text) },
    actorModel: { HasGuild: () => false },
    UserBag: { GetCount: (id: number) => counts.get(id) ?? 0 },
    GangModel: { HasGang: () => true, cropsState: true, cropsJoin: false, SendCropsInfo: (done: () => void) => done() },
    NmrqModel: { openTime: 10, endTime: 20 },
    ActivityCityModel: { getMapType: () => FightType.Scene },
    ActivityModel: { CheckAcitvityOpen: () => true },
    CityModel: { BoxActState: 0 },
    GeneralModel: { GetHasGeneralInfo: () => undefined },
    NewActivityModel: { GetActivityDataByType: () => undefined },
    UserFb: { _JoinWorld: () => say('joins') },
    UserTask: { GetCurTaskType: () => GuideIndexDef.GUIDE_60020 },
    goldSystemModel: { getTaskStatu: () => 1 },
    RaidModel: { isWin: false },
    GuideUtil: { GetTargetGuideViewById: (quest: number) => say('hand', quest) },
  });
  const ways: { [Name in keyof Features]?: Partial<Features[Name]> } = {
    NewActivityJumpAssist: { IsActivityJump: (id) => claimed.has(id), JumpToWin: (id) => Boolean(say('activity', id)) },
    UserFb: { CheckFighting: () => !inFight, IsMaterialFb: false, NowFb: 1, NowAdvancedFb: 3 },
  };
  Object.assign(features, ways);
  return () => vi.restoreAllMocks();
});

const chatCloses = 'close ChatPanel';

describe('go-to ids', () => {
  it.each<[string, number, string[], unknown?]>([
    ['open a page of a window', 1029, ['show BossMainPanel PersonBossPanel', chatCloses]],
    ['open a window with an argument', 1016, ['open AdvancedFbPanel 3', chatCloses]],
    ['hand on what comes with them', 40040, ['show GeneralCompWin GeneralCompMainPanel 1010', chatCloses], 1010],
    ['spread a list of arguments', 3223, ['show FuliWin FuliLifeLongMainPanel 1 2', chatCloses], [1, 2]],
    ['need the item that the window uses up', 3217, [chatCloses]],
    ['have it', 3216, ['show ChangedRoleSexPanel', chatCloses]],
    ['need a guild', 2021, ['tells 请先加入联盟', chatCloses]],
    ['ask the guild first', 2011, ['tells 本联盟未加入此次活动', chatCloses]],
    ['keep to the hours of an event', 3229, ['tells 活动暂未开启', chatCloses]],
    ['ask to join', 2006, ['joins', chatCloses]],
    ['stop before the chat closes', 2009, ['tells 活动未开启']],
    ['stop in silence', 4019, []],
    ['lead nowhere', 60041, [chatCloses]],
    ['have no window', ViewIndexDef.TYPE_1046, ['warns not def goto index => 1048']],
    ['have no general to show', 4040, [chatCloses]],
  ])('%s', (_what, id, expected, param) => {
    UIViewUtil.Open(id, param);
    expect(seen).toEqual(expected);
  });

  it('lead to a running activity before anything else', () => {
    claimed.add(1029);
    UIViewUtil.Open(1029);
    expect(seen).toEqual(['activity 1029']);
  });

  it('open nothing while the function is locked, or during a fight', () => {
    locked.add(1007).add(43);
    inFight = true;
    for (const id of [1031, 1042, 1060, 2006]) UIViewUtil.Open(id);
    expect(seen).toEqual([chatCloses, chatCloses]);
  });
});

it.each<[number, string[]]>([
  [GuideIndexDef.GUIDE_60020, ['show BossMainPanel PersonBossPanel', chatCloses]],
  [GuideIndexDef.GUIDE_70010, ['tells 请在世界说句话', 'open ChatPanel']],
  [GuideIndexDef.GUIDE_30010, []],
  [GuideIndexDef.GUIDE_150001, ['warns not def goto index => 150001']],
])('leads the player to quest %i', (type, expected) => {
  viewRoutes.TaskGuide(type);
  expect(seen).toEqual(expected);
});

it.each<[FightType, string[]]>([
  [FightType.Scene, []],
  [FightType.FBoss, []],
  [FightType.MyBoss, []],
  [FightType.PublicBoss, ['show BossMainPanel PublicBossPanel', chatCloses]],
  [FightType.Material, ['open AdvancedFbPanel 3', `hand ${GuideIndexDef.GUIDE_180002}`]],
  [FightType.Gcld, ['open GcldMapWin', 'open GcldCityWin']],
  [FightType.ActivityBoss, ['activity 4034']],
])('leads back from a fight of kind %i, unless a quest leads on', (type, expected) => {
  UIViewUtil.ExitFight(type, true);
  expect(seen).toEqual(expected);
  expect(GG.RaidModel.isWin).toBe(type === FightType.FBoss);
});
