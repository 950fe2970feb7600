import { describe, expect, test } from 'vitest';
import { ActNoticeType } from '../src/activity/constants/ActNoticeType';
import { battleOf } from './battle/hall';
import { character } from './features/character';
import { granaryOf } from './features/guild/grain';
import { defenderOf } from './features/invasion/state';
import { mailbox } from './features/mail/box';
import { announce } from './features/schedule';
import { fighterOf } from './features/worldBoss/state';
import type { Player } from './game/Player';
import { stop } from './listen';
import { createTestServer, landBlow, mondayNoon, restart, TestClient } from './testing';

const minutes = 10;
const begin = (event: ActNoticeType) => (player: Player) => {
  const { server } = player;
  announce(server, event, server.time, server.time + 60 * minutes);
  server.tick();
};

test.each<[prize: string, begin: (player: Player) => void, fight: (player: Player) => void]>([
  ['世界首领奖励', begin(ActNoticeType.worldBoss), (player) => (fighterOf(player).damage = 4000)],
  ['南蛮入侵排名奖励', begin(ActNoticeType.nmrq), (player) => (defenderOf(player).damage = 4000)],
  [
    '孝廉排名奖励',
    begin(ActNoticeType.question),
    (player) => player.server.run(player, 'cs_answer_answer', { no: 1, answer: 1 }),
  ],
  [
    '抢粮奖励',
    (player) => player.server.runCommand(player, `robbing ${minutes}`),
    ({ server, actor }) => (granaryOf(server, actor).robs = 1),
  ],
])('a restart of the server in the middle of an event costs nobody his prize: %s', (prize, begin, fight) => {
  let now = mondayNoon;
  const server = createTestServer({ masters: ['tester'], now: () => now });
  const client = TestClient.enter(server);
  client.command('level 60', 'guild');
  const player = server.findPlayer('tester')!;
  begin(player);
  fight(player);

  const again = restart(server);
  now += 60_000 * minutes;
  // As many as all questions of the quiz need.
  for (let ticks = 0; ticks < 100; ticks++, now += 20_000) again.tick();
  const actor = again.world.findActor(player.actor.id)!;
  expect(mailbox({ actor }).mails.map(({ title }) => title)).toEqual([prize]);
});

describe.each([
  ['is stopped', stop],
  ['crashes', () => {}],
])('when the server %s in the middle of a battle', (_, goDown) => {
  /** The player has struck, and is back later. */
  function fight(begin: (client: TestClient) => void) {
    const server = createTestServer({ masters: ['tester'] });
    const client = TestClient.enter(server);
    client.command('level 60');
    begin(client);
    const player = server.findPlayer('tester')!;
    landBlow(player);
    const comeBack = () => {
      goDown(server);
      return TestClient.enter(restart(server));
    };
    return { client, player, comeBack };
  }

  test('a public boss has lost what he has lost, and everybody knows who has struck him', () => {
    const record = (one: TestClient) => {
      one.request('cs_public_boss_record_attack', { id: 1 });
      return one.last('sc_public_boss_record_attack');
    };
    const { client, comeBack } = fight((one) => one.request('cs_public_boss_challenge', { id: 1 }));
    const before = record(client);
    expect(before!.injure).toBeGreaterThan(0);
    expect(record(comeBack())).toEqual(before);
  });

  test('the experience of waves that were beaten is not lost', () => {
    const { client, player, comeBack } = fight((one) => one.request('cs_material_exp_challenge'));
    const { level, exp } = character(player);
    battleOf(player)!.kind.next!();
    const [gained] = client.last('sc_material_exp_update_exp')!.rewards!;
    const again = comeBack();
    expect(character(again.server.findPlayer('tester')!)).toMatchObject({ level, exp: exp + gained!.count! });
  });
});
