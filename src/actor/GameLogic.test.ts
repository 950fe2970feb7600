import { beforeEach, expect, test } from 'vitest';
import { MessageDef } from '../core/events/MessageDef';
import { startTestHost } from '../core/host/testLauncher';
import { GG } from '../core/registry/GG';
import { SoundManager } from '../core/sound/SoundManager';
import { type Kernel, startKernel } from '../core/testing';
import { C2sProtocol } from '../net/ids/c2s';
import { S2cProtocol } from '../net/ids/s2c';
import { GameLogic } from './GameLogic';

let kernel: Kernel;
let told: string[];
let reported: [key: string, info: Record<string, unknown>][];

beforeEach(() => {
  kernel = startKernel();
  reported = [];
  startTestHost({ __REC_UP__: (key: string, info: object) => reported.push([key, info as Record<string, unknown>]) });
  GG.SoundManager = new SoundManager();
  GG.actorModel = GameLogic.ins().actorModel;
  told = [];
  for (const name of ['INIT_ACTOR', 'LEVEL_CHANGE', 'POWER_BOOST', 'EXP_CHANGE', 'VIP_LEVEL_CHANGE'] as const) {
    kernel.bus.addListener(MessageDef[name], () => told.push(name), told);
  }
  kernel.server.push(S2cProtocol.sc_actor_base, {
    ...{ actorid: 9, actorname: '玄德', level: 3, exp: 1, power: 100, yuanbao: 50, vip: 2, nobility: 4, guildid: 7 },
    ...{ currencys: [{ type: 16, value: 30 }], clientvalue: 1 << 4 },
  });
  kernel.advance(40);
});

test('a login fills the account without telling of changes', () => {
  const actor = GG.actorModel;
  expect(actor).toMatchObject({ actorID: 9, name: '玄德', level: 3, vipLv: 2, mNobilityLv: 4, guildID: 7 });
  expect([actor.GetNum(2), actor.GetNum(16), actor.GetNum(3), actor.HasGuild()]).toEqual([50, 30, 0, true]);
  expect(GG.SoundManager.bgOn).toBe(false);
  expect(told).toEqual(['VIP_LEVEL_CHANGE', 'INIT_ACTOR']);
  expect(reported).toMatchObject([['login', { roleId: 9, roleLevel: 3, serverId: 7, userServer: 7, guildId: 7 }]]);
});

test('level, experience and power change by pushes', () => {
  told.length = 0;
  kernel.server.push(S2cProtocol.exp_change, { level: 4, exp: 1, upexp: 5 });
  kernel.server.push(S2cProtocol.exp_change, { level: 4, exp: 8, upexp: 7 });
  kernel.server.push(S2cProtocol.sub_role_att_change, { power: 90 });
  kernel.server.push(S2cProtocol.sub_role_att_change, { power: 120 });
  kernel.advance(200);
  expect(told).toEqual(['LEVEL_CHANGE', 'EXP_CHANGE', 'POWER_BOOST']);
  expect(reported.at(-1)).toMatchObject(['upLv', { roleLevel: 4 }]);
  kernel.server.push(S2cProtocol.player_guild_change, {});
  expect(GG.actorModel).toMatchObject({ guildID: 0, guildName: '', power: 120 });
});

test('tells the server every five seconds that the client is there', () => {
  kernel.advance(15_500);
  expect(kernel.server.requests(C2sProtocol.cs_send_heart_beat)).toHaveLength(3);
});
