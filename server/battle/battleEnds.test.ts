/*
 * Puts players through battles that end early, for each kind in `starts`, and compares notes of
 * what is kept of them. The leaver and the loser are set up once and go through the kinds in turn,
 * so whatever one test changes in them is still there in the next; `comeBack` sets up a new player
 * at each call. The last test searches the features' source for kinds that `starts` lacks, since
 * the tests that go through its keys would pass over them.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { stop } from '../listen';
import { mondayNoon, restart, TestClient } from '../testing';
import { battleOf } from './hall';
import { arrive, begin, clock, fixLuck, hours, type Kind, kept, leave, starts, strike, type Trial } from './testing';

/** Two players with the same luck: one leaves where the other is beaten. */
let leaver: Trial;
let loser: Trial;

type Notes = Map<string, string>;

/** Names of what differs. */
const differing = (one: Notes, other: Notes): string[] =>
  [...one.keys()].filter((name) => one.get(name) !== other.get(name));

beforeAll(() => {
  [leaver, loser] = [arrive(), arrive()];
  return () => vi.restoreAllMocks();
});

it.each(Object.keys(starts) as Kind[])(
  '%s: whoever goes before the first blow has spent nothing, and later he has lost',
  (kind) => {
    const trials = [leaver, loser];
    const each = (run: (trial: Trial) => void) => {
      for (const trial of trials) {
        fixLuck();
        run(trial);
      }
    };
    clock.now = hours[kind]?.(leaver) ?? clock.now;
    each(({ server }) => server.tick());
    // The two may already differ before this kind begins, so the last check expects these same
    // names again, not an empty list.
    const apart = differing(kept(leaver), kept(loser));
    // Both notes are taken after a start and a departure, so what the first round alone changes is
    // in both, and the second must add nothing.
    const [before, after] = [1, 2].map(() => {
      each((trial) => begin(trial, kind));
      each(leave);
      return kept(leaver);
    });
    expect(differing(before!, after!)).toEqual([]);
    each((trial) => begin(trial, kind));
    each(strike);
    each((trial) => {
      if (trial === loser) battleOf(loser.player)!.end(false);
      leave(trial);
    });
    expect(differing(kept(leaver), kept(loser))).toEqual(apart);
  },
);

/** What is kept of a player who comes back after his server has crashed, and after it was stopped. */
function comeBack(kind: Kind, isFighting: boolean): Notes[] {
  clock.now = mondayNoon;
  const trial = arrive();
  clock.now = hours[kind]?.(trial) ?? clock.now;
  trial.server.tick();
  begin(trial, kind);
  leave(trial);
  // The quiet run has begun and left a battle too, so only the unfinished one sets the two runs
  // apart.
  if (isFighting) {
    begin(trial, kind);
    strike(trial);
  }
  // The crash goes first, with nothing done before the restart, because stopping acts on the same
  // server.
  return [() => {}, stop].map((goDown) => {
    goDown(trial.server);
    const server = restart(trial.server);
    fixLuck();
    const client = TestClient.enter(server);
    return kept({ client, server, player: server.findPlayer('tester')! });
  });
}

it.each(Object.keys(starts) as Kind[])(
  '%s: a battle that the server itself cuts off has cost nobody anything',
  (kind) => {
    const [quiet, cutOff] = [false, true].map((isFighting) => comeBack(kind, isFighting));
    expect(quiet!.map((one, way) => differing(one, cutOff![way]!))).toEqual([[], []]);
  },
);

it.each<[Kind, (client: TestClient) => void]>([
  ['MyBoss', (client) => client.request('cs_private_boss_challenge', { type: 1, fbid: 1 })],
  ['GuildBoss', (client) => client.request('cs_guild_new_boss_sweep', { bossid: 1 })],
  ['RedCliff', (client) => client.request('cs_chibibattle_enterNextStage')],
])('%s: its try cannot be used otherwise while the battle is on', (kind, use) => {
  const { client } = leaver;
  begin(leaver, kind);
  use(client);
  expect(client.refusals()).toEqual(['副本战斗中...']);
  // The next row begins its battle with the same player, who must be free again.
  leave(leaver);
});

it('knows all kinds of battles that the server begins', () => {
  const files = import.meta.glob(['../features/**/*.ts', '!../**/*.test.ts'], {
    eager: true,
    query: '?raw',
    import: 'default',
  });
  const named = Object.values(files).flatMap((text) => (text as string).match(/(?<=FightType\.)\w+/g) ?? []);
  // Its teams can only gather.
  expect([...new Set(named)].filter((kind) => !(kind in starts))).toEqual(['AnimalFb']);
});
