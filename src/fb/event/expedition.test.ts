/*
 * Checks the line-up, red dot and rewards of the expedition. Tests push an info with the player's
 * pets through tell, change the line-up with place and clear, and then read the model or the
 * request that sendSetting makes. The setup opens four of ten places and fakes the pet lookup, so
 * pets exist here just by their dbid.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { setTables } from '../../config/testing';
import { Deblocking } from '../../core/deblocking/Deblocking';
import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { type Kernel, startKernel } from '../../core/testing';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { TagType } from '../../redpoint/constants/TagType';
import { showRedDot } from '../../redpoint/testing';
import { JianMenGuanModel } from './JianMenGuanModel';

/**
 * An index from 1 is a place in the line-up, 0 means a reserve; hp 0 means fallen.
 */
type Pet = [dbid: number, index: number, hp: number];

let kernel: Kernel;
let model: JianMenGuanModel;
/** The first two places of each row are open. */
const openPlaces = [1, 2, 6, 7];
const locked = 99;
const positions = Array.from({ length: 10 }, (_, at) => at + 1);

beforeEach(() => {
  kernel = startKernel();
  // Places 1, 2, 6 and 7 get condition 0, which the mocked check below lets pass; the others get
  // 99, the one id it refuses.
  const locks = positions.map((place) => [`position${place}`, openPlaces.includes(place) ? 0 : locked]);
  setTables({
    petbaseConfig: Object.fromEntries(locks),
    jianmgboxdisConfig: { 2: { 1: { MinLv: 1, MaxLv: 30 }, 2: { MinLv: 31, MaxLv: 60, Copy1: [1], box3: [3] } } },
  });
  vi.spyOn(Deblocking, 'Check').mockImplementation((id) => id !== locked);
  // The kind of a pet is its dbid modulo 100, so 104 is of kind 4; dbid 0 yields no pet, as for an
  // empty place.
  Object.assign(GG, {
    actorModel: { level: 31 },
    ViewManager: { isShow: () => false },
    GeneralModel: { GetActPetInfo: (dbid: number) => (dbid ? { mPetId: dbid % 100 } : undefined) },
  });
  GG.JianMenGuanModel = model = new JianMenGuanModel();
  model.InitConfig();
});

const tell = (info: Sproto['sc_expedition_info_request'], ...pets: Pet[]) => {
  const list = pets.map(([dbid, index, hp]) => ({ dbid, index, hp }));
  kernel.server.push(S2cProtocol.sc_expedition_info, { ...info, owner: { list } });
};

// The first ten numbers sent are the places, 0 for an empty one. Newcomers fill the open places in
// order, so the third lands on place 6. Behind the ten come the fallen, then the reserves: 101
// leaves place 3 for the eleventh position. A reserve who takes a place is not listed a second
// time.
test.each<[string, Pet[], number[], number[]]>([
  ['nobody', [], [], []],
  ['newcomers', [], [101, 102, 103], [101, 102, 0, 0, 0, 103, 0, 0, 0, 0]],
  [
    'the fallen and reserves, last',
    [
      [101, 3, 0],
      [102, 2, 40],
      [103, 0, 100],
    ],
    [],
    [0, 102, 0, 0, 0, 0, 0, 0, 0, 0, 101, 103],
  ],
  [
    'a reserve who takes a place',
    [
      [101, 3, 0],
      [103, 0, 9],
    ],
    [103],
    [103, 0, 0, 0, 0, 0, 0, 0, 0, 0, 101],
  ],
])('the line-up that is sent: %s', (_, pets, placed, sent) => {
  tell({}, ...pets);
  for (const dbid of placed) model.place(dbid);
  model.sendSetting();
  const requests = kernel.server.requests(C2sProtocol.cs_expedition_setoutpet);
  // An empty line-up sends no request and leaves a toast instead.
  expect(requests).toEqual(sent.length ? [{ outPets: sent }] : []);
  expect([model.addList, kernel.toasts]).toEqual([[], sent.length ? [] : ['上阵列表为空，请重新设置']]);
});

test('as many take part as there are places, each kind once; assistants alone cannot fight', () => {
  // The fallen and the reserve count towards the four who may take part, so there is room for just
  // one more. Pet 102 still has 50 hp, but on place 6 it only assists, hence isChooseAllDie is
  // true. Kind 3 does not count as in battle, since 103 is a reserve.
  tell({}, [101, 1, 0], [102, 6, 50], [103, 0, 100]);
  expect([model.hasPos(), model.isChooseAllDie(), model.hasLivePet()]).toEqual([true, true, true]);
  model.place(104);
  expect([model.hasPos(), model.HasSamePetIdBattle(4), model.HasSamePetIdBattle(3)]).toEqual([false, true, false]);
  model.clear(0);
  expect([model.hasPos(), model.chooseList[5]]).toEqual([true, 102]);
});

test('the line-up that the player has changed stays when he takes a box', () => {
  const pets: Pet[] = [
    [101, 1, 80],
    [103, 0, 100],
  ];
  tell({ boxRecord: [1] }, ...pets);
  model.clear(0);
  model.place(103);
  // The server still reports 101 on place 1; taking that over would undo the player's unsaved
  // change.
  tell({ boxRecord: [2] }, ...pets);
  expect(model.chooseList[0]).toBe(103);
});

test('whoever is gone, or is not on the list of the server, holds no place', () => {
  tell({});
  for (const dbid of [101, 102, 103, 104]) model.place(dbid);
  // The day changes, or the line breaks.
  tell({});
  expect(model.hasPos()).toBe(true);
  model.place(101);
  model.place(102);
  // From here only pet 102 exists. It must keep place 2 when 101 drops out, rather than move up.
  GG.GeneralModel.GetActPetInfo = ((dbid: number) => (dbid === 102 ? {} : undefined)) as never;
  GG.MessageCenter.dispatch(MessageDef.GENERAL_COM_INFO);
  kernel.advance(100);
  model.sendSetting();
  expect(kernel.server.requests(C2sProtocol.cs_expedition_setoutpet)).toEqual([
    { outPets: [0, 102, 0, 0, 0, 0, 0, 0, 0, 0] },
  ]);
});

// The number is the hp of the only pet. The last three cases share level and id: 5 hp or a box
// recorded as 1 is enough for the dot, and without either it goes out. Before the first battle hp
// does not matter.
test.each<[string, Sproto['sc_expedition_info_request'], number, boolean]>([
  ['a difficulty can be chosen', { level: 0, id: 3 }, 0, true],
  ['the first battle waits', { level: 1, id: 0 }, 0, true],
  ['somebody can fight', { level: 1, id: 3 }, 5, true],
  ['all have fallen', { level: 1, id: 3 }, 0, false],
  ['a box waits', { level: 1, id: 3, boxRecord: [2, 1] }, 0, true],
])('the red dot while %s', (_, info, hp, isRed) => {
  const dot = showRedDot(TagType.JianMenGuan);
  tell(info, [101, 1, hp]);
  kernel.advance(100);
  expect(dot.visible).toBe(isRed);
});

test('rewards go by difficulty, level and stage; behind the last stage nobody is needed', () => {
  // Player level 31 is the lower end of the second range, so the rewards come from that row of
  // difficulty 2. At id 15 hasLivePet is false although the pet has 10 hp.
  tell({ level: 2, id: 0, boxRecord: [2, 1] }, [101, 1, 10]);
  expect([model.getShowFightReward(), model.getShowBoxReward(3), model.hasReward()]).toEqual([[1], [3], true]);
  tell({ maxLevel: 0, id: 15, boxRecord: [2, 2] }, [101, 1, 10]);
  expect([model.maxLv, model.getShowFightReward(), model.hasReward(), model.hasLivePet()]).toEqual([
    1,
    [],
    false,
    false,
  ]);
});
