/*
 * Drives the auction model through server pushes of a test kernel and checks the lists, quota
 * texts, dialogs and requests that follow. The setup before each test makes a fresh model,
 * captures the questions that would be shown and counts list updates. The tests then push goods or
 * quota, start a purchase with offer, and answer by calling onConfirm on a captured question.
 */
import { beforeEach, expect, test } from 'vitest';
import { setTables } from '../../config/testing';
import { MessageDef } from '../../core/events/MessageDef';
import { type Question, setDialogs } from '../../core/registry/dialogs';
import { GG } from '../../core/registry/GG';
import { type Kernel, startKernel } from '../../core/testing';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { AuctionModel } from './AuctionModel';
import { bid, buyOut, offer } from './buying';

let kernel: Kernel;
let model: AuctionModel;
let questions: Question[];
let updates: number;

const price = (count: number) => ({ id: 2, count });

beforeEach(() => {
  kernel = startKernel();
  // Two pieces of item 507 cost 200 at the fixed price, 100 for a first bid at 50 each, and 110
  // once somebody has bid.
  setTables({
    AuctionBaseConfig: { goldratio: 5, activeratio: 10 } as never,
    AuctionListConfig: { 507: { price: price(100), startprice: price(50), addprice: price(5), showlevel: 1 } },
  });
  model = new AuctionModel();
  Object.assign(GG, { AuctionModel: model, actorModel: { GetNum: () => 1000 } });
  questions = [];
  setDialogs({ ask: (question) => questions.push(question) });
  updates = 0;
  kernel.bus.addListener(MessageDef.AUCTION_LIST_UPDATE, () => updates++, questions);
});

const goods = (id: number, more: Sproto['auction_info'] = {}) => ({ id, itemid: 507, count: 2, price: 50, ...more });
const list = (guildid: number, ...items: Sproto['auction_info'][]) =>
  kernel.server.push(S2cProtocol.sc_auction_list, { guildid, items, ratio: 1000 });
const update = (guildid: number, item: Sproto['auction_info']) => {
  kernel.server.push(S2cProtocol.sc_auction_update, { guildid, item });
  kernel.advance(40);
};
const ids = () => [0, 1].map((house) => model.auctionLists.get(house)?.map(({ id }) => id));

// Guild id 77 ends up in house 1. Goods 1 leave house 0 when sold, and the unknown id 9 is neither
// added nor announced, so one update is counted.
test('each house keeps its goods, the newest first, until they are sold', () => {
  list(0, goods(1, { createtime: 5, status: 2 }), goods(2, { createtime: 9, status: 2 }));
  list(77, goods(1, { status: 3 }));
  kernel.advance(40);
  updates = 0;
  update(0, goods(1, { status: 4 }));
  update(0, goods(9, { status: 2 }));
  expect([ids(), updates]).toEqual([[[2], [1]], 1]);
});

test.each([
  [50, 80, 70, '充值额度剩余：70\n活跃剩余额度：0('],
  [50, 20, 130, '充值额度剩余：100\n活跃剩余额度：30('],
])('of %i for activity and 100 for recharges %i are spent', (ratioAct, lockratio, left, text) => {
  kernel.server.push(S2cProtocol.sc_ratio_change, { ratio: 100, ratioAct, lockratio });
  expect([model.getRemainRatio(), model.showRatioPanel()]).toEqual([left, expect.stringContaining(text)]);
});

// The rival's bid raises the cost from 100 to 110, so the first yes only brings a second question.
// Once the goods are sold, a late yes gives a toast and no request.
test('nobody pays more than he agreed to', () => {
  list(77, goods(1, { status: 2 }));
  const sent = () => kernel.server.requests(C2sProtocol.cs_auction_offer);
  offer(model.find(1, 1)!, bid);
  update(77, goods(1, { status: 2, price: 50, offername: '马超' }));
  questions[0]!.onConfirm!();
  expect([sent(), questions.map(({ text }) => text)]).toEqual([
    [],
    ['是否花费 100元宝 参与竞价', '是否花费 110元宝 参与竞价'],
  ]);
  questions[1]!.onConfirm!();
  expect(sent()).toEqual([{ id: 1, guildid: 1 }]);
  update(77, goods(1, { status: 4 }));
  questions[1]!.onConfirm!();
  expect([sent().length, kernel.toasts]).toEqual([1, ['该拍品已下架']]);
});

// Quota left is 200 - 100 = 100 against a price of 200. Only with his own bid of 50 * 2 added is
// it enough, and the purse of 100 then covers the rest.
test('what the player has bid himself is a part of the fixed price', () => {
  Object.assign(GG.actorModel, { name: '马超', GetNum: () => 100 });
  const isSent = (offername: string) => {
    list(0, goods(1, { status: 2, offername }));
    // Has to follow the list, whose push sets the quota to 1000.
    kernel.server.push(S2cProtocol.sc_ratio_change, { ratio: 200, lockratio: 100 });
    offer(model.find(0, 1)!, buyOut);
    questions.at(-1)!.onConfirm?.();
    return kernel.server.requests(C2sProtocol.cs_auction_buy).length > 0;
  };
  // The requests add up, so the refused case must run first.
  expect([isSent('赵云'), isSent('马超')]).toEqual([false, true]);
});

test('a bid needs more quota than it costs, the fixed price just as much', () => {
  list(0, goods(1, { status: 2 }));
  const asks = (ratio: number, purchase: typeof bid) => {
    kernel.server.push(S2cProtocol.sc_ratio_change, { ratio });
    offer(model.find(0, 1)!, purchase);
    // The title tells the alert about quota from a question to pay.
    return questions.at(-1)!.title !== '拍卖提示';
  };
  expect([asks(100, bid), asks(101, bid), asks(199, buyOut), asks(200, buyOut)]).toEqual([false, true, false, true]);
});
