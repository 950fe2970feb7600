/*
 * Plays one test server through the teams of a guild: first the refusals on the way to a team,
 * then who may join, then three victories in a row. Each step builds on what the one before has
 * left, so their order matters. Requests go through the clients, while levels, the guild of the
 * mate and the end of battles are set directly on the server.
 */
import { expect, test } from 'vitest';
import { FightType } from '../../src/battle/constants/FightType';
import { battleOf } from '../battle/hall';
import { createTestServer, TestClient } from '../testing';
import { character } from './character';
import { guildOf } from './guild/own';
import { guildWith } from './guild/state';

const team = { raidtype: FightType.GuildFb, level: 1 };

test('members of one guild fight its dungeons together; some victories a day are rewarded', () => {
  const server = createTestServer({ masters: ['盟主'] });
  const [leader, mate, stranger] = ['盟主', '盟友', '路人'].map((name) => {
    const client = TestClient.enter(server, name);
    character(server.findPlayer(name)!).level = 40;
    return client;
  }) as [TestClient, TestClient, TestClient];
  const player = (name: string) => server.findPlayer(name)!;
  const create = (level = 1) => leader.request('cs_team_create', { ...team, level });
  create();
  for (const command of ['recharge 6', 'money 2 5000']) server.runCommand(player('盟主'), command);
  leader.request('cs_guild_create', { id: 1, name: '白马义从' });
  create(6);
  const refusals = leader.pushes.filter(({ name }) => name === 'sc_error_code').map(({ body }) => body);
  // The first refusal comes from create() before there is a guild, the second from create(6), as
  // the new guild is below level 9.
  expect(refusals).toEqual([{ msg: '请先加入联盟' }, { msg: '联盟9级才能进入' }]);

  const guild = guildWith(player('盟主'))!;
  Object.assign(guildOf(player('盟友')), { id: guild.id, name: guild.name });
  create();
  const leaderid = player('盟主').actor.id;
  const join = (client: TestClient) => client.request('cs_team_join', { ...team, leaderid });
  leader.request('cs_team_condition', { ...team, needpower: 1e9 });
  // The answers differ: ret 0 for the stranger without the guild, no ret for the mate who only
  // lacks the demanded power.
  expect([join(stranger), join(mate)]).toEqual([{ ret: 0 }, {}]);
  leader.request('cs_team_condition', { ...team, needpower: 10 });
  expect(join(mate)).toEqual({ ret: 1 });

  const win = () => {
    leader.request('cs_team_fight', team);
    battleOf(player('盟主'))!.end(true);
    const rewards = [leader, mate].map((client) => client.last('sc_raid_chapter_boss_result')!.rewards?.length ?? 0);
    for (const client of [leader, mate]) client.request('cs_raid_exit_raid');
    return rewards.map((count) => count > 0);
  };
  // Two victories use up the rewards of the day. The third pays nothing and counts as help, hence
  // profitCount 2 and assistCount 1 below.
  expect([win(), win(), win()]).toEqual([
    [true, true],
    [true, true],
    [false, false],
  ]);
  leader.request('cs_guild_quit');
  expect(leader.refusalOf('cs_team_fight', team)).toBe('只有队长可以开始战斗');
  expect(mate.request('cs_guild_dungeon_info')).toEqual({ profitCount: 2, assistCount: 1, firstReach: [1] });
});
