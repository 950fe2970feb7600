import { beforeEach, expect, test } from 'vitest';
import { setTables } from '../../config/testing';
import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { type Kernel, startKernel } from '../../core/testing';
import { S2cProtocol } from '../../net/ids/s2c';
import { TagType } from '../../redpoint/constants/TagType';
import { showRedDot } from '../../redpoint/testing';
import { ArenaWorldModel } from './ArenaWorldModel';

let kernel: Kernel;
let model: ArenaWorldModel;
const me = 7;

beforeEach(() => {
  kernel = startKernel();
  const price = [
    { num: 0, id: 2, count: 10 },
    { num: 2, id: 2, count: 30 },
  ];
  setTables({ txwhBaseConfig: { buytime: { 0: 2, 1: 4 }, price, case: {} } });
  Object.assign(GG, { actorModel: { actorID: me, mNobilityLv: 1 } });
  model = GG.ArenaWorldModel = new ArenaWorldModel();
});

test('what the server leaves out stays, but an arena that it does not call open is closed', () => {
  const dot = showRedDot(TagType.ARENAWORLD);
  const info = (body: object) => {
    kernel.server.push(S2cProtocol.sc_arenaworld_info, body);
    kernel.advance(100);
    return [model.GetEndTime(), model.challenge, model.myScore, dot.visible];
  };
  expect(info({ open: true, endtime: 90, challenge: 3, score: 40 })).toEqual([90, 3, 40, true]);
  expect(info({ open: true, endtime: 90, score: 60 })).toEqual([90, 3, 60, true]);
  expect(info({ endtime: 90 })).toEqual([0, 3, 60, false]);
});

test.each([
  [4, 0, false],
  [5, 0, true],
  [12, 1, true],
  [12, 2, false],
  [25, 4, false],
])(
  'after %i matches and %i opened boxes another one waits, also when the arena has closed: %s',
  (challenge, reward, waits) => {
    const dot = showRedDot(TagType.ARENAWORLD);
    kernel.server.push(S2cProtocol.sc_arenaworld_stage_rewards, { challenge, reward });
    kernel.advance(100);
    expect(dot.visible).toBe(waits);
  },
);

test.each([
  [0, 1, 10, 4],
  [1, 1, 30, 3],
  [2, 0, 30, 0],
  [3, 1, 0, 1],
  [4, 1, 0, 0],
  [0, 9, 10, 0],
])('after %i purchases a nobleman of level %i pays %i and may buy %i more', (buycount, nobility, price, left) => {
  GG.actorModel.mNobilityLv = nobility;
  kernel.server.push(S2cProtocol.sc_arenaworld_info, { buycount });
  expect([model.GetBuyCost().count, model.GetCanBuyChallengeTimes()]).toEqual([price, left]);
});

test('players with the same score keep their order, and the list says where the player stands', () => {
  const lists: unknown[] = [];
  kernel.bus.addListener(MessageDef.COMMON_RANK_UPDATE, (list) => void lists.push(list), lists);
  const ranking = (rank: number | undefined, ...dbids: number[]) => {
    const list = dbids.map((dbid) => ({ dbid, score: dbid === 1 ? 10 : 50 }));
    kernel.server.push(S2cProtocol.sc_arenaworld_rank_list, { list, rank });
    kernel.advance(100);
    return [model.rankList.map(({ dbid }) => dbid), model.GetMyRank()];
  };
  expect(ranking(9, 1, 3, me, 2)).toEqual([[3, me, 2, 1], 2]);
  expect(lists).toEqual([model.rankList]);
  expect([ranking(80, 1)[1], ranking(undefined, 1)[1]]).toEqual([80, -1]);
});
