/*
 * Describes bodies for activities with their rankings and group purchases, for luck draws, red
 * packets and function unlocks, and adds them to Sproto. Records refer to each other by name in a
 * string, so their order in the table is free: activity_one_info embeds common_task_data, which
 * stands below it. Shared parts have one layout for several messages, as groupbuy_data has for
 * both group purchase pushes.
 */
import { action, bool, bools, type Defined, define, int, ints, list, one, text } from '../schema';
import { rankedPlayer } from './rankedPlayer';

/**
 * rankedPlayer is spread first and rank is added with tag 27, so rankedPlayer must leave that tag
 * free. groupbuy_data starts at 1: closing the gap at 0 would shift both of its fields on the
 * wire. Message names decide in kindOf what has to wait. cs_luck_draw goes one at a time whatever
 * it contains, while two cs_luck_got_total_reward with index 1 and index 2 can run side by side.
 * cs_luck_round_get_records and cs_openfunc_click_poster never wait.
 */
const records = define({
  sc_activity_init_groupbuy_request: { groupbuys: list('groupbuy_type_data', 0) },
  sc_activity_mult_info_request: { activitys: list('activity_one_info', 0) },
  sc_activity_rank_info_request: {
    type: int(0),
    datas: list('activity_rank_data_list', 1),
    selfRank: int(2),
    value: ints(3),
  },
  sc_activity_records_request: { id: int(0), record: int(1) },
  sc_activity_rewards_request: { id: int(0), rewards: list('reward_data', 1) },
  sc_activity_update_groupbuy_request: { type: int(0), data: list('groupbuy_data', 1), value: int(2) },
  activity_base: { type: int(0), id: int(1), startTime: int(2), endTime: int(3), openState: int(4) },
  activity_one_info: {
    baseData: one('activity_base', 0),
    status: int(1),
    today: int(2),
    count: int(3),
    data: ints(4),
    rebateState: bool(5),
    time: int(6),
    btncfg: text(7),
    config: text(8),
    level: int(9),
    exp: int(10),
    vip: int(11),
    info: ints(12),
    tasklist: list('common_task_data', 13),
    taskcond: list('common_task_cond', 14),
    countlist: list('common_counts', 15),
    checklist: bools(16),
    personCounts: ints(17),
    globalCounts: ints(18),
  },
  activity_rank_data_list: { ...rankedPlayer, rank: int(27) },
  common_counts: { index: int(0), count: int(1), rewardcnt: int(2) },
  common_task_cond: { type: int(0), value: int(1) },
  common_task_data: { taskid: int(0), statu: int(1) },
  groupbuy_data: { id: int(1), status: int(2) },
  groupbuy_type_data: { type: int(0), data: list('groupbuy_data', 1), value: int(2) },

  cs_kaifuRevelry_getTargetReward_request: action({ type: int(0), id: int(1) }, 'type', 'id'),

  cs_luck_circle_consume_request: action({ index: int(0) }),
  cs_luck_circle_consume_response: { ret: bool(0) },
  cs_luck_draw_request: action({ lucktype: int(0), drawcnt: int(1), auto: bool(2) }),
  cs_luck_got_circle_draw_reward_request: action({}),
  cs_luck_got_round_reward_request: action({}),
  cs_luck_got_recharge_reward_request: action({ index: int(0) }, 'index'),
  cs_luck_got_total_reward_request: action({ lucktype: int(0), index: int(1) }, 'lucktype', 'index'),
  cs_luck_round_draw_request: action({ count: int(0), delay: int(1), lucktype: int(2) }),
  cs_luck_round_draw_response: {
    ret: bool(0),
    index: int(1),
    givenlist: ints(2),
    luckval: int(3),
    rewards: list('reward_data', 4),
  },
  cs_luck_round_get_records_request: { lucktype: int(0) },
  cs_luck_round_got_pro_reward_request: action({ lucktype: int(0), index: int(1) }, 'lucktype', 'index'),
  cs_luck_round_refresh_request: action({ lucktype: int(0) }),

  cs_crazyTenCompanies_draw_request: action({ id: int(0) }),
  cs_crazyTenCompanies_reward_request: action({ id: int(0) }, 'id'),

  cs_redpacket_get_request: { id: int(0) },
  cs_redpacket_get_response: { erroString: text(0), redpacket: one('redpacket_send', 1) },
  cs_redpacket_getAchievement_request: { type: int(0) },
  cs_redpacket_send_request: { type: int(0), rpSum: int(1) },

  cs_openfunc_click_poster_request: { id: int(0) },
  cs_openfunc_click_poster_response: { ret: bool(0) },
  cs_openfunc_material_active_request: { id: int(0), itemid: int(1) },
  cs_openfunc_material_active_response: { id: int(0), isopen: int(1) },
});

declare module '../schema' {
  // The types are derived from the table, so there is no second list of fields to keep in step
  // with it.
  interface Sproto extends Defined<typeof records> {}
}
