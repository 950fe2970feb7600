import { expect, test } from 'vitest';
import { createTestServer, TestClient } from '../../testing';
import { mailbox } from '../mail/box';

const firstOfMarch = new Date(2027, 2, 1, 12).getTime();

function enter() {
  const server = createTestServer({ masters: ['one'], now: () => firstOfMarch });
  const client = TestClient.enter(server, 'one');
  const command = (cmd: string) => client.command(cmd);
  const last = (name: string) => client.pushes.findLast((push) => push.name === name)?.body;
  return { client, player: server.findPlayer('one')!, command, last };
}

test('each day is signed once, boxes come in their order, and a new month begins anew', () => {
  const { client, command, last } = enter();
  const sign = (index: number, rewardType = 0) => client.request('cs_welfare_signin_req', { rewardType, index })?.ret;
  expect([sign(2), sign(1), sign(1), sign(2)]).toEqual([undefined, true, undefined, undefined]);
  command('recharge 6');
  expect([sign(1), sign(1), sign(7, 2)]).toEqual([true, undefined, undefined]);
  for (let day = 2; day <= 16; day++) {
    command('day 1');
    sign(day);
  }
  expect([sign(15, 2), sign(7, 2), sign(15, 2)]).toEqual([undefined, true, true]);
  expect(last('sc_welfare_signin_info')).toMatchObject({ oversign: 16, cansign: 16, totalreward: 15 });
  command('day 16');
  client.server.tick();
  expect(last('sc_welfare_signin_info')).toMatchObject({ oversign: 0, cansign: 1, totalreward: 0 });
});

test('a monthly card asks for its recharges, pays once a day, and opens the way to the card for life', () => {
  const { client, player, command, last } = enter();
  const take = () => client.request('cs_welfare_got_month_reward', { type: 2 })?.ret;
  const start = () => client.request('cs_welfare_active_month_card', { type: 2 });
  start();
  expect([take(), last('sc_welfare_info')]).toEqual([undefined, expect.objectContaining({ month2: 0 })]);
  command('buy 1201');
  expect(last('sc_welfare_info')).toMatchObject({ forevercard: 0, cardrecharge2: 328 });
  start();
  start();
  expect([take(), take()]).toEqual([true, undefined]);
  expect(last('sc_welfare_info')).toMatchObject({
    month2: 30,
    cardrecharge2: 0,
    cardrewardflag2: 1,
    monthcardfirst: 1,
  });
  command('buy 1201');
  command('day 2');
  client.server.tick();
  const texts = mailbox(player).mails.map(({ title, text }) => `${title}：${text}`);
  expect(texts.filter((text) => text.includes('终身卡'))).toHaveLength(3);
  expect([last('sc_permanent_card_info'), take()]).toEqual([{ status: 1, daycnt: 3 }, true]);
});
