import { action, bool, type Defined, define, int, ints, list } from '../net/schema';

const records = define({
  sc_recharge_count_request: {
    today: int(0),
    totalRecharge: int(1),
    rechargeNum: int(2),
    maxrecharge: int(3),
    firstrecharge: int(4),
  },
  /** Items that were bought with the bonus for the first purchase. */
  sc_recharge_double_request: { reward: ints(0), choicerechare: int(1) },
  /** Rewards for all that was recharged that were taken. */
  sc_recharge_first_info_request: { firstreward: ints(0) },
  sc_recharge_dailyrechare_request: {
    dailyrechare: int(0),
    rewardmark: int(1),
    dailyid: int(2),
    dailyrechareyb: int(3),
    dailyrecharerec: int(4),
  },
  sc_recharge_max_login_reward_request: { loginreward: list('recharge_login_reward', 0) },
  /** A first recharge: the days since, and a bit for each day whose reward was taken. */
  recharge_login_reward: { id: int(0), daycnt: int(1), reward: int(2) },
  /** `optype`: 1 takes the day's reward, 0 the one for many days. */
  cs_welfare_daily_recharge_reward_request: action({ id: int(0), optype: int(1) }, 'id', 'optype'),
  sc_welfare_drop_gift_request: { giftlist: list('drop_gift', 0), giftcnt: int(1), isnew: bool(2) },
  cs_welfare_reward_drop_gift_request: action({ index: int(0), giftid: int(1) }, 'index', 'giftid'),
  /** Pieces of the boss's shield; they vanish at a time in server seconds. */
  drop_gift: { dropid: int(0), expiretime: int(1) },
});

declare module '../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
