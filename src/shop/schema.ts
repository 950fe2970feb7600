import { action, bool, type Defined, define, int, ints, list, one, text } from '../net/schema';

const records = define({
  sc_shop_buy_request: { shopType: int(0), index: int(1), count: int(2) },
  sc_nobility_level_request: { level: int(0) },

  /** How often everything in these shops was bought, by the goods' numbers, and when the shop closes. */
  sc_shop_buy_update_request: { shopdatas: list('shop_data', 0) },
  /** What the player has done of what goods ask for. */
  sc_shop_buy_unlockdata_request: { records: list('shop_unlock', 0) },
  shop_unlock: { type: int(0), value: int(1) },

  /** What the mystery shop offers, and how often it was refilled for nothing. */
  sc_shop_mysterious_info_request: {
    freeTimes: int(0),
    refreshTime: int(1),
    idList: ints(2),
    buyRecord: list('shop_buy_record', 3),
  },

  /** What was bought of the goods for nobles, and whether today's gift was taken. */
  sc_shop_recharge_info_request: { buylist: list('shop_bought', 0), dailyrewardflag: bool(1) },

  /** Cards of generals that are on sale, and how often the player bought each. */
  sc_shop_petshop_info_request: {
    refreshTime: int(0),
    freeTimes: int(1),
    frequencyRefresh: int(2),
    idList: ints(3),
    buyRecord: list('shop_buy_record', 4),
  },
  shop_buy_record: { id: int(0), times: int(1) },

  /** Shops whose goods change: what each offers now, and how often the player bought it and had it changed. */
  sc_shop_dynamic_info_request: { shoplist: list('shop_dynamic', 0) },
  shop_dynamic: { shoptype: int(0), idlist: ints(1), buylist: list('shop_bought', 2), refreshcnt: int(3) },
  shop_bought: { index: int(0), count: int(1) },

  /** The lucky turntables, the lucky one first, and what was paid and taken of today's gifts for recharges. */
  sc_luck_round_info_request: { lucklist: list('turntable', 0), rechargeinfo: list('common_counts', 1) },
  /** Who has won what, the latest first. */
  sc_luck_round_records_request: { recordlist: list('turntable_record', 0) },
  turntable_record: { name: text(0), itemid: int(1) },
  turntable: { roundlist: ints(0), givenlist: ints(1), luckval: int(2), rewardflag: int(3), freecnt: int(4) },

  /** The circle of prizes: which were won, how many that is, and what the last draw has won. */
  cs_luck_circle_draw_request: action({}),
  sc_luck_circle_draw_info_request: { drawlist: ints(0), drawcnt: int(1) },
  sc_luck_circle_draw_ret_request: { drawlist: ints(0), drawcnt: int(1), drawid: int(2) },
  /** Ingots spent this week, the rewards for them that were taken, and the day of the server that ends it. */
  sc_luck_circle_consume_info_request: { consume: int(0), rewards: ints(1), resetday: int(2) },

  /** Draws of every kind: recruiting generals, and treasure hunts. */
  sc_luck_info_list_request: { luck_list: list('luck_info', 0), luckpoint: int(1), score: int(2), rewardflag: int(3) },
  sc_one_luck_info_request: { luck_info: one('luck_info', 0), score: int(1), rewardflag: int(2) },
  sc_luck_ret_request: { luck_type: int(0), drawtype: int(1), drawcnt: int(2), rewards: list('reward_data', 3) },
  luck_info: {
    lucktype: int(0),
    /** What can be drawn at present. */
    stage: int(1),
    /** A bit for each reward that was taken, from bit 1. */
    rewardflag: int(2),
    /** The server second from which on the next draw costs nothing. */
    freetime: int(3),
    score: int(4),
    /** Draws so far. */
    luckcnt: int(5),
    /** Draws are cheaper. */
    prioritystatus: bool(6),
  },
});

declare module '../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
