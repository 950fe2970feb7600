/*
 * Drives the daily dungeon windows through a test UI: messages are pushed as if from the server,
 * buttons are tapped, and toasts, questions and requests are compared. Each test starts from fresh
 * models and sample tables. The variables ui, actor and asked are shared and set anew before every
 * test.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { sampleTables } from '../../../../sample/build';
import { setTables } from '../../../config/testing';
import { type Question, setDialogs } from '../../../core/registry/dialogs';
import { GG } from '../../../core/registry/GG';
import { C2sProtocol } from '../../../net/ids/c2s';
import { S2cProtocol } from '../../../net/ids/s2c';
import { GeneralShowPanel } from '../../../shared/general/GeneralShowPanel';
import { startUi, type TestUi } from '../../../ui/testing';
import { ExpFbModel } from '../ExpFbModel';
import { offerText } from '../expTries';
import { rewardsOf } from '../huntRewards';
import { MaterialFbModel } from '../MaterialFbModel';
import { WildModel } from '../WildModel';
import { ExpFbPanel } from './experience/ExpFbPanel';
import { offerTry } from './hunt/huntTries';
import { AdvancedFbPanel } from './materials/AdvancedFbPanel';
import { SyqjFbPanel } from './materials/SyqjFbPanel';
import { triesText } from './materials/useDifficulty';

let ui: TestUi;
/**
 * This very object becomes GG.actorModel, so a test that changes a field here changes what the
 * models and windows read.
 */
let actor: { level: number; power: number; vipLv: number; GetNum(): number };
let asked: Question[];
const { cs_material_challenge, cs_material_exp_buy_count, cs_wild_buy_challenge_count } = C2sProtocol;
const tell = (info: object) => ui.server.push(S2cProtocol.sc_material_playerinfo, info);

beforeEach(() => {
  setTables(sampleTables);
  ui = startUi();
  asked = [];
  // Questions are only collected. Nothing counts as confirmed until a test calls onConfirm itself.
  setDialogs({ ask: (question) => void asked.push(question) });
  actor = { level: 20, power: 0, vipLv: 0, GetNum: () => 100 };
  Object.assign(GG, {
    actorModel: actor,
    FuliModel: {},
    RideModel: {},
    UserFb: { IsFighting: () => false },
    UserBag: { GetCount: () => 0 },
  });
  GG.MaterialFbModel = new MaterialFbModel();
  GG.ExpFbModel = new ExpFbModel();
  GG.WildModel = new WildModel();
  // Comes before the power below is worked out, which reads the difficulties from this model.
  GG.MaterialFbModel.InitConfig();
  // Strong enough for the second difficulty, not for the third.
  actor.power = Math.max(...[1, 2001].map((dungeon) => GG.MaterialFbModel.difficultiesOf(dungeon)[1]!.power));
  // Figures need the scene, which this test does not start.
  vi.spyOn(GeneralShowPanel.prototype, 'SetUpdateAvatarId').mockImplementation(() => {});
});

test('the carousel begins with the highest difficulty in reach and ends with the last one', () => {
  tell({ layerlist: [{ fbid: 1, count: 1 }] });
  const panel = ui.manager.open(AdvancedFbPanel)!;
  // Position of the first picture at full scale, which is the one in front.
  const shown = () => panel.carousel.children.findIndex(({ scaleX }) => scaleX === 1);
  ui.advance(600);
  expect([shown(), panel.btnLeft.touchEnabled]).toEqual([1, true]);
  const seen: number[] = [];
  // Ends when the right button takes no more touches. From position 1, six taps lead to 2 up to 7.
  while (panel.btnRight.touchEnabled) {
    ui.stage.tap(panel.btnRight);
    // Lets the movement finish, since the scale is read right after it.
    ui.advance(600);
    seen.push(shown());
  }
  expect(seen).toEqual([2, 3, 4, 5, 6, 7]);
  expect(panel.carousel.numChildren).toBe(9);
});

test('a dungeon for players of a higher level is not chosen', () => {
  const panel = ui.manager.open(AdvancedFbPanel)!;
  ui.stage.pass(300);
  ui.stage.tap(panel.kindList.getElementAt(4)!);
  ui.advance(100);
  // The actor's level is 20 and the fifth dungeon opens at 30, so the selection falls back to the
  // first one and a toast gives the reason.
  expect([panel.kindList.selectedIndex, ui.toasts]).toEqual([0, ['主角达到30级开启']]);
});

test('the tries that are left are told, or who has more of them', () => {
  // Read together, the first three cases show two free uses and three in all at VIP 0: one use
  // leaves a free one, two leave a paid one, three leave none. After that the text names the
  // nearest VIP level with more, until at 12 there is none.
  const cases: [uses: number, vip: number, text: string][] = [
    [1, 0, '今日免费次数：1'],
    [2, 0, '今日剩余次数：1'],
    [3, 0, 'VIP2可再扫荡1次'],
    [9, 5, 'VIP6可再扫荡1次'],
    [9, 12, '当天次数已用完'],
  ];
  for (const [count, vip, text] of cases) {
    actor.vipLv = vip;
    tell({ countlist: [{ fbid: 1, count }] });
    expect(triesText(1)).toBe(text);
  }
});

test('the flood begins where the player can go on; what he is too weak for is refused', () => {
  // The first difficulty is passed and power reaches the second, so the window opens at position 1
  // with a challenge. After two uses the next one costs 20.
  tell({ layerlist: [{ fbid: 2001, count: 1 }], countlist: [{ fbid: 2001, count: 2 }] });
  const panel = ui.manager.open(SyqjFbPanel)!;
  ui.advance(500);
  expect([panel.btnUse.label, panel.price.price]).toEqual(['挑战', 20]);
  ui.stage.tap(panel.difficulties.getElementAt(3)!);
  expect(ui.toasts).toEqual(['战力不足']);
  // The refused tap has not moved the choice. The first difficulty is passed, so the same button
  // now sweeps.
  ui.stage.tap(panel.difficulties.getElementAt(0)!);
  expect(panel.btnUse.label).toBe('扫荡');
  ui.stage.tap(panel.btnUse);
  // The question comes first and no request has gone out yet.
  expect([asked[0]!.text, ui.server.requests(cs_material_challenge)]).toEqual(['是否消耗20元宝扫荡', []]);
  asked[0]!.onConfirm!();
  // The 2 is what FbUse.Sweep sends, and fbindex counts from 1.
  expect(ui.server.requests(cs_material_challenge)).toEqual([{ type: 2, fbid: 2001, fbindex: 1 }]);
});

test('without tries the dungeon for experience sells some, until there are no more', () => {
  tell({ exptotal: 2 });
  const panel = ui.manager.open(ExpFbPanel)!;
  ui.advance(500);
  ui.stage.tap(panel.Tz);
  asked[0]!.onConfirm!();
  tell({ exptotal: 3, expbuycnt: 1 });
  // Confirms the same old question again after the server has counted the purchase. Only one
  // request is expected, so the limit has to be checked on confirming, not just on asking.
  asked[0]!.onConfirm!();
  expect(ui.toasts).toEqual(['挑战次数不足', '购买次数已达上限']);
  expect(ui.server.requests(cs_material_exp_buy_count)).toHaveLength(1);
  const lines = (vip: number) => {
    actor.vipLv = vip;
    return offerText().split('\n').length;
  };
  expect([lines(0), lines(12)]).toEqual([3, 2]);
});

test('no ingots are spent on tries of the hunt that the player has already', () => {
  const buy = (leftcount: number, buycount: number) => {
    ui.server.push(S2cProtocol.sc_wild_update_count, { leftcount, buycount });
    offerTry();
    // Takes the newest question, as every call of buy adds one.
    asked.at(-1)!.onConfirm!();
    return ui.server.requests(cs_wild_buy_challenge_count).length;
  };
  // The two refusals come first and must leave the count at 0: ten tries are already full, and
  // five purchases are the limit. With 3 tries and 4 purchases one request goes out.
  expect([buy(10, 0), buy(3, 5), buy(3, 4)]).toEqual([0, 0, 1]);
  expect(ui.toasts).toEqual(['挑战次数已达上限', '购买次数已达上限']);
});

test('better opponents guard more, also where no factor is told', () => {
  // Replaces the sample tables with levels that have no factor and a base reward of 3. Grades 1
  // and 2 stay at 3, and grade 3 gives 4.
  setTables({ WildLevelConfig: { 1: {}, 2: {}, 3: {} }, WildRewardConfig: { 20: { reward: [{ id: 1, count: 3 }] } } });
  expect([1, 2, 3].map((grade) => rewardsOf(grade)[0]!.count)).toEqual([3, 3, 4]);
});
