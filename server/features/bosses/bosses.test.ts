/*
 * Runs public, cross-server and VIP bosses on a test server with two clients, one and other. Each
 * test sends requests as a client would, changes or ends the battle directly on the server, and
 * then reads the pushes that the clients have got. The clock is the variable now, which a test
 * moves on before it calls server.tick(), so that recovery, revival and the daily reset happen
 * without waiting. Server, clients and clock are made anew before each test.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { publicBosses, vipBosses } from '../../../sample/dungeons/bosses';
import { AttributeType } from '../../../src/battle/constants/things';
import { battleOf } from '../../battle/hall';
import type { PushBody } from '../../game/feature';
import type { GameServer } from '../../game/GameServer';
import { createTestServer, mondayNoon, TestClient } from '../../testing';

/**
 * In milliseconds, like the clock of the tests. Times in pushes are in seconds, hence the division
 * by 1000 further down.
 */
const minute = 60_000;
let now = 0;
let server: GameServer;
let one: TestClient;
let other: TestClient;
let clients: Record<string, TestClient>;

const player = (account: string) => server.findPlayer(account)!;
const command = (account: string, text: string) => server.runCommand(player(account), text);
/** What the client has heard last of a boss. Rivals strike the others meanwhile. */
const bossSeenBy = (client: TestClient, id: number) =>
  client.pushes
    .filter(({ name }) => name === 'sc_public_boss_update_one')
    .map(({ body }) => (body as PushBody<'sc_public_boss_update_one'>).bossInfo)
    .findLast((boss) => boss?.id === id);
const counts = (client: TestClient) => client.last('sc_public_boss_update_challenge')!;

/** Somebody hits the boss so often. Of what happens in a battle its leader's client tells. */
function strike(account: string, times = 1, leader = account): void {
  const battle = battleOf(player(leader))!;
  const fighters = [...battle.fighters];
  // A player's fighter is found by the id of his actor, the boss by having no owner.
  const [handler] = fighters.find(([, { owner }]) => owner === player(account).actor.id)!;
  const [target] = fighters.find(([, { owner }]) => !owner)!;
  const list = Array.from({ length: times }, () => ({ type: 1, damage: { handler, target, number: 1 } }));
  // The leader's client reports the blows, even those of another. So strike('other', 1, 'one') is
  // one blow by other's fighter, sent by one.
  clients[leader]!.request('cs_scene_entity_merge_actions', { list });
}

/** The boss of somebody's battle loses so much of his life, in percent. */
function wound(account: string, percent: number): void {
  const { attrs } = battleOf(player(account))!.lineupOf(0)[0]!;
  // The share is taken from the full life, not from what is left: 40 takes 400 from a boss of
  // 1000, however hurt he is.
  attrs![AttributeType.atHP]! -= (attrs![AttributeType.atMaxHP]! * percent) / 100;
}

beforeEach(() => {
  now = mondayNoon;
  server = createTestServer({ now: () => now, masters: ['one', 'other'] });
  one = TestClient.enter(server, 'one');
  other = TestClient.enter(server, 'other');
  clients = { one, other };
  // The tests rely on both values: level 40 is enough for the public bosses 1 to 4 but not for 5,
  // and VIP 2 is too low for the third VIP boss.
  for (const account of ['one', 'other']) for (const text of ['level 40', 'vip 2']) command(account, text);
  // Random numbers are fixed, so that each run deals and gives the same. Vitest calls the returned
  // function after each test, which puts the real Math.random back.
  vi.spyOn(Math, 'random').mockReturnValue(0.5);
  return () => vi.restoreAllMocks();
});

it('who fights a public boss at the same time does so in one battle, and what it has cost him stays', () => {
  one.request('cs_public_boss_challenge', { id: 2 });
  other.request('cs_public_boss_challenge', { id: 2 });
  expect(battleOf(player('one'))).toBe(battleOf(player('other')));
  expect(bossSeenBy(one, 2)).toMatchObject({ fightnum: 2 });
  // One of six challenges is used up.
  expect(counts(other)).toMatchObject({ challengenum: 5 });
  const { hp = 0 } = bossSeenBy(one, 2)!;
  strike('one', 2);
  strike('other', 1, 'one');
  wound('one', 40);
  server.tick();
  const { hp: left = 0 } = bossSeenBy(one, 2)!;
  expect(bossSeenBy(other, 2)).toMatchObject({ hp: left });
  // The wound alone takes 40 percent. The three blows and the rounding to whole percent may add a
  // little, so a range is checked.
  expect(hp - left).toBeGreaterThanOrEqual(40);
  expect(hp - left).toBeLessThan(45);
  const [first, second] = [one, other].map((client) => client.last('sc_public_boss_record_attack')!);
  // One has struck twice and other once, so one has the better place, and both are sent the same
  // table.
  expect([first!.rank! < second!.rank!, second!.attackinfos]).toEqual([true, first!.attackinfos]);
  for (const client of [one, other]) client.request('cs_raid_exit_raid');
  expect(bossSeenBy(one, 2)).toMatchObject({ hp: left, fightnum: 0 });
  // The next battle begins with the life that is left.
  one.request('cs_public_boss_challenge', { id: 2 });
  const [boss] = battleOf(player('one'))!.lineupOf(0);
  // Life over full life, rounded up to whole percent, is the number that the clients were told.
  expect(Math.ceil((100 * boss!.attrs![0]!) / boss!.attrs![1]!)).toBe(left);
});

it('also those whom a public boss has beaten get something for what they have done', () => {
  one.request('cs_public_boss_challenge', { id: 4 });
  battleOf(player('one'))!.end(false);
  const { result, rewards } = one.last('sc_raid_chapter_boss_result')!;
  // A lost battle is told as result 1. Boss 4 stands at index 3 of the list.
  expect([result, rewards?.length]).toEqual([1, publicBosses[3]!.consolation.length]);
  expect(bossSeenBy(other, 4)).toMatchObject({ iskill: false, fightnum: 0 });
});

it('a dead public boss comes back by himself, or at once for ingots, which no other try costs', () => {
  const kill = () => {
    // The order matters: the blow comes while the battle runs, and the player must leave it before
    // he can challenge again.
    strike('one');
    battleOf(player('one'))!.end(true);
    one.request('cs_raid_exit_raid');
  };
  one.request('cs_public_boss_challenge', { id: 1 });
  kill();
  // The time of the return is in seconds, ten minutes after the death.
  expect(bossSeenBy(other, 1)).toMatchObject({ hp: 0, iskill: true, reborntime: now / 1000 + 600 });
  other.request('cs_public_boss_record_kill', { id: 1 });
  expect(other.last('sc_public_boss_record_kill')?.killinfos?.[0]?.name).toBe('one');
  other.request('cs_public_boss_challenge', { id: 1 });
  // Challenging a dead boss is answered by a push of its own and takes none of the six challenges.
  expect([other.pushes.at(-1)?.name, counts(other).challengenum]).toEqual(['sc_public_boss_challenge_fail', 6]);

  // This request revives the boss and begins the battle at once, so kill can follow without
  // another challenge.
  const revive = () => one.refusalOf('cs_public_boss_challenge_reborn', { id: 1 });
  const left = counts(one).challengenum;
  command('one', 'money 2 100');
  for (let time = 0; time < 2; time++) {
    expect(revive()).toBeUndefined();
    expect(bossSeenBy(other, 1)?.hp).toBe(100);
    kill();
  }
  // Two revivals were paid in ingots and left the stock of challenges as it was. A third one is
  // over the daily limit at VIP 2.
  expect([counts(one).challengenum, counts(one).reborncount, revive()]).toEqual([left, 2, '复活次数已达上限']);
  now += 10 * minute;
  // Emptied so that the boss found below can only come from this tick.
  other.pushes.length = 0;
  server.tick();
  expect(other.pushes).toContainEqual({
    name: 'sc_public_boss_update_one',
    body: { bossInfo: { id: 1, hp: 100, iskill: false, reborntime: 0, fightnum: 0, reborn: true } },
  });
  expect(revive()).toBe('首领已经复活');
});

it('challenges come back one after the other, and more are sold as long as the VIP level allows', () => {
  for (let time = 0; time < 6; time++) {
    one.request('cs_public_boss_challenge', { id: 3 });
    strike('one');
    one.request('cs_raid_exit_raid');
  }
  expect(one.refusalOf('cs_public_boss_challenge', { id: 3 })).toBe('挑战次数不足');
  now += 65 * minute;
  server.tick();
  // One challenge comes back every 30 minutes, counted from the first use. After 65 minutes those
  // of minute 30 and 60 are there, and the third is due at 90.
  expect(counts(one).challengenum).toBe(2);
  const buy = () => one.refusalOf('cs_public_boss_buy_challenge');
  command('one', 'money 2 5000');
  // Two are left and each purchase adds one, so the fourth fills the stock to six and the fifth is
  // refused because it is full.
  expect([buy(), buy(), buy(), buy(), buy()]).toEqual([undefined, undefined, undefined, undefined, '挑战次数已达上限']);
  one.request('cs_public_boss_challenge', { id: 3 });
  strike('one');
  one.request('cs_raid_exit_raid');
  // With one challenge used the stock has room again, so now the limit of four purchases a day is
  // what refuses.
  expect([buy(), counts(one).purchasecount]).toEqual(['购买次数已达上限', 4]);
});

it('no boss is for those below his level, or for somebody who fights already', () => {
  const challenge = (id: number) => one.refusalOf('cs_public_boss_challenge', { id });
  // The last two ask for the same boss: the first of them begins a battle, and this battle is why
  // the second is refused.
  expect([challenge(5), challenge(99), challenge(4), challenge(4)]).toEqual([
    '等级不足',
    '没有这个首领',
    undefined,
    '副本战斗中...',
  ]);
});

it('whoever has hurt a cross-server boss gets the share of his place, also when he falls later', () => {
  other.request('cs_public_cross_boss_challenge', { id: 1 });
  strike('other');
  // Other is gone before the boss falls, so what he gets afterwards can only be his share for the
  // damage done.
  other.request('cs_raid_exit_raid');
  const money = () => other.pushes.filter(({ name }) => name === 'gold_change').length;
  const before = money();
  one.request('cs_public_cross_boss_challenge', { id: 1 });
  strike('one', 2);
  battleOf(player('one'))!.end(true);
  const names = one.last('sc_public_cross_boss_record_attack')?.attackinfos?.map(({ name }) => name);
  // Names in this record carry the mark of their server.
  expect(names).toContain('[s1]other');
  expect(money()).toBeGreaterThan(before);
});

it('a VIP boss costs something, and is beaten once a day', () => {
  const [first, second, third] = vipBosses.map(({ id }) => id);
  const challenge = (id = 0) => one.refusalOf('cs_vipboss_challenge', { id });
  expect(challenge(third)).toBe('36级VIP3可挑战');
  expect(challenge(first)).toBeUndefined();
  battleOf(player('one'))!.end(true);
  one.request('cs_raid_exit_raid');
  expect(one.last('sc_vipboss_update_one')?.bossInfo).toEqual({ id: first, count: 1 });
  // The win of today is looked at before the price. So the first boss answers with the daily
  // limit, and the second, still unbeaten, with the lack of coins.
  expect([challenge(first), challenge(second)]).toEqual(['每日0点刷新', '铜钱不足']);
  now += 24 * 60 * minute;
  server.tick();
  expect(one.last('sc_vipboss_base_list')?.bossInfos?.[0]).toEqual({ id: first, count: 0 });
});
