/*
 * Tests when functions unlock, what the player is told while they are locked, and how an unlocking
 * is announced. Each test fills the config through `start`, then changes the level, the open day
 * or an item and calls the matching update. The announcements are gathered in `opened` and the
 * tips in the toasts of the kernel, which `beforeEach` starts afresh. The player begins at level
 * 20 without VIP or guild.
 */
import { beforeEach, expect, test } from 'vitest';
import { setTables } from '../../config/testing';
import { MessageDef } from '../events/MessageDef';
import { GG } from '../registry/GG';
import { type Kernel, startKernel } from '../testing';
import { GameServer } from '../time/GameServer';
import type { FuncOpenRow } from './DeblockInfo';
import { Deblocking } from './Deblocking';
import { DeblockingType } from './DeblockingType';
import { DeblockType } from './DeblockType';

const { Level, VIP, OpenDay, OpenWeek, BookTower, DunShu, Union } = DeblockType;
let kernel: Kernel;
let opened: object[];
/** A Wednesday. */
const morning = new Date(2024, 4, 1, 8).getTime() / 1000;

/**
 * The three indexes are static and outlive a test, so they are emptied before the new rows are set
 * up.
 */
function start(...rows: FuncOpenRow[]): void {
  for (const index of [Deblocking.mData, Deblocking.mDataItem, Deblocking.mDataTypeList]) index.clear();
  setTables({
    FuncOpenConfig: Object.fromEntries(rows.map((row) => [row.id, row])),
    dunshuListConfig: { 3: { name: '赤霄' } },
  });
  Deblocking.Init();
}

beforeEach(() => {
  kernel = startKernel();
  opened = [];
  Object.assign(GG, {
    actorModel: { level: 20, vipLv: 0, guildID: 0, mNobilityLv: 0, loginTime: 1 },
    UserFb: { guanqiaID: -1 },
    RechargeModel: { MaxRechargeNum: 0 },
    DunshuModel: { GetInfo: (id: number) => (id === 3 ? { level: -1 } : undefined) },
    bookTowerModel: { historyMaxId: 4 },
  });
  GG.MessageCenter.addListener(MessageDef.GAME_DEBLOCKING, (ids) => opened.push(ids), {});
  // The open day starts out unknown; the weekday test sets it step by step.
  GameServer.serverOpenDay = undefined;
  GameServer.setServerTime(morning);
});

// The last column is the expected tip, and undefined means the function is open. With level 20 and
// VIP 0, a rule of level 60 and VIP 3 joins both missing parts, while level 6 and VIP 3 names only
// the VIP part. Where one of two suffices, an absent second condition counts as met, so level 60
// alone locks nothing. A weekday in first place has no open day to count from and holds at once.
test.each<[string, Omit<FuncOpenRow, 'id'>, string | undefined]>([
  ['the level is reached', { conditionkind: Level, conditionnum: 20 }, undefined],
  ['the level is not reached', { conditionkind: Level, conditionnum: 30 }, '30级开启'],
  ['it is not built yet', { conditionkind: Level, conditionnum: 10000 }, '敬请期待'],
  ['it opens tomorrow', { conditionkind: OpenDay, conditionnum: 2 }, '明日开启'],
  ['it opens later', { conditionkind: OpenDay, conditionnum: 3 }, '第3天开启'],
  ['its text says so itself', { conditionkind: BookTower, conditionnum: 5 }, '历史最高通关通天塔5关开启'],
  ['a book is missing', { conditionkind: DunShu, conditionnum: 3 }, '激活神剑-赤霄开启'],
  ['no guild is there', { conditionkind: Union, conditionnum: 0 }, '加入联盟开启'],
  [
    'both are missing of two',
    { condition: 1, conditionkind: Level, conditionnum: 60, conditionkind2: VIP, conditionnum2: 3 },
    '60级和VIP3级开启',
  ],
  [
    'one is missing of two',
    { condition: 1, conditionkind: Level, conditionnum: 6, conditionkind2: VIP, conditionnum2: 3 },
    'VIP3级开启',
  ],
  [
    'neither of two is there',
    { condition: 2, conditionkind: Level, conditionnum: 60, conditionkind2: VIP, conditionnum2: 3 },
    '60级或VIP3级开启',
  ],
  ['one of one suffices', { condition: 2, conditionkind: Level, conditionnum: 60 }, undefined],
  [
    'only the first counts',
    { conditionkind: Level, conditionnum: 1, conditionkind2: VIP, conditionnum2: 3 },
    undefined,
  ],
  [
    'it has its own text',
    { conditionkind: VIP, conditionnum: 1, opencondition: '成为贵宾', isuseopencondition: 1 },
    '成为贵宾开启',
  ],
  ['the weekday stands first', { conditionkind: OpenWeek, conditionnum: 5 }, undefined],
  ['the kind is unknown', { conditionkind: 9, conditionnum: 5 }, undefined],
])('when %s', (_name, row, tip) => {
  start({ id: 1, ...row });
  expect(Deblocking.IsDeblocking(1)).toBe(tip === undefined);
  // `IsDeblocking` must stay silent; only `Check` below may show the tip.
  expect(kernel.toasts).toEqual([]);
  expect(Deblocking.Check(1)).toBe(tip === undefined);
  expect(kernel.toasts).toEqual(tip === undefined ? [] : [tip]);
});

test('opens on the first such weekday after an open day, never before the day is known', () => {
  // Both conditions must hold: open day 1 or later, and a Monday on or after it.
  start({ id: 1, condition: 1, conditionkind: OpenDay, conditionnum: 1, conditionkind2: OpenWeek, conditionnum2: 1 });
  // Moves the open day and the clock together, since the rule looks at both.
  const update = (openDay: number, days: number) => {
    GameServer.serverOpenDay = openDay;
    GameServer.setServerTime(morning + days * 86400);
    Deblocking.Update(OpenDay);
    return Deblocking.IsDeblocking(1);
  };
  expect(Deblocking.CheckWithTips(1)).toEqual({ isOpen: false, tip: '第一个周一', conditionType: 1 });
  expect(update(1, 0)).toBe(false);
  // Four days after the Wednesday it is Sunday, open day 5; the Monday is open day 6.
  expect(update(5, 4)).toBe(false);
  expect(update(6, 5)).toBe(true);
});

test('tells what opened, and never locks again', () => {
  // At level 20 only function 3 is open from the start, so it must not turn up in the
  // announcement.
  start(
    { id: 1, conditionkind: Level, conditionnum: 30, isHide: 1 },
    { id: 2, conditionkind: Level, conditionnum: 31 },
    { id: 3, conditionkind: Level, conditionnum: 10 },
  );
  // Function 2 is locked too but lacks the hide flag; 9 has no row and counts as shown and open.
  expect([1, 2, 9].map(Deblocking.IsHide)).toEqual([true, false, false]);
  // Nothing has changed yet, so this update must announce nothing.
  Deblocking.Update(Level);
  GG.actorModel.level = 30;
  Deblocking.Update(Level);
  // Falling back to level 1 must not lock function 1 again.
  GG.actorModel.level = 1;
  Deblocking.Update(Level);
  // The announcement is read only after the clock has moved on.
  kernel.advance(100);
  expect(opened).toEqual([{ 1: true }]);
  expect([1, 2, 3, 9].map(Deblocking.IsDeblocking)).toEqual([true, false, true, true]);
});

test('an item opens all its functions at once', () => {
  const locked = { conditionkind: Level, conditionnum: 30, godhope: [7, 8] };
  start({ id: 1, ...locked }, { id: 2, ...locked }, { id: 3, godhope: [7] });
  Deblocking.UpdateItem(7);
  // Item 8 belongs to the same two functions, which item 7 has opened, and 9 belongs to none, so a
  // single message is expected. Function 3 has no condition and was open before.
  Deblocking.UpdateItem(8);
  Deblocking.UpdateItem(9);
  kernel.advance(100);
  expect(opened).toEqual([{ 1: true, 2: true }]);
});

test('some names share the id of another function', () => {
  const ids: number[] = Object.values(DeblockingType);
  // Keeps each id that already occurred earlier in the list, so an id shared by four names appears
  // three times, as 2109 does, and one shared by two appears once, as 1043 does.
  expect(ids.filter((id, at) => ids.indexOf(id) !== at)).toEqual([1043, 2109, 2109, 2109]);
  expect('TYPE_1037' in DeblockingType).toBe(false);
});
