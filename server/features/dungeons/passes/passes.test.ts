/*
 * Tests two dungeons in which wounds last beyond a battle, the red cliff and the pass of Sishui,
 * and the shop that takes the souls. The server reads its time from the variable `now`, so a test
 * moves the clock by adding to it and then calls `tick` to let the server act on it. Battles are
 * settled by `endBattle` or left to run out. Most checks read the last message pushed to the
 * client, or the refusal that a request brought.
 */
import { beforeEach, expect, it } from 'vitest';
import { MoneyConst } from '../../../../src/core/money/MoneyConst';
import { battleOf } from '../../../battle/hall';
import type { GameServer } from '../../../game/GameServer';
import { createTestServer, landBlow, mondayNoon, TestClient } from '../../../testing';
import { amountOf, setMoney } from '../../actor';
import { currency } from '../../character';
import { army } from '../../generals/army';
import { mailbox } from '../../mail/box';
import { powerOf } from '../../strength';

/**
 * Shared with the server through a closure, and set back to Monday noon before each test.
 */
let now = 0;
let server: GameServer;
let client: TestClient;

const player = () => server.findPlayer('tester')!;
const command = (cmd: string) => server.runCommand(player(), cmd);
function endBattle(isWin: boolean): void {
  battleOf(player())!.end(isWin);
  client.request('cs_raid_get_boss_reward');
  client.request('cs_raid_exit_raid');
}

beforeEach(() => {
  now = mondayNoon;
  server = createTestServer({ now: () => now, masters: ['tester'] });
  client = TestClient.enter(server);
});

const cliff = () => client.last('sc_chibibattle_init')!;
const challenge = (x: number, y: number) => client.refusalOf('cs_chibibattle_challenge', { x, y });
/**
 * The challenge must be accepted first, or there would be no battle to end.
 */
function conquer(x: number, y: number): void {
  expect(challenge(x, y)).toBeUndefined();
  endBattle(true);
}

it('at the red cliff a lane leads to the chest, and the chest to the next floor', () => {
  expect(challenge(1, 1)).toBe('40级开启');
  command('level 50');
  // Point (1, 2) lies behind one not yet taken; there is no fourth lane and no fifth point in a
  // lane.
  expect([challenge(1, 2), challenge(4, 1), challenge(1, 5)]).toEqual([
    '需先攻下前一据点',
    '没有这个据点',
    '没有这个据点',
  ]);
  conquer(2, 1);
  expect(challenge(2, 1)).toBe('据点已攻下');
  for (const y of [2, 3]) conquer(2, y);
  const claim = () => client.refusalOf('cs_chibibattle_getReward', { level: 1 });
  // Three points of the lane are not enough: the chest opens with the fourth, and the next floor
  // stays shut until then.
  expect([claim(), client.refusalOf('cs_chibibattle_enterNextStage')]).toEqual(['宝箱尚未开启', '尚未通关']);
  // From the middle lane the player sees into the others.
  conquer(1, 3);
  conquer(2, 4);
  // Five battles were won: four in lane 2 and one in lane 1. The list holds the furthest point of
  // each lane, so 3, 4 and 0.
  expect(cliff()).toMatchObject({ challengetimes: 5, currentstronghold: [{ y: 3 }, { y: 4 }, { y: 0 }] });
  expect(cliff().currentmonstersoul).toBeGreaterThan(0);
  // The entries run in order. The floor is not passed while the chest is unopened; the first claim
  // is free and the second is paid for.
  expect([client.refusalOf('cs_chibibattle_enterNextStage'), claim(), claim()]).toEqual([
    '尚未通关',
    undefined,
    undefined,
  ]);
  expect(client.last('sc_chibibattle_updateStronghold')).toEqual({ freeerewardtimes: 0, payrewardtimes: 1 });
  // Ten ingots are less than the next paid chest costs.
  setMoney(player(), currency.yuanbao, 10);
  expect(claim()).toBe('元宝不足');
  client.request('cs_chibibattle_enterNextStage');
  // A new floor brings back the free chest but not the challenges, which stay at 5.
  expect(cliff()).toMatchObject({ level: 2, freeRewardTimes: 1, challengetimes: 5 });
});

it('a battle that is won after midnight brings what it is worth, and leaves the new day untouched', () => {
  command('level 50');
  const souls = () => amountOf(player(), MoneyConst.wildSoul);
  // From noon this leads to 23:59:30, half a minute before the day ends.
  now += 12 * 3_600_000 - 30_000;
  for (const y of [1, 2, 3]) conquer(2, y);
  const before = souls();
  expect(challenge(2, 4)).toBeUndefined();
  // Now it is 00:00:30 of the next day, with the battle still open when the tick comes.
  now += 60_000;
  server.tick();
  endBattle(true);
  expect(souls()).toBeGreaterThan(before);
  // He has come to the chest.
  expect(mailbox(player()).mails.map(({ title }) => title)).toContain('赤壁宝箱补发');
  // The victory paid its souls, but the new day counts neither the challenge nor the point.
  expect(cliff()).toMatchObject({ challengetimes: 0, currentmonstersoul: 0, currentstronghold: [{ y: 0 }, {}, {}] });
});

it('nobody beats a wounded rival by letting the battle stand still', () => {
  command('level 50');
  // The first round wounds the rival and the second deals no blow, so the old wound alone must not
  // decide the battle.
  for (const at of [1, 2]) {
    expect(challenge(2, 1)).toBeUndefined();
    if (at === 1) landBlow(player());
    // After 181 seconds the tick ends the battle, and result 0 is a defeat.
    now += 181_000;
    server.tick();
    expect(client.last('sc_raid_chapter_boss_result')).toMatchObject({ result: 0 });
    client.request('cs_raid_exit_raid');
  }
});

it('defenders keep their wounds; a new beginning brings back all challenges, once a day', () => {
  command('level 50');
  expect(challenge(1, 1)).toBeUndefined();
  endBattle(false);
  const wounded = () => client.last('sc_chibibattle_updateStronghold')?.strongholdnode;
  // A defeat without a blow leaves the defender at full blood.
  expect(wounded()).toMatchObject({ x: 1, y: 1, blood: 100, status: 1 });
  const sweep = () => {
    // Old messages are dropped so that `wounded` can only find what this sweep has pushed.
    client.pushes.length = 0;
    return client.refusalOf('cs_chibibattle_sweep', { x: 1, y: 1 });
  };
  const lives: number[] = [];
  // Stops at the first refusal, which comes once the point is taken. The limit of 30 keeps a
  // failing test from running on.
  for (let at = 0; at < 30 && sweep() === undefined; at++) lives.push(wounded()?.blood ?? 0);
  expect(lives.at(-1)).toBe(0);
  // Equal to its own descending sort, so the blood never rises between sweeps.
  expect(lives).toEqual([...lives].sort((one, other) => other - one));
  expect([client.refusalOf('cs_chibibattle_reset'), client.refusalOf('cs_chibibattle_reset')]).toEqual([
    undefined,
    '重置次数不足',
  ]);
  now += 24 * 3_600_000;
  server.tick();
  expect(cliff()).toMatchObject({ level: 1, resetcount: 0, challengetimes: 0 });
});

it('sweeps stop before somebody stronger, after a defeat, or when no challenge is left', () => {
  command('level 50');
  // Gives the number of points reported, or 0 when nothing came back.
  const sweep = (x: number, stopByHighPower = false, stopByDefeated = false) =>
    client.request('cs_chibibattle_autoSweep', { x, y: 1, stopByHighPower, stopByDefeated })?.points?.length ?? 0;
  // A condition of this test: a stronger player might not find the defender of lane 3 too strong.
  expect(powerOf(player().actor)).toBeLessThan(13_000);
  // Stopping before a stronger defender leaves no battle at all. Without that option one battle is
  // fought and lost, and the defeat stops the sweep.
  expect([sweep(3, true, true), sweep(3, false, true)]).toEqual([0, 1]);
  // With neither option the sweeps go on until the challenges run out: 1 before and 23 here make
  // 24, and the next is refused.
  expect(sweep(3) + sweep(1)).toBe(23);
  expect(client.refusalOf('cs_chibibattle_sweep', { x: 2, y: 1 })).toBe('挑战次数不足');
});

it('the armory offers some of its goods, others for nothing twice, and then for souls', () => {
  const offer = () => client.last('sc_shop_dynamic_info')!.shoplist![0]!;
  const refresh = () => client.refusalOf('cs_shop_dynamic_refresh', { shoptype: 101 });
  expect(offer().idlist).toHaveLength(6);
  // Two refreshes are free; the third wants souls, which the player lacks.
  expect([refresh(), refresh(), refresh()]).toEqual([undefined, undefined, '荒野之魂不足']);
  client.request('cs_shop_dynamic_refresh', { shoptype: 101 });
  command('money 58 5000');
  const buy = (index: number) => client.refusalOf('cs_shop_dynamic_buy', { shoptype: 101, index });
  expect(refresh()).toBeUndefined();
  const { idlist } = offer();
  // Six goods are on offer, so at least one of these seven ids must be missing.
  const missing = [1, 2, 3, 4, 5, 6, 7].find((id) => !idlist!.includes(id))!;
  expect([buy(missing), buy(idlist![0]!)]).toEqual(['商品不存在', undefined]);
  expect(offer().buylist).toEqual([{ index: idlist![0], count: 1 }]);
});

const pass = () => client.last('sc_sishui_info')!;
const goOn = () => client.refusalOf('cs_sishui_active_event');

it('generals of the formation go through the pass of Sishui with their wounds', () => {
  command('level 40');
  // Empty places in the formation are dropped, as they are no generals.
  const ids = army(player()).line.filter(Boolean);
  const setOut = (out_pets: number[]) => client.refusalOf('cs_sishui_setoutpet', { out_pets });
  // Without generals nobody can go on, an empty choice is refused, and so is an id that the player
  // does not own.
  expect([goOn(), setOut([]), setOut([1])]).toEqual(['请选择上阵武将!', '请选择需要上阵的武将!', '没有这名武将']);
  expect([setOut(ids), pass().outPetId, setOut(ids)]).toEqual([undefined, ids[0], '武将已出战']);

  expect(goOn()).toBeUndefined();
  const fighters = battleOf(player())!.lineupOf(player().actor.id);
  // Generals fight one at a time, the first of the chosen ones leading.
  expect(fighters).toHaveLength(1);
  landBlow(player());
  // The first attribute is what the pass reads as life: half of it shows up as a count of 50 after
  // the retreat.
  fighters[0]!.attrs![0]! /= 2;
  // Whoever flees takes his wounds along.
  client.request('cs_raid_exit_raid');
  expect(pass()).toMatchObject({ chapter: 0, outPetInfo: [{ count: 50 }, { count: 100 }, { count: 100 }] });
  goOn();
  endBattle(true);
  expect(pass()).toMatchObject({ chapter: 1, event_type: 2, eventid: [expect.any(Number)] });

  // The event carries the id of its buff, which must turn up in the result and then once among the
  // buffs.
  const [buff] = pass().eventid!;
  goOn();
  expect(client.last('sc_sishui_event_result')).toEqual({ event_type: 2, id: [buff] });
  expect(pass()).toMatchObject({ chapter: 2, buffInfo: [{ id: buff, count: 1 }] });
  goOn();
  // With no life left the first general is out. The second takes over, and the chapter stays at 2
  // because the battle was lost.
  battleOf(player())!.lineupOf(player().actor.id)[0]!.attrs![0] = 0;
  endBattle(false);
  expect(pass()).toMatchObject({ chapter: 2, outPetId: ids[1] });
  // A fallen general cannot be put in front again.
  expect(client.request('cs_sishui_set_outbound', { outboundid: ids[0]! })).toEqual({ result: false });
  client.request('cs_pet_outbound', { first: ids[2]! });
  // The second general is still in the pass, so he cannot be dismissed.
  expect(client.refusalOf('cs_pet_resolve', { itemdbid_list: [ids[1]!] })).toBe('该武将汜水关上阵中不能遣散');
});

it('bosses can be killed for ingots, a merchant has a little of everything, and chests lie at their chapters', () => {
  command('level 40');
  command('money 2 5000');
  command('money 1 500000');
  client.request('cs_sishui_setoutpet', { out_pets: army(player()).line.filter(Boolean) });
  const kill = () => client.refusalOf('cs_sishui_seckill');
  // The calls run in order: a boss is killed, the buff event cannot be killed, going on takes the
  // buff, and the next boss is killed.
  expect([kill(), kill(), goOn(), kill()]).toEqual([undefined, '当前事件不可秒杀!', undefined, undefined]);
  expect(client.last('sc_sishui_reward')?.reward?.length).toBeGreaterThan(0);
  const buy = (itemid: number) => client.refusalOf('cs_sishui_shop_buy', { itemid });
  // No merchant has been met yet, so there is nothing to buy.
  expect(buy(1)).toBe('已售罄!');
  goOn();
  const { id: goods } = client.last('sc_sishui_event_result')!;
  expect(pass().shopInfo?.map(({ id }) => id)).toEqual([...goods!].sort());
  // Two pieces of an article are in stock, so the third purchase is refused.
  expect([buy(goods![0]!), buy(goods![0]!), buy(goods![0]!)]).toEqual([undefined, undefined, '已售罄!']);
  expect([kill(), goOn()]).toEqual([undefined, undefined]);
  expect(client.last('sc_sishui_event_result')).toEqual({ event_type: 5, id: [1] });
  // Three kills have succeeded by now, which is all that a round allows.
  expect([kill(), client.refusalOf('cs_sishui_medicine', { medcineid: 1 })]).toEqual([
    '本轮秒杀次数不足!',
    '道具数量不足!',
  ]);
  const { rank } = client.request('cs_sishui_rank')!;
  // Boss, buff, boss, merchant, boss and chest make six chapters.
  expect(rank).toMatchObject([{ rank: 1, layer: 6 }]);
});
