/*
 * Plays the stars and their souls through a test client, from wearing and raising to rebirth and
 * gazing. Each test starts on a fresh server with one general in the line, so place 1 is occupied
 * and stars there count for power. Results are read from the last message of a kind, so a helper
 * must be called right after the step it looks at. The soul test alone writes into the player's
 * state, to be free of random draws.
 */
import { beforeEach, expect, it, test } from 'vitest';
import { idOfGeneral } from '../../../sample/generals/list';
import { cardOf } from '../../../sample/items/cardIds';
import { starSouls } from '../../../sample/starSouls';
import { NewStarBaseConfig } from '../../../sample/tables/stars';
import { createTestServer, TestClient } from '../../testing';
import { forcesOf } from '../strength';
import { ownStars } from './own';
import { newSoul } from './souls';

const dust = 1001057;
/** Red stars of two types, and a violet one of the first. */
const [wolf, gate, lesserWolf] = [2551201, 2551202, 2551001];
const place = 1;

let client: TestClient;

// The card has to be activated first, as the line takes the dbid that the activation sends. The
// 1000 dust is the amount that later sums start from.
beforeEach(() => {
  client = TestClient.enter(createTestServer({ masters: ['tester'] }));
  const card = cardOf(idOfGeneral('关羽'));
  command(`item ${card}`);
  client.request('cs_pet_active', { id: card });
  const first = client.last('sc_pet_update')!.petinfo!.dbid!;
  client.request('cs_pet_outbound', { first, second: 0, third: 0, then4: 0, then5: 0, then6: 0 });
  command(`item ${dust} 1000`);
  command('level 65');
});

const command = (cmd: string) => client.command(cmd);
const refusal = () => client.last('sc_error_code')?.msg;
const power = () => client.last('sub_role_att_change')!.power!;
const bagged = () => client.last('sc_bag_deal_add_item')!.data!;
/** Answers the handle of what came. */
function own(id: number): number {
  // The handle is read from the message that this very command causes, so nothing else may be
  // added to the bag in between.
  command(`item ${id}`);
  return bagged().handle!;
}
const wear = (pos: number, stardbid: number, index = place) =>
  client.request('cs_chiefstar_equip', { index, pos, stardbid });
const raise = (stardbid: number) => client.request('cs_chiefstar_upgrade', { stardbid, index: 0, pos: 0 });
const worn = () => client.last('sc_chiefstar_equip_update')!.info!;

it('whoever stands on a place has the strength of its stars; what makes way lies in the bag again', () => {
  // The power before any star is worn is the base that the rank and the last check refer to.
  const powers = [power()];
  const step = (act: () => unknown) => {
    act();
    powers.push(power());
  };
  step(() => wear(1, own(lesserWolf)));
  step(() => client.request('cs_chiefstar_upgrade', { index: place, pos: 1 }));
  expect(worn()).toMatchObject({ chiefstar: lesserWolf, level: 1, index: place, pos: 1 });
  // The same slot is used again, so the lesser star must make way and keep the level it gained.
  step(() => wear(1, own(wolf)));
  expect(bagged()).toMatchObject({ id: lesserWolf, level: 1 });
  step(() => wear(2, own(gate)));
  expect(powers).toEqual([...powers].sort((one, other) => one - other));
  // Sorting alone would let equal powers pass. With five different values, each step must have
  // made the player stronger.
  expect(new Set(powers).size).toBe(powers.length);
  client.request('cs_rank_req', { type: 7 });
  // The rank counts only what the stars added, hence the difference between the last power and the
  // first.
  expect(client.last('sc_rank_data')).toMatchObject({ selfRank: 1, value: powers.at(-1)! - powers[0]! });
  // A handle of 0 takes a star off.
  wear(2, 0);
  wear(1, 0);
  expect([power(), worn().chiefstar]).toEqual([powers[0], 0]);
});

it('a star uses up others of its kind, whose levels are paid back', () => {
  const [star, other] = [own(wolf), own(wolf)];
  raise(other);
  client.request('cs_chiefstar_shengxing', { stardbid: star, handlelist: [other] });
  expect(client.last('sc_bag_equip_attr_update')!.data).toMatchObject({ handle: star, otherdatas: { starlv: 1 } });
  // The dust is back at 1000, so what raising the other star had cost was returned in full.
  expect([client.last('sc_bag_deal_delete_item')!.handle, dustLeft()]).toEqual([other, 1000]);
  // Decomposed, it returns what the other one would have, too.
  client.request('cs_chiefstar_resolve', { stardbidlist: [star] });
  // Each of the two stars is worth 2 ** 5 = 32 dust, which makes 1064.
  expect(dustLeft()).toBe(1000 + 2 * 2 ** 5);
});
/**
 * Being declared below its test does no harm: the callbacks run after the whole module has been
 * evaluated.
 */
const dustLeft = () => client.last('sc_bag_update_item_data')!.num;

it('a soul does in battle what it promises, one thing at once and one with its first star', () => {
  const { actor } = client.server.findPlayer('tester')!;
  const sums = () => forcesOf(actor).generals[0]!.sums;
  // forcesOf works everything out anew, so later writes to the soul show at once, without a
  // message to the client.
  const before = sums();
  const turtle = starSouls.find(({ name }) => name === '玄武星魂')!;
  // newSoul draws skill and talents at random. Both are replaced here so that the gains come from
  // the turtle's skill alone.
  const soul = { ...newSoul(place), skill: { id: turtle.id, level: 0 }, talentattr: [] };
  ownStars({ actor }).places[0]!.soul = soul;
  /** In percent of life, attack and defence. */
  const gains = () => [8, 9, 10].map((type) => (sums()[type]! - before[type]!) / 100);
  // Shares are in ten-thousandths: 1000 more of type 8, divided by 100, reads as 10 percent of
  // life.
  expect(gains()).toEqual([10, 0, 0]);
  soul.starlv = 1;
  expect(gains()).toEqual([10, 0, 10]);
  soul.addattr = [{ type: 2, value: 500 }];
  expect(sums()[2]! - before[2]!).toBe(500);
  // Born again, it has nothing left of its star.
  command('money 2 100');
  // Rebirth is refused without a star and has a price, so both the starlv set above and the money
  // are needed.
  client.request('cs_goldchiestar_reset_star', { index: place });
  expect(gains()).toEqual([10, 0, 0]);
});

test.each<[string, () => unknown, string]>([
  ['a slot that the stars do not open', () => wear(6, own(wolf)), '武将星级不足'],
  ['a place where nobody stands', () => wear(1, own(wolf), 7), '武将星级不足'],
  ['a place that does not exist', () => wear(1, own(wolf), 11), '阵位不存在'],
  ['a second star of a type', () => wear(2, own(lesserWolf)), '已佩戴同类将星'],
  ['something that is no star', () => wear(2, own(1002001)), '将星不存在'],
  ['itself as material', () => gainStar(gateHandle, [gateHandle]), '材料添加不足!'],
  [
    'one star as two',
    () => client.request('cs_chiefstar_resolve', { stardbidlist: [gateHandle, gateHandle] }),
    '将星重复',
  ],
  ['a soul that is not there', () => client.request('cs_goldchiestar_grow_up', { index: 2 }), '星魂未解锁'],
  ['other stars than red ones for resonance', () => resonate([own(lesserWolf)]), '将星数量不足'],
  [
    'a soul that lacks its stars',
    () => client.request('cs_goldchiestar_rise', { index: place, starlist: [] }),
    '升星所需将星不足！',
  ],
])('refuses %s', (_, act, reason) => {
  // The common ground for all rows: the wolf is worn in slot 1, the gate lies in the bag and place
  // 1 has a soul. Thus a second wolf clashes even in slot 2, and a soul on place 2 is still
  // lacking.
  command('money 2 1000');
  wear(1, own(wolf));
  gateHandle = own(gate);
  client.request('cs_goldchiestar_activate', { index: place });
  act();
  expect(refusal()).toBe(reason);
});
/**
 * The rows read it only when act runs, by which time the test has filled it in.
 */
let gateHandle = 0;
const gainStar = (stardbid: number, handlelist: number[]) =>
  client.request('cs_chiefstar_shengxing', { stardbid, handlelist });
const resonate = (starlist: number[]) => client.request('cs_goldchiestar_resonance', { index: place, starlist });

it('gazing costs what the tier says, until there is no more room', () => {
  const { cost1, moneycost, Bag } = NewStarBaseConfig;
  const gaze = () => client.request('cs_chiefstar_stargaze', { tendraw: false });
  const left = () => client.last('gold_change');
  command(`money 1 ${cost1[4]![0]!.count}`);
  // gold_change tells of one currency at a time, so this must be read before the next command
  // brings money of type 2.
  const before = left()!.value!;
  command(`money 2 ${moneycost[0]!.count}`);
  client.request('cs_chiefstar_tored');
  // Leaves room for exactly one star: the first gaze fills it and the second finds the bag full.
  command(`item ${wolf} ${Bag - 1}`);
  gaze();
  expect([left(), refusal()]).toEqual([{ type: 1, value: before - cost1[4]![0]!.count }, undefined]);
  gaze();
  expect(refusal()).toBe('背包空间不足');
});
