/*
 * Plays the guild feature through two clients of one test server, from requests to the messages
 * that come back. Each test sends requests, then checks the last message of a kind or the
 * collected refusals, and sometimes reaches into the guild's state to set the scene. The clients,
 * the server and the clock variable are shared, and are made anew before each test. Time passes by
 * assigning another date to the clock, and a tick then lets the server act on it. Battles are not
 * played out: their damage is fixed by a spy, and the test decides when they end.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { gathering } from '../../../sample/guild';
import { GuildChiefBaseConfig } from '../../../sample/tables/guildBosses';
import { FightType } from '../../../src/battle/constants/FightType';
import { ActivityMapCode } from '../../../src/scene/constants/ActivityMapCode';
import { battleOf } from '../../battle/hall';
import type { GameServer } from '../../game/GameServer';
import { createTestServer, landBlow, TestClient } from '../../testing';
import { mailbox } from '../mail/box';
import { chiefsOf, lifeOf } from './chiefState';
import { offerFor } from './feast';
import { deputy, guildWith, memberIn } from './state';

let server: GameServer;
let now: Date;
let one: TestClient;
let other: TestClient;

const player = (account: string) => server.findPlayer(account)!;
const master = (account: string, ...commands: string[]) => {
  for (const command of commands) server.runCommand(player(account), command);
};

// Nine in the morning lies before the robbing at noon, so no round is open when a test begins.
beforeEach(() => {
  now = new Date(2027, 0, 4, 9);
  // The server gets a function that reads the variable, so a later assignment to it moves the
  // server's time as well.
  server = createTestServer({ masters: ['one', 'other'], now: () => now.getTime() });
  [one, other] = ['one', 'other'].map((account) => TestClient.enter(server, account)) as [TestClient, TestClient];
  for (const account of ['one', 'other']) master(account, 'level 40', 'money 2 5000', 'guild');
  // Vitest runs the returned function after each test, so a fixed damage or a fixed random number
  // does not reach the next one.
  return () => vi.restoreAllMocks();
});

/** As if the player had dealt so much before he goes, as part of the boss's life. */
function fight(client: TestClient, account: string, part: number): void {
  // The order counts: the battle exists only after the request, and its damage must be fixed
  // before it ends. Rounding up makes a part of 1 cover the whole life. The battle ends without a
  // victory, and still its damage is taken from the boss.
  client.request('cs_guild_new_boss_fight', { bossid: 1 });
  vi.spyOn(battleOf(player(account))!, 'damageOf').mockReturnValue(Math.ceil(part * lifeOf(1)));
  battleOf(player(account))!.end(false);
  client.request('cs_raid_exit_raid');
}

it('members bring the boss of a chapter down together, and the next one is open to all', () => {
  expect(guildWith(player('one'))).toBe(guildWith(player('other')));
  // A part of 0.4 leaves 0.6 of the life, which the message gives in ten-thousandths as 6000.
  fight(one, 'one', 0.4);
  expect(other.last('sc_guild_new_boss_one_boss')).toMatchObject({ hpperc: 6000, ranktop: [{ name: 'one' }] });
  one.request('cs_raid_get_boss_reward');
  expect(one.last('sc_guild_playerinfo')).toMatchObject({ contribute: 35 });
  // Both requests must fail: this player has not fought boss 1 yet, and boss 2 stays closed while
  // boss 1 stands.
  other.request('cs_guild_new_boss_sweep', { bossid: 1 });
  other.request('cs_guild_new_boss_fight', { bossid: 2 });
  expect(other.refusals()).toEqual(['请先挑战一次该首领', '通关上一章开启']);
  // After 0.4 and 0.3 of the life, 0.3 is left. The sweep takes the rest, so the guild moves on to
  // boss 2. The first player has then used two tries, one for the fight and one for the sweep.
  fight(other, 'other', 0.3);
  one.request('cs_guild_new_boss_sweep', { bossid: 1 });
  expect(other.last('sc_guild_new_boss_base_info')).toMatchObject({ curboss: 2 });
  expect(one.last('sc_guild_new_boss_update_count')).toMatchObject({ leftcnt: GuildChiefBaseConfig.challengecnt - 2 });
  other.request('cs_guild_new_boss_sweep', { bossid: 1 });
  // The two earlier refusals are not in this list, as reading the refusals also empties them.
  expect(other.refusals()).toEqual(['该首领已被击败']);
  other.request('cs_guild_boss_get_rank', { ranktype: 2 });
  const { list } = other.last('sc_guild_boss_rank_list')!;
  expect(list!.map(({ name }) => name)).toEqual(['one', 'other']);
  // The last blow counts for what the boss had left.
  expect(list!.reduce((sum, { damage = 0 }) => sum + damage, 0)).toBe(lifeOf(1));
});

// The second case quits the guild in the middle of the battle. The rows hold functions because the
// table is built before any client exists.
it.each([
  ['', () => {}],
  [', also if he has lost his guild meanwhile', () => other.request('cs_guild_quit')],
])('whoever still fights the boss when he falls is rewarded for his place, and keeps it%s', (_, pass) => {
  other.request('cs_guild_new_boss_fight', { bossid: 1 });
  const battle = battleOf(player('other'))!;
  vi.spyOn(battle, 'damageOf').mockReturnValue(Math.ceil(0.3 * lifeOf(1)));
  // The battle is still open here, with 0.3 of the life dealt in it. The other player then deals
  // the whole life, and the mail for second place must arrive before the open battle ends.
  pass();
  fight(one, 'one', 1);
  const prize = player('other').actor;
  expect(mailbox({ actor: prize }).mails[0]).toMatchObject({
    title: '联盟首领排名奖励',
    text: expect.stringContaining('第2名'),
  });
  // Ending the battle after the boss has fallen must not change the ranking.
  battle.end(false);
  one.request('cs_guild_new_boss_get_rank', { bossid: 1 });
  expect(one.last('sc_guild_new_boss_rank_info')!.ranklist).toMatchObject([{ name: 'one' }, { name: 'other' }]);
});

it('whoever loses his guild while his line is broken does not come back to its map, and his team goes on', () => {
  const mapid = ActivityMapCode.Gang;
  // Whatever is passed in happens between the closing of the connection and the return. The result
  // is undefined if the new client was sent to no map.
  const comeBack = (pass: () => void) => {
    other.request('cs_map_enter', { mapid });
    other.close();
    pass();
    other = TestClient.enter(server, 'other');
    return other.last('sc_map_enter')?.mapid;
  };
  const expel = () => {
    memberIn(guildWith(player('one'))!, player('one').actor.id)!.office = deputy;
    // The actor is sought in the world by his account, since he is offline the first time this
    // runs.
    const { id: playerid } = server.world.actorsOf('other', 1)[0]!;
    one.request('cs_guild_kick', { playerid });
  };
  // The first return finds him still a member and back on the map; the second follows his
  // expulsion.
  expect([comeBack(() => {}), comeBack(expel)]).toEqual([mapid, undefined]);

  master('other', 'guild');
  const team = { raidtype: FightType.GuildFb, level: 1 };
  other.request('cs_team_create', team);
  one.request('cs_team_join', { ...team, leaderid: player('other').actor.id });
  // This time he is online and leads the team. The lead must pass to the one who is left, and he
  // must be able to begin the fight alone.
  expel();
  expect(one.last('sc_team_info')).toMatchObject({ leaderid: player('one').actor.id });
  expect(one.refusalOf('cs_team_fight', team)).toBeUndefined();
  expect(battleOf(player('one'))!.members.size).toBe(1);
});

it('a horn calls members to the boss for a while, as long as they can fight him', () => {
  const status = (client: TestClient) => client.last('sc_guild_boss_status_info')?.status;
  memberIn(guildWith(player('one'))!, player('one').actor.id)!.office = deputy;
  expect([status(one), status(other)]).toEqual([0, 0]);
  one.request('cs_guild_new_boss_send_msg', { bossid: 1 });
  expect([status(one), status(other)]).toEqual([1, 1]);
  // A hundredth of the life each time uses up the tries while taking little from the boss. The
  // call then ends for the one without tries, but not for the other.
  for (let fights = 0; fights < GuildChiefBaseConfig.challengecnt; fights++) fight(one, 'one', 0.01);
  expect([status(one), status(other)]).toEqual([0, 1]);
  // The call belongs to the guild: it goes when the player quits and is there again once he is
  // back.
  other.request('cs_guild_quit');
  expect(status(other)).toBe(0);
  master('other', 'guild');
  expect(status(other)).toBe(1);
  // Half an hour in milliseconds. The tick is needed for the server to notice that the call has
  // run out.
  now = new Date(now.getTime() + 1_800_000);
  server.tick();
  expect(status(other)).toBe(0);
});

it('the ranking beside the battle counts what is dealt in it, and whoever leaves early is paid for it', () => {
  one.request('cs_guild_new_boss_fight', { bossid: 1 });
  vi.spyOn(battleOf(player('one'))!, 'damageOf').mockReturnValue(500);
  // The battle is still running, so this damage can reach the ranking only through the tick.
  server.tick();
  expect(one.last('sc_guild_new_boss_rank_info')!.ranklist).toMatchObject([{ name: 'one', damage: 500 }]);
  landBlow(player('one'));
  one.request('cs_raid_exit_raid');
  expect(one.last('sc_guild_playerinfo')).toMatchObject({ contribute: 35 });
});

it('whoever has to leave gets what he could have taken as a member, once', () => {
  // The war is over, and its boxes are open.
  now = new Date(2027, 0, 4, 22, 5);
  const guild = guildWith(player('one'))!;
  // The offer at the feast and the task done below leave rewards that the expelled member has not
  // taken, and the mails make up for them.
  memberIn(guild, player('one').actor.id)!.office = deputy;
  offerFor(server, guild, 'one', 3);
  other.request('cs_guild_map_task_quick', { taskId: gathering });
  one.request('cs_guild_kick', { playerid: player('other').actor.id });
  const titles = mailbox(player('other')).mails.map(({ title }) => title);
  expect(titles).toEqual(['离开联盟', '联盟战宝箱补发', '联盟任务奖励补发', '蟠桃宴宝箱补发', '联盟活跃宝箱补发']);
  // The next morning must not bring the same things again, so the number of mails stays as it was.
  now = new Date(2027, 0, 5, 9);
  server.tick();
  expect(mailbox(player('other')).mails).toHaveLength(titles.length);
});

it('the buff that one member buys makes all of them stronger for a day', () => {
  one.request('cs_guild_new_boss_add_buff');
  // The server's time is in seconds, so 86,400 is one day.
  expect(other.last('sc_guild_new_boss_base_info')).toMatchObject({ buffcnt: 1, bufftime: server.time + 86_400 });
  // Attributes are read from the lineup while the battle is on, and leaving it lets the same
  // player enter once more for the comparison.
  const attackOf = (client: TestClient, account: string) => {
    client.request('cs_guild_new_boss_fight', { bossid: 1 });
    const [fighter] = battleOf(player(account))!.lineupOf(player(account).actor.id);
    client.request('cs_raid_exit_raid');
    return fighter!.attrs![2]!;
  };
  const stronger = attackOf(other, 'other');
  // This ends the buff without moving the clock, so nothing else differs between the two fights.
  // If the table gave 10 percent, the ratio would have to be about 1.1, within 0.05.
  chiefsOf(guildWith(player('one'))!).buffUntil = 0;
  expect(stronger / attackOf(other, 'other')).toBeCloseTo(1 + GuildChiefBaseConfig.buffup[0]! / 100, 1);
});

it('grain is robbed at noon from members of other guilds only, and at the end the places are rewarded', () => {
  const info = () => one.last('sc_teamrob_rob_info')!;
  one.request('cs_teamrob_get_rob_info');
  const own = guildWith(player('one'))!.id;
  const rival = info().batchlist!.find(({ teamid }) => teamid !== own)!;
  one.request('cs_teamrob_get_rob_list', { teamid: rival.teamid! });
  const targets = one.last('sc_teamrob_rob_player_list')!.roblist!;
  const rob = (targetid: number) => one.request('cs_teamrob_quick_rob', { targetid });
  // It is still morning, so this attempt is refused and uses up no try.
  rob(targets[0]!.playerid!);
  now = new Date(2027, 0, 4, 12);
  server.tick();
  expect([one.refusals(), one.last('sc_teamrob_status_info')]).toEqual([['活动未开启'], { status: 1 }]);

  // The one who is stronger by far wins; the other one's grain is his.
  vi.spyOn(Math, 'random').mockReturnValue(1e6);
  // A fellow member is refused, the stranger is robbed, and the second attempt on him meets his
  // protection. Only the success counts as a try. The score of 1100 contains the 100 that were
  // robbed.
  for (const id of [player('other').actor.id, targets[0]!.playerid!, targets[0]!.playerid!]) rob(id);
  expect([one.refusals(), one.last('sc_teamrob_update_rob_info')]).toMatchObject([
    ['对手已变更', '还没有准备好'],
    { score: 1100, robcnt: 1, rank: 1 },
  ]);
  one.request('cs_teamrob_get_rob_record');
  expect(one.last('sc_teamrob_rob_record_list')!.recordlist).toMatchObject([{ robtype: 1, win: true, score: 100 }]);
  for (const { playerid = 0 } of targets.slice(1)) rob(playerid);
  server.tick();
  const { teaminfo } = one.last('sc_teamrob_update_rob_info')!;
  // The guild's score is the same for both members, while the count of robberies is each one's
  // own.
  expect(other.last('sc_teamrob_update_rob_info')).toMatchObject({ teaminfo, robcnt: 0 });

  // Chance is real again from here on. The battle begins a minute before the end, to be still open
  // when time is up.
  vi.restoreAllMocks();
  now = new Date(2027, 0, 4, 12, 59);
  other.request('cs_teamrob_rob', { targetid: targets[0]!.playerid! });
  const before = one.last('gold_change');
  now = new Date(2027, 0, 4, 13);
  server.tick();
  // The round is over by the clock, but the rewards wait for the open battle.
  expect(one.last('sc_teamrob_finish_result')).toBeUndefined();
  battleOf(player('other'))!.end(false);
  other.request('cs_guild_quit');
  server.tick();
  expect(one.last('sc_teamrob_finish_result')!.playerrewards!.length).toBeGreaterThan(0);
  expect(one.last('gold_change')).not.toBe(before);
  // Whoever still fought at the end has robbed, too, even if he has no guild any more.
  expect(other.last('sc_teamrob_finish_result')).toBeDefined();
});
