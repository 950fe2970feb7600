/*
 * Runs the general windows against sample tables: messages are pushed from a test server, controls
 * are tapped on a test stage, and the tests look at texts, buttons, toasts and sent requests.
 * beforeEach replaces ui and model, so no test sees the state of another. own says which generals
 * the player has, and open and tap let the stage pass 300 afterwards, so that delayed drawing is
 * done. A bare push needs its own pass before anything is expected.
 */
import { beforeEach, expect, it, test, vi } from 'vitest';
import { sampleTables } from '../../../sample/build';
import { idOfGeneral, kinds } from '../../../sample/generals/list';
import { setTables } from '../../config/testing';
import { GG } from '../../core/registry/GG';
import { SiShuiGuanModel } from '../../fb/pass/SiShuiGuanModel';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { GeneralShowPanel } from '../../shared/general/GeneralShowPanel';
import { registerWindowClass } from '../../ui/framework/windowClasses';
import type { WindowArgs, WindowName, WindowOf } from '../../ui/framework/windows';
import { startUi, type TestUi } from '../../ui/testing';
import { GeneralModel } from '../GeneralModel';
import type { GeneralHeadItem } from './heads/GeneralHeadItem';
import { GeneralHandbookDetailPanel } from './info/GeneralHandbookDetailPanel';
import type { GeneralMainInfoPanel } from './info/GeneralMainInfoPanel';
import { GeneralMainInfoWin } from './info/GeneralMainInfoWin';
import type { GeneralHandbookPanel } from './main/GeneralHandbookPanel';
import { GeneralListAddItemPanel } from './main/GeneralListAddItemPanel';
import type { GeneralMainListPanel } from './main/GeneralMainListPanel';
import { GeneralMainWin } from './main/GeneralMainWin';

/**
 * Camp numbers that also serve as tab indexes; Wei is used for both in the handbook test.
 */
const [Shu, Wei] = [1, 3];
let ui: TestUi;
let model: GeneralModel;

beforeEach(() => {
  ui = startUi();
  // This test has no main screen that windows could cover.
  ui.manager.mViewImpl = undefined;
  // Tables and the other models are in place before GeneralModel is built and InitConfig runs, so
  // both can read them.
  setTables(sampleTables);
  const gems = { getGeneralGemPower: () => 0, isGeneralGemRedPoint: () => false };
  // The objects hold just a few members with fixed answers: an empty bag, no gem power, and plenty
  // of what GetNum counts, which the sale of room needs.
  Object.assign(GG, {
    actorModel: { level: 80, GetNum: (id: number) => (id === 2 ? 500 : 1e6) },
    UserBag: { AddListenerItem() {}, GetCount: () => 0, getItemListConcat: () => [] },
    MagicWeaponModel: { getGeneralIdLv: () => [], IsRed: () => false },
    genGemModel: gems,
    HeroTreasureModel: {},
    FuliModel: {},
    ShopManage: { generalShopDataList: [] },
    JianMenGuanModel: { chooseList: [] },
    SiShuiGuanModel: new SiShuiGuanModel(),
  });
  // Tests and windows must share one instance, so the model goes into GG as well as into the
  // variable.
  model = GG.GeneralModel = new GeneralModel();
  for (const system of GG.AllModule) system.InitConfig();
  // Figures need the scene, which this test does not start.
  vi.spyOn(GeneralShowPanel.prototype, 'GetView').mockReturnValue({ loadAvatar() {} } as never);
  // The class name is the key, so it has to equal the name that open is called with.
  for (const window of [GeneralMainWin, GeneralMainInfoWin, GeneralHandbookDetailPanel, GeneralListAddItemPanel]) {
    registerWindowClass(window.name, window);
  }
});

/**
 * outbound takes the instance ids of the generals who are placed in the line-up.
 */
const own = (list: Sproto['pet_info'][], outbound: number[] = []) =>
  ui.server.push(S2cProtocol.sc_pet_init, { list, outbound, fatelist: [], petMaxCount: 300 });
/**
 * The level of 1 is more than a filler: the test about starting anew relies on it.
 */
const general = (dbid: number, name: string, level = 1) => ({ dbid, petid: idOfGeneral(name), level, star: 4 });

/**
 * The result can be undefined in spite of its type, when a window refuses to open; the test with
 * no generals expects just that.
 */
function open<Name extends WindowName>(name: Name, ...args: WindowArgs<Name>): WindowOf<Name> {
  const window = ui.manager.open(name, ...args)!;
  ui.stage.pass(300);
  return window;
}
/**
 * The type is taken on trust: the caller names the page that he expects on the current tab.
 */
const pageOf = <T>(window: GeneralMainWin | GeneralMainInfoWin) =>
  window.commonWindowBg.GetCurViewStackElement() as unknown as T;
const tap = (control: Parameters<TestUi['stage']['tap']>[0]) => {
  ui.stage.tap(control);
  ui.stage.pass(300);
};

it('of 300 generals one card is drawn again when one has changed', () => {
  // 60 kinds repeat over 300 generals. Instance 7 stands at index 6 and has kinds[6], and so has
  // instance 67 at index 66, so a redraw by kind instead of by instance would show up as extra
  // calls.
  own(
    Array.from({ length: 300 }, (_, at) => ({ dbid: at + 1, petid: kinds[at % 60]!.id, level: 20, star: 4 })),
    [7],
  );
  const list = pageOf<GeneralMainListPanel>(open('GeneralMainWin'));
  // The spies are set after the first drawing, so they count only what the update causes: one
  // call, with level 30 instead of 20.
  const drawn = vi.fn();
  for (const card of list.list.rows as GeneralHeadItem[]) vi.spyOn(card.head, 'ShowKind').mockImplementation(drawn);
  ui.server.push(S2cProtocol.sc_pet_update, { petinfo: general(7, kinds[6]!.name, 30) });
  ui.stage.pass(300);
  expect(drawn.mock.calls).toEqual([[kinds[6]!.id, 4, 30, model.GetActPetInfo(7)]]);
});

it('the arrows lead through the camp that was chosen in the list', () => {
  // Two of the four belong to the chosen camp. The other two are owned as well, so arrows that ran
  // through the whole list would reach them.
  own([general(1, '张辽'), general(2, '赵云'), general(3, '关羽'), general(4, '曹操')], [2]);
  const list = pageOf<GeneralMainListPanel>(open('GeneralMainWin'));
  tap(list.tabBar.getElementAt(Shu)!);
  tap(list.list.getElementAt(0)!);
  const window = ui.manager.getView('GeneralMainInfoWin')!;
  const { profile } = pageOf<GeneralMainInfoPanel>(window);
  const seen = [profile.title.labName.text];
  const canGo = () => [profile.btnLeft.touchEnabled, profile.btnRight.touchEnabled];
  // The first of two has nobody to his left; after one step to the right the last one has nobody
  // to his right.
  expect(canGo()).toEqual([false, true]);
  tap(profile.btnRight);
  seen.push(profile.title.labName.text);
  expect([seen, canGo()]).toEqual([
    ['赵云', '关羽'],
    [true, false],
  ]);
  // Opened again for another general, the window shows that one.
  const next = open('GeneralMainInfoWin', 0, model.GetActPetInfo(4));
  expect(pageOf<GeneralMainInfoPanel>(next).profile.title.labName.text).toBe('曹操');
  // When the general on show is no longer owned, the window has to close by itself.
  ui.server.push(S2cProtocol.sc_pet_hero_remove, { heroIdList: [4] });
  ui.stage.pass(300);
  expect(ui.manager.isShow('GeneralMainInfoWin')).toBe(false);
});

// Each case leaves one reason only: at level 9 it is the place in the line-up, and outside the
// line-up it is level 1.
test.each([
  ['已上阵武将不能重置', general(1, '赵云', 9), [1]],
  ['1级的武将不需要重置', general(1, '赵云'), []],
])('a general does not start anew: %s', (reason, one, line) => {
  own([one], line);
  tap(pageOf<GeneralMainInfoPanel>(open('GeneralMainInfoWin')).btnReset);
  expect(ui.toasts).toEqual([reason]);
});

it('nobody is to be seen who is not owned', () => {
  own([]);
  // The array is evaluated from left to right, so the toasts are read after the attempt to open.
  expect([open('GeneralMainInfoWin'), ui.toasts]).toEqual([undefined, ['请先激活武将']]);
});

it('the handbook lists whom a camp has by quality, and gives what the first of a kind brings', () => {
  const [zhao, guan, cao] = ['赵云', '关羽', '曹操'].map(idOfGeneral) as [number, number, number];
  const window = open('GeneralMainWin', 1);
  const page = pageOf<GeneralHandbookPanel>(window);
  expect([page.currentState, page.btnAll.visible]).toEqual(['normal', false]);
  // Only the second general has his reward already, so the button for all must ask for the first
  // and the third, in this order.
  const rewards = [zhao, guan, cao].map((id) => ({ id, reward: id === guan }));
  ui.server.push(S2cProtocol.sc_pet_active_rewards, { rewards });
  ui.stage.pass(300);
  tap(page.btnAll);
  expect(ui.server.requests(C2sProtocol.cs_pet_get_active_reward)).toEqual([{ id: zhao }, { id: cao }]);

  tap(page.tabBar.getElementAt(Wei)!);
  const rows = page.list.dataProvider!;
  const shown = Array.from({ length: rows.length }, (_, at) => rows.getItemAt(at));
  // Rows carry a title or cells. The empty array drops rows without the one asked for, so this
  // counts headings alone.
  expect(shown.flatMap((row) => row.title ?? [])).toHaveLength(4);
  expect(shown.flatMap((row) => row.cells ?? []).every(({ data }) => data.GetCamp() === Wei)).toBe(true);

  const detail = open('GeneralHandbookDetailPanel', model.GetGeneralHandbookInfo(cao));
  expect(detail.labReward.text).toBe('点击领取');
  tap(detail.gpReward);
  // Requests add up over the test: two came from the button for all, and this tap adds the third.
  expect(ui.server.requests(C2sProtocol.cs_pet_get_active_reward)).toHaveLength(3);
  ui.server.push(S2cProtocol.sc_pet_active_rewards, { rewards: [{ id: cao, reward: true }] });
  ui.stage.pass(300);
  expect(detail.labReward.text).toBe('已领取');
  // His reward was asked for above but never confirmed by the server, so it still counts as open.
  const next = open('GeneralHandbookDetailPanel', model.GetGeneralHandbookInfo(zhao));
  expect(next.labReward.text).toBe('点击领取');
});

it('room for more generals is sold by rows, to whom can pay', () => {
  const { rowSize = 0, costSize } = GG.Config.petbaseConfig!;
  const price = costSize![0]!.count;
  const dialog = open('GeneralListAddItemPanel');
  const shown = () => [dialog.lbCount.text, dialog.price.price].map(Number);
  // One row is the least that can be bought, so a tap on less changes nothing.
  tap(dialog.btnLess);
  expect(shown()).toEqual([rowSize, price]);
  tap(dialog.btnMore);
  expect(shown()).toEqual([2 * rowSize, 2 * price]);
  tap(dialog.btnY);
  // The request counts rows, not places: 2, although the label shows twice rowSize.
  expect(ui.server.requests(C2sProtocol.cs_pet_hero_add_bag)).toEqual([{ count: 2 }]);
});
