import { beforeEach, expect, test, vi } from 'vitest';
import { AddConfig, ArtifactTargetConfig, ArtifactTypeConfig, VipConfig } from '../../../sample/tables/vip';
import { setTables } from '../../config/testing';
import { Deblocking } from '../../core/deblocking/Deblocking';
import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { type Kernel, startKernel } from '../../core/testing';
import { GameServer } from '../../core/time/GameServer';
import { S2cProtocol } from '../../net/ids/s2c';
import { UserVip } from '../../shared/player/UserVip';
import { vipSpecType } from '../constants/vipSpecType';
import { goldSystemModel } from './goldSystemModel';
import { targetsOf } from './targetRows';
import { VipModel } from './VipModel';

let kernel: Kernel;
const showGetRewardTips = vi.fn();

beforeEach(() => {
  kernel = startKernel();
  Object.assign(GG.UserTips, { showGetRewardTips });
  showGetRewardTips.mockClear();
  setTables({ AddConfig, ArtifactTargetConfig, ArtifactTypeConfig, VipConfig });
});

const known = { lv: 3, exp: 10, state: 1, otherreward: 1, vipBuyGiftState: 0b10 };

test.each([
  [{}, ['UPDATA_VIP_AWARDS']],
  [{ lv: 4 }, ['VIP_LEVEL_CHANGE', 'UPDATA_VIP_AWARDS']],
  [{ exp: 11 }, ['UPDATA_VIP_EXP', 'UPDATA_VIP_AWARDS']],
  [{ state: 0 }, ['VIP_DAILYREWARD', 'UPDATA_VIP_AWARDS']],
  [
    { lv: 4, exp: 11, state: 0, vipBuyGiftState: 0b110 },
    ['VIP_LEVEL_CHANGE', 'UPDATA_VIP_EXP', 'VIP_DAILYREWARD', 'VIP_GIFT_REWARD', 'UPDATA_VIP_AWARDS'],
  ],
])('news of %o are told as %j', (news, expected) => {
  const vip = UserVip.ins();
  kernel.server.push(S2cProtocol.sc_vip_update_data, known);
  const told = vi.spyOn(GG.MessageCenter, 'dispatch');
  const unlocks = vi.spyOn(Deblocking, 'Update').mockImplementation(() => {});
  kernel.server.push(S2cProtocol.sc_vip_update_data, { ...known, ...news });
  expect(told.mock.calls.map(([event]) => MessageDef[event])).toEqual(expected);
  expect(unlocks).toHaveBeenCalledTimes('lv' in news ? 1 : 0);
  // The base data of the next login tell the same level.
  vip.updateVIPLv(vip.lv);
  expect(told).toHaveBeenCalledTimes(expected.length);
  unlocks.mockRestore();
});

test('gains are shown once the server proves them, and belong to the level that was asked for', () => {
  const vip = UserVip.ins();
  const tell = (news: object) => kernel.server.push(S2cProtocol.sc_vip_update_data, { ...known, state: 0, ...news });
  tell({});
  vip.sendBuyGift(2);
  vip.sendGetAwards();
  tell({ exp: 11 });
  expect(showGetRewardTips).not.toHaveBeenCalled();
  tell({ vipBuyGiftState: 0b110 });
  expect(showGetRewardTips.mock.calls).toEqual([[VipConfig[2]!.sellpool]]);
  // His level rises before the reply.
  tell({ vipBuyGiftState: 0b110, lv: 4, state: 1 });
  expect(showGetRewardTips).toHaveBeenLastCalledWith(VipConfig[3]!.rewards);
});

test.each([
  ['never bought', undefined, false],
  ['over', -10, false],
  ['over in this very second', 0, false],
  ['running', 1, true],
  ['for good', 'forever', true],
] as const)('a privilege whose gift is %s', (_, left, isInEffect) => {
  const model = new VipModel();
  const time = left === 'forever' ? -1 : GameServer.serverTime + (left ?? 0);
  const list = left === undefined ? [] : [{ id: 2, time }];
  kernel.server.push(S2cProtocol.sc_vip_spec_gift_init, { list, rewardflag: 0 });
  expect(model.isVipSpecEffect(vipSpecType.offineReward)).toBe(isInEffect);
  expect(model.isVipSpecEffect(vipSpecType.addTime)).toBe(false);
});

test('the first gift that brings a privilege decides, and what no gift brings is never in effect', () => {
  const reward = { reward: [], decone: '', dectwo: '' };
  setTables({ AddConfig: { 1: { type: 1, special: [1], ...reward }, 2: { type: 2, special: [1, 2], ...reward } } });
  const model = new VipModel();
  expect(model.isGetDailyReward).toBe(true);
  kernel.server.push(S2cProtocol.sc_vip_spec_gift_update, { data: { id: 2, time: -1 } });
  expect([1, 2, 3].map((kind) => model.isVipSpecEffect(kind))).toEqual([false, true, false]);
});

test('targets with a reward come first, those behind a locked function later, and taken ones last', () => {
  GG.goldSystemModel = new goldSystemModel();
  const check = vi.spyOn(Deblocking, 'Check').mockImplementation((id) => id !== 2131);
  expect([GG.goldSystemModel.isVipLvMax(), GG.goldSystemModel.getCurrentId()]).toEqual([true, 12]);
  const target = (id: number, status: number) => ({ id, status, progress: 5 });
  const targets = [target(1001, 3), target(1002, 1), target(1003, 2), target(1004, 2)];
  const list = [
    { type: 1, active: false, targets },
    { type: 2, active: false, targets: [] },
  ];
  kernel.server.push(S2cProtocol.sc_artifact_info, { list });
  // The last one's dungeon is locked.
  expect(targetsOf(1).map(({ row }) => row.id)).toEqual([1003, 1002, 1004, 1001]);
  const { goldSystemModel: model } = GG;
  expect([model.getCurrentId(), model.isRed(1), model.getProgress(1), model.getProgress(2)]).toEqual([
    1,
    true,
    { done: 3, all: 4 },
    { done: 0, all: 4 },
  ]);
  check.mockRestore();
});
