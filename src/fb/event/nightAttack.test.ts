/*
 * Checks the clock of the night attack, the limits on robbing and the storage of rankings. The
 * phase table calls phaseAt directly with small numbers; the other tests run a model on a
 * simulated kernel, whose time they advance or set by hand. The boss phase is 20:00 to 20:30 and
 * the robbing phase follows until 21:00.
 */
import { beforeEach, expect, test } from 'vitest';
import { setTables } from '../../config/testing';
import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { type Kernel, startKernel } from '../../core/testing';
import { GameServer } from '../../core/time/GameServer';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import { TagType } from '../../redpoint/constants/TagType';
import { showRedDot } from '../../redpoint/testing';
import { NightAttackModel } from './NightAttackModel';
import { NightEnum, phaseAt } from './nightPhases';
import { RankModel } from './RankModel';
import { RankType, RankUtil } from './RankUtil';

const { Boss, Rob, Wait } = NightEnum;
const day = 86_400;

// A start belongs to its phase and an end does not, so at 200 the boss is gone and robbing has
// begun. After the last phase the time to look again is the boss's start plus 86,164 seconds.
test.each<[string, number, [number, number], NightEnum, NightEnum, number]>([
  ['before the boss', 99, [200, 300], Wait, Boss, 100],
  ['as he comes', 100, [200, 300], Boss, Rob, 200],
  ['as he goes and robbers come', 200, [200, 300], Rob, Boss, 300],
  ['as they go', 300, [200, 300], Wait, Boss, 100 + 86_164],
  ['between him and later robbers', 200, [250, 300], Wait, Boss, 100 + 86_164],
])('the phase %s', (_, now, rob, type, next, at) => {
  expect(phaseAt(now, [100, 200], rob)).toEqual({ type, next, at });
});

let kernel: Kernel;
let model: NightAttackModel;
/**
 * Months count from 0, so this is a day in January, in local time.
 */
const at = (hours: number, minutes = 0) => new Date(2027, 0, 4, hours, minutes).getTime() / 1000;

beforeEach(() => {
  kernel = startKernel();
  const opentime1 = ['20:00:00', '20:30:00'];
  setTables({
    attackwuchaoBaseConfig: { challengenum: 3, attacknum: 5, opentime1, opentime2: ['20:30:00', '21:00'] },
  });
  Object.assign(GG, { actorModel: {}, GangModel: { HasGang: () => true } });
  GG.nightAttackModel = model = new NightAttackModel();
  model.InitConfig();
});

test('the clock goes through the phases of each day, also over midnight', () => {
  GameServer.setServerTime(at(20, 29));
  const dot = showRedDot(TagType.NightAttack);
  kernel.server.push(S2cProtocol.sc_nightattackwc_info, { challenge_time: 4, rob_time: 1 });
  // Four challenges against an allowance of 3 are clamped to 0, while one robbery out of 5 leaves
  // 4.
  expect([model.cCount, model.robCount, model.curType, model.nextTime]).toEqual([0, 4, Boss, at(20, 30)]);
  // The extra 100 ms carry the clock just past a boundary that the seconds reach exactly.
  const phaseAfter = (seconds: number) => {
    kernel.advance(seconds * 1000 + 100);
    return [model.curType, model.nextTime, dot.visible];
  };
  expect(phaseAfter(10)).toEqual([Boss, at(20, 30), false]);
  expect(phaseAfter(50)).toEqual([Rob, at(21), true]);
  expect(phaseAfter(1800)).toEqual([Wait, at(20) + 86_164, false]);
  // This lands at about 19:58:20 on the next day. The timer has already fired at 19:56:04, found
  // the boss still to come and set itself to 20:00 sharp.
  expect(phaseAfter(day - 3600 - 100)).toEqual([Wait, at(20) + day, false]);
  // The boss phase shows no dot because no challenges are left.
  expect(phaseAfter(100)).toEqual([Boss, at(20, 30) + day, false]);
  // The leap to 20:40 passes the awaited 20:30 without the timer firing; the minute message makes
  // catchUp switch the phase.
  GameServer.setServerTime(at(20, 40) + day);
  kernel.bus.dispatch(MessageDef.NEW_MINUTE);
  expect(phaseAfter(0)).toEqual([Rob, at(21) + day, true]);
});

test('without a guild, or with nothing left, nobody robs', () => {
  const info = (rob_time: number) => kernel.server.push(S2cProtocol.sc_nightattackwc_info, { rob_time });
  // Five robberies use up the allowance, so the first attempt only leaves a toast. With four, one
  // is left and index 2 goes out. The guild is checked before the count, hence the other toast at
  // the end.
  info(5);
  model.sendRob(1);
  info(4);
  model.sendRob(2);
  GG.GangModel.HasGang = () => false;
  model.sendRob(3);
  expect(kernel.server.requests(C2sProtocol.cs_nightattackwc_rob_target)).toEqual([{ index: 2 }]);
  expect(kernel.toasts).toEqual(['抢夺次数不足', '请先加入联盟']);
});

test('each ranking is kept by itself', () => {
  GG.rankModel = new RankModel();
  const datas = [1, 2, 3, 4].map((pos) => ({ pos, count: 10 - pos }));
  kernel.server.push(S2cProtocol.sc_nightattackwc_ally_rank, { selfRank: 2, datas });
  expect([
    RankUtil.getRankVOByType(RankType.NightAllyRank).rank,
    RankUtil.getThreeRank(RankType.NightAllyRank).length,
  ]).toEqual([2, 3]);
  // Reading a ranking that never arrived creates an empty entry; the push for the other type must
  // not show up in it.
  expect(RankUtil.getRankVOByType(RankType.NightPersonRank)).toEqual({ rank: 0, data: undefined, rankArr: [] });
});
