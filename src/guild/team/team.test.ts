/*
 * Tests the team windows of the guild through a test UI with a simulated server. Before each test
 * the tables, the UI and the three team models are built anew, so no team or count is carried
 * over. The tests push or answer messages, advance the clock so that changes reach the windows,
 * then compare texts, visibility and the requests that were sent.
 */
import { beforeEach, expect, it } from 'vitest';
import { sampleTables } from '../../../sample/build';
import { GuildFubenConfig } from '../../../sample/tables/guildTeams';
import { FightType } from '../../battle/constants/FightType';
import { setTables } from '../../config/testing';
import { noteChange } from '../../core/events/reads';
import { GG } from '../../core/registry/GG';
import type { Component } from '../../engine/ui/Component';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import { CrossBattleTeamModel } from '../../pvp/team/CrossBattleTeamModel';
import { GuildTeamModel } from '../../pvp/team/GuildTeamModel';
import type { TeamItemCom } from '../../pvp/ui/team/TeamItemCom';
import { TagType } from '../../redpoint/constants/TagType';
import { showRedDot } from '../../redpoint/testing';
import { startUi, type TestUi } from '../../ui/testing';
import { GangMineTeamModel } from './GangMineTeamModel';
import { CrossBattleTeamPanel } from './ui/CrossBattleTeamPanel';
import { GangFuBenPanel } from './ui/GangFuBenPanel';
import { GangMineMyTeamPanel } from './ui/GangMineMyTeamPanel';
import type { GangMineTeamRoleItem } from './ui/GangMineTeamRoleItem';

let ui: TestUi;
const [me, friend] = [7, 9];
const { cs_guild_dungeon_info, cs_team_condition, cs_team_kick, cs_team_leave } = C2sProtocol;

beforeEach(() => {
  // The guild level that each dungeon needs. The guild below has level 3, so dungeons 1 and 2 are
  // open and 3 is locked.
  const needs = { 1: 1, 2: 3, 3: 5 };
  const dungeons = Object.entries(needs).map(([id, needlv]) => {
    // All dungeons are copies of the first sample row with their own id, needed level and title,
    // which keeps the expected texts independent of the sample.
    return [id, { ...GuildFubenConfig[1], id: Number(id), bossid: 0, needlv, uititle: `第${id}关` }];
  });
  setTables({ ...sampleTables, GuildFubenConfig: Object.fromEntries(dungeons) });
  ui = startUi();
  // This test has no main screen that windows could cover.
  ui.manager.mViewImpl = undefined;
  // The guild has a level but an empty name, and the dungeon window takes the empty name for
  // having no guild.
  Object.assign(GG, {
    actorModel: { actorID: me },
    GangModel: { myGangInfo: { mLevel: 3, mGangName: '' } },
    UserFb: { IsFighting: () => false },
  });
  GG.GuildTeamModel = new GuildTeamModel();
  GG.GangMineTeamModel = new GangMineTeamModel();
  GG.CrossBattleTeamModel = new CrossBattleTeamModel();
});

/**
 * The contents of the requests sent under this id, in the order of sending.
 */
const sent = (id: number) => ui.server.sent.filter((request) => request.id === id).map(({ record }) => record);

/**
 * Puts the player and his friend into a team as the server would. The leaderid decides which of
 * them leads, and the advance gives open windows time to follow.
 */
function join(raidtype: FightType, leaderid: number, needpower = 500): void {
  const members = [me, friend].map((dbid) => ({ dbid, name: String(dbid) }));
  ui.server.push(S2cProtocol.sc_team_info, { raidtype, level: 1, leaderid, needpower, members });
  ui.advance(100);
}

it('begins with the last dungeon that the guild has opened, and says what the next one waits for', () => {
  const dot = showRedDot(TagType.GangFb);
  const window = ui.manager.open(GangFuBenPanel)!;
  // Nothing has been answered yet, so no rewarded run is offered. The second dungeon is shown
  // because the third needs level 5.
  expect([window.fbName.text, window.remainTime.text, ui.toasts]).toEqual([
    '第2关',
    '剩余收益次数:0/2',
    ['请先加入联盟'],
  ]);
  // The name is written straight into the guild's info, so the change has to be announced by hand.
  GG.GangModel.myGangInfo.mGangName = '桃园';
  noteChange(GG.GangModel);
  // The profitCount of a reply counts runs already used: 1 of 2 leaves 1.
  ui.server.reply(cs_guild_dungeon_info, { profitCount: 1, firstReach: [1] });
  ui.advance(100);
  expect([window.remainTime.text, dot.visible]).toEqual(['剩余收益次数:1/2', true]);
  // Dungeon 1 has been cleared before, so its first clear is gone. IsNotEnter gives the reason for
  // a lock, and an empty text means open.
  expect([1, 2, 3].map((id) => [GG.GuildTeamModel.IsFirst(id), GG.GuildTeamModel.IsNotEnter(id)])).toEqual([
    [false, ''],
    [true, ''],
    [true, '联盟5级开启'],
  ]);
  GG.GuildTeamModel.SendGetInfos();
  // Three used runs exceed the limit of two, and the rest stays at 0 instead of going negative.
  // The missing firstReach replaces the earlier list, so dungeon 1 offers its first reward again.
  ui.server.reply(cs_guild_dungeon_info, { profitCount: 3 });
  ui.advance(100);
  expect([window.remainTime.text, dot.visible]).toEqual(['剩余收益次数:0/2', false]);
  const ofFirstLevel = window.teamCheckItemView.checkpointList.getElementAt(0) as TeamItemCom;
  expect(ofFirstLevel.caption.text).toBe('首通奖励');
  GG.GuildTeamModel.SendGetInfos();
  ui.server.reply(cs_guild_dungeon_info, { profitCount: 3, firstReach: [1] });
  ui.advance(100);
  expect(ofFirstLevel.caption.text).toBe('通关奖励');
  // A new day gives back both runs without another reply from the server.
  GG.OnDayTimer();
  ui.advance(100);
  expect([window.remainTime.text, dot.visible]).toEqual(['剩余收益次数:2/2', true]);
  ui.manager.open(GangFuBenPanel, 3);
  expect([window.noneInfoLabel.text, window.teamBaseMemberView.visible]).toEqual(['联盟5级开启', false]);

  // What is locked cannot be chosen; what was chosen is there again the next time.
  const { checkpointList: levels } = window.teamCheckItemView;
  const shown = () => [levels.selectedIndex, window.fbName.text];
  ui.manager.open(GangFuBenPanel, 2);
  ui.advance(100);
  // Position 2 is locked, so the tap leaves dungeon 2 selected; position 0 is open and switches to
  // dungeon 1.
  for (const position of [2, 0]) {
    ui.stage.tap(levels.getElementAt(position) as Component);
    expect(shown()).toEqual(position ? [1, '第2关'] : [0, '第1关']);
  }
  ui.manager.open(GangFuBenPanel);
  expect(shown()).toEqual([0, '第1关']);
  // A room stays with the level for which it fights.
  join(FightType.GuildFb, me);
  ui.stage.tap(levels.getElementAt(1) as Component);
  expect([shown(), ui.toasts.at(-1)]).toEqual([[0, '第1关'], '已在队伍中，退出房间后可更换关卡']);
});

it('only the leader of a team sets its conditions and sends others away; without a team its window closes', () => {
  join(FightType.AnimalFb, friend);
  const window = ui.manager.open(GangMineMyTeamPanel)!;
  // Whether the kick button shows in each row, in the order of the members: the player, then his
  // friend.
  const kicks = () => window.roles.rows.map((row) => (row as GangMineTeamRoleItem).kickBtn.visible);
  const setTo = (power: string) => {
    window.tpower.text = power;
    ui.stage.tap(window.setUpBtn);
  };
  ui.advance(100);
  // The friend leads, so the typed 900 is put back to 500 and no request goes out.
  setTo('900');
  expect([window.tpower.text, ui.toasts, kicks(), sent(cs_team_condition)]).toEqual([
    '500',
    ['您不是队长没有权限操作'],
    [false, false],
    [],
  ]);
  join(FightType.AnimalFb, me);
  setTo('900');
  // An emptied field is sent as 0, which is the second condition expected below.
  setTo('');
  ui.stage.tap((window.roles.rows[1] as GangMineTeamRoleItem).kickBtn);
  expect([kicks(), sent(cs_team_condition), sent(cs_team_kick)]).toEqual([
    [false, true],
    [900, 0].map((needpower) => ({ raidtype: FightType.AnimalFb, level: 1, needpower })),
    [{ raidtype: FightType.AnimalFb, level: 1, memberid: friend }],
  ]);
  // Team info without members means that the player has no team any more.
  ui.server.push(S2cProtocol.sc_team_info, {});
  ui.advance(200);
  expect(ui.manager.isShow(GangMineMyTeamPanel)).toBe(false);
});

it('the team across servers can only be left', () => {
  join(FightType.King, me);
  const window = ui.manager.open(CrossBattleTeamPanel)!;
  ui.advance(100);
  // The exit button comes last because it closes the window. The two taps before it must send no
  // condition.
  for (const button of [window.setUpBtn, window.zaomuBtn, window.exitBtn]) ui.stage.tap(button);
  expect([sent(cs_team_condition), sent(cs_team_leave)]).toEqual([[], [{ raidtype: FightType.King, level: 1 }]]);
  expect(ui.manager.isShow(CrossBattleTeamPanel)).toBe(false);
});
