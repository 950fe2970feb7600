/*
 * Checks how the daily dungeon models count tries, choose prices and difficulties, and signal free
 * tries. Each test starts from small config tables, a fresh kernel and a mutable `actor`; it then
 * pushes server messages and reads the models' answers. Counts for the experience dungeon also
 * arrive through the material message, so both models are set up together.
 */
import { beforeEach, expect, test } from 'vitest';
import { setTables } from '../../config/testing';
import { GG } from '../../core/registry/GG';
import { type Kernel, startKernel } from '../../core/testing';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import { UserFb } from '../campaign/UserFb';
import { ExpFbModel } from './ExpFbModel';
import { MaterialFbModel } from './MaterialFbModel';
import { PersonalBossModel } from './PersonalBossModel';

const kind = (id: number, type: number, sort: number, lv: number) => ({ id, type, sort, open: { lv }, challenges: 2 });
const byId = <T extends { id: number }>(...rows: T[]) => Object.fromEntries(rows.map((row) => [row.id, row]));
/**
 * Keys and `index` both start at 1, so `difficulties(1, 100, 200, 300)` gives difficulty 3 a power
 * of 300.
 */
const difficulties = (type: number, ...powers: number[]) =>
  Object.fromEntries(powers.map((power, at) => [at + 1, { type, index: at + 1, power }]));
/**
 * Rows are looked up by uses so far, counted from 0: the first two uses are free, the third costs
 * 20, and the fourth and later ones 50.
 */
const prices = [0, 0, 20, 50].map((count, at) => [at + 1, { consume: [{ id: 2, count }] }]);

let kernel: Kernel;
let actor: { level: number; power: number; vipLv: number };
const tell = (info: object) => kernel.server.push(S2cProtocol.sc_material_playerinfo, info);

beforeEach(() => {
  setTables({
    MaterialFbTypeConfig: byId(kind(1, 1, 2, 10), kind(2, 1, 1, 30), kind(101, 2, 1, 10), kind(2001, 0, 1, 20)),
    MaterialFbConfig: { 1: difficulties(1, 100, 200, 300), 101: difficulties(101, 100), 2001: difficulties(2001, 100) },
    MaterialFbSweepConfig: byId({ id: 0, SweepTimes: 1 }, { id: 1, SweepTimes: 1 }, { id: 2, SweepTimes: 3 }),
    MaterialFbconsumeConfig: Object.fromEntries(prices),
    ExpCopyBaseConfig: { robcnt: 2, rechargerobcnt: 3 },
    PrivateBossConfig: byId({ id: 1, levelLimit: 10, freeCount: 1 }, { id: 2, levelLimit: 50, freeCount: 5 }),
  });
  kernel = startKernel();
  actor = { level: 20, power: 250, vipLv: 0 };
  // `GG` holds the same `actor` object, so a test changes level, power or VIP level just by
  // assigning to it.
  Object.assign(GG, { actorModel: actor, FuliModel: { FuliData: { month: 0 } } });
  GG.MaterialFbModel = new MaterialFbModel();
  GG.ExpFbModel = new ExpFbModel();
  // Builds the dungeon entries from the tables set above. Without them an incoming count would
  // find no dungeon and be dropped, as happens to id 77 below.
  GG.MaterialFbModel.InitConfig();
});

test('tries and the price of the next one follow from the uses of the day and the VIP level', () => {
  const model = GG.MaterialFbModel;
  // Two free tries plus those of the VIP level make the maximum. With 4 uses at VIP 2 that is 2 +
  // 3 = 5, so one is left, none is free, and the price falls back to the last row, 50. VIP 7 has
  // no row and adds nothing.
  const cases: [uses: number, vip: number, left: number, free: number, price: number | undefined][] = [
    [0, 0, 3, 2, undefined],
    [1, 0, 2, 1, undefined],
    [2, 0, 1, 0, 20],
    [4, 2, 1, 0, 50],
    [9, 0, 0, 0, 50],
    [0, 7, 2, 2, undefined],
  ];
  for (const [count, vip, left, free, price] of cases) {
    actor.vipLv = vip;
    tell({
      countlist: [
        { fbid: 1, count },
        { fbid: 77, count: 1 },
      ],
    });
    const found = [model.getMaterialCount(1), model.getMaterialfreeCount(1), model.nextCost(1)?.count];
    expect(found, `${count} uses`).toEqual([left, free, price]);
  }
  // Dungeons that a message leaves out keep their old counts.
  actor.vipLv = 0;
  tell({ countlist: [{ fbid: 101, count: 1 }] });
  // Dungeon 1 keeps the 0 uses of the last case above. The total of 8 is 3 + 2 + 3 for dungeons 1,
  // 101 and 2001, as 2 needs level 30; the sum of 9 is three dungeons with 3 tries each.
  expect([model.getMaterialfreeCount(1), model.getMaterialfreeCount(101)]).toEqual([2, 1]);
  expect([model.getMaterialMaxCount(77), model.getTotalChallengeCount(), model.getMaterialFbSumCount()]).toEqual([
    0, 8, 9,
  ]);
});

test('the highest difficulty in reach was passed, or comes next and is not too strong', () => {
  const model = GG.MaterialFbModel;
  // Powers needed are 100, 200 and 300, and the result is a position from 0. One passed with power
  // 250 reaches the second, position 1; with 150 it stays at 0. Passed ones count whatever the
  // power, so three passed with 50 give 2.
  const cases: [passed: number | undefined, power: number, highest: number][] = [
    [undefined, 999, 0],
    [0, 50, 0],
    [1, 250, 1],
    [1, 150, 0],
    [2, 250, 1],
    [2, 300, 2],
    [3, 50, 2],
  ];
  for (const [count, power, highest] of cases) {
    actor.power = power;
    tell({ layerlist: count === undefined ? [] : [{ fbid: 1, count }] });
    expect(model.GetMaxChallengeLevel(1), `${count} passed with ${power}`).toBe(highest);
  }
});

test('each list calls for its own free tries, once they are open to the player', () => {
  const model = GG.MaterialFbModel;
  const notices = () => [model.IsJinjieNotice(), model.IsCailiaoNotice(), model.IsSyqjNotice()];
  expect(notices()).toEqual([true, true, true]);
  // Level 19 closes the flood, which opens at 20. Dungeon 1 has used up its free tries and dungeon
  // 2 is still closed, so only the material list calls.
  actor.level = 19;
  tell({ countlist: [{ fbid: 1, count: 2 }] });
  expect(notices()).toEqual([false, true, false]);
});

test('a challenge remembers the list that it came from; the flood is in none', () => {
  const places = (fbid: number) => {
    GG.MaterialFbModel.sendCaiLiaoJoin(1, fbid, 1);
    return [UserFb.IsMaterialFb, UserFb.NowFb, UserFb.NowAdvancedFb];
  };
  // Dungeon 1 stands second in its list because dungeon 2 sorts before it. The order of calls
  // matters: the flood leaves `IsMaterialFb` as the call before set it.
  expect([places(1), places(2001), places(101)]).toEqual([
    [false, 0, 1],
    [false, 0, 0],
    [true, 0, 0],
  ]);
  expect(kernel.server.requests(C2sProtocol.cs_material_challenge)[0]).toEqual({ type: 1, fbid: 1, fbindex: 1 });
});

test('bought tries, tickets and the monthly card add to those of the dungeon for experience', () => {
  tell({ exptotal: 3, expbuycnt: 1, ticketcnt: 2 });
  const counts = () => [GG.ExpFbModel.getExpCount(), GG.ExpFbModel.getExpAllCount()];
  // The day has 2 + 1 + 2 = 5 tries, of which 3 are used; the card raises the daily 2 to 3.
  expect(counts()).toEqual([2, 5]);
  GG.FuliModel.FuliData!.month = 30;
  expect(counts()).toEqual([3, 6]);
});

test('a boss of his own calls the player who is high enough and has not fought him today', () => {
  const model = new PersonalBossModel();
  model.InitConfig();
  // A second call must not add the bosses again, so the list stays at two.
  model.InitConfig();
  expect([model.GetPersonBoss().length, model.IsPersonBossNotice()]).toEqual([2, true]);
  kernel.server.push(S2cProtocol.sc_private_boss_info, { list: [{ fbid: 1, daycount: 1, count: 4 }, { fbid: 9 }] });
  expect([model.IsPersonBossNotice(), model.fbModel.get(1)!.totalCount]).toEqual([false, 4]);
  // An empty list resets nothing: boss 1 keeps its one use, and boss 2 needs level 50.
  kernel.server.push(S2cProtocol.sc_private_boss_info, { list: [] });
  expect(model.IsPersonBossNotice()).toBe(false);
});
