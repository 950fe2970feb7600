import { expect, test } from 'vitest';
import { PayItemsConfig } from '../../sample/tables/payItems';
import { ForgeType } from '../../src/items/constants/ForgeType';
import { createTestServer, TestClient } from '../testing';
import { mailbox } from './mail/box';
import { settleOrder } from './orders';

const day = 24 * 3600 * 1000;

test('tasks count what a player really does; each reward is paid once, also what is left of a day', () => {
  let now = new Date(2024, 4, 5, 12).getTime();
  const server = createTestServer({ now: () => now, masters: ['tester'] });
  const client = TestClient.enter(server);
  const run = (command: string) => server.runCommand(server.findPlayer('tester')!, command);
  const take = (dayno: number, missionid: number) =>
    client.refusalOf('cs_adventureLog_get_taskreward', { dayno, missionid });
  expect(client.last('sc_adventureLog_init')).toMatchObject({ actid: 1, daycnt: 1, nums: 0 });
  for (const command of ['money 1 100000', 'item 200001 100', 'level 20']) run(command);
  expect(take(1, 2)).toBe('未达到领取条件');
  for (let times = 0; times < 5; times++) client.request('cs_equip_forge', { forgeType: ForgeType.BOOST });
  expect(client.last('sc_adventureLog_update_task')).toMatchObject({ reachcnt: 1 });
  expect([take(1, 2), take(1, 2)]).toEqual([undefined, '奖励已领取']);

  const pay = () => client.refusalOf('cs_adventureLog_get_rechargereward', { index: 6 });
  expect(pay()).toBe('未达到领取条件');
  run('recharge 6');
  expect([pay(), pay()]).toEqual([undefined, '奖励已领取']);

  now += day;
  server.tick();
  expect(client.last('sc_adventureLog_init')).toMatchObject({ daycnt: 2, nums: 1 });
  expect(take(1, 1)).toBe('任务已过期');
  // What payments have opened stays the player's, also after the last day.
  run('recharge 30');
  now += 6 * day;
  server.tick();
  expect(client.last('sc_adventureLog_init')).toMatchObject({ daycnt: 1, nums: 0 });
  const rest = () => mailbox(server.findPlayer('tester')!).mails.filter(({ title }) => title === '活动奖励补发');
  // Of the first seven days, and of both events: 6 yuan and a task of the first day were taken in one of them.
  expect(rest().map(({ rewards }) => rewards[0]!.count)).toEqual([60, 360, 300, 8000]);
});

test('a payment at the cashier counts once, and is told at once', () => {
  const server = createTestServer();
  const client = TestClient.enter(server);
  const { order_number: number } = client.request('cs_recharge_get_order_number')!;
  const [item] = Object.values(PayItemsConfig);
  const order = {
    cpNo: `${number}`,
    goodsId: item!.id,
    amount: `${item!.cash}`,
    roleId: server.findPlayer('tester')!.actor.id,
  };
  const told = () => client.last('sc_adventureLog_update_rechargereward')?.recharge;
  expect(told()).toBe(0);
  expect(settleOrder(server, order)).toBe(true);
  const sum = told();
  expect(sum).toBeGreaterThan(0);
  expect([settleOrder(server, order), told()]).toEqual([false, sum]);
});
