import { beforeEach, expect, test, vi } from 'vitest';
import { sampleTables } from '../../../sample/build';
import { startActor, type TestActor } from '../../actor/testing';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { poolMaximum, purchasePrice, purchasesPerDay } from './classChangeRules';
import { ZhuanZhiConst } from './ZhuanZhiConst';
import { ZhuanZhiModel } from './ZhuanZhiModel';

const [Doing, Finished, Claimed] = [1, 2, 3];
const reward = (count: number) => [{ type: 1, id: 9, count }];
const task = (day: number, missionid: number, count: number) => ({ day, missionid, reward: reward(count) });

let game: TestActor;
let model: ZhuanZhiModel;

beforeEach(() => {
  game = startActor({
    ...sampleTables,
    zyExpConfig: { 1: { exp: 500 }, 2: { exp: 900 }, 3: {} },
    xiulianConfig: { 1: [[task(1, 11, 2), task(1, 12, 3)], [task(2, 21, 5)]] },
  });
  Object.assign(GG, { ViewManager: { openUI: vi.fn(), close: vi.fn(), isShow: () => true } });
  model = GG.ZhuanZhiModel = new ZhuanZhiModel();
  model.InitConfig();
});

const tellAll = (push: Sproto['sc_turnjob_info_request']) => game.server.push(S2cProtocol.sc_turnjob_info, push);
const tell = (turnjobinfo: Sproto['turnjob_info'], more: Sproto['sc_turnjob_update_request'] = {}) =>
  game.server.push(S2cProtocol.sc_turnjob_update, { turnjobinfo, ...more });
const day = (number: number, ...tasks: [taskid: number, status: number][]) => ({
  day: number,
  taskinfo: tasks.map(([taskid, status]) => ({ taskid, status })),
});

test.each([
  [0, 0],
  [1, 400_000],
  [5, 400_000],
  [6, 504_550],
  [11, 577_960],
])('at level %i the pool holds %i', (level, most) => {
  expect(poolMaximum(level)).toBe(most);
});

const before = { jobid: 2, isactive: true, level: 4, talentpoint: 3, tasklist: [day(1, [11, Doing])] };
test.each([
  ['nothing said changes nothing', {}, [true, 4, 3, Doing]],
  ['an ended training stays begun', { isactive: false }, [true, 4, 3, Doing]],
  ['the last points are spent', { talentpoint: 0 }, [true, 4, 0, Doing]],
  ['no level is no news', { level: 0 }, [true, 4, 3, Doing]],
  ['no tasks keep the old ones', { tasklist: [] }, [true, 4, 3, Doing]],
  ['others replace them all', { tasklist: [day(2, [21, Finished])] }, [true, 4, 3, undefined]],
])('of a profession, %s', (_, change, expected) => {
  tell(before);
  tell({ jobid: 2, ...change });
  const info = model.GetZhuanZhiInfo(2)!;
  const { isOpenTask, curLevel, talentNum } = info;
  expect([isOpenTask, curLevel, talentNum, info.GetTaskInfo(1, 11)?.status]).toEqual(expected);
});

test('days beyond the round do not count, and a pool may run dry', () => {
  tellAll({ round: 1, currentday: 9, exp: 700, equipjob: 2 });
  expect([model.curTaskDay, model.curProfesionType]).toEqual([2, 2]);
  tellAll({ round: 8, currentday: 9 });
  expect([model.curTaskDay, model.curProfesionType, model.curExpBallValue]).toEqual([9, 0, 700]);
  game.server.push(S2cProtocol.sc_turnjob_exp_change, { exp: 0, todayget: 5 });
  expect([model.curExpBallValue, model.todayGetExp]).toEqual([0, 5]);
});

test('rewards of a training wait on open days only, and count until they are taken', () => {
  tell(
    { jobid: 1, isactive: true, tasklist: [day(1, [11, Claimed], [12, Doing]), day(2, [21, Finished])] },
    { round: 1 },
  );
  const info = model.GetZhuanZhiInfo(1)!;
  const state = () => [info.CheckTaskIsRed(), info.CheckIsGetAllTaskRewards(), info.GetRemainTaskReward()?.count];
  expect([model.GetOpenTaskType(), ...state()]).toEqual([1, false, false, 8]);
  tell({ jobid: 1 }, { currentday: 2 });
  expect(state()).toEqual([true, false, 8]);
  for (const [at, taskid] of [
    [1, 12],
    [2, 21],
  ] as const) {
    game.server.push(S2cProtocol.sc_turnjob_update_task, {
      jobid: 1,
      day: at,
      updatetask: { taskid, status: Claimed },
    });
  }
  expect(state()).toEqual([false, true, 0]);
});

test('the first profession is followed at once, later ones only when the player says so', () => {
  const chosen = () => game.server.requests(C2sProtocol.cs_turnjob_equip_turnjob).map((request) => request?.jobid);
  const rise = (profession: number, result: boolean) => {
    model.SendLevel(profession, true);
    game.server.reply(C2sProtocol.cs_turnjob_uplevel, { result });
  };
  rise(3, false);
  expect([chosen(), vi.mocked(GG.ViewManager.close).mock.calls.length]).toEqual([[], 0]);
  rise(3, true);
  game.server.reply(C2sProtocol.cs_turnjob_equip_turnjob, { jobid: 3 });
  rise(1, true);
  expect([chosen(), model.curProfesionType]).toEqual([[3], 3]);
  expect(GG.ViewManager.close).toHaveBeenCalledWith('ZhuanZhiTaskMainWin');
});

test('a profession rises with enough experience, but not beyond the last level', () => {
  const canRise = (level: number, exp: number) => {
    tell({ jobid: 1, level });
    game.server.push(S2cProtocol.sc_turnjob_exp_change, { exp });
    return model.GetZhuanZhiInfo(1)!.CheckUpgrade();
  };
  expect([canRise(1, 499), canRise(1, 500), canRise(2, 899), canRise(3, 9999)]).toEqual([false, true, false, false]);
});

test('prices and limits beyond their lists are the last ones, and a limit of 0 is one', () => {
  const base = { buyNumber: [0, 3], expCost: [10, 20] };
  expect([0, 1, 7].map((nobility) => purchasesPerDay(base, nobility))).toEqual([0, 3, 3]);
  expect([0, 1, 2, 9].map((bought) => purchasePrice(base, bought))).toEqual([10, 20, 20, 20]);
  expect(purchasePrice({}, 0)).toBe(0);
});

test('a skill tells at which level of the profession it rises, until it has risen enough', () => {
  const levels = [0, 1, 1, 2].map((reached, index) => ({ level: index + 1, skillLevel: [reached] }));
  Object.assign(GG.Config, { zyRoleConfig: { 1: levels } });
  ZhuanZhiConst.InitCareerSkillLvsMap();
  expect([0, 1, 2].map((level) => ZhuanZhiConst.GetSkillLv(1, 0, level))).toEqual([2, 4, -1]);
});
