/*
 * Sends activities through the kernel's fake server and checks when they are open, when their end
 * is announced and what becomes of malformed tables. `tell` is the way in: it pushes one record,
 * which the model has to take up before the test asks for it by id. Time moves only by
 * `kernel.advance`, so ends and red dots can be checked to the moment.
 */
import { beforeEach, expect, test } from 'vitest';
import { setTables } from '../config/testing';
import { MessageDef } from '../core/events/MessageDef';
import { noteChange } from '../core/events/reads';
import { setHostPage } from '../core/host/page';
import { GG } from '../core/registry/GG';
import { startKernel } from '../core/testing';
import { serverClock } from '../core/time/serverClock';
import { S2cProtocol } from '../net/ids/s2c';
import { TagType } from '../redpoint/constants/TagType';
import { showRedDot } from '../redpoint/testing';
import './schema';
import { NewActivityModel } from './NewActivityModel';

const now = 1_800_000_000;
let kernel: ReturnType<typeof startKernel>;

beforeEach(() => {
  kernel = startKernel();
  serverClock.set(now);
  setTables({ ActivityShowConfig: {}, ActivityType4Config: {}, ActivityType74Config: {} });
  GG.actorModel = { level: 50 } as typeof GG.actorModel;
  GG.NewActivityModel = new NewActivityModel();
});

/**
 * By default the activity runs from ten seconds ago to ten seconds ahead; `base` comes last in the
 * spread and overrides that. `show` and `config` travel as JSON text.
 */
const tell = (id: number, base: object, show: object = {}, config?: string) =>
  kernel.server.push(S2cProtocol.sc_activity_mult_info, {
    activitys: [
      {
        baseData: { id, type: 74, openState: 1, startTime: now - 10, endTime: now + 10, ...base },
        btncfg: JSON.stringify(show),
        config,
      },
    ],
  });

// Both bounds are exclusive, so the very second of the start or end is closed. An end of 0 skips
// the start as well. The level must be at least `openLV`: 50 passes for 50, not for 51.
test.each([
  ['in its time', {}, {}, true],
  ['at its very start', { startTime: now }, {}, false],
  ['at its very end', { endTime: now }, {}, false],
  ['without an end, also before its start', { startTime: now + 5, endTime: 0 }, {}, true],
  ['switched off by the server', { openState: 0 }, {}, false],
  ['for just this level', {}, { openLV: 50 }, true],
  ['for the next level', {}, { openLV: 51 }, false],
  ['paid, where paying is allowed', {}, { ischarge: true }, true],
])('%s', (_case, base, show, isOpen) => {
  tell(1, base, show);
  expect(GG.NewActivityModel.GetActivityDataById(1)?.isOpenActivity()).toBe(isOpen);
});

test('where nothing may be paid, what costs money is closed', () => {
  setHostPage({ __CONFIG__: { __CLIENT_CONFIG_PARAM__: { unRecharge: true } } });
  tell(1, {}, { ischarge: true });
  expect(GG.NewActivityModel.GetActivityDataById(1)?.isOpenActivity()).toBe(false);
});

test('each end is told once, and those of the same second together', () => {
  let closed = 0;
  GG.MessageCenter.addListener(MessageDef.ACTIVITY_CLOSE, () => closed++, {});
  tell(1, { endTime: now + 5 });
  tell(2, { endTime: now + 5 });
  // Forty days are 3,456,000,000 milliseconds, more than the 2,147,483,647 a browser timer can
  // hold. A single timer of that length would fire at once and be counted here as a close.
  tell(3, { endTime: now + 40 * 86400 });
  tell(4, { endTime: 0 });
  kernel.advance(4500);
  expect(closed).toBe(0);
  kernel.advance(1000);
  expect(closed).toBe(1);
  kernel.advance(60_000);
  expect(closed).toBe(1);
});

test('what waits for a level calls for the player as soon as he has it, and no more once it is over', () => {
  tell(1, {}, { actGroup: 1003, openLV: 51 }, '[{"id":1}]');
  const dot = showRedDot(TagType.DailyTotalRecharge);
  const afterPause = (milliseconds: number) => {
    kernel.advance(milliseconds);
    return dot.visible;
  };
  expect(afterPause(40)).toBe(false);
  Object.assign(GG.actorModel, { level: 51 });
  // The level is assigned on a plain object, so the change has to be announced before the dot is
  // worked out again.
  noteChange(GG.actorModel);
  // The second pause runs past the end at ten seconds, and the dot must go out without any message
  // from the server.
  expect([afterPause(40), afterPause(20_000)]).toEqual([true, false]);
});

test('tables that make no sense give no rows, and known activities keep theirs', () => {
  const rows = () => GG.NewActivityModel.GetActivityDataById(1)?.GetConfig();
  tell(1, {}, {}, 'null');
  expect(rows()).toEqual([]);
  // Text that holds a number is read as one, a reward that is no list becomes an empty list, and
  // the bare 3 becomes a row of empty values.
  tell(2, {}, { actGroup: ['2', { __proto__: 1 }], name: { a: 1 } }, '[{"id":"7","reward":5,"condition":null},3]');
  const [first, second] = GG.NewActivityModel.GetActivityDataById(2)!.GetConfig() as { id: number; reward: unknown }[];
  expect([first, second]).toMatchObject([
    { id: 7, reward: [], condition: undefined, dec: '' },
    { id: 0, reward: [] },
  ]);
  // The same id is sent again with a later end and a proper name, and neither may replace what the
  // first record set.
  tell(2, { endTime: now + 99 }, { name: 'new' }, '[]');
  expect(GG.NewActivityModel.GetActivityDataById(2)).toMatchObject({ endTime: now + 10 });
  expect(GG.Config.ActivityShowConfig?.[2]?.name).toBe('');
});
