import { beforeEach, expect, onTestFinished, test } from 'vitest';
import { setTables } from '../config/testing';
import { startTestHost, type TestHost } from '../core/host/testLauncher';
import { type Question, setDialogs } from '../core/registry/dialogs';
import { GG } from '../core/registry/GG';
import { type Kernel, startKernel } from '../core/testing';
import { C2sProtocol } from '../net/ids/c2s';
import { ageRefusal } from './ageLimits';
import { RechargeGoodsType } from './constants/RechargeGoodsType';
import { RechargeModel } from './RechargeModel';

const orders: object[] = [];
const asked: Question[] = [];
let host: TestHost;
let kernel: Kernel;
let model: RechargeModel;

beforeEach(() => {
  orders.length = asked.length = 0;
  kernel = startKernel();
  host = startTestHost({ __REC__: (order) => orders.push(order) });
  setDialogs({ ask: (question) => asked.push(question) });
  onTestFinished(() => setDialogs());
  setTables({
    PayItemsConfig: { 5: { id: 5, cash: 30, itemName: '特权' } },
    PayItemKeysConfig: { 5: { shop: 'code5' } },
  });
  Object.assign(GG, { actorModel: { actorID: 9, name: '关羽', level: 12, vipLv: 2, yb: 70 } });
  model = new RechargeModel();
});

const answer = (order_number?: number) =>
  kernel.server.reply(C2sProtocol.cs_recharge_get_order_number, { order_number });
const numbersAskedFor = () => kernel.server.requests(C2sProtocol.cs_recharge_get_order_number).length;

test('the page is told who buys what, with the number of the server', () => {
  model.sendRecharge(5);
  answer(77);
  expect(orders).toEqual([
    {
      productCode: '0',
      uid: 'account',
      username: 'account',
      userRoleId: '9',
      userRoleName: '关羽',
      userServer: '7',
      userLevel: '12',
      count: 1,
      quantifier: '个',
      callbackUrl: '',
      extrasParams: '7,9,5',
      vipLevel: 2,
      totalYB: 70,
      roleId: 9,
      roleName: '关羽',
      serverId: 7,
      serverName: '七服',
      cpOrderNo: 'yborderno000005',
      amount: '30',
      subject: '特权',
      desc: '特权',
      goodsId: 5,
      cpNo: '77',
    },
  ]);
  expect(host.calls).toEqual([['UploadRecharge', orders[0]]]);
});

test('a second tap buys nothing, also after goods that nobody knows', () => {
  const taps: [pause: number, payId: number, orders: number][] = [
    [10, 5, 1],
    [999, 5, 1],
    [1, 5, 2],
    [1000, 4, 2],
    [999, 5, 2],
    [1, 5, 3],
  ];
  for (const [pause, payId, expected] of taps) {
    kernel.advance(pause);
    model.sendRecharge(payId);
    expect(numbersAskedFor()).toBe(expected);
  }
});

test('no order reaches the page without a number', () => {
  model.sendRecharge(5);
  answer();
  expect([orders, host.calls]).toEqual([[], []]);
  expect(kernel.toasts).toEqual(['下单失败，请稍后再试']);
});

test('a page that takes no money is asked for none', () => {
  delete host.page.__REC__;
  model.sendRecharge(5);
  expect(numbersAskedFor()).toBe(0);
});

test('game masters pay nothing, after a question', () => {
  host.main.GmLevel = 100;
  delete host.page.__REC__;
  model.sendRecharge(5);
  expect(asked[0]?.text).toBe('充值套餐id：5，价格：30元');
  asked[0]?.onConfirm?.();
  expect(kernel.server.sent).toEqual([{ id: C2sProtocol.cs_recharge_normal, record: { rechargeid: 5 } }]);
});

test('platforms have codes and kinds of goods of their own', () => {
  const codes = ['shop', 'other', undefined].map((key) => RechargeModel.GetYbOrderInfo(5, key));
  expect(codes.map((order) => order?.chargingCode)).toEqual(['code5', undefined, undefined]);
  expect(codes[2]).not.toHaveProperty('chargingCode');
  const { YUAN_BAO, MONTY_CARD, INVEST, GOD_01, GOD_02, RED_BAG } = RechargeGoodsType;
  const ids = [YUAN_BAO, MONTY_CARD, INVEST, GOD_01, GOD_02, RED_BAG].map((kind) => RechargeModel.GetGoodsId(kind, 5));
  expect(ids).toEqual([5, 10005, 20005, 1010005, 1020005, 5]);
});

test('where names are checked, only adults of whom the name is known pay what they want', () => {
  host.page.__CONFIG__ = { __CLIENT_CONFIG_PARAM__: { realName: true } };
  const cases: [player: object, refusal: string | undefined][] = [
    [{ isRealName: false, age: 30 }, '尚未实名认证'],
    [{ isRealName: true, age: 0, monthMoney: 0 }, '未满8周岁'],
    [{ isRealName: true, age: 12, monthMoney: 171 }, '本月已充值171元'],
    [{ isRealName: true, age: 18, monthMoney: 9999 }, undefined],
  ];
  for (const [player, refusal] of cases) {
    const before = numbersAskedFor();
    Object.assign(GG.actorModel, player);
    model.sendRecharge(5);
    kernel.advance(1000);
    expect(numbersAskedFor() - before).toBe(refusal ? 0 : 1);
    const text = asked.pop()?.text;
    if (refusal) expect(text).toContain(refusal);
    else expect(text).toBeUndefined();
  }
});

test('the young may pay only so much', () => {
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
