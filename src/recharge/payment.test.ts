/*
 * Checks the way of a purchase from the tap to the page's payment, and the limits for young
 * players. A fake host collects the orders, and a fake kernel supplies the clock and the server's
 * replies.
 */
import { beforeEach, expect, test } from 'vitest';
import { setTables } from '../config/testing';
import { startTestHost, type TestHost } from '../core/host/testLauncher';
import { GG } from '../core/registry/GG';
import { type Kernel, startKernel } from '../core/testing';
import { C2sProtocol } from '../net/ids/c2s';
import { ageRefusal } from './payment';
import { RechargeModel } from './RechargeModel';

const orders: object[] = [];
let host: TestHost;
let kernel: Kernel;
beforeEach(() => {
  // Emptied in place, since the host's callback pushes into this same array.
  orders.length = 0;
  host = startTestHost({ __REC__: (order) => orders.push(order) });
  kernel = startKernel();
  setTables({ PayItemsConfig: { 5: { id: 5, cash: 30, itemName: '特权' } } });
  Object.assign(GG, { actorModel: { actorID: 9, name: '关羽', level: 12, vipLv: 2, yb: 70 } });
});

test('a purchase goes to the page with the number of the server; a second tap buys nothing', () => {
  const model = new RechargeModel();
  // Nothing reaches `orders` until this reply gives the order its number.
  const number = () => kernel.server.reply(C2sProtocol.cs_recharge_get_order_number, { order_number: 77 });
  model.sendRecharge(5);
  // One millisecond short of a full second the second tap is still ignored; the advance by 1 below
  // makes the third one count.
  kernel.advance(999);
  model.sendRecharge(5);
  number();
  expect(orders).toEqual([
    expect.objectContaining({ cpNo: '77', goodsId: 5, amount: '30', extrasParams: '7,9,5', subject: '特权' }),
  ]);
  kernel.advance(1);
  model.sendRecharge(5);
  number();
  expect([orders.length, host.calls.filter(([name]) => name === 'UploadRecharge').length]).toEqual([2, 2]);
});

test('the young may pay only so much', () => {
  // The cases sit on the edges: at 15, 50 + 150 = 200 just passes and 50 + 160 = 210 does not; at
  // 17, 100 + 300 would pass, but 301 is one too many.
  const cases: [age: number, amount: number, paid: number, reason: string | undefined][] = [
    [7, 1, 0, '未满8周岁'],
    [8, 50, 150, undefined],
    [15, 51, 0, '单次充值不能超过50元'],
    [15, 50, 160, '本月已充值160元'],
    [16, 100, 300, undefined],
    [17, 101, 0, '单次充值不能超过100元'],
    [17, 100, 301, '本月已充值301元'],
    [18, 9999, 9999, undefined],
  ];
  for (const [age, amount, paid, reason] of cases) {
    const refusal = ageRefusal(age, amount, paid);
    if (reason) expect(refusal).toContain(reason);
    else expect(refusal).toBeUndefined();
  }
});
