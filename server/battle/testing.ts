/*
 * Brings a well-advanced player into a battle of a chosen kind, so that tests can run the same
 * steps for many kinds. `arrive` makes the trial, `begin` sends the requests from `starts` and
 * checks that the battle is there, and `strike` and `leave` work on that battle. Servers read the
 * shared `clock`, which must be set before `arrive`, because filled servers are kept by its time.
 * Luck is replaced on arrival, so a test has to restore its mocks afterwards.
 */
import { expect, vi } from 'vitest';
import { crossTeams } from '../../sample/dungeons/crossTeams';
import { FLOOD } from '../../sample/dungeons/daily';
import { ActNoticeType } from '../../src/activity/constants/ActNoticeType';
import { FightType } from '../../src/battle/constants/FightType';
import { AttributeType } from '../../src/battle/constants/things';
import { seededRandom } from '../../src/engine/base/random';
import { offer } from '../features/arena/standing';
import { occupants, standing } from '../features/conquest/standing';
import { passed } from '../features/dungeons/daily/counts';
import { invasionOf } from '../features/invasion/state';
import { announce } from '../features/schedule';
import { contestOf } from '../features/tournament/leagues';
import type { GameServer } from '../game/GameServer';
import type { Player } from '../game/Player';
import { createTestServer, landBlow, mondayNoon, readyForBoss, restart, TestClient } from '../testing';
import { battleOf } from './hall';

export type Kind = keyof typeof FightType;

/** A player of long standing, on a server of his own. */
export interface Trial {
  client: TestClient;
  player: Player;
  server: GameServer;
}

/** The time on all of them. */
export const clock = { now: mondayNoon };

const team =
  (raidtype: FightType, level: number) =>
  ({ client }: Trial) => {
    client.request('cs_team_create', { raidtype, level });
    client.request('cs_team_fight');
  };

/**
 * Asks for the stage after those passed: with 2 behind him, the player challenges the third, and
 * with none the first.
 */
const materials =
  (fbid: number) =>
  ({ client, player }: Trial) =>
    client.request('cs_material_challenge', { type: 1, fbid, fbindex: 1 + (passed(player)[fbid] ?? 0) });

/** How each kind of battle begins, for a player of long standing. */
export const starts: Partial<Record<Kind, (trial: Trial) => void>> = {
  FBoss: ({ client }) => client.request('cs_raid_pk_boss'),
  // Picks the last of the opponents on offer, whose place the request has to name.
  Arena: ({ client, player }) => client.request('cs_arena_pk', { rank: offer(player).at(-1)!.place }),
  ArenaKing({ client }) {
    client.request('cs_arenaking_match');
    client.request('cs_arenaking_fight');
  },
  ArenaWorld({ client }) {
    client.request('cs_arenaworld_match');
    client.request('cs_arenaworld_fight');
  },
  Athletics({ client }) {
    client.request('cs_get_activity_common', { id: 1601, index1: 1 });
    client.request('cs_get_activity_common', { id: 1601, index1: 2 });
  },
  CrossTeamFb: team(FightType.CrossTeamFb, crossTeams.level),
  GuildFb: team(FightType.GuildFb, 1),
  TaoFaMJ: team(FightType.TaoFaMJ, 1),
  GuildBoss: ({ client }) => client.request('cs_guild_new_boss_fight', { bossid: 1 }),
  Escort: ({ client }) => client.request('cs_escort_avenge', { recordId: 2 }),
  Material: materials(1),
  Exp: ({ client }) => client.request('cs_material_exp_challenge'),
  Wild: ({ client }) => client.request('cs_wild_challenge', { index: 1 }),
  MyBoss: ({ client }) => client.request('cs_private_boss_challenge', { type: 0, fbid: 1 }),
  PublicBoss: ({ client }) => client.request('cs_public_boss_challenge', { id: 1 }),
  CrossPublicBoss: ({ client }) => client.request('cs_public_cross_boss_challenge', { id: 1 }),
  VipBoss: ({ client }) => client.request('cs_vipboss_challenge', { id: 2_000_300 }),
  XuanShang: ({ client }) => client.request('cs_dailyTask_otherActivity_monster', { no: 1 }),
  TreasureMap: ({ client }) => client.request('cs_fuben_join', { fubenType: 2, fubenNo: 1 }),
  HeavenFb: ({ client }) => client.request('cs_fuben_join', { fubenType: 4 }),
  BookTower: ({ client }) => client.request('cs_dunshutower_fight'),
  ZhuanZhiTower: ({ client }) => client.request('cs_transfertower_fight'),
  JianMneGuan: ({ client }) => client.request('cs_expedition_fight'),
  NightBoss: ({ client }) => client.request('cs_nightattackwc_challenge'),
  RedCliff: ({ client }) => client.request('cs_chibibattle_challenge', { x: 1, y: 2 }),
  SiShuiGuan: ({ client }) => client.request('cs_sishui_active_event'),
  King: ({ client }) => client.request('cs_guild_castle_challenge', { castleid: 1 }),
  WorldBoss: ({ client }) => client.request('cs_world_boss_challenge'),
  Experience: ({ client }) => client.request('cs_get_activity_common', { id: 1101, index1: 1 }),
  ActivityBoss: ({ client }) => client.request('cs_get_activity_common', { id: 8201 }),
  // The opponent is the last actor that the world has saved, so there must be one.
  Decisive: ({ client, server }) =>
    client.request('cs_fuben_trial_challenge', { actid: server.world.saved.actors.at(-1)!.id }),
  Activity: ({ client }) => client.request('cs_get_activity_common', { id: 2201 }),
  // Each reply names what the next request needs: the last team of the first list, then the first
  // player of that team.
  JunTuan({ client }) {
    client.request('cs_teamrob_get_rob_info');
    const { teamid } = client.last('sc_teamrob_rob_info')!.batchlist!.at(-1)!;
    client.request('cs_teamrob_get_rob_list', { teamid });
    client.request('cs_teamrob_rob', { targetid: client.last('sc_teamrob_rob_player_list')!.roblist![0]!.playerid });
  },
  Gcld({ client, player, server }) {
    client.request('cs_plunderCity_enter');
    // The rival must be somebody else in the city where the player stands. Without one this fails
    // before any fight is asked for.
    const rival = occupants(server, standing(player).city).find(({ actor }) => actor !== player.actor)!;
    client.request('cs_plunderCity_operator', { type: 3, id: [rival.actor.id] });
  },
  Nmrq({ client, server }) {
    client.request('cs_nanminvade_can_involve');
    // The server moves on once before the first troop is read, as the handle comes from its state
    // and not from a reply.
    server.tick();
    client.request('cs_nanminvade_join_fight', { handle: invasionOf(server).troops[0]?.handler });
  },
  Syqj: materials(FLOOD),
  Qualifying({ client, player }) {
    // Needs a contest that is open to the player at the time of the clock, which is why `hours`
    // has an entry for this kind.
    const { offered: matchid, isCross: cross } = contestOf(player)!;
    client.request('cs_warriors_fight', { matchid, cross });
  },
  NightPk({ client }) {
    client.request('cs_nightattackwc_target_list');
    client.request('cs_nightattackwc_rob_target', { index: 1 });
  },
  GuildWar({ client }) {
    client.request('cs_guildbattle_open_ui');
    const { playerid, curstar } = client.last('sc_guildbattle_base_info')!.deflist![0]!;
    // A `curstar` of 0 counts as absent, and 2 is sent in its place.
    client.request('cs_guildbattle_fight', { targetid: playerid, index: curstar || 2 });
  },
};

/** Hours in which battles begin that do not at noon. */
export const hours: Partial<Record<Kind, (trial: Trial) => number>> = {
  Nmrq: () => clock.now + 60_000,
  // `guessTime` is in seconds, the clock in milliseconds.
  Qualifying: ({ player }) => 1000 * contestOf(player)!.guessTime,
  // Changes the hour in local time and keeps minutes and seconds.
  NightPk: () => new Date(clock.now).setHours(17),
};

/** Servers on which such a player has been, by the time. To fill one takes long. */
const known = new Map<number, GameServer>();

/**
 * The client leaves before the server is kept, so that later arrivals enter it anew. The key is
 * the time at the start of the trial; a clock that has moved leads to another server.
 */
function fillServer(): GameServer {
  const server = createTestServer({ masters: ['tester'], now: () => clock.now });
  const client = TestClient.enter(server);
  client.command('guild', 'veteran', 'recharge 2000', 'vip 12', 'robbing 600');
  client.close();
  known.set(clock.now, server);
  return server;
}

export function arrive(): Trial {
  // A trial works on what `restart` makes of the kept server, so the slow filling happens once for
  // each time.
  const server = restart(known.get(clock.now) ?? fillServer());
  // Comes before the player enters, so that two arrivals draw the same numbers from here on and
  // can be compared.
  fixLuck();
  const client = TestClient.enter(server);
  // A numeric enum lists its names among its values, too. Just the numbers are ids of events.
  const events = Object.values(ActNoticeType).filter((id) => typeof id === 'number');
  for (const event of events) announce(server, event, server.time, server.time + 36_000);
  readyForBoss(server);
  server.tick();
  return { client, server, player: server.findPlayer('tester')! };
}

/** What the features keep of the player, each as a text. */
export const kept = ({ player }: Trial): Map<string, string> =>
  new Map(Object.entries(player.actor.slices).map(([name, own]) => [name, JSON.stringify(own)]));

/**
 * Each call starts the same sequence from its beginning.
 */
export const fixLuck = () => vi.spyOn(Math, 'random').mockImplementation(seededRandom(1));

/**
 * Works for kinds that have an entry in `starts`. The battle must be open and of this kind when
 * the requests return.
 */
export function begin(trial: Trial, kind: Kind): void {
  // The result is dropped: refusals from before must not count against this start.
  trial.client.refusals();
  starts[kind]!(trial);
  // Both are compared at once, so that a failure shows the refusals along with the missing or
  // wrong battle.
  expect([trial.client.refusals(), battleOf(trial.player)?.kind.type]).toEqual([[], FightType[kind]]);
}

/**
 * Lowers the attack of the player's whole lineup to 1 before the blow lands, which leaves little
 * of its damage but what skills add. The change stays for the rest of the battle.
 */
export function strike({ player }: Trial): void {
  for (const { attrs } of battleOf(player)!.lineupOf(player.actor.id)) attrs![AttributeType.atAttack] = 1;
  landBlow(player);
}

export const leave = ({ client }: Trial) => client.request('cs_raid_exit_raid');
