import { expect, test, vi } from 'vitest';
import { daySeconds } from '../../game/times';
import { createTestServer, mondayNoon, TestClient } from '../../testing';
import { features } from '../index';
import { type Gift, type Goods, gains, giftsOf, goodsOf } from './gifts';

/** Free tries, sweeps and draws, and presents for coming by: these may lapse. The last four are no gifts. */
const lapsing: readonly string[] = [
  'cs_cashCow_shake',
  'cs_eightyOneHard_sweep_all',
  'cs_fuben_sweep',
  'cs_guild_castle_worship',
  'cs_luck_draw',
  'cs_plunderCity_getProduce',
  'cs_private_boss_challenge',
  'cs_rank_worship',
  'cs_vip_get_other_awards',
  'cs_welfare_rec_extra_reward',
  'cs_welfare_reward_drop_gift',
  'cs_chiefstar_equip',
  'cs_recharge_normal',
  'cs_station_equip_wear',
  'cs_station_treasure_wear',
];

/** What comes for nothing beside the packs of a day. */
const isPresent = ({ name, body }: Gift) =>
  name === 'cs_get_activity_reward' && [621, 622].includes((body as { id: number }).id);

/** So many files test a share of the features each, side by side. */
const shares = 4;

export function testShare(share: number): void {
  const some = features.filter((_, at) => at % shares === share);
  test('what was reached and not taken comes later, once', () => {
    vi.spyOn(Math, 'random').mockReturnValue(0.5);
    let now = mondayNoon;
    const begin = (saved?: string) => {
      now = mondayNoon;
      const server = createTestServer({ masters: ['tester'], now: () => now });
      Object.assign(server.world.saved, saved && JSON.parse(saved));
      return TestClient.enter(server);
    };
    const veteran = begin();
    veteran.command('guild', 'veteran', 'recharge 700');
    const saved = JSON.stringify(veteran.server.world.saved);
    const gifts = giftsOf(some, veteran, lapsing).filter((gift) => !isPresent(gift) && gains(veteran, gift));

    /** What he holds after a month if he takes these at once, and all that there are at the end. */
    const holdWith = (taken: readonly Gift[]) => {
      const client = begin(saved);
      for (const { name, body } of taken) client.request(name, body);
      for (const days of [1, 30]) {
        now += 1000 * days * daySeconds;
        client.server.tick();
      }
      while (gifts.filter((gift) => gains(client, gift)).length);
      return goodsOf(client.server);
    };
    const all = holdWith(gifts);
    const differs = (left: Goods) => [...all].some(([kind, count]) => count !== left.get(kind));
    // To find out whose gifts are lost takes longer.
    const names = differs(holdWith([])) ? [...new Set(gifts.map(({ name }) => name))] : [];
    expect(names.filter((name) => differs(holdWith(gifts.filter((gift) => gift.name !== name))))).toEqual([]);
  });
}
