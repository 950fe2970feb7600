import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { setTables } from '../../config/testing';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import { Deblocking } from '../deblocking/Deblocking';
import { MessageDef } from '../events/MessageDef';
import { GG } from '../registry/GG';
import { type Kernel, startKernel } from '../testing';
import { FuncOpenModel } from './FuncOpenModel';
import { SaveData } from './savedSettings';

let kernel: Kernel;
let model: FuncOpenModel;
let opened: unknown[][];
const open = new Set<number>();

beforeEach(() => {
  kernel = startKernel();
  opened = [];
  open.clear();
  const notice = (index: number) => ({ index, id: index * 10, des1: '', des5: '', tips: '', pid: 1, reward: [] });
  Object.assign(GG, {
    ViewManager: { open: (...args: unknown[]) => opened.push(args) },
    actorModel: { mSaveData: 1, mSaveDataList: [7] },
    SoundManager: { SetBgOn: () => {} },
  });
  setTables({ FuncNoticeConfig: { 1: notice(1), 2: notice(2), 3: notice(3) } });
  vi.spyOn(Deblocking, 'Check').mockImplementation((id) => open.has(id));
  GG.FuncOpenModel = model = new FuncOpenModel();
});

afterEach(() => vi.restoreAllMocks());

function logIn(): void {
  GG.MessageCenter.dispatch(MessageDef.INIT_ACTOR);
  kernel.advance(1200);
}

it('celebrates what opens together, in the order of the announcements', () => {
  open.add(10);
  logIn();
  expect(model.openFuncList.getList().map(({ index }) => index)).toEqual([2, 3]);
  open.add(30).add(20);
  GG.MessageCenter.dispatch(MessageDef.LEVEL_CHANGE);
  kernel.advance(100);
  expect(opened).toEqual([['FateMainPanel', [2, 3]]]);
  GG.MessageCenter.dispatch(MessageDef.GAME_SERVER_UPDATE_DAY);
  kernel.advance(100);
  expect(opened).toHaveLength(1);
});

it('offers a reward until the server says that it was taken', () => {
  open.add(10);
  const row = GG.Config.FuncNoticeConfig[1]!;
  expect(model.canTake(row)).toBe(true);
  model.SendGetFuncOpen(1);
  expect([model.canTake(row), kernel.server.requests(C2sProtocol.cs_get_gongnengyugao_reward)]).toEqual([
    true,
    [{ index: 1 }],
  ]);
  kernel.server.push(S2cProtocol.sc_gongnengyugao_reward, { rewards: [1] });
  expect(model.canTake(row)).toBe(false);
});

it('sends the saved settings at every change, also when nothing changed', () => {
  FuncOpenModel.SetData(SaveData.SAVE_BAG_RONG_LIAN, true);
  FuncOpenModel.SetData(SaveData.SAVE_BAG_RONG_LIAN, true);
  expect(FuncOpenModel.HasSaveData(SaveData.SAVE_BAG_RONG_LIAN)).toBe(true);
  expect(kernel.server.requests(C2sProtocol.cs_set_clientvalue)).toEqual([
    { value: 9, list: [7] },
    { value: 9, list: [7] },
  ]);
});
