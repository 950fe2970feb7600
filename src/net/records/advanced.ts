/*
 * Describes the purchases, reward claims and status pushes of the advanced messages, which share
 * advanced_data for rewards and advanced_shop for bought goods.
 */
import { action, type Defined, define, int, ints, list } from '../schema';

/**
 * sc_advanced_info_request and sc_advanced_update_request have the same eight fields with the same
 * tags, so a field added to one is usually needed in both. cs_advanced_buy is matched as goods
 * with its whole content: the same id and typ with num 1 and num 2 are two kinds, although num is
 * not among the names passed to action.
 */
const records = define({
  cs_advanced_bigGift_getReward_request: action({ type: int(0), index: int(1) }, 'type', 'index'),
  cs_advanced_bigGift_getReward_response: { type: int(0), index: int(1), status: int(2) },
  cs_advanced_buy_request: action({ id: int(0), num: int(1), typ: int(2) }, 'id', 'typ'),
  cs_advanced_charger_reward_request: action({ id: int(0) }, 'id'),
  cs_advanced_consume_reward_request: action({ id: int(0) }, 'id'),
  cs_advanced_lv_reward_request: action({ typ: int(0), id: int(1) }, 'typ', 'id'),
  sc_advanced_bigGift_info_request: { datas: list('advanced_data', 0) },
  sc_advanced_info_request: {
    dayCharger: int(0),
    chargerReward: ints(1),
    shop: list('advanced_shop', 2),
    advancedReward: list('advanced_data', 3),
    adressShop: list('advanced_shop', 4),
    dayConsumeYb: int(5),
    dayConsumeReward: ints(6),
    rechargerankyb: int(7),
  },
  sc_advanced_rank_request: { typ: int(0), datas: list('rank_data_list', 1), selfRank: int(2) },
  sc_advanced_update_request: {
    dayCharger: int(0),
    chargerReward: ints(1),
    shop: list('advanced_shop', 2),
    advancedReward: list('advanced_data', 3),
    adressShop: list('advanced_shop', 4),
    dayConsumeYb: int(5),
    dayConsumeReward: ints(6),
    rechargerankyb: int(7),
  },
  advanced_data: { typ: int(0), reward: ints(1) },
  advanced_shop: { id: int(0), num: int(1) },
});

declare module '../schema' {
  interface Sproto extends Defined<typeof records> {}
}
