/*
 * Drives the race of a server's first days through pushes to a test kernel and reads the results
 * from the model, the reward tips and the red dot. Each test starts on day 1 with a fresh kernel,
 * tables and model. The tests that need the player's own values start another game with startActor
 * and build the model again, so that it listens there. The last two tests cover the activities
 * with their tables and the targets with their bits.
 */
import { beforeEach, expect, test } from 'vitest';
import { sampleTables } from '../../../sample/build';
import { pieceOf } from '../../../sample/equipment';
import { gems } from '../../../sample/items/gems';
import { startActor } from '../../actor/testing';
import { setTables } from '../../config/testing';
import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { type Kernel, startKernel } from '../../core/testing';
import { GameServer } from '../../core/time/GameServer';
import { ForgeType } from '../../items/constants/ForgeType';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import { RankingModel } from '../../pvp/ranking/RankingModel';
import { TagType } from '../../redpoint/constants/TagType';
import { showRedDot } from '../../redpoint/testing';
import { ActivityKaiFuJiJieType as Race } from '../constants/ActivityKaiFuJiJieType';
import { ActivityKaiFuModel } from './ActivityKaiFuModel';

const reward = [{ type: 0, id: 2, count: 50 }];
let kernel: Kernel;
let model: ActivityKaiFuModel;

beforeEach(() => {
  kernel = startKernel();
  GameServer.serverOpenDay = 1;
  setTables({
    ActivityConfig: {},
    ActivityShowConfig: {},
    ActivityType60Config: {},
    ProgressCrazyBaseConfig: {
      initialorder: [2, 8, 9],
      progressorder: [[2, 9], [8], [10, 11]],
      rechargeorder: [2, 8, 10, 5],
    } as never,
    ProgressCrazyRewardeConfig: { 1: [{ index: 1, type: 2, value: 3, reward }] },
  });
  // Built after the kernel, since its constructor registers handlers for pushes and events. GG and
  // the tests share this one instance.
  model = GG.ActivityKaiFuModel = new ActivityKaiFuModel();
});

const full = S2cProtocol.sc_advanced_info;
const change = S2cProtocol.sc_advanced_update;

// Each row pushes its message onto the same starting state and names just the values it cares
// about. In levels and taken, 1 stands for a reward that was taken.
test.each([
  ['goods that the state does not name keep their counts', full, { shop: [{ id: 7, num: 1 }] }, { shop: [1, 4] }],
  ['so do those that have not changed', change, { shop: [{ id: 7, num: 1 }] }, { shop: [1, 4] }],
  ['an empty list of changes begins anew', change, { shop: [] }, { shop: [0, 0] }],
  ['an empty list in the state does not', full, { shop: [] }, { shop: [3, 4] }],
  ['the state lists the rewards of all races', full, { advancedReward: [{ typ: 2, reward: [1] }] }, { levels: [1, 0] }],
  ['changes those of one', change, { advancedReward: [{ typ: 2, reward: [1] }] }, { levels: [1, 1] }],
  ['the second shop is part of the state', full, { adressShop: [{ id: 1, num: 2 }] }, { second: 2 }],
  ['but not of changes', change, { adressShop: [{ id: 1, num: 2 }] }, { second: 5 }],
  ['0 is a sum that was paid, but none that was spent', full, { dayCharger: 0, dayConsumeYb: 0 }, { day: [0, 90] }],
  ['in changes too', change, { dayCharger: 0, dayConsumeYb: 0 }, { day: [0, 90] }],
  ['claimed rewards are replaced', change, { chargerReward: [2], dayConsumeReward: [] }, { taken: [0, 1, 0] }],
] as const)('%s', (_, message, state, expected) => {
  const shop = [
    { id: 7, num: 3 },
    { id: 8, num: 4 },
  ];
  // A spent sum of 0 falls through the || in _takeDay and leaves 90, while ?? lets a paid sum of 0
  // replace 60.
  const before = { dayCharger: 60, dayConsumeYb: 90, chargerReward: [1], dayConsumeReward: [1] };
  // Race 5 starts with a taken reward, so levels show whether a message about race 2 wiped the
  // others: [1, 0] if it did, [1, 1] if not.
  const advancedReward = [{ typ: 5, reward: [1] }];
  kernel.server.push(full, { ...before, shop, adressShop: [{ id: 1, num: 5 }], advancedReward });
  kernel.server.push(message, state as never);
  const own = model.advancedInfo;
  const now = {
    day: [own.dayChargeValue, own.dayConsumeYb],
    shop: [own.getBuyNum(7), own.getBuyNum(8)],
    second: own.getBuyNumSS(1),
    levels: [own.GetAdvancedReward(2, 1), own.GetAdvancedReward(5, 1)].map(Number),
    taken: [own.GetChargeReward(1), own.GetChargeReward(2), own.GetConsumeReward(1)].map(Number),
  };
  expect(now).toMatchObject(expected);
});

test('after a night without a connection nothing of yesterday counts as done today', () => {
  const own = model.advancedInfo;
  kernel.server.push(full, { dayCharger: 60, dayConsumeYb: 90, chargerReward: [1], dayConsumeReward: [1] });
  // Beginning anew empties advancedInfo. Otherwise the 90 would survive the next push, since a
  // spent sum of 0 is read as unchanged.
  GG.beginAnew();
  kernel.server.push(full, { dayConsumeYb: 0 });
  expect([own.dayChargeValue, own.dayConsumeYb]).toEqual([0, 0]);
  expect([own.GetChargeReward(1), own.GetConsumeReward(1)]).toEqual([false, false]);
});

test('a reward is shown when it is proven, and not after a refusal', () => {
  const shown: unknown[] = [];
  GG.UserTips.showGetRewardTips = (rewards) => void shown.push(rewards);
  const taken = { type: 2, status: [1] };
  model.Send_Crazy(2, 1);
  // A state in which the target is still not taken proves nothing, so no reward is shown yet.
  kernel.server.push(S2cProtocol.sc_kaifuRevelry_targetData, { type: 2, status: [0] });
  expect(shown).toEqual([]);
  // The first push settles the claim; the second brings the same state and must not show the
  // reward again.
  for (let times = 0; times < 2; times++) kernel.server.push(S2cProtocol.sc_kaifuRevelry_targetData, taken);
  expect(shown).toEqual([reward]);
  model.Send_Crazy(2, 1);
  // The refusal ends the claim, so the push after it shows nothing although its status says taken.
  kernel.server.push(S2cProtocol.sc_error_code, { msg: '背包满了' });
  kernel.server.push(S2cProtocol.sc_kaifuRevelry_targetData, taken);
  expect(shown).toHaveLength(1);
});

const { sc_equip_forge, sc_gem_forge, sc_equip_update_data, sc_equip_compInfo } = S2cProtocol;
const strengthened = { forgeType: ForgeType.BOOST, forgeLevel: Array.from({ length: 10 }, () => 1) };

// Each message lifts the player's value for its race from below 1 to at least 1, which is the
// target set in the test.
test.each([
  ['strengthening', Race.QH, sc_equip_forge, strengthened],
  ['gems', Race.Gem, sc_gem_forge, { type: 1, result: gems[0]!.id, sort: 0 }],
  ['better equipment', Race.Equipt, sc_equip_update_data, { equipPos: 0, data: { handle: 1, id: pieceOf(5, 0) } }],
  ['merging pieces', Race.HeCheng, sc_equip_compInfo, { compHeroEquipCnt: 1 }],
])('the dot of a race lights up with its target: %s', (_, type, message, news) => {
  const ProgressCrazyRewardeConfig = { 1: [{ index: 1, type, value: 1, reward }] };
  const game = startActor({ ...sampleTables, ProgressCrazyRewardeConfig });
  GG.ActivityKaiFuModel = new ActivityKaiFuModel();
  const equipsData = Array.from({ length: 10 }, () => ({ item: {} }));
  game.server.push(S2cProtocol.sub_roles, { roleList: { equipsData } });
  const dot = showRedDot(TagType.DailyCompliance);
  game.advance(100);
  expect(dot.visible).toBe(false);
  game.server.push(message, news);
  game.advance(100);
  expect(dot.visible).toBe(true);
});

test('how far the stars have brought the player is asked for on their day, and whenever they change', () => {
  const ProgressCrazyRewardeConfig = { 1: [{ index: 1, type: Race.JiangXingPower, value: 500, reward }] };
  const game = startActor({ ...sampleTables, ProgressCrazyRewardeConfig });
  GG.RankingModel = new RankingModel();
  GG.ActivityKaiFuModel = new ActivityKaiFuModel();
  const dot = showRedDot(TagType.DailyCompliance);
  const news = [MessageDef.GAME_SERVER_UPDATE_DAY, MessageDef.JIANG_XING_INFO_UPDATE] as const;
  const dots = news.map((event, times) => {
    game.bus.dispatch(event);
    game.advance(100);
    // Requests pile up, so the position equals that of the event: each event must cause a request
    // of its own.
    expect(game.server.requests(C2sProtocol.cs_rank_req)[times]).toEqual({ type: RankingModel.RANK_TYPE_TX });
    // 400 falls short of the target of 500. The second round sends exactly 500, which is enough
    // because values are compared with >=.
    game.server.push(S2cProtocol.sc_rank_data, { type: RankingModel.RANK_TYPE_TX, value: 400 + 100 * times });
    game.advance(100);
    return dot.visible;
  });
  expect(dots).toEqual([false, true]);
});

test('after the first days the races take turns', () => {
  // Day 3 still uses initialorder. From day 4 the turn is (day - 4) % 3: day 4 gives 0, day 6
  // gives 2 and day 7 is back at 0. The 5 in rechargeorder is not reached, as the turn wraps at
  // the length of progressorder.
  const races = [3, 4, 6, 7].map((day) => {
    GameServer.serverOpenDay = day;
    return [model.GetAdvancedTypeArr(), model.GetAdvancedReChargeType()];
  });
  expect(races).toEqual([
    [[9], 9],
    [[2, 9], 2],
    [[10, 11], 10],
    [[2, 9], 2],
  ]);
});

test('an activity is told again with new rules; what cannot be read changes nothing', () => {
  const news: unknown[] = [];
  GG.MessageCenter.addListener(MessageDef.ACTIVITY_UPDATE, (id) => void news.push(id), model);
  const tell = (endTime: number, btncfg: string, config: string) => {
    const activity = { baseData: { id: 5, type: 60, startTime: 1, endTime, openState: 1 } };
    const datas = [{ activity, basecfg: { Id: 5, activityType: 60 }, btncfg, config }];
    kernel.server.push(S2cProtocol.sc_activity_init_info, { datas });
    kernel.advance(100);
  };
  tell(100, '{"name":"旧"}', '[{"rechargeid":1}]');
  // splice(0) empties the list while reading it, so each check sees only its own events. The first
  // telling creates the activity, which gives just the event without an id.
  expect([news.splice(0), model.GetActivityDataById(5)?.endTime]).toEqual([[undefined], 100]);
  tell(200, '{"name":"新"}', '[{"rechargeid":2}]');
  expect([news.splice(0), model.GetActivityDataByType(60)?.endTime]).toEqual([[5, undefined], 200]);
  const error = console.error;
  // Keeps what the unreadable texts may log out of the test output; the real function is put back
  // right after the push.
  console.error = () => {};
  tell(200, '{', '{');
  console.error = error;
  expect(GG.Config.ActivityShowConfig[5]?.name).toBe('新');
  expect(model.GetActivityDataById(5)?.GetConfig()).toMatchObject([{ rechargeid: 2 }]);
});

test('of the targets that were reached, one whose bit is missing can be claimed', () => {
  // 14 has bits 1, 2 and 3 set, so all three reached targets were rewarded; 6 lacks bit 3, so the
  // third can be claimed.
  const canClaim = [14, 6].map((draw) => {
    kernel.server.push(S2cProtocol.sc_activity_dabiao_info, { acId: 4, index: 3, draw, rankInfo: [{ name: '阿斗' }] });
    return model.getisCangetDabiao(4);
  });
  expect([canClaim, model.m_rankInfoList.get(4)]).toEqual([[false, true], [{ name: '阿斗', numType: 0 }]]);
});
