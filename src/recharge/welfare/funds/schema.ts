import { bool, type Defined, define, int, list } from '../../../net/schema';

const records = define({
  sc_recharge_moon_reward_info_request: { moonrewards: list('moon_reward', 0) },
  /**
   * A monthly fund that was bought: the days on which the player has signed in since, the days whose reward was taken,
   * and whether that of the purchase was.
   */
  moon_reward: { itype: int(0), logincnt: int(1), rewardcnt: int(2), firstreward: bool(3) },
});

declare module '../../../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
