/*
 * Tests the timed offers from the server's pushes to what the player gets: the state of a gift,
 * the answer to a tap, and the window that opens by itself. A new model is fed through a fake
 * server before each test, while purse, bag and view manager are plain stubs. Time moves just when
 * a test advances the kernel, so end times and popup delays are exact.
 */
import { beforeEach, expect, onTestFinished, test } from 'vitest';
import { setTables } from '../../../config/testing';
import { startTestHost } from '../../../core/host/testLauncher';
import { MONEYCONST_TO_ITEMCOFIG } from '../../../core/money/MoneyConst';
import { setDialogs } from '../../../core/registry/dialogs';
import { GG } from '../../../core/registry/GG';
import { type Kernel, startKernel } from '../../../core/testing';
import { GameServer } from '../../../core/time/GameServer';
import { RewardState } from '../../../general_growth/shared/constants/RewardState';
import { C2sProtocol } from '../../../net/ids/c2s';
import { S2cProtocol } from '../../../net/ids/s2c';
import type { Sproto } from '../../../net/schema';
import { claimGift } from './claim';
import { GodPieModel } from './GodPieModel';

const { NotReached, CanGet, Gotten } = RewardState;

let kernel: Kernel;
let model: GodPieModel;
/**
 * Names of the windows the model asked for, in order.
 */
let opened: unknown[];
/** Whether the main screen is free of windows. */
let isHome: boolean;
let host: ReturnType<typeof startTestHost>;

beforeEach(() => {
  kernel = startKernel();
  host = startTestHost();
  kernel.advance(2000);
  // Its constructor registers the handlers for the pushes, so it has to exist before a test calls
  // `init`.
  model = new GodPieModel();
  opened = [];
  isHome = true;
  // The player owns 50 of money 2 and 3 of item 7; the tables below test right at these amounts
  // and one above them. `isShow` gives the same answer for each window name.
  Object.assign(GG, {
    GodPieModel: model,
    actorModel: { mSaveData: 0, GetNum: (id: number) => (id === 2 ? 50 : 0) },
    UserBag: { GetCount: (id: number) => (id === 7 ? 3 : 0) },
    ViewManager: { open: (name: string) => opened.push(name), isShow: () => isHome },
  });
});

type Config = Sproto['gift_offer_config'];

/**
 * By default a running offer with one gift that can be had twice. `config` is spread last, so a
 * case can replace any field, even the end time.
 */
const offer = (config: Config = {}, info: Sproto['gift_offer_info'] = {}) => ({
  config: { payType: 1, gid: 1, endTime: GameServer.serverTime + 60, awards: [{ buycount: 2 }], ...config },
  info,
});
const init = (...initinfo: Sproto['gift_offer'][]) =>
  kernel.server.push(S2cProtocol.sc_rechargew_shitinit, { initinfo });

/**
 * The outer list has one entry per gift, the inner one holds what that gift is exchanged for.
 */
const costs = (count: number) => ({ priceItems: [{ items: [{ type: 1, id: 7, count }] }] });

// The recharge cases give `step` and `steps` different values to show which one counts: condition
// 1 compares `step`, so 29 of 30 fails although `steps` holds 30, while condition 3 compares the
// gift's own entry in `steps`.
test.each<[gift: string, state: RewardState, config: Config, info?: Sproto['gift_offer_info']]>([
  ['is free', CanGet, { gtype: 3 }],
  ['was taken often enough', Gotten, { gtype: 3 }, { getnum: [2] }],
  ['asks for recharges', NotReached, { gtype: 3, condType: 1, targets: [30] }, { step: 29, steps: [30] }],
  ['has them', CanGet, { gtype: 3, condType: 1, targets: [30] }, { step: 30 }],
  ['asks for a single recharge', NotReached, { gtype: 3, condType: 3, targets: [30] }, { step: 30, steps: [29] }],
  ['costs ingots', CanGet, { gtype: 2, prices: [50] }],
  ['costs too many', NotReached, { gtype: 2, prices: [51] }],
  ['costs nothing among others that do', CanGet, { gtype: 2, prices: [0] }],
  ['has no price', CanGet, { gtype: 2 }],
  ['is exchanged', CanGet, { gtype: 5, ...costs(3) }],
  ['is exchanged for more than there is', NotReached, { gtype: 5, ...costs(4) }],
  ['lacks what it is exchanged for', NotReached, { gtype: 5 }],
  ['is over', NotReached, { gtype: 3, endTime: -1 }],
])('a gift that %s: %i', (_, state, config, info) => {
  init(offer(config, info));
  expect(model.GetInfoStateByIndex(model.GetInfo(1, 1)!, 0)).toBe(state);
});

const claim = 'cs_rechargew_getawards';

// An answer is a request to the server, the recharge dialog or the text of a toast. A gift of type
// 1 with a price of 6 is still requested, because `costsOf` finds nothing for the client to check.
test.each<[gift: string, answer: string, config: Config, info?: Sproto['gift_offer_info']]>([
  ['is free', claim, { gtype: 2 }],
  ['is paid for elsewhere', claim, { gtype: 1, prices: [6] }],
  ['costs all ingots', claim, { gtype: 2, prices: [50] }],
  ['costs more', '元宝不足', { gtype: 2, prices: [51] }],
  ['costs jade', '灵玉数量不足', { gtype: 4, prices: [1] }],
  ['is exchanged for all there is', claim, { gtype: 5, ...costs(3) }],
  ['is exchanged for more', '材料数量不足', { gtype: 5, prices: [0], ...costs(4) }],
  ['is exchanged for nothing', '暂不可领取', { gtype: 5 }],
  ['asks for recharges', '条件不满足', { condType: 1, targets: [30] }, { step: 29 }],
  ['asks for a single recharge', 'recharge', { condType: 3, targets: [30] }, { step: 30, steps: [29] }],
  ['was taken', '剩余次数不足！', { gtype: 5, ...costs(1) }, { getnum: [2] }],
  ['is over', '活动结束', { endTime: -1 }],
])('a tap on a gift that %s: %s', (_, answer, config, info) => {
  const answers: string[] = [];
  setDialogs({ openRecharge: () => answers.push('recharge') });
  // The dialogs are set outside the kernel, so they are put back even when the test fails.
  onTestFinished(() => setDialogs());
  const names = { 2: '元宝', 2000062: '灵玉', 7: '材料' };
  // The toasts take their names from the item table. Money that has an item id is filed under that
  // one, anything else under its own id.
  const items = Object.entries(names).map(([id, name]) => [MONEYCONST_TO_ITEMCOFIG.get(Number(id)) ?? id, { name }]);
  setTables({ ItemConfig: Object.fromEntries(items) });
  init(offer(config, info));
  claimGift(model.GetInfo(1, 1)!, 0);
  for (const _request of kernel.server.requests(C2sProtocol.cs_rechargew_getawards)) answers.push(claim);
  // Both sources are joined, so a tap that asks the server and also shows a toast would fail here.
  expect([...answers, ...kernel.toasts]).toEqual([answer]);
});

test('an offer that comes again takes the place of the earlier one, and closes', () => {
  init(offer(), offer({ gid: 2 }));
  // Held across the next push on purpose: its new content shows that the model changes the object
  // instead of replacing it.
  const [first] = model.TopDataProvider();
  kernel.server.push(S2cProtocol.sc_rechargew_shit, offer({ content: '新' }, { getnum: [1] }));
  expect([model.TopDataProvider().length, first!.content, model.GetBuyCountStr(first!, 0)]).toEqual([
    2,
    '新',
    ' (1/2)',
  ]);
  // Closing sets the end time to 0, which drops the offer from the list of open ones though the
  // model still keeps it.
  kernel.server.push(S2cProtocol.sc_rechargew_shitclose, { payType: 1, gid: 1 });
  expect(model.TopDataProvider().map(({ gid }) => gid)).toEqual([2]);
});

test.each<[why: string, before: () => unknown, opens: number]>([
  ['once', () => {}, 1],
  ['not where nothing is sold', () => (host.page.__CONFIG__ = { __CLIENT_CONFIG_PARAM__: { unRecharge: true } }), 0],
  ['not for whoever has switched that off', () => Object.assign(GG.actorModel, { mSaveData: 1 }), 0],
  ['not after he has seen it', () => model.SetShowState(), 0],
])('offers open by themselves, %s', (_, before, opens) => {
  // Has to run before the first push, since that push decides whether a popup is scheduled.
  before();
  // The second round shows that offers pushed again do not open the window again.
  for (let time = 0; time < 2; time++) {
    init(offer());
    // A little more than the delay of 3000 after which the popup is tried.
    kernel.advance(3200);
  }
  expect(opened.length).toBe(opens);
});

test('offers wait until the player is back on the main screen', () => {
  isHome = false;
  init(offer());
  kernel.advance(3200);
  expect(opened).toEqual([]);
  isHome = true;
  // The first try at 3000 found no main screen and set the timer again, so the second try at 6000
  // falls within these 6400.
  kernel.advance(3200);
  expect(opened).toEqual(['GodPieWin']);
});
