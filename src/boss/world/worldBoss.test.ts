/*
 * Plays the world boss through a test screen and a test server: messages are pushed in, buttons
 * are tapped, and the toasts, requests and open windows are compared. The setup puts new models
 * into GG before each test, and the tests then change the actor, the tables or the server day as
 * they need. Screen time moves only when a test passes it on, so countdowns and list rows can be
 * checked at known moments.
 */
import { beforeEach, expect, test } from 'vitest';
import { sampleTables } from '../../../sample/build';
import { setTables } from '../../config/testing';
import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { GameServer } from '../../core/time/GameServer';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import { registerWindowClass } from '../../ui/framework/windowClasses';
import { startUi, type TestUi } from '../../ui/testing';
import { BossModel } from '../BossModel';
import { ComRebirthPanel } from '../ui/inMap/ComRebirthPanel';
import { BoPvPModel, WorldBossPhase } from './BoPvPModel';
import type { PvPItems } from './ui/PvPItems';
import { WorldBoPvPPanel } from './ui/WorldBoPvPPanel';
import { WorldBossRankBg } from './ui/WorldBossRankBg';
import type { WorldBossRankRewardItem } from './ui/WorldBossRankRewardItem';
import type { WorldBossRankRewardPanel } from './ui/WorldBossRankRewardPanel';

const ingots = 2;
/**
 * A protectTime of -99 lies far enough back that this player can be challenged at once.
 */
const box = { dbid: 1, name: '吕绮玲', guildname: '', boxNum: 6, protectTime: -99 };
let ui: TestUi;
/**
 * GetNum reads this at each call, so a test can make the player richer while a panel is open.
 */
let owned = 0;

beforeEach(() => {
  setTables(sampleTables);
  ui = startUi();
  const actorModel = { actorID: 7, name: '刘备', guildName: '桃园', GetNum: () => owned };
  Object.assign(GG, { actorModel, UserBag: { GetCount: () => 0 } });
  GG.BossModel = new BossModel();
  GG.BossModel.InitConfig();
  GG.BoPvPModel = new BoPvPModel();
});

test('the phase follows the server, and the boss stands on his map in the first one only', () => {
  const { sc_world_boss_status } = S2cProtocol;
  // The end times 100, 200 and 300 differ, so a time left over from the phase before would show.
  const phases = [WorldBossPhase.Boss, WorldBossPhase.Boxes, WorldBossPhase.Over].map((status) => {
    ui.server.push(sc_world_boss_status, { status, overTime: 100 * status });
    return [GG.BoPvPModel.Time, GG.BoPvPModel.ShowWorldBoss()];
  });
  expect(phases).toEqual([
    [100, true],
    [200, false],
    [300, false],
  ]);
});

/**
 * The list is pushed before the panel opens, and time has to pass before the rows are read.
 */
function openBoxes(...list: object[]): PvPItems[] {
  ui.server.push(S2cProtocol.sc_world_boss_challenge_list, { list, guildlist: [{ guildname: '江东', boxNum: 6 }] });
  registerWindowClass('WorldBoPvPPanel', WorldBoPvPPanel);
  const panel = ui.manager.open('WorldBoPvPPanel')!;
  ui.stage.pass(100);
  return panel.PlayerList.rows as PvPItems[];
}

test('boxes are taken from others, not from friends, nor from whoever has just lost one', () => {
  // Id 7 is the actor himself, and id 8 shares his guild 桃园; neither row may offer a fight.
  const own = { ...box, dbid: 7, name: '刘备', guildname: '桃园' };
  const friend = { ...box, dbid: 8, name: '张飞', guildname: '桃园' };
  // Lost 18 seconds ago, with 12 left in the toast below: the protection lasts 30 seconds.
  const robbed = { ...box, dbid: 9, protectTime: GameServer.serverTime - 18 };
  const rows = openBoxes(own, friend, robbed, box);
  expect(rows.map(({ Fight }) => Fight.visible)).toEqual([false, false, true, true]);
  const asked = () => ui.server.requests(C2sProtocol.cs_world_boss_box_challenge);
  // The protected row keeps its button, but a tap brings only the toast and sends no request.
  ui.stage.tap(rows[2]!.Fight);
  expect([ui.toasts, asked()]).toEqual([['保护中12秒后可挑战该玩家'], []]);
  expect(rows.map(({ Fight }) => Fight.filters?.length ?? 0)).toEqual([0, 0, 1, 0]);
  ui.stage.tap(rows[3]!.Fight);
  // The request carries the row's position counted from 0, so the fourth row sends rank 3, and the
  // panel closes.
  expect([asked(), ui.manager.isShow(WorldBoPvPPanel)]).toEqual([[{ dbid: 1, rank: 3 }], false]);
});

test('whoever has all the boxes that he can have is warned, and fights all the same', () => {
  // Two without a guild are no friends.
  Object.assign(GG.actorModel, { guildName: '' });
  // With 10 boxes the player is at the limit. Both guild names are empty here, and equal empty
  // names must not count as one guild.
  const [, row] = openBoxes({ ...box, dbid: 7, boxNum: 10 }, box);
  expect(row!.Fight.visible).toBe(true);
  ui.stage.tap(row!.Fight);
  expect(ui.toasts[0]).toBe('宝箱已达上限，本次挑战不会获得宝箱');
  expect(ui.server.requests(C2sProtocol.cs_world_boss_box_challenge)).toHaveLength(1);
});

test('the fallen waits, or pays what he has', () => {
  const calls: string[] = [];
  const cost = { type: 0, id: ingots, count: 50 };
  const open = (seconds: number) => {
    const note = (call: string) => () => void calls.push(call);
    const panel = ui.manager.open(ComRebirthPanel, seconds, cost, note('revive'), note('quit'), {})!;
    ui.advance(50);
    return panel;
  };
  // The end of the countdown is noticed through this message; the quit callback is not called on
  // the way.
  GG.MessageCenter.addListener(MessageDef.GANG_UPDATA_GANG_BOSS_INFO, () => void calls.push('over'), {});
  const panel = open(3);
  // Each text is read before its second passes, at about 50, 1050 and 2050 ms, which gives 3, 2
  // and 1. The further 100 ms carry the panel past its end.
  const seen = [0, 1, 2].map(() => {
    const { text } = panel.lbTime;
    ui.advance(1000);
    return text;
  });
  ui.advance(100);
  expect([seen, calls, ui.manager.isShow(ComRebirthPanel)]).toEqual([['3', '2', '1'], ['over'], false]);

  // Zero seconds does not close the panel at once: it starts from 10.
  const again = open(0);
  expect(again.lbTime.text).toBe('10');
  // The player owns 0 of the 50 ingots, so the tap neither revives him nor closes the panel. With
  // exactly 50 the same button does both.
  ui.stage.tap(again.btnRebirth);
  expect([calls, ui.manager.isShow(ComRebirthPanel)]).toEqual([['over'], true]);
  owned = 50;
  ui.stage.tap(again.btnRebirth);
  expect([calls, ui.manager.isShow(ComRebirthPanel)]).toEqual([['over', 'revive'], false]);
});

// The groups end on days 3, 7 and 30: day 5 falls to 7, day 8 to 30, and day 31 is past them all,
// so the list is empty.
test.each([
  [5, [['参与奖励', 7]]],
  [8, [['参与奖励', 30]]],
  [31, []],
])('on day %i of the server the places are worth what the table says for that time', (day, expected) => {
  // The count repeats the key of the group, which shows which group was chosen.
  const row = (count: number) => ({ id: 11, rank: 999_999, showitem: [{ type: 0, id: ingots, count }] });
  setTables({ ...sampleTables, GlobalRankRewardConfig: { 3: { 1: row(3) }, 7: { 1: row(7) }, 30: { 1: row(30) } } });
  Object.assign(GameServer, { serverOpenDay: day });
  // The 1 opens the second page, the rewards, which is why the page can be cast below.
  const window = ui.manager.open(WorldBossRankBg, 1)!;
  ui.advance(100);
  const page = window.commonDialog.GetCurViewStackElement() as WorldBossRankRewardPanel;
  const rows = page.list.rows as WorldBossRankRewardItem[];
  expect(rows.map(({ lbPlaces, data }) => [lbPlaces.text, data.showitem[0]!.count])).toEqual(expected);
});
