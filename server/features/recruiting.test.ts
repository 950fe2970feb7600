/*
 * Plays recruiting through a test client, which sends the same requests as a player and reads the
 * pushes that come back. A new server and a newly entered player stand ready before each test, so
 * no test depends on what another has drawn. Two tests pin `Math.random` to make the draws
 * predictable, and restore it before they check the result.
 */
import { beforeEach, expect, it, test, vi } from 'vitest';
import { ItemConfig } from '../../sample/tables/items';
import { LuckRewardshow1Config, LuckTypeConfig } from '../../sample/tables/recruiting';
import { createTestServer, TestClient } from '../testing';

let client: TestClient;
beforeEach(() => {
  client = TestClient.enter(createTestServer({ masters: ['tester'] }));
  client.command('money 2 100000');
});

const [common, best, ofShu] = [1, 2, 4];
const refusal = () => client.last('sc_error_code')?.msg;
/**
 * Gives the stars of what was drawn, or undefined if the draw was refused. Only pushes since the
 * request are searched, or the result of an earlier draw would pass for this one.
 */
const draw = (lucktype: number, drawcnt = 1, auto = false) => {
  const before = client.pushes.length;
  client.request('cs_luck_draw', { lucktype, drawcnt, auto });
  const news = client.pushes.slice(before);
  const result = news.find(({ name }) => name === 'sc_luck_ret')?.body as { rewards: { id: number }[] } | undefined;
  return result?.rewards.map(({ id }) => ItemConfig[id]!.star!);
};
const ingots = () => client.last('gold_change')!.value!;

// Several items share a star, so their rates are summed by star before they are compared. The
// shown percentages are rounded, hence the tolerance of 0.05.
test.each(LuckRewardshow1Config[1]!)('$typeName has the chances that it shows', ({ probability, details }) => {
  const byStar: Record<number, number> = {};
  for (const { id, rate } of details) byStar[ItemConfig[id]!.star!] = (byStar[ItemConfig[id]!.star!] ?? 0) + rate;
  for (const [star, percent] of Object.entries(probability)) expect(byStar[Number(star)]).toBeCloseTo(percent, 1);
  expect(Object.values(probability).reduce((sum, percent) => sum + percent)).toBeCloseTo(100);
});

it('a draw is free once, then it takes tokens, then money', () => {
  const before = ingots();
  expect([draw(best)?.length, ingots()]).toEqual([1, before]);
  client.command('item 1001011 1');
  expect([draw(best)?.length, ingots()]).toEqual([1, before]);
  expect([draw(best)?.length, before - ingots()]).toEqual([1, LuckTypeConfig[best]!.money!.count]);
  expect([draw(common)?.length, draw(common), refusal()]).toEqual([1, undefined, '招贤令数量不足']);
});

it('of so many draws the last one is among the best, however unlucky the others were', () => {
  vi.spyOn(Math, 'random').mockReturnValue(0.99999);
  // The count must carry over from one request to the next: the second request covers draws 2 to
  // 11 and the third 12 to 21, so the certain ones are each ninth in their batch.
  const stars = [draw(best), draw(best, 10), draw(best, 10)].flat();
  vi.restoreAllMocks();
  const lucky = stars.flatMap((star, at) => (star === 5 ? at + 1 : []));
  expect(lucky).toEqual([10, 20]);
});

// The first two fail on the number of draws; the last passes that check and fails because its kind
// has no price.
test.each<[string, number, number, string]>([
  ['three at once', common, 3, '数量不足'],
  ['ten of a camp', ofShu, 10, '数量不足'],
  ['what does not exist', 99, 1, '未开启'],
])('nobody draws %s', (_, type, count, reason) => {
  expect([draw(type, count), refusal()]).toEqual([undefined, reason]);
});

it('lesser generals leave for materials if the player wants it, but only those he knows', () => {
  vi.spyOn(Math, 'random').mockReturnValue(0.99999);
  const held = () => client.pushes.filter(({ name }) => name === 'sc_bag_deal_add_item').length;
  draw(common, 1, true);
  const card = client.last('sc_luck_ret')!.rewards![0]!.id!;
  client.request('cs_pet_active', { id: card });
  const before = held();
  // The free draw is used up, so the second needs this token. Its own push is the 1001001 expected
  // below; 1001086 is the material, and no card follows.
  client.command('item 1001001 1');
  draw(common, 1, true);
  vi.restoreAllMocks();
  expect(client.last('sc_luck_ret')!.rewards![0]!.id).toBe(card);
  const came = client.pushes.filter(({ name }) => name === 'sc_bag_deal_add_item').slice(before);
  expect(came.map(({ body }) => (body as { data: { id: number } }).data.id)).toEqual([1001001, 1001086]);
});

it('nobody comes for whom there is no room', () => {
  // Counts the generals held at the start, to fill up to 95. Ten more do not fit.
  const card = client.last('sc_pet_init')!.list!.length;
  client.command(`item 231115 ${95 - card}`);
  for (let left = 95 - card; left; left--) client.request('cs_pet_active', { id: 231115 });
  expect([draw(best, 10), refusal()]).toEqual([undefined, '武将空间不足，请先扩充或遣散武将']);
});

it('a reward for recruiting is given once, to those who have come so far', () => {
  const claim = (index: number) => client.request('cs_luck_got_total_reward', { lucktype: 1, index });
  claim(1);
  expect(refusal()).toBe('没有可领取的奖励');
  draw(best, 10);
  claim(1);
  // Ten draws of this kind add 10 each. The first reward sets bit 1, not bit 0, which makes 0b10.
  expect(client.last('sc_one_luck_info')).toMatchObject({ score: 100, rewardflag: 0b10 });
  const before = client.pushes.length;
  claim(1);
  expect(client.pushes.slice(before).map(({ name }) => name)).toEqual(['sc_error_code']);
});
