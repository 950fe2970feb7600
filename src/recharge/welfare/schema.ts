import { action, bool, type Defined, define, int, ints, list, one, text } from '../../net/schema';

const records = define({
  /** Everything that the welfare pages have in common; each of these replaces the last one as a whole. */
  sc_welfare_info_request: {
    /** A bit for each level's gift that was taken; `nums`: how often each was taken on the server. */
    lvReward: int(0),
    nums: ints(1),
    /** The card for life: 0 until it runs, and its rewards that were taken. */
    lifelong: int(2),
    lifelongreward: ints(3),
    dailyrecharge: int(4),
    dailyrginfos: list('welfare_daily_recharge', 5),
    /** The monthly card and, with a 2 behind their names, the greater one. */
    month: int(6),
    cardrecharge: int(7),
    cardrewardflag: int(8),
    month2: int(9),
    cardrecharge2: int(10),
    cardrewardflag2: int(11),
    monthcardfirst: int(12),
    monthcardsecond: int(13),
    moncardcnt: int(14),
    moncardlv: int(15),
    forevercard: int(16),
    week: int(17),
    realNameAuth: int(18),
    bindPhone: int(19),
    joinQQGroup: bool(20),
    /** Boxes for a day's activity, a bit for each that was taken; the best players, and the level of all. */
    welfareReward: int(21),
    rankData: list('welfare_rank', 22),
    avgLv: int(23),
    totalreward: int(24),
    weekrginfos: list('welfare_recharge_gift', 25),
    weekresetday: int(26),
    monthrginfos: list('welfare_recharge_gift', 27),
    monthendtime: int(28),
    /** Days on which the player has signed in, and a bit for each whose gift was taken, from bit 1. */
    logincount: int(29),
    loginreward: int(30),
    herogiftlist: list('welfare_hero_gift', 31),
    /** Days on which he has recharged, and a bit for each reward for them that was taken. */
    rechargedaycnt: int(32),
    rechargedayflag: int(33),
  },
  /** What a recharge changes of it. */
  sc_welfare_update_info_request: {
    dailyrecharge: int(4),
    dailyrginfos: list('welfare_daily_recharge', 5),
    cardrecharge: int(7),
    cardrecharge2: int(10),
    weekrginfos: list('welfare_recharge_gift', 25),
    monthrginfos: list('welfare_recharge_gift', 27),
    herogiftlist: list('welfare_hero_gift', 31),
    rechargedaycnt: int(32),
    rechargedayflag: int(33),
  },
  /** A sum to recharge in a day: on how many days it was, and which rewards were taken. */
  welfare_daily_recharge: { daycnt: int(0), dayreward: int(1), reward: int(2) },
  /** How often a gift was earned by recharging, and taken. */
  welfare_recharge_gift: { index: int(0), count: int(1), rewardcnt: int(2) },
  /** `flag`: a bit for each gift of the group that was bought. */
  welfare_hero_gift: { groupid: int(0), flag: int(1) },
  /** `shows` goes by `RoleShowType`. */
  welfare_rank: { name: text(0), level: int(1), sex: int(2), shows: ints(3) },

  sc_welfare_signin_info_request: { oversign: int(0), cansign: int(1), totalreward: int(2), rechargesign: int(3) },
  cs_welcome_confirm_request: action({}),
  cs_welfare_signin_req_request: action({ rewardType: int(0), index: int(1) }, 'rewardType', 'index'),
  cs_welfare_signin_req_response: { ret: bool(0), rewardType: int(1) },

  cs_welfare_got_month_reward_request: action({ type: int(0) }, 'type'),
  cs_welfare_got_month_reward_response: { ret: bool(0) },
  cs_welfare_active_lift_card_request: action({}),
  cs_welfare_active_month_card_request: action({ type: int(0) }, 'type'),
  cs_welfare_got_life_long_reward_request: action({ id: int(0) }, 'id'),
  cs_welfare_got_life_long_reward_response: { ret: bool(0), rewards: ints(1) },
  /** The greatest card for life; `status` 1: `daycnt` days were rewarded, otherwise they still are to be. */
  sc_permanent_card_info_request: { status: int(0), daycnt: int(1) },

  sc_welfare_update_lv_nums_request: { nums: ints(0) },
  cs_welfare_lv_reward_request: action({ no: int(0) }, 'no'),
  cs_welfare_lv_reward_response: { ret: bool(0), lvReward: int(1) },

  cs_welfare_got_week_recharge_reward_request: action({ index: int(0) }, 'index'),
  cs_welfare_got_week_recharge_reward_response: { ret: bool(0), index: int(1), rewardcnt: int(2) },
  cs_welfare_got_month_recharge_reward_request: action({ index: int(0) }, 'index'),
  cs_welfare_got_month_recharge_reward_response: { ret: bool(0), index: int(1), rewardcnt: int(2) },
  cs_welfare_got_recharge_day_count_request: action({ index: int(0) }, 'index'),
  cs_welfare_got_recharge_day_count_response: { ret: bool(0), flag: int(1) },
  cs_welfare_buy_hero_gift_request: action({ groupid: int(0), index: int(1) }, 'groupid', 'index'),
  cs_welfare_got_login_reward_request: action({ index: int(0) }, 'index'),
  cs_welfare_got_login_reward_response: { ret: bool(0), flag: int(1) },

  sc_welfare_grow_fund_info_request: { growfund: one('grow_fund', 0) },
  sc_welfare_grow_fund_count_request: { growfundcnt: int(0) },
  grow_fund: { active: int(0), lvreward: ints(1), ctreward: ints(2) },
  cs_welfare_rec_grow_fund_reward_request: action({ index: int(0), rectype: int(1) }, 'index', 'rectype'),
  sc_month_foundation_info_request: { status: int(0), daycnt: int(1) },

  /** `ret` tells what was wrong with the code. */
  cs_welfare_redeemcode_request: action({ redeemcode: text(0) }),
  cs_welfare_redeemcode_response: { ret: int(0) },
  cs_welfare_reward_request: action({ no: int(0) }, 'no'),
  cs_welfare_reward_response: { ret: bool(0), welfareReward: int(1) },
  cs_welfare_realname_reward_request: action({ type: int(0) }, 'type'),
  cs_welfare_rec_extra_reward_request: action({ rectype: int(0) }, 'rectype'),
  cs_welfare_got_join_qq_reward_request: action({}),
  cs_welfare_got_join_qq_reward_response: { ret: bool(0) },
  cs_welfare_qqgroup_request: action({}),
  cs_welfare_qqgroup_response: { qqgroup: text(0) },
  sc_welfare_extra_info_request: { followwx: int(0), sharecnt: int(1), sharetime: int(2), storeyx: int(3) },

  sc_welfare_bonus_add_request: { id: int(0), endtime: int(1) },
  cs_welfare_bonus_open_request: action({ id: int(0) }, 'id'),
  cs_welfare_bonus_open_response: { ret: int(0), bybNum: int(1) },

  sc_accu_login_request: { count: int(0), record: int(1) },
  sc_cashCow_info_request: {
    level: int(0),
    exp: int(1),
    odds: int(2),
    shake: ints(3),
    drawBin: ints(4),
    amplitude: int(5),
    freetime: int(6),
  },
  sc_Online_awrad_info_request: { onlineTime: int(0), record: ints(1) },
  cs_online_awrad_request: action({ index: int(0) }, 'index'),
});

declare module '../../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
