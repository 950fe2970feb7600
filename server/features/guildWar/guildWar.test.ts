/*
 * Drives whole guild wars through test clients, on a clock that the tests move by hand. The
 * battles of this day begin at 6:00 and end at 22:00, then the boxes follow. Every test starts at
 * 5:00 on a fresh server, so nothing carries over between them. What players see is read from the
 * last push of each kind, and battles are ended directly on the server.
 */
import { beforeEach, expect, it } from 'vitest';
import { ActNoticeType } from '../../../src/activity/constants/ActNoticeType';
import { GuildWarState, WarLog } from '../../../src/guild/war/GuildWarModel';
import { battleOf } from '../../battle/hall';
import type { GameServer } from '../../game/GameServer';
import { createTestServer, restart, TestClient } from '../../testing';
import { character } from '../character';
import { guildOf } from '../guild/own';
import { announce } from '../schedule';

let server: GameServer;
let now: number;
const [Prepare, Match, GetBox] = [GuildWarState.Prepare, GuildWarState.Match, GuildWarState.GetBox];

beforeEach(() => {
  now = new Date(2027, 0, 4, 5).getTime();
  server = createTestServer({ now: () => now });
});

/** A player at the level that all players of this test have. */
function enter(account: string, guild = 7): TestClient {
  // Membership is written straight into the player's record, without founding a guild. The tick
  // must come after it, so that the war takes the new member in before he opens the battlefield.
  const client = TestClient.enter(server, account);
  const { actor } = server.findPlayer(account)!;
  character({ actor }).level = 40;
  Object.assign(guildOf({ actor }), { id: guild, name: '白马义从' });
  server.tick();
  client.request('cs_guildbattle_open_ui');
  return client;
}

/**
 * Moving the clock alone changes nothing for the clients: the tick lets the server notice the new
 * phase and tell them.
 */
const at = (hours: number, minutes = 0) => {
  now = new Date(2027, 0, 4, hours, minutes).getTime();
  server.tick();
};
const war = (client: TestClient) => client.last('sc_guildbattle_base_info')!;
const phase = (client: TestClient) => client.last('sc_guildbattle_status_info')!.status;
/**
 * The last refusal stays here until another one comes, so after a request that succeeds this still
 * gives the older message.
 */
const refusal = (client: TestClient) => client.last('sc_error_code')?.msg;

/**
 * A refused request opens no battle; then nothing is ended, and the caller finds the reason with
 * refusal().
 */
function fight(client: TestClient, account: string, targetid: number, index: number, isWin = true): void {
  client.request('cs_guildbattle_fight', { targetid, index });
  battleOf(server.findPlayer(account)!)?.end(isWin);
  client.request('cs_raid_exit_raid');
}

it('members of guilds hear of the war some minutes before, and once', () => {
  server = createTestServer({ now: () => now, timetable: true });
  const client = enter('刘备');
  const isCalled = ({ name, body }: (typeof client.pushes)[number]) =>
    name === 'sc_announce_notice' && (body as { noticeid: ActNoticeType }).noticeid === ActNoticeType.guildWar;
  // All times are minutes after midnight, which Date turns into hours: 5 * 60 + 57 is 5:57.
  // Emptying the pushes at each step lets a call count only for the step in which it came.
  const calls = [0, 5 * 60 + 56, 5 * 60 + 57, 5 * 60 + 59].map((minutes) => {
    at(0, minutes);
    return client.pushes.splice(0).filter(isCalled).length;
  });
  expect(calls).toEqual([0, 0, 1, 0]);
});

it.each([
  ['calls them to the battles that go on', 12, true],
  ['calls nobody when only the boxes are left', 22, false],
])('a server that was down for a moment %s', (_, hour, isCalled) => {
  now = new Date(2027, 0, 4, hour, 5).getTime();
  server = createTestServer({ now: () => now, timetable: true });
  TestClient.enter(server, '刘备');
  Object.assign(guildOf(server.findPlayer('刘备')!), { id: 7, name: '白马义从' });
  // The first visit only makes the player and his guild known. After the restart he enters a
  // server that has started in the middle of the war.
  server = restart(server);
  const client = TestClient.enter(server, '刘备');
  server.tick();
  const called = client.pushes.filter(({ name }) => name === 'sc_announce_start').map(({ body }) => body);
  expect(called.some((event) => (event as { noticeid: number }).noticeid === ActNoticeType.guildWar)).toBe(isCalled);
});

it('members take stars together, five fights each, and both see every change', () => {
  const [one, other] = [enter('刘备'), enter('关羽')];
  // The second member is missing from this list because it was pushed before he entered, and
  // before the battles his arrival sends no new one.
  expect([phase(one), war(one).offlist!.length]).toEqual([Prepare, 1]);
  const [first, second] = war(one).deflist!.map(({ playerid }) => playerid!) as [number, number];
  fight(one, '刘备', first, 1);
  expect(refusal(one)).toBe('比赛已结束');

  at(6);
  expect([phase(one), phase(other)]).toEqual([Match, Match]);
  fight(one, '刘备', first, 2);
  expect(other.last('sc_guildbattle_update_player')).toMatchObject({ playerlist: [{ playerid: first, curstar: 1 }] });
  expect(war(other)).toMatchObject({ offguild: { winstar: 2, buffcnt: 0 }, toplist: [{ name: '刘备', winstar: 2 }] });
  // One star is left of three, so an attack for two is refused, while the next one for a single
  // star goes through and brings the guild to 2 + 1 = 3.
  fight(other, '关羽', first, 2);
  expect(refusal(other)).toBe('据点星数已变更');
  fight(other, '关羽', first, 1);
  expect(war(one).offguild).toMatchObject({ winstar: 3, buffcnt: 1 });
  // A stronghold without stars still gives score; a lost fight gives nothing but a mark for its defender.
  fight(other, '关羽', first, 2);
  fight(other, '关羽', second, 3, false);
  one.request('cs_guildbattle_get_player_detail', { targetid: second });
  expect(one.last('sc_guildbattle_player_detail')).toMatchObject({ defplayer: { curstar: 3, defense: 1 } });
  one.request('cs_guildbattle_get_rank_list');
  // The order follows the score and not the stars: the victory over the empty stronghold puts the
  // player with one star before the one with two.
  const ranking = one.last('sc_guildbattle_rank_list')!.ranklist!;
  expect(ranking.map(({ name, winstar }) => [name, winstar])).toEqual([
    ['关羽', 1],
    ['刘备', 2],
  ]);
  one.request('cs_guildbattle_get_records', { rtype: WarLog.own });
  expect(one.last('sc_guildbattle_record_list')!.recordlist).toHaveLength(1);

  // One of five fights is spent already. Four more are lost here, and the fifth round finds none
  // left and is refused.
  for (let left = 4; left >= 0; left--) fight(one, '刘备', second, 1, false);
  expect([one.last('sc_guildbattle_player_info')!.fightcnt, refusal(one)]).toEqual([0, '挑战次数不足']);
  expect(battleOf(server.findPlayer('刘备')!)).toBeUndefined();
});

it('after the battles everyone who took part opens one box, and the ranking pays', () => {
  const [one, other] = [enter('刘备'), enter('关羽')];
  at(7);
  for (const { playerid = 0 } of war(one).deflist!.slice(0, 3)) fight(one, '刘备', playerid, 3);
  // This is the live money of the player, so the two amounts must be copied before the ranking
  // pays.
  const { money } = character(server.findPlayer('刘备')!);
  const [coins, ingots] = [money[1]!, money[2]!];
  one.request('cs_guildbattle_rec_box_reward', { index: 1 });
  expect(refusal(one)).toBe('现在不能开启宝箱');

  at(22);
  expect([phase(one), war(one).offguild!.iswin, war(one).defguild!.iswin]).toEqual([GetBox, true, false]);
  expect([money[1]! > coins, money[2]! > ingots]).toEqual([true, true]);
  const late = enter('张飞');
  const open = (client: TestClient, index: number) => {
    client.request('cs_guildbattle_rec_box_reward', { index });
    return refusal(client);
  };
  // This box does open. The message is still the one from before 22:00, which shows that no new
  // refusal has come.
  expect(open(one, 2)).toBe('现在不能开启宝箱');
  expect(other.last('sc_guildbattle_box_list')).toMatchObject({ boxcnt: 2, reclist: [{ index: 2 }] });
  // Two members mean two boxes, so number 9 is out of range and gets the same answer as a taken
  // one. The last player joined the guild after the battles and is not among its members in this
  // war.
  expect([open(one, 1), open(other, 2), open(other, 9), open(late, 1)]).toEqual([
    '你已开启过宝箱',
    '宝箱已被开启',
    '宝箱已被开启',
    '没有参赛资格',
  ]);
  expect(one.last('sc_guildbattle_player_info')).toMatchObject({ boxindex: 2 });
});

it('what somebody has won counts for his guild and for himself, also when he leaves before the end', () => {
  const [one, other] = [enter('刘备'), enter('关羽')];
  at(7);
  const player = server.findPlayer('刘备')!;
  const targets = war(one).deflist!.map(({ playerid }) => playerid!);
  fight(one, '刘备', targets[0]!, 3);
  one.request('cs_guildbattle_fight', { targetid: targets[1], index: 3 });
  // He leaves while his second battle is still running. Its three stars must reach the guild for
  // which he began it: 3 + 3 = 6.
  Object.assign(guildOf(player), { id: 0, name: '' });
  server.tick();
  battleOf(player)!.end(true);
  one.request('cs_raid_exit_raid');
  other.request('cs_guildbattle_open_ui');
  expect(war(other).offguild!.winstar).toBe(6);
  // Without the old pushes, a gold_change can only come from the ranking reward that is paid at
  // 22:00.
  one.pushes.length = 0;
  at(22);
  expect(one.last('gold_change')).toBeDefined();
});

it('the last fights count although time is over, and a restart of the server forgets nothing', () => {
  const client = enter('刘备');
  at(21, 59);
  // An attack for one star is only offered where a star is left; at an empty stronghold it would
  // be refused.
  const { playerid, curstar } = war(client).deflist!.findLast((one) => one.curstar)!;
  client.request('cs_guildbattle_fight', { targetid: playerid, index: 1 });
  at(22, 1);
  // The battle that began at 21:59 still runs, and the phase stays at Match after 22:00. New
  // fights are refused all the same, as the one below shows.
  expect(phase(client)).toBe(Match);
  battleOf(server.findPlayer('刘备')!)!.end(true);
  client.request('cs_raid_exit_raid');
  fight(client, '刘备', playerid!, 1);
  expect(refusal(client)).toBe('比赛已结束');
  at(22, 2);
  client.request('cs_guildbattle_rec_box_reward', { index: 1 });
  client.request('cs_guildbattle_get_records', { rtype: WarLog.own });
  const seen = () => [war(client), client.last('sc_guildbattle_record_list'), client.last('sc_guildbattle_box_list')];
  expect(seen()).toMatchObject([
    { deflist: expect.arrayContaining([expect.objectContaining({ playerid, curstar: curstar! - 1 })]) },
    { recordlist: expect.arrayContaining([expect.objectContaining({ offname: '刘备', winstar: 1 })]) },
    { reclist: [{ index: 1 }] },
  ]);

  // Pushes belong to a client, so after the restart the new one has to ask for everything again
  // before the two pictures can be compared.
  const before = seen();
  server = restart(server);
  const again = TestClient.enter(server, '刘备');
  again.request('cs_guildbattle_open_ui');
  again.request('cs_guildbattle_get_records', { rtype: WarLog.own });
  again.request('cs_guildbattle_get_box_list');
  expect([war(again), again.last('sc_guildbattle_record_list'), again.last('sc_guildbattle_box_list')]).toEqual(before);
});

it('a war can be called at any time; who leaves his guild is out of it, and the others fight on by themselves', () => {
  at(6);
  const client = enter('刘备');
  at(21, 59);
  client.request('cs_guildbattle_get_records', { rtype: WarLog.all });
  const log = client.last('sc_guildbattle_record_list')!.recordlist!;
  // He is the only member, so every attack of the bots up to 21:59 was on him.
  expect(new Set(log.map(({ defname }) => defname))).toEqual(new Set(['刘备']));

  // The new war lasts 300 seconds, of which the boxes get 100 at most, so its battles are on at
  // the tick below. It starts with full stars, although the war before it was nearly over.
  announce(server, ActNoticeType.guildWar, server.time, server.time + 300);
  server.tick();
  expect([phase(client), war(client).offlist![0]!.curstar]).toEqual([Match, 3]);
  const target = war(client).deflist![0]!.playerid!;
  Object.assign(guildOf(server.findPlayer('刘备')!), { id: 0, name: '' });
  server.tick();
  expect(client.last('sc_guildbattle_status_info')!.joinlist ?? []).toEqual([]);
  fight(client, '刘备', target, 1);
  expect(refusal(client)).toBe('没有参赛资格');
});
