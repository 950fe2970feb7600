import { beforeEach, expect, test } from 'vitest';
import { FightType } from '../../battle/constants/FightType';
import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { type Kernel, startKernel } from '../../core/testing';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import { TeamBaseModel } from './TeamBaseModel';
import { TeamTime } from './TeamTime';

class Teams extends TeamBaseModel {
  override CheckEnter = (level: number) => level < 9;
}

let kernel: Kernel;
let cross: Teams;
let demons: Teams;
let told: string[];
let free: number;
const me = 7;
const members = [3, 5, me].map((dbid) => ({ dbid }));

beforeEach(() => {
  kernel = startKernel();
  free = 20;
  Object.assign(GG, {
    actorModel: { actorID: me },
    UserBag: { getSurplusCount: () => free },
    UserFb: { IsFighting: () => false },
    ViewManager: { open: () => {} },
  });
  cross = new Teams(FightType.CrossTeamFb);
  demons = new Teams(FightType.TaoFaMJ);
  told = [];
  for (const event of ['UPDATE_TEAM_MYINFO', 'UPDATE_TEAM_LIST', 'UPDATE_TEAM_MAIN_INFO'] as const) {
    kernel.bus.addListener(MessageDef[event], () => void told.push(event), told);
  }
});

const ids = (list: readonly { dbid?: number }[]) => list.map(({ dbid }) => dbid);

test('each kind has its own team, led by the first; who fights in turns keeps the order', () => {
  for (const raidtype of [FightType.CrossTeamFb, FightType.TaoFaMJ, 99]) {
    kernel.server.push(S2cProtocol.sc_team_info, { raidtype, leaderid: me, level: 2, needpower: 50, members });
  }
  expect([cross, demons].map(({ mTeamInfo: team }) => [ids(team.members), team.IsMyTeam(), team.IsFull()])).toEqual([
    [[me, 3, 5], true, true],
    [[3, 5, me], true, true],
  ]);
  expect(kernel.toasts).toEqual(Array(2).fill('进队战力要求已改动'));
  kernel.advance(100);
  told.length = 0;
  kernel.server.push(S2cProtocol.sc_team_info, {});
  kernel.advance(100);
  expect([cross, demons].map(({ mTeamInfo: team }) => [team.HasTeam(), team.level])).toEqual(Array(2).fill([false, 0]));
  expect(told).toEqual(['UPDATE_TEAM_MYINFO', 'UPDATE_TEAM_LIST', 'UPDATE_TEAM_MAIN_INFO']);
});

test('open teams come and change one by one', () => {
  const raidtype = FightType.CrossTeamFb;
  const change = (leaderid: number, ...dbids: number[]) =>
    kernel.server.push(S2cProtocol.sc_team_one, {
      raidtype,
      level: 2,
      leaderid,
      members: dbids.map((dbid) => ({ dbid })),
    });
  change(3, 3);
  expect(cross.mTeamList.size).toBe(0);
  kernel.server.push(S2cProtocol.sc_team_list, { raidtype, level: 2, teamlist: [{ leaderid: 5, members, count: 3 }] });
  change(3, 4, 3);
  change(5);
  change(6);
  expect(cross.mTeamList.get(2)!.map(({ leaderid, count, members = [] }) => [leaderid, count, ids(members)])).toEqual([
    [5, 0, []],
    [3, 2, [3, 4]],
  ]);
  // All of them are gone when the player looks again.
  kernel.server.push(S2cProtocol.sc_team_list, { raidtype, level: 2 });
  expect(cross.mTeamList.get(2)).toEqual([]);
});

test('nobody joins a level that he may not enter, with a full bag, or from a battle', () => {
  cross.SendQuickJoin(2);
  cross.SendJoin(9, 3);
  free = 19;
  cross.SendQuickJoin(2);
  free = 20;
  GG.UserFb.IsFighting = () => true;
  cross.SendJoin(2, 3);
  expect(kernel.server.sent.map(({ id }) => id)).toEqual([C2sProtocol.cs_team_quick]);
  kernel.server.reply(C2sProtocol.cs_team_quick, { ret: 0 });
  expect(kernel.toasts).toContain('队伍不存在，不可加入');
});

test('a countdown that is over begins anew', () => {
  const time = new TeamTime(3, 2);
  time.Reset();
  const ticks = (count: () => boolean) => Array.from({ length: 6 }, count).map(Number).join('');
  expect([ticks(() => time.UpdateFull()), ticks(() => time.UpdateOpen()), ticks(() => time.UpdateJoin())]).toEqual([
    '000010',
    '010101',
    '001001',
  ]);
});
