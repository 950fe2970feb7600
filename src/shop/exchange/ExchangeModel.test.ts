/*
 * Checks how the server's replies change the number of exchanges left, and that an exchange needs
 * both a remaining count and a ticket in the bag.
 */
import { expect, test } from 'vitest';
import { setTables } from '../../config/testing';
import { GG } from '../../core/registry/GG';
import { startKernel } from '../../core/testing';
import { C2sProtocol } from '../../net/ids/c2s';
import { ExchangeModel } from './ExchangeModel';

test('what was exchanged today counts, and a refusal leaves it as it was', () => {
  const { server } = startKernel();
  setTables({ VipPrivilegeConfig: { 1: { silvertime: 3 } }, ChaptersCommonConfig: { itemid: 8041 } });
  // An object, so that the bag's count can be changed after the model was made.
  const held = { count: 2 };
  Object.assign(GG, { actorModel: { vipLv: 1 }, UserBag: { GetCount: () => held.count } });
  const model = new ExchangeModel();
  const after = (reply: { ret?: boolean; exchangeCount?: number }) => {
    model.exchange();
    server.reply(C2sProtocol.cs_exchange_gold_perform, reply);
    return [model.countLeft, model.CanExchange()];
  };
  // The limit is 3. A count of 2 leaves 1; the reply without ret is ignored, so 1 stays; a count
  // of 3 leaves 0.
  expect([after({ ret: true, exchangeCount: 2 }), after({}), after({ ret: true, exchangeCount: 3 })]).toEqual([
    [1, true],
    [1, true],
    [0, false],
  ]);
  model.exchangeInfo();
  // A reply without a count is taken as 0 exchanged, which frees all 3 again.
  server.reply(C2sProtocol.cs_exchange_gold_info, {});
  expect(model.CanExchange()).toBe(true);
  held.count = 0;
  expect(model.CanExchange()).toBe(false);
});
