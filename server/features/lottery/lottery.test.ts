/*
 * Plays hunts, turntables and the circle through a test client, on a server whose clock the tests
 * move. Each test enters with a new player, sends requests as a client would and reads the answers
 * from the replies and the latest pushes. Chance is fixed only where the frequencies themselves
 * are tested; the other tests check what must hold for any draw.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { circleToken, hunts, prizes, turntableGifts, turntableTokens } from '../../../sample/lottery';
import { LuckStageConfig } from '../../../sample/tables/recruiting';
import { ShopType } from '../../../src/shop/constants/shopTypes';
import { TurntableType } from '../../../src/shop/constants/TurntableType';
import { itemCount, putItem } from '../../goods/bag';
import { createTestServer, TestClient } from '../../testing';
import { changeMoney } from '../actor';
import { character } from '../character';
import { paid } from '../recharges';
import { heldPrizes } from './held';

const [{ id: luckyToken }] = turntableTokens;
const [gift] = turntableGifts;
const yuanbao = 2;

function enter() {
  let now = new Date(2027, 0, 6, 12).getTime();
  const server = createTestServer({ now: () => now });
  const client = TestClient.enter(server);
  const player = server.findPlayer('tester')!;
  character(player).level = 20;
  // Moving the clock alone changes nothing: the tick lets the server notice the new day.
  const waitDays = (days: number) => {
    now += days * 86_400_000;
    server.tick();
  };
  // This is the latest refusal so far. A later success does not clear it, so it says something
  // only right after a request that failed.
  return { client, player, waitDays, refusal: () => client.last('sc_error_code')?.msg };
}

afterEach(() => {
  // Without this, the fixed Math.random of the hunts would stay in force for the tests that
  // follow.
  vi.restoreAllMocks();
});

test.each(hunts)('$name gives each prize as often as the table of chances says', ({ type, token }) => {
  const { client, player } = enter();
  character(player).level = 90;
  const draws = 200;
  putItem(player, token.id, draws);
  const luck = vi.spyOn(Math, 'random');
  const counts = new Map<number, number>();
  for (let at = 0; at < draws; at++) {
    // The values walk through the middles of 200 equal slices: 0.0025, 0.0075 and so on up to
    // 0.9975. Each prize thus comes in proportion to its chance, and one of 3 percent must come
    // exactly 6 times.
    luck.mockReturnValue((at + 0.5) / draws);
    client.request('cs_luck_draw', { lucktype: type, drawcnt: 1 });
    const [{ id = 0 } = {}] = client.last('sc_luck_ret')?.rewards ?? [];
    counts.set(id, (counts.get(id) ?? 0) + 1);
  }
  const shown = (LuckStageConfig[type]?.chanceitem ?? []).map(([id, chance]) => [id, parseFloat(chance!)] as const);
  // Maps are compared without regard to order, but a prize that is missing or too many fails.
  expect(new Map([...counts].map(([id, count]) => [id, (100 * count) / draws]))).toEqual(new Map(shown));
});

test('the shop of the turntables opens with them', () => {
  const { client, player, refusal } = enter();
  const refresh = () => client.request('cs_shop_dynamic_refresh', { shoptype: ShopType.EN_SHOP_TURNTABLE });
  refresh();
  expect(refusal()).toBeUndefined();
  character(player).level = 1;
  refresh();
  expect(refusal()).toMatch('开启');
});

test('a turntable gives each prize once before any comes again, and holds it until it was shown', () => {
  const { client, player, refusal } = enter();
  const draw = (count: number, delay = 0) =>
    client.request('cs_luck_round_draw', { lucktype: TurntableType.LuckTB, count, delay });
  putItem(player, luckyToken, 9);
  const drawn = Array.from({ length: 8 }, () => draw(1)?.index);
  expect([...drawn].sort()).toEqual([1, 2, 3, 4, 5, 6, 7, 8]);
  // Eight of the nine tokens are spent, so a dozen fails for want of tokens. Three fails by
  // itself, as a spin takes only 1 or 12.
  expect([draw(12)?.ret, refusal()]).toEqual([undefined, '探宝令数量不足']);
  expect([draw(3)?.ret, refusal()]).toEqual([undefined, '数量不足']);

  const before = client.pushes.length;
  // With delay 1 the prize stays held, so up to paidOnly only the payment has touched the bag.
  const [reward] = draw(1, 1)!.rewards!;
  const gains = () =>
    client.pushes.slice(before).filter(({ name }) => /sc_bag_(add|update)|gold_change/.test(name)).length;
  // The token has gone; the prize comes when the player is back, or claims it.
  const paidOnly = gains();
  heldPrizes.enter!(player);
  expect([prizes.some(([{ id }]) => id === reward!.id), gains() - paidOnly]).toEqual([true, 1]);
  // The prize was already given on entering, so claiming it again must add nothing.
  client.request('cs_luck_got_round_reward');
  expect(gains() - paidOnly).toBe(1);
});

test('a gift of the turntables is taken as often as it was paid; what is left comes with the next day', () => {
  const { client, player, waitDays, refusal } = enter();
  const take = () => client.request('cs_luck_got_recharge_reward', { index: gift!.id });
  take();
  expect(refusal()).toBe('请先购买礼包');
  for (let time = 0; time < 2; time++) paid(player, gift!.payId);
  take();
  // Two were paid and one is taken, so one is still owed when the day ends.
  expect(client.last('sc_luck_round_info')?.rechargeinfo?.[0]).toEqual({ index: gift!.id, count: 2, rewardcnt: 1 });
  const tokens = itemCount(player, luckyToken);
  waitDays(1);
  client.takeMail();
  expect(client.last('sc_luck_round_info')?.rechargeinfo?.[0]).toMatchObject({ count: 0, rewardcnt: 0 });
  // Each gift brings 5 tokens: 5 from the one taken by hand, and 10 with the one that came by
  // mail.
  expect([tokens, itemCount(player, luckyToken)]).toEqual([5, 10]);
});

test('the circle gives twelve prizes a week, and what was spent pays once', () => {
  const { client, player, waitDays, refusal } = enter();
  putItem(player, circleToken, 78);
  const draw = () => {
    client.request('cs_luck_circle_draw');
    return client.last('sc_luck_circle_draw_ret')?.drawlist?.length;
  };
  expect(Array.from({ length: 12 }, draw).at(-1)).toBe(12);
  // The thirteenth draw sends no result, so the length read is still that of the twelfth.
  expect([draw(), refusal()]).toEqual([12, '奖励已全部抽完']);
  changeMoney(player, yuanbao, 700);
  // Only what goes out counts as spent: 600, not the 700 that came in. That is enough for reward
  // 2, once, but not for reward 3.
  changeMoney(player, yuanbao, -600);
  const take = (index: number) => client.request('cs_luck_circle_consume', { index })?.ret;
  expect([take(2), take(2), take(3)]).toEqual([true, undefined, undefined]);
  // Seven days lead into the next week from any day of this one.
  waitDays(7);
  // The empty list is absent from the push; toEqual would not accept an empty array here.
  expect(client.last('sc_luck_circle_draw_info')).toEqual({ drawcnt: 0 });
  expect(client.last('sc_luck_circle_consume_info')).toMatchObject({ consume: 0 });
});
