import { beforeEach, expect, test, vi } from 'vitest';
import { setTables } from '../config/testing';
import { MessageDef } from '../core/events/MessageDef';
import { GG } from '../core/registry/GG';
import { type Kernel, startKernel } from '../core/testing';
import { GameServer } from '../core/time/GameServer';
import { C2sProtocol } from '../net/ids/c2s';
import { S2cProtocol } from '../net/ids/s2c';
import { TagType } from '../redpoint/constants/TagType';
import { showRedDot } from '../redpoint/testing';
import { GangConst } from './GangConst';
import { GangMapModel } from './GangMapModel';
import { GangModel } from './GangModel';
import { GangRecordInfo } from './GangRecordInfo';
import { isMarked } from './marks';

let kernel: Kernel;
let model: GangModel;
let map: GangMapModel;
let server: Kernel['server'];

beforeEach(() => {
  kernel = startKernel();
  server = kernel.server;
  const actorModel = { actorID: 7, vipLv: 1, level: 40, gold: 500, yb: 10, HasGuild: () => false, GetNum: () => 30 };
  Object.assign(GG, { actorModel, ViewManager: { close() {}, open() {} } });
  setTables({
    GuildConfig: { examine: [0, 1], expel: [0, 0, 1], notice: [], doubletime: { star: '20:10', ends: '20:40' } },
    GuildLevelConfig: { 1: { people: 30, upExp: 100, skilllv: 5 }, 2: { people: 40, skilllv: 10 } },
    GuildCommonSkillConfig: { 1: { 0: { cost: [{ id: 5, count: 20 }] }, 1: { cost: [{ id: 5, count: 40 }] } } },
    GuildPeachConfig: { 1: { cost: { id: 1, count: 501 } }, 2: { cost: { id: 2, count: 10 } } },
    GuildPeachRewardConfig: { 1: { exp: 30 }, 2: { exp: 90 } },
    GuildMapTaskConfig: { 1002: { id: 1002, type: 1, number: 3 } },
    GuildMapBuyConfig: { 1: { cost: [{ id: 1, count: 2 }] }, 32: { cost: [] }, 33: { cost: [] } },
    VipPrivilegeConfig: { 1: { buyreset: 1 } },
    TeamRobBaseConfig: { robcnt: 10 },
  });
  model = GG.GangModel = new GangModel();
  map = GG.GangMapModel = new GangMapModel();
});

const join = (id = 3, name = '蜀汉') =>
  server.push(S2cProtocol.sc_guild_info, {
    id,
    name,
    summary: { id, name, playercount: 2 },
    variable: { level: 1 },
  });

test('a mark has a bit for each of the ids 1 to 32, and none for others', () => {
  const cases: [mark: number, id: number, isSet: boolean][] = [
    [0b101, 1, true],
    [0b101, 2, false],
    [0b101, 3, true],
    [0b101, 33, false],
    [0x80000000, 32, true],
    [-1, 32, true],
    [0xffffffff, 0, false],
  ];
  for (const [mark, id, isSet] of cases) expect([mark, id, isMarked(mark, id)]).toEqual([mark, id, isSet]);
});

test('only a 0 in the table denies an office its right', () => {
  const rights = [GangConst.GetAuditingRight, GangConst.GetKickOutRight, GangConst.GetModifyNoticeRight];
  expect([0, 1, 2].map((office) => rights.map((right) => right(office)))).toEqual([
    [false, false, true],
    [true, false, true],
    [true, true, true],
  ]);
  const { GetMaxCapital, GetMaxMemberCount, GetProtectorUpgradeExp } = GangConst;
  expect([GetMaxCapital(1), GetMaxCapital(2), GetMaxMemberCount(9), GetProtectorUpgradeExp(9)]).toEqual([
    100, 0, 0, -1,
  ]);
});

test('whoever changes his guild keeps nothing of the one before, and hears of it afterwards', () => {
  const { sc_guild_members, sc_guild_record_data, sc_guild_apply, player_guild_change } = S2cProtocol;
  join();
  server.push(sc_guild_members, { members: [{ playerid: 7, office: 2 }] });
  server.push(sc_guild_apply, { applyinfo: [{ playerid: 8 }] });
  server.push(sc_guild_record_data, { records: [{ type: 1, historyRecord: { type: 1, time: 5, name1: 'a' } }] });
  const heard: unknown[] = [];
  const state = () => [model.mGangId, model.myGangInfo.mGangName, model.memberList.length, model.applicantList];
  kernel.bus.addListener(MessageDef.GANG_EXIT_NOTICE, () => heard.push(state()), model);
  server.push(player_guild_change, { guildID: 4, guildName: '东吴' });
  kernel.advance(50);
  expect([heard, model.gangRecordInfo.historyRecords, model.getGangLv()]).toEqual([[[4, '', 0, undefined]], [], 1]);
});

test('a change of guild that the player has missed is made up for', () => {
  const notice = vi.fn();
  kernel.bus.addListener(MessageDef.GANG_EXIT_NOTICE, notice, model);
  join();
  server.push(S2cProtocol.sc_guild_members, { members: [{ playerid: 8 }] });
  const tellAgain = (id: number) => {
    join(id);
    kernel.advance(50);
    return [model.memberList.length, notice.mock.calls.length];
  };
  expect([3, 4].map(tellAgain)).toEqual([
    [1, 0],
    [0, 1],
  ]);
});

test('the guild counts its members as they come and go', () => {
  join();
  server.push(S2cProtocol.sc_guild_members, { members: [7, 8, 9].map((playerid) => ({ playerid })) });
  server.push(S2cProtocol.sc_guild_kick_ret, { playerid: 8 });
  expect([model.myGangInfo.mMemberCount, model.memberList.map(({ mPlayerId }) => mPlayerId)]).toEqual([2, [7, 9]]);
});

test('a refusal that comes late takes nobody out of the guild that has accepted him', () => {
  const refuse = () => server.push(S2cProtocol.sc_guild_notice_apply, { result: 0, id: 9 });
  join();
  GG.actorModel.HasGuild = () => true;
  refuse();
  expect(model.HasGang()).toBe(true);
  GG.actorModel.HasGuild = () => false;
  refuse();
  expect(model.HasGang()).toBe(false);
  server.push(S2cProtocol.sc_guild_notice_apply, { result: 1, id: 9 });
  expect([model.mGangId, server.requests(C2sProtocol.cs_guild_getinfo).length]).toEqual([9, 1]);
});

test('the history is told again after a break without a second copy, the newest first', () => {
  const entry = (time: number) => ({ type: 1, historyRecord: { type: 2, time, name1: '甲' } });
  const push = (...times: number[]) =>
    server.push(S2cProtocol.sc_guild_record_data, { records: times.map((time) => entry(time)) });
  push(1, 2, 3);
  GG.beginAnew();
  push(1, 2, 3, 4);
  expect(model.gangRecordInfo.historyRecords.map(({ time }) => time)).toEqual([4, 3, 2, 1]);
  const time = new Date(2027, 2, 1, 8, 5).getTime() / 1000;
  expect(new GangRecordInfo().getTypeName(4, time, '<b>|C:')).toBe(
    '3月1日08:05   [|C:0x2f6ff6&T:&lt;b>&#124;C&#58;|] 被任命为副会长',
  );
});

test('somebody waits only for those who may take him in', () => {
  const dot = showRedDot(TagType.GangApply);
  const isLitAs = (office: number) => {
    server.push(S2cProtocol.sc_guild_change_office_ret, { playerid: 7, office });
    kernel.advance(50);
    return dot.visible;
  };
  join();
  server.push(S2cProtocol.sc_guild_apply, { applyinfo: [{ playerid: 8 }] });
  expect([0, 1, 0, 2].map(isLitAs)).toEqual([false, true, false, true]);
});

test('the guild gathers until the last minute that the table names', () => {
  const at = (hours: number, minutes: number) => {
    const moment = new Date(2027, 0, 4, hours, minutes, 59).getTime();
    Object.defineProperty(GameServer, 'serverTimeMilli', { configurable: true, get: () => moment });
    return model.IsGangMapAssembledTIme();
  };
  const own = Object.getOwnPropertyDescriptor(GameServer, 'serverTimeMilli')!;
  expect(at(20, 20)).toBe(false);
  join();
  expect([at(20, 9), at(20, 10), at(20, 40), at(20, 41), at(20, 59)]).toEqual([false, true, true, false, false]);
  Object.defineProperty(GameServer, 'serverTimeMilli', own);
});

test('the dot of the skills looks at the lesson that comes next', () => {
  join();
  const learn = (...levels: number[]) =>
    server.push(S2cProtocol.sc_guild_skill_info, { skillInfos: levels.map((level, posId) => ({ posId, level })) });
  learn(0, 0);
  expect(model.CanGangSkillUpgrade()).toBe(true);
  // There is not enough for the second one.
  learn(1, 0);
  expect(model.CanGangSkillUpgrade()).toBe(false);
});

test('an offering and the boxes of the feast are refused before anything is sent', () => {
  const { sc_guild_peach_info, sc_guild_peach_record } = S2cProtocol;
  join();
  server.push(sc_guild_peach_info, { rewardMark: 0b11 });
  server.push(sc_guild_peach_record, { peachExp: 30 });
  expect([model.getPanTaoRed(1), model.getPanTaoRed(2), model.getPanTaoRed(3)]).toEqual([2, 1, false]);
  for (const id of [1, 2]) model.panTaoeatPeach(id);
  for (const id of [1, 2, 3]) model.panTaoBoxPeach(id);
  server.push(sc_guild_peach_info, { rewardMark: 0b10, eatStatus: true });
  model.panTaoeatPeach(1);
  expect(kernel.toasts).toEqual(['铜币不足，无法捐献', '未达到所需进度值', '奖励已领取', '每日仅可捐献一次']);
  const { cs_guild_peach_eat, cs_guild_peach_reward } = C2sProtocol;
  expect([server.requests(cs_guild_peach_eat), server.requests(cs_guild_peach_reward)]).toEqual([
    [{ id: 2 }],
    [{ id: 1 }],
  ]);
  model.OnDayTimer();
  expect([model.HasPantao(), model.mCoutributeCount]).toEqual([true, 0]);
});

test('news of the castles changes what its mask names', () => {
  const { sc_guild_castle_status_info } = S2cProtocol;
  const state = () => [
    model.statusLmzb,
    model.starttimeLmzb,
    model.endtimeLmzb,
    model.hastimesLmzb,
    model.buytimesLmzb,
  ];
  server.push(sc_guild_castle_status_info, { mask: [1, 2, 3, 9], status: 1, starttime: 10, endtime: 20, hastimes: 5 });
  server.push(sc_guild_castle_status_info, { mask: [4, 5], status: 0, hastimes: 2, buytimes: 1 });
  server.push(sc_guild_castle_status_info, { status: 0 });
  expect(state()).toEqual([1, 10, 20, 2, 1]);
});

test('the news of the robbing are known before the one who asked for them goes on, once', () => {
  const news = { join: true, robcnt: 9 };
  const seen: unknown[] = [];
  model.SendCropsInfo(() => seen.push(model.cropsJoin, model.robsLeft));
  for (let time = 0; time < 2; time++) server.push(S2cProtocol.sc_teamrob_rob_info, news);
  expect(seen).toEqual([true, 1]);
  server.push(S2cProtocol.sc_teamrob_status_info, { status: 1 });
  expect(model.CanRob()).toBe(true);
  server.push(S2cProtocol.sc_teamrob_update_rob_info, { robcnt: 10 });
  expect(model.CanRob()).toBe(false);
});

test('every task of the map has its record once the map was entered', () => {
  expect(map.IsTaskDone(1002)).toBe(false);
  map.SendGetTasks();
  server.reply(C2sProtocol.cs_guild_map_task_info, {});
  expect([map.GetTaskInfo(1002)!.mCount, map.CanResetTask(1002)]).toEqual([0, true]);
  server.push(S2cProtocol.sc_guild_map_one_update, { id: 1002, count: 3, recount: 1 });
  expect([map.IsTaskDone(1002), map.CanResetTask(1002), map.HasGainTaskReward(1002)]).toEqual([true, false, false]);
});

test('an offer can be taken when its materials are there, and asks for the next ones in time', () => {
  const { cs_guild_map_exchange_info, cs_guild_map_exchange_refresh } = C2sProtocol;
  join();
  map.SendGetExchange();
  const offers = { exchangeList: [1, 33], exchangeMark: 1, refreshTime: GameServer.serverTime + 60 };
  server.reply(cs_guild_map_exchange_info, { exchangeInfo: { ...offers, guildBag: [{ id: 1, count: 1 }] } });
  expect(map.CanItemExchange()).toBe(false);
  map.SendRefreshExchange();
  server.reply(cs_guild_map_exchange_refresh, { exchangeInfo: { ...offers, guildBag: [{ id: 1, count: 2 }] } });
  expect([map.CanItemExchange(), map.HasExchangeItem(33)]).toEqual([true, true]);
  map.SendRefreshExchange();
  // A refused request is answered without offers.
  server.reply(cs_guild_map_exchange_refresh, {});
  expect(map.CanItemExchange()).toBe(true);
  kernel.advance(62_000);
  expect(server.requests(cs_guild_map_exchange_info)).toHaveLength(2);
  // Whoever has left his guild asks for nothing of it any more.
  const next = { ...offers, refreshTime: GameServer.serverTime + 60 };
  server.reply(cs_guild_map_exchange_info, { exchangeInfo: next });
  server.push(S2cProtocol.player_guild_change, { guildID: 0 });
  server.push(S2cProtocol.sc_guild_join_info);
  kernel.advance(62_000);
  expect(server.requests(cs_guild_map_exchange_info)).toHaveLength(2);
  expect(server.requests(C2sProtocol.cs_guild_getapply)).toEqual([]);
});
