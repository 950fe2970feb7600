/*
 * Drives the real boss page against a test server. Each test pushes server messages into a fresh
 * `GangModel`, taps controls and then compares what the page shows, which toasts appeared and
 * which requests went out. Questions to the player land in `asked` instead of a dialog, so a test
 * confirms one by calling its `onConfirm`. The setup leaves the guild at chapter 3 with the window
 * open, and the tests start from there.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { sampleTables } from '../../../sample/allTables';
import { setTables } from '../../config/testing';
import { type Question, setDialogs } from '../../core/registry/dialogs';
import { GG } from '../../core/registry/GG';
import { GameServer } from '../../core/time/GameServer';
import type { Component } from '../../engine/ui/Component';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import { GeneralShowPanel } from '../../shared/general/GeneralShowPanel';
import { startUi, type TestUi } from '../../ui/testing';
import { GangModel } from '../GangModel';
import { ChiefOrders } from './ChiefOrders';
import { GangBossMainPanel } from './ui/GangBossMainPanel';
import type { GangBossPanel } from './ui/GangBossPanel';

const { sc_guild_new_boss_base_info, sc_guild_new_boss_one_boss, sc_guild_new_boss_update_count } = S2cProtocol;
const { cs_guild_new_boss_buy_count, cs_guild_new_boss_sweep, cs_guild_new_boss_get_info, cs_guild_new_boss_send_msg } =
  C2sProtocol;

let ui: TestUi;
let page: GangBossPanel;
let asked: Question[];
/**
 * `GetNum` reads this variable at each call, so a test changes what the player owns by assigning
 * to it.
 */
let ingots: number;

/**
 * Time has to pass after the message before the page is read, since it redraws while the clock
 * runs.
 */
const tell: TestUi['server']['push'] = (id, body) => {
  ui.server.push(id, body);
  ui.advance(100);
};
const tap = (control: Component) => {
  ui.stage.tap(control);
  ui.advance(100);
};

beforeEach(() => {
  setTables(sampleTables);
  ui = startUi();
  [asked, ingots] = [[], 1000];
  setDialogs({ ask: (question) => void asked.push(question) });
  Object.assign(GG, {
    actorModel: { actorID: 7, GetNum: () => ingots },
    UserFb: { IsFighting: () => false },
    GangModel: new GangModel(),
    FuliModel: {},
  });
  // Figures need the scene, which this test does not start.
  vi.spyOn(GeneralShowPanel.prototype, 'SetUpdateAvatarId').mockImplementation(() => {});
  // Comes before the window opens, so that the page turns to chapter 3, which is row 2, at once.
  ui.server.push(sc_guild_new_boss_base_info, { curboss: 3 });
  const window = ui.manager.open(GangBossMainPanel)!;
  ui.advance(300);
  page = window.commonWindowBg.GetCurViewStackElement() as GangBossPanel;
});

const chapters = () => page.BossList.rows as unknown as Component[];

test('the guild fights one boss after the other: those who fell can be looked at, the others wait', () => {
  const shown = () => [page.BossList.selectedIndex, page.killed.visible, page.goBtn.enabled, page.adHPBar.value];
  // No life has been told for boss 3 yet, so the bar stands at its full 10,000.
  expect(shown()).toEqual([2, false, true, 10_000]);
  // Row 3 is chapter 4, one beyond the present one: the tap gives a toast and the selection stays
  // on row 2.
  tap(chapters()[3]!);
  expect([shown()[0], ui.toasts]).toEqual([2, ['通关上一章开启']]);
  page.BossList.scrollH = 0;
  ui.advance(100);
  tap(chapters()[1]!);
  // One request comes from opening the page and one from the tap on chapter 2; the locked chapter
  // caused none.
  expect([shown().slice(0, 3), ui.server.requests(cs_guild_new_boss_get_info)]).toEqual([
    [1, true, false],
    [{ bossid: 3 }, { bossid: 2 }],
  ]);
  // A buff that somebody buys leaves him there, the next chapter does not.
  tell(sc_guild_new_boss_base_info, { curboss: 3, buffcnt: 1 });
  expect(shown()[0]).toBe(1);
  tell(sc_guild_new_boss_base_info, { curboss: 4 });
  // A life of 0 falls back to the full bar.
  tell(sc_guild_new_boss_one_boss, { bossid: 4, hpperc: 0 });
  // The boss of the present chapter is never marked as dead.
  expect(shown()).toEqual([3, false, true, 10_000]);
  // After the last one the page begins anew.
  tell(sc_guild_new_boss_base_info, { curboss: 21 });
  // `curboss` 21 gives place 20, which has no row in the sample table, so row 0 is shown, and as a
  // won chapter.
  expect(shown().slice(0, 3)).toEqual([0, true, false]);
});

test('a fight that could not be bought is not settled, and none is told of', () => {
  // No fight is left, so a tap on `sdBtn` offers a purchase with the sweep. The button is enabled
  // because the last damage is above 0 and belongs to boss 3, the chapter shown.
  const counts = { leftcnt: 0, buycnt: 0, damageboss: 3, damageval: 123_456 };
  tell(sc_guild_new_boss_update_count, counts);
  tap(page.sdBtn);
  expect(asked[0]!.text).toContain('购买|C:0x0fc06&T:1次|挑战次数\n（按照上次的伤害量|C:0x0fc06&T:12.3万|进行结算）');
  // Ten ingots are too few, so confirming sends no purchase.
  ingots = 10;
  asked[0]!.onConfirm!();
  expect(ui.server.requests(cs_guild_new_boss_buy_count)).toHaveLength(0);
  ingots = 1000;
  // Now the request goes out and the count of 0 is remembered. The next message still says 0, so
  // neither the toast nor the sweep may come.
  asked[0]!.onConfirm!();
  // Other news come first.
  tell(sc_guild_new_boss_update_count, counts);
  const outcome = () => [ui.toasts.includes('挑战次数+1'), ui.server.requests(cs_guild_new_boss_sweep)];
  expect(outcome()).toEqual([false, []]);
  // The count rises from 0 to 1, which confirms the purchase and sets off the sweep.
  tell(sc_guild_new_boss_update_count, { ...counts, leftcnt: 1, buycnt: 1 });
  expect(outcome()).toEqual([true, [{ bossid: 3 }]]);
  // Without fights left the buttons are grey, but a tap still explains why.
  tell(sc_guild_new_boss_update_count, { ...counts, buycnt: 5 });
  ui.toasts.length = 0;
  for (const button of [page.goBtn, page.sdBtn]) tap(button);
  expect([page.goBtn.filters?.length, ui.toasts]).toEqual([1, ['挑战次数不足', '挑战次数不足']]);
});

test('nobody is called to a boss who has fallen by the time his leader confirms', () => {
  new ChiefOrders().call(3, '华雄');
  tell(sc_guild_new_boss_base_info, { curboss: 4 });
  // Chapter 3 is behind the guild by now, so the confirmation ends in one toast and no request.
  asked[0]!.onConfirm!();
  expect([ui.server.requests(cs_guild_new_boss_send_msg), ui.toasts.length]).toEqual([[], 1]);
});

test('the buff runs out while it is looked at', () => {
  // The time is in seconds: the buff has 3 left, and the 5000 milliseconds below outlast it.
  tell(sc_guild_new_boss_base_info, { curboss: 3, buffcnt: 2, bufftime: GameServer.serverTime + 3 });
  expect([page.SkillDes.text.slice(0, 12), page.Act.visible]).toEqual(['全联盟成员攻击力+40%', false]);
  ui.advance(5000);
  expect([page.SkillDes.text, page.Act.visible, GG.GangModel.buffCnt]).toEqual(['全联盟成员攻击力+0%', true, 0]);
});
