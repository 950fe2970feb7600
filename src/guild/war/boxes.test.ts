/*
 * Checks who can open a box of the guild war, from the server's pushes to the request that a tap
 * sends. Each case sets status, members and the player's own data by pushes, opens LMWarBoxReward,
 * pushes the box list and taps one box. A case ends in a toast or a request or, while the battles
 * last, in neither.
 */
import { beforeEach, expect, it } from 'vitest';
import { sampleTables } from '../../../sample/build';
import { setTables } from '../../config/testing';
import { GG } from '../../core/registry/GG';
import type { Component } from '../../engine/ui/Component';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import { startUi, type TestUi } from '../../ui/testing';
import { GuildWarModel, GuildWarState } from './GuildWarModel';
import { LMWarBoxReward } from './ui/LMWarBoxReward';

const { Match, GetBox } = GuildWarState;
const me = 12;
let ui: TestUi;

beforeEach(() => {
  // The tables come first, because the model's Init reads GuildWarfareBaseConfig.
  setTables(sampleTables);
  ui = startUi();
  Object.assign(GG, { actorModel: { actorID: me, guildID: 3 } });
  GG.GuildWarModel = new GuildWarModel();
  GG.GuildWarModel.InitConfig();
});

/** Boxes 1 and 3 are closed, somebody has opened the second. */
it.each<
  [string, status: GuildWarState, isMember: boolean, opened: number, box: number, toasts: string[], sent: number[]]
>([
  ['one who took part', GetBox, true, 0, 3, [], [3]],
  ['one who has had his', GetBox, true, 2, 1, ['你已开启过宝箱'], []],
  ['one who did not take part', GetBox, false, 0, 1, ['只有参与联盟战的成员才能开启宝箱'], []],
  ['nobody while the battles last', Match, true, 0, 1, [], []],
])('boxes are for %s', (_, status, isMember, boxindex, box, toasts, sent) => {
  const { server, stage } = ui;
  server.push(S2cProtocol.sc_guildbattle_status_info, { status, joinlist: [3] });
  // With only id 5 on the list CheckIsActMem is false, although the player's guild takes part.
  server.push(S2cProtocol.sc_guildbattle_base_info, { offlist: [{ playerid: isMember ? me : 5 }] });
  server.push(S2cProtocol.sc_guildbattle_player_info, { boxindex });
  const window = ui.manager.open(LMWarBoxReward)!;
  const reclist = [{ index: 2, reward: { type: 0, id: 1, count: 5 } }];
  server.push(S2cProtocol.sc_guildbattle_box_list, { boxcnt: 3, reclist });
  ui.advance(100);
  expect([window.boxGp.visible, window.noRewardGp.visible]).toEqual([status === GetBox, status !== GetBox]);
  // Boxes are counted from 1 and elements from 0, so box 3 is element 2. With the group hidden
  // there is no tap.
  if (window.boxGp.visible) stage.tap(window.boxList.getElementAt(box - 1) as Component);
  const requests = server.requests(C2sProtocol.cs_guildbattle_rec_box_reward);
  expect([ui.toasts, requests]).toEqual([toasts, sent.map((index) => ({ index }))]);
});
