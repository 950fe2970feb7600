/*
 * Plays the siege of the castles between two guilds of one member each. Attacks are real requests,
 * but the test decides how they end and fixes their damage, so that shares and prizes can be
 * reckoned exactly. The clock passes from noon over the end at 22:00 to later mornings, and
 * server.tick() lets the server act on it. Some tests set the life of a castle through siegeOf, to
 * bring it close to its fall.
 */
import { beforeEach, expect, it } from 'vitest';
import { castles } from '../../../sample/dungeons/castles';
import { overlord } from '../../../sample/titles';
import { MoneyConst } from '../../../src/core/money/MoneyConst';
import { battleOf } from '../../battle/hall';
import type { GameServer } from '../../game/GameServer';
import { createTestServer, TestClient } from '../../testing';
import { amountOf } from '../actor';
import { addGuild, join } from '../guild/members';
import { powerOf } from '../strength';
import { wardrobe } from '../wardrobe';
import { siegeOf } from './siege';

let now: Date;
let server: GameServer;
let one: TestClient;
let other: TestClient;
const player = (account: string) => server.findPlayer(account)!;
/**
 * Ids of castles count from 1, so the number of castles is also the id of the last.
 */
const [small, palace] = [1, castles.length];

beforeEach(() => {
  now = new Date(2027, 0, 4, 12);
  server = createTestServer({ masters: ['one', 'other', 'late'], now: () => now.getTime() });
  [one, other] = ['one', 'other'].map((account) => {
    const client = TestClient.enter(server, account);
    client.command('level 60');
    // Each account gets a guild of its own, so the two compete for the same castles.
    join(server, addGuild(player(account), `${account}的联盟`, 1), player(account).actor);
    client.request('cs_guild_castle_open_ui', { optype: 1 });
    return client;
  }) as [TestClient, TestClient];
});

/** What the server says to an attack that it refuses. */
function attack(account: string, castleid: number, isWin = true): string | undefined {
  const client = account === 'one' ? one : other;
  // Emptied so that the message read at the end belongs to this attack and not to an earlier one.
  client.pushes.length = 0;
  client.request('cs_guild_castle_challenge', { castleid });
  const battle = battleOf(player(account));
  // A refused attack has no battle, and only its message is left to read.
  if (battle) {
    // Everybody deals something before the end.
    const [guard] = [...battle.fighters.values()].filter(({ owner }) => !owner);
    // A win takes all life of the guard, a defeat leaves him half. This share decides how much the
    // castle loses.
    guard!.entity.attrs![0]! *= isWin ? 0 : 0.5;
    battle.damageOf = () => 1000;
    battle.end(isWin);
    client.request('cs_raid_exit_raid');
  }
  return client.last('sc_error_code')?.msg;
}

it('guilds wear a castle down together; it falls to the one that did most, and both see it', () => {
  // The castle begins with 10000. Each of the two wins takes 2500 and the defeat with half the
  // guard's life 1250, which leaves 3750.
  expect([attack('one', 99), attack('one', small), attack('other', small), attack('other', small, false)]).toEqual([
    '没有这座城池',
    undefined,
    undefined,
    undefined,
  ]);
  expect(other.last('sc_guild_castle_result')).toMatchObject({
    result: 0,
    hpperc: 3750,
    castleid: small,
    damage: 1000,
  });
  one.request('cs_guild_castle_get_info', { castleid: small });
  // Of the 6250 lost so far, other's guild took 3750, which is 6000 in ten-thousandths, and one's
  // guild 2500, which is 4000.
  expect(one.last('sc_guild_castle_get_info')).toMatchObject({
    hpperc: 3750,
    ranks: [{ guildname: 'other的联盟', dpercent: 6000 }, { dpercent: 4000 }],
  });
  const contribution = amountOf(player('other'), MoneyConst.GuildContrib);
  // The first win takes 2500 of the 3750, the second the last 1250. One's guild then has 6250
  // against 3750, so the castle falls to it.
  for (let at = 0; at < 2; at++) attack('one', small);
  // Other has done nothing since, so these 100 come from the fall itself.
  expect(amountOf(player('other'), MoneyConst.GuildContrib)).toBe(contribution + 100);
  expect(other.last('sc_guild_castle_infos')!.castleinfos![0]).toMatchObject({ hpperc: 0, guildname: 'one的联盟' });
  expect(attack('other', small)).toBe('城池已经攻破');
});

it('whoever fights for a castle that falls meanwhile, or cannot hurt it, has the reward of an attack all the same', () => {
  const contribution = () => amountOf(player('other'), MoneyConst.GuildContrib);
  const before = contribution();
  other.request('cs_guild_castle_challenge', { castleid: small });
  // With a single point left, the next win fells the castle while other is still fighting for it.
  siegeOf(server).castles[0]!.life = 1;
  attack('one', small);
  battleOf(player('other'))!.end(true);
  other.request('cs_raid_exit_raid');
  // Only the reward for the attack, without a share in the fall.
  expect(contribution() - before).toBe(40);
});

it('whoever still fights when a castle falls, or when the evening comes, has his share of all prizes', () => {
  // Begins a battle and answers the function that ends it, so that a castle can fall or the
  // evening come in between.
  const begin = (castleid: number) => {
    other.request('cs_guild_castle_challenge', { castleid });
    const battle = battleOf(player('other'))!;
    battle.damageOf = () => 500;
    return () => {
      battle.end(true);
      other.request('cs_raid_exit_raid');
    };
  };
  const held = (id: number) => {
    // Prizes may lie in the mail, so it is emptied before the amount is read.
    other.takeMail();
    return amountOf(player('other'), id);
  };
  const contribution = held(MoneyConst.GuildContrib);
  const endFirst = begin(small);
  siegeOf(server).castles[0]!.life = 1;
  attack('one', small);
  endFirst();
  // 40 for the attack and 100 for the fallen castle, to which other had done damage before.
  expect(held(MoneyConst.GuildContrib)).toBe(contribution + 140);

  now = new Date(2027, 0, 4, 21, 59);
  const endLast = begin(palace);
  const ingots = held(MoneyConst.yuanbao);
  now = new Date(2027, 0, 4, 22, 1);
  server.tick();
  expect(attack('one', palace)).toBe('活动还未开始');
  endLast();
  server.tick();
  // 500 from each of the two battles: the one begun at 21:59 counts although it ended after 22:00.
  expect(siegeOf(server).players[player('other').actor.id]).toBe(1000);
  // The first place of the guilds, and the second one of the players.
  expect(held(MoneyConst.yuanbao)).toBe(ingots + 240 + 100);
});

it('challenges run out, and further ones cost more and more', () => {
  one.command('money 2 1000');
  const buy = () => {
    one.pushes.length = 0;
    const before = amountOf(player('one'), MoneyConst.yuanbao);
    one.request('cs_guild_castle_buy_challenge');
    // The message if the purchase was refused, otherwise the ingots that it cost.
    return one.last('sc_error_code')?.msg ?? before - amountOf(player('one'), MoneyConst.yuanbao);
  };
  // Nothing can be bought while the stock is full.
  expect(buy()).toBe('已到上限,不能购买');
  for (let at = 0; at < 5; at++) attack('one', palace, false);
  expect(attack('one', palace)).toBe('挑战次数不足');
  // The price rises by 20 up to 60 and stays there. The sixth purchase is over the limit.
  expect([buy(), buy(), buy(), buy(), buy(), buy()]).toEqual([20, 40, 60, 60, 60, '已到达购买上限']);
  // hastimes counts the tries made, five and this one; the refused try is not among them.
  expect([attack('one', palace), one.last('sc_guild_castle_status_info')]).toMatchObject([
    undefined,
    { hastimes: 6, buytimes: 5 },
  ]);
});

it('an evening that the server missed is settled when it is back', () => {
  attack('one', palace);
  // The clock jumps over two evenings without a tick, so the next one has to settle the siege
  // afterwards.
  now = new Date(2027, 0, 6, 9);
  server.tick();
  expect(one.last('sc_guild_castle_worship_info')).toMatchObject({ guildname: 'one的联盟' });
  // The title lasts until the next evening, seen from the day on which the server is back.
  const evening = new Date(2027, 0, 6, 22).getTime() / 1000;
  expect(wardrobe(player('one')).titles).toContainEqual({ titleid: overlord, titleEndTime: evening });
  expect(one.last('sub_role_att_change')).toMatchObject({ power: powerOf(player('one').actor) });
  expect(siegeOf(server).castles.every(({ life }) => life === 10_000)).toBe(true);
});

it('in the evening the best guild wins: its best one is worshipped once a day, and its members have a reward', () => {
  attack('one', palace);
  attack('other', small);
  const ask = (client: TestClient, optype: number) => {
    client.pushes.length = 0;
    client.request('cs_guild_castle_worship', { optype });
    return client.last('sc_error_code')?.msg;
  };
  // Before the first evening has been settled there is nobody to worship.
  expect(ask(one, 1)).toBe('暂无霸主');
  server.tick();
  now = new Date(2027, 0, 4, 22, 1);
  server.tick();
  const { guildinfos = [] } = one.last('sc_guild_castle_lines')!;
  // The settlement takes the castles from all guilds again.
  expect(guildinfos.flatMap(({ castleids = [] }) => castleids)).toEqual([]);
  const tomorrow = new Date(2027, 0, 5, 8).getTime() / 1000;
  expect(one.last('sc_guild_castle_status_info')).toMatchObject({ status: 0, starttime: tomorrow });
  expect(attack('one', palace)).toBe('活动还未开始');
  expect(wardrobe(player('one')).titles.map(({ titleid }) => titleid)).toContain(overlord);
  // optype 1 worships, 2 takes the reward of the winning guild. Other may worship once but has no
  // claim to the reward, and one gets it a single time.
  expect([ask(other, 1), ask(other, 1), ask(other, 2), ask(one, 2), ask(one, 2)]).toEqual([
    undefined,
    '奖励已领取',
    '奖励已领取',
    undefined,
    '奖励已领取',
  ]);
  // ask empties the pushes first, and the last request was refused, so nothing about the worship
  // can be there.
  expect(one.last('sc_guild_castle_worship_info')).toBeUndefined();

  now = new Date(2027, 0, 5, 9);
  server.tick();
  expect(one.last('sc_guild_castle_worship_info')).toMatchObject({ guildname: 'one的联盟', hasworship: false });
  // The worship is open again with the new day, while the reward for the evening stays taken.
  expect([ask(one, 1), ask(one, 2)]).toEqual([undefined, '奖励已领取']);
  expect(siegeOf(server).castles.every(({ life }) => life === 10_000)).toBe(true);
});
