/*
 * Checks how analytics events are gathered into requests and how milestones reach the page, with a
 * test launcher and a clock moved by hand. Requests land in `sent` instead of the network, and
 * `eventsOf` turns a body back into its records. The setup runs before each test, so a test may
 * change `task` or `host` freely.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { type HttpRequest, setHttpSender } from '../../engine/res/http';
import { clock } from '../../engine/time/clock';
import { GG } from '../registry/GG';
import { startKernel } from '../testing';
import { GameServer } from '../time/GameServer';
import { GameLogUtil } from './GameLogUtil';
import { settings } from './settings';
import { startTestHost, type TestHost } from './testLauncher';
import { UpLoadDataCenter } from './UpLoadDataCenter';

let host: TestHost;
let sent: HttpRequest[];
let task: { id: number; cfg: { name: string } } | undefined;
const eventsOf = (request: HttpRequest) => JSON.parse(request.body!) as Record<string, unknown>[];

beforeEach(() => {
  startKernel();
  sent = [];
  task = undefined;
  host = startTestHost();
  setHttpSender((request) => void sent.push(request));
  settings.analyticsServer = 'https://events';
  // `GetMainTask` reads the variable `task` at each call, so assigning it in a test changes the
  // current task.
  Object.assign(GG, {
    actorModel: { actorID: 5, name: '名', level: 9, power: 80, vipLv: 1, yb: 2, gold: 3, createtime: 0, loginTime: 1 },
    UserTask: { GetMainTask: () => task },
    RechargeModel: { getTotalMoney: () => 6 },
    UserFb: { guanqiaID: 12 },
  });
  GameServer.setServerTime(1042);
});

test('sends what happens within six seconds together', () => {
  UpLoadDataCenter.UploadWindow(10001, 1000);
  clock.advance(3000);
  UpLoadDataCenter.UploadClick(10002, 'subscribe');
  task = { id: 1005, cfg: { name: 'main' } };
  UpLoadDataCenter.UploadRecharge({ cpNo: '77', goodsId: 4, subject: '月卡' });
  clock.advance(2900);
  // 3000 + 2900 = 5900 ms since the first event, just short of the 6000; the next 200 ms pass it.
  expect(sent).toHaveLength(0);
  clock.advance(200);
  const [opened, click, order] = eventsOf(sent[0]);
  expect(sent[0].url).toBe('https://events/api/v1/event');
  expect(opened).toMatchObject({ '#role_id': '5', current_byb: 3, properties: { window_id: 10001, stay_time: 42 } });
  // No task was set when this event was queued, and `JSON.stringify` leaves out undefined fields.
  expect(opened).not.toHaveProperty('task_id');
  expect(click).toMatchObject({ '#event_name': 'click', properties: { button_id: 'subscribe', window_id: 10002 } });
  expect(order).toMatchObject({ task_id: 1005, properties: { order_number: '77', goods_id: 4 } });
  UpLoadDataCenter.UploadClick(1, 'x');
  clock.advance(6100);
  expect(eventsOf(sent[1])).toHaveLength(1);
});

test('drops an event that cannot be described', () => {
  const log = vi.spyOn(console, 'error').mockImplementationOnce(() => {});
  // Reading the server's id now throws inside `describe`, so nothing is queued and no timer
  // starts.
  host.main.mConnectServerData = undefined;
  UpLoadDataCenter.UploadClick(1, 'x');
  clock.advance(7000);
  expect(log).toHaveBeenCalled();
  expect(sent).toHaveLength(0);
});

test('names the milestones for the page', () => {
  const points: unknown[] = [];
  // Without the page's hook this point is lost, not kept for later.
  GameLogUtil.Point(1001);
  host.page.__GAME_POINT__ = (point) => void points.push(point);
  GameLogUtil.Point(1001);
  GameLogUtil.Point(5);
  expect(points).toEqual([
    { id: 1001, type: 'RoleWearOneEquip' },
    { id: 5, type: '' },
  ]);
});
