/*
 * Plays server messages into a test game and checks the account, the messages told to listeners,
 * the toasts and the requests sent back. Before each test a new game is started, listeners and a
 * recording hook are attached, and the account in base is logged in. Then 40 ms pass, well under
 * the second after which a login asks for more. A test that starts its own game has to log in
 * again.
 */
import { beforeEach, expect, test } from 'vitest';
import { sampleTables } from '../../sample/build';
import { Deblocking } from '../core/deblocking/Deblocking';
import { DeblockType } from '../core/deblocking/DeblockType';
import { follow } from '../core/events/follow';
import { MessageDef } from '../core/events/MessageDef';
import { launcher } from '../core/host/launcher';
import { GG } from '../core/registry/GG';
import { GameServer } from '../core/time/GameServer';
import { C2sProtocol } from '../net/ids/c2s';
import { S2cProtocol } from '../net/ids/s2c';
import { waitingPosters } from '../shared/screen/levelPosters';
import { startActor, type TestActor } from './testing';

let game: TestActor;
let told: string[];
let reported: [key: string, info: Record<string, unknown>][];

/**
 * The tests count from these amounts, such as copper 100, contributions 5, experience 1 and power
 * 100.
 */
const base = {
  actorid: 9,
  actorname: '玄德',
  level: 3,
  exp: 1,
  power: 100,
  yuanbao: 50,
  vip: 2,
  nobility: 4,
  guildid: 7,
  currencys: [{ type: 16, value: 30 }],
  clientvalue: 1 << 4,
  gold: 100,
  contrib: 5,
  bagnum: 2,
};

function listen(...names: (keyof typeof MessageDef)[]): void {
  // The arrow looks up told when a message arrives, and notes the name without any payload.
  for (const name of names) GG.MessageCenter.addListener(MessageDef[name], () => told.push(name), told);
}

beforeEach(() => {
  const posters = {
    1: { level: 4, jump: 1 },
    2: { level: 5, jump: 2, charge: 1 },
    3: { level: 5, jump: 3, qudao: [0, 3] },
  };
  game = startActor({ ...sampleTables, GuideInterfaceConfig: posters });
  reported = [];
  game.host.page.__REC_UP__ = (key, info) => reported.push([key, info as Record<string, unknown>]);
  // This array belongs to the imported module and outlives a test, so it is emptied in place.
  waitingPosters.length = 0;
  told = [];
  // Registered before the login, so that the login's own messages are caught.
  listen('INIT_ACTOR', 'LEVEL_CHANGE', 'POWER_BOOST', 'EXP_CHANGE', 'VIP_LEVEL_CHANGE', 'postInitActorInfo');
  game.logIn(base);
  game.advance(40);
});

test('a greeting that was seen while the line was dead is confirmed after the next sign-in, for its gifts', () => {
  const confirmed = () => game.server.requests(C2sProtocol.cs_welcome_confirm).length;
  game.server.push(S2cProtocol.sc_welcome);
  expect(confirmed()).toBe(0);
  GG.GameLogic.SendWelcome();
  game.server.push(S2cProtocol.sc_welcome);
  // One confirmation comes from SendWelcome, the other from the second push, which finds the
  // greeting already seen.
  expect(confirmed()).toBe(2);
});

test('a login fills the account without telling of changes', () => {
  const actor = GG.actorModel;
  expect(actor).toMatchObject({ actorID: 9, name: '玄德', level: 3, vipLv: 2, mNobilityLv: 4, guildID: 7 });
  expect([actor.GetNum(2), actor.GetNum(16), actor.GetNum(3), actor.HasGuild()]).toEqual([50, 30, 0, true]);
  expect(GG.SoundManager.bgOn).toBe(false);
  expect(GG.UserBag.bagNum).toBe(110);
  expect(launcher().UpLoadData?.CallActorInfo?.()).toMatchObject({ current_yuanbao: 50, current_byb: 100 });
  expect(told).toEqual(['VIP_LEVEL_CHANGE', 'INIT_ACTOR', 'postInitActorInfo']);
  expect(reported).toMatchObject([['login', { roleId: 9, roleLevel: 3, serverId: 7, userServer: 7, guildId: 7 }]]);
  game.logIn(base);
  game.advance(40);
  // The VIP level is still 2, and postInitActorInfo belongs to the first base message of a game.
  expect(told.slice(3)).toEqual(['INIT_ACTOR']);
});

test('a login opens what needs the level of nobility that it tells', () => {
  const rule = { id: 1, conditionkind: DeblockType.Nobli, conditionnum: 4 };
  game = startActor({ ...sampleTables, FuncOpenConfig: { 1: rule } });
  Deblocking.Init();
  expect(Deblocking.IsDeblocking(1)).toBe(false);
  // The nobility in base is 4, just what the rule names. _takeBase stores it before it updates the
  // unlocks.
  game.logIn(base);
  expect(Deblocking.IsDeblocking(1)).toBe(true);
});

test('level, experience and power change by pushes', () => {
  told.length = 0;
  // The experience is still 1, so only the level is told; the next push keeps level 4 and tells
  // the experience.
  game.server.push(S2cProtocol.exp_change, { level: 4, exp: 1, upexp: 5 });
  game.server.push(S2cProtocol.exp_change, { level: 4, exp: 8, upexp: 7 });
  // 90 is below the 100 of the login and tells no boost; 120 does.
  game.server.push(S2cProtocol.sub_role_att_change, { power: 90 });
  game.server.push(S2cProtocol.sub_role_att_change, { power: 120 });
  game.advance(300);
  expect(told).toEqual(['LEVEL_CHANGE', 'EXP_CHANGE', 'POWER_BOOST']);
  // The gains 5 and 7 fall close together and are shown as one sum.
  expect(game.toasts).toEqual(['经验 +12']);
  expect(reported.at(-1)).toMatchObject(['upLv', { roleLevel: 4 }]);
  game.server.push(S2cProtocol.player_guild_change, {});
  expect(GG.actorModel).toMatchObject({ guildID: 0, guildName: '', power: 120 });
});

test('levels bring their posters and the skill that opens', () => {
  game.server.push(S2cProtocol.exp_change, { level: 5, exp: 1 });
  // Going from level 3 to 5 also passes the poster of level 4. Poster 3, of level 5 but with a
  // qudao list, does not wait.
  expect(waitingPosters).toEqual(['1', '2']);
  const { openlevel } = GG.Config.playerBiographyConfig[0]!;
  game.server.push(S2cProtocol.exp_change, { level: openlevel[2]! - 1, exp: 1 });
  expect(game.opened).toEqual([]);
  game.server.push(S2cProtocol.exp_change, { level: openlevel[2]!, exp: 1 });
  expect(game.opened).toEqual([['RoleSkillUnlockPanel', 2]]);
});

// Each row gives the type, the values pushed one after another, the events besides
// CHANGE_CURRENCYS and the toasts. A gain is the difference from the amount held: copper rises
// from 100 to 250, and contributions rise from 5 by 5, 7 and 8, which makes one toast of 20.
// Friend coins are told even at an unchanged 0.
test.each<[string, number, number[], event: string[], toasts: string[]]>([
  ['copper', 1, [250], ['GOLD_CHANGE'], ['铜钱  +150']],
  ['the same copper', 1, [100], [], []],
  ['less copper', 1, [50], ['GOLD_CHANGE'], []],
  ['contributions of a moment', 5, [10, 17, 25], ['GUILD_CONTRIB_UPDATE'], ['联盟贡献 +20']],
  ['friend coins', 8, [4], ['FRIENDCION'], ['友情币*4']],
  ['no more friend coins', 8, [0], ['FRIENDCION'], []],
  ['experience of generals', 9, [7], ['PET_UPATE_EXP'], ['恭喜获得7武将经验']],
  ['luck', 7, [3], [], []],
  ['a currency that the list lacks', 20, [6], [], ['八卦币 +6']],
  ['a currency of the list', 16, [31], [], []],
])('the server changes a currency: %s', (_, type, values, events, toasts) => {
  told.length = 0;
  listen('GOLD_CHANGE', 'GUILD_CONTRIB_UPDATE', 'FRIENDCION', 'PET_UPATE_EXP', 'CHANGE_CURRENCYS');
  for (const value of values) game.server.push(S2cProtocol.gold_change, { type, value });
  game.advance(400);
  expect(told).toEqual([...events, 'CHANGE_CURRENCYS']);
  expect(game.toasts).toEqual(toasts);
  expect(GG.actorModel.GetNum(type)).toBe(values.at(-1));
});

test('an amount that the list names too does not grow old', () => {
  game.logIn({ ...base, currencys: [{ type: 1, value: 100 }] });
  // This login names copper twice, in gold and in the list, and both ways of reading must give the
  // new amount.
  game.server.push(S2cProtocol.gold_change, { type: 1, value: 20 });
  expect([GG.actorModel.GetNum(1), GG.actorModel.gold]).toEqual([20, 20]);
});

test('asks for the rest a second after the login, for the guild only with one', () => {
  expect(game.asked).toEqual([]);
  game.advance(1000);
  const asked = game.asked.splice(0);
  expect(asked).toContain('SendGetApplicantList');
  game.logIn({ ...base, guildid: 0 });
  game.advance(1000);
  expect(game.asked.length).toBeGreaterThan(0);
  // InitMsg asks for the guild last, so the calls without a guild equal the start of the earlier
  // ones. The length check above keeps an empty list from passing.
  expect(asked.slice(0, game.asked.length)).toEqual(game.asked);
  expect(game.asked).not.toContain('SendGetApplicantList');
});

test('tells the server every five seconds that the client is there', () => {
  // With the 40 ms of the setup, 15,540 ms have passed: beats at 5, 10 and 15 seconds.
  game.advance(15_500);
  expect(game.server.requests(C2sProtocol.cs_send_heart_beat)).toHaveLength(3);
});

test('the young are watched, the others are not', () => {
  const at = (hour: number) => Math.floor(new Date(2024, 5, 1, hour).getTime() / 1000);
  const { page } = game.host;
  let answer = (_isVerified: boolean, _age?: number): void => undefined;
  let visits = 0;
  page.__CONFIG__ = { __CLIENT_CONFIG_PARAM__: { realName: true } };
  page.__CHECK_REAL_NAME_AUTH__ = (callback) => void (answer = callback);
  page.__GO_TO_REAL_NAME_AUTH__ = () => void visits++;
  const statuses = () => game.server.requests(C2sProtocol.cs_fcm_status).map((request) => request?.status);
  GameServer.setServerTime(at(20));
  // Follows the setting of the clock, since the tip takes the current server time as the login
  // time.
  game.server.push(S2cProtocol.sc_fcm_tip, { time: 600 });
  game.logIn(base);
  answer(false);
  answer(false);
  const { limit } = GG.actorModel;
  expect([visits, limit.noted.night, limit.noted.playTime, statuses()]).toEqual([1, false, false, [0]]);
  // 4900 s and the 600 s played before make 5500, over the limit of 5400. The clock shows 21:21,
  // not yet night; the next hour brings 22:21.
  game.advance(4_900_000);
  expect([limit.noted.night, limit.noted.playTime]).toEqual([false, true]);
  game.advance(3_600_000);
  expect(limit.noted.night).toBe(true);
  const shown: number[] = [];
  follow(() => shown.push(GG.actorModel.age));
  for (const age of [17, 18]) {
    answer(true, age);
    game.advance(20);
  }
  // The first entry comes from the follower's initial run, before an age is known.
  expect(shown.slice(1)).toEqual([17, 18]);
  // The first 0 is sent at the start, the second for age 17, the 1 for age 18.
  expect(statuses()).toEqual([0, 0, 1]);
  expect(GG.actorModel).toMatchObject({ age: 18, isRealName: true });
});
