/*
 * Describes the bodies for artifacts, escorts, the nanminvade and nightattackwc battles, and
 * plunderCity. Escorts share one part: escort_info comes singly in the reply to
 * cs_escort_catch_info and as a list in the reply to cs_escort_rob_list. The plunderCity ranking
 * and battle records have parts of their own, which only their replies list.
 */
import { action, bool, type Defined, define, drawing, int, ints, list, one, text } from '../schema';

/**
 * In kindOf, cs_plunderCity_getForces, getGrain and getOrder are three kinds: each waits for an
 * earlier one of its own name, whatever the count, but not for the other two.
 * cs_plunderCity_getTask is matched by single, so tasks 1 and 2 can be requested together. The
 * getrank and getrecord requests never wait, nor does cs_escort_rob_list, because of its ending.
 * The ret of cs_nanminvade_can_involve_response is a number, unlike the flags of the same name in
 * the other replies here, so it must not be declared as bool by analogy.
 */
const records = define({
  cs_artifact_active_request: action({ type: int(0) }),
  cs_artifact_got_reward_request: action({ type: int(0), targetid: int(1) }, 'type', 'targetid'),

  cs_escort_avenge_request: action({ recordId: int(0) }),
  cs_escort_catch_info_request: { playerId: int(0), robotId: int(1) },
  cs_escort_catch_info_response: { escortInfo: one('escort_info', 0) },
  cs_escort_refresh_quality_request: action({ type: int(0) }),
  cs_escort_rob_list_request: drawing({}),
  cs_escort_rob_list_response: { escortList: list('escort_info', 0) },
  cs_escort_rob_perform_request: action({ playerId: int(0), robotId: int(1) }),
  escort_info: {
    quality: int(0),
    power: int(1),
    playerName: text(2),
    playerid: int(3),
    catchCount: int(4),
    finishTime: int(5),
    guildName: text(6),
    robMark: bool(7),
    robotId: int(8),
    sex: int(9),
  },

  cs_nanminvade_can_involve_response: { ret: int(0) },
  cs_nanminvade_inspire_request: action({}),
  cs_nanminvade_inspire_response: { ret: bool(0), times: int(1) },
  cs_nanminvade_join_fight_request: action({ handle: int(0) }),
  cs_nanminvade_use_prop_request: action({ index: int(0), buidingId: int(1) }),
  cs_nanminvade_use_prop_response: { ret: bool(0) },

  cs_nightattackwc_rank_request: { ranktype: int(0) },
  cs_nightattackwc_rob_target_request: action({ index: int(0) }),

  cs_plunderCity_enter_response: { ret: bool(0) },
  cs_plunderCity_getForces_request: action({ count: int(0) }),
  cs_plunderCity_getForces_response: { ret: bool(0) },
  cs_plunderCity_getGrain_request: action({ count: int(0) }),
  cs_plunderCity_getGrain_response: { ret: bool(0) },
  cs_plunderCity_getOrder_request: action({ count: int(0) }),
  cs_plunderCity_getOrder_response: { ret: bool(0) },
  cs_plunderCity_getProduce_request: action({}),
  cs_plunderCity_getProduce_response: { ret: bool(0), time: int(1) },
  cs_plunderCity_getTask_request: action({ id: int(0) }, 'id'),
  cs_plunderCity_getTask_response: { ret: bool(0) },
  cs_plunderCity_getrank_response: { ranklist: list('plunderCity_rank_data', 0), rank: int(1) },
  cs_plunderCity_getrecord_response: { record: list('plunderCity_challenge_data', 0) },
  cs_plunderCity_operator_request: action({ type: int(0), id: ints(1) }),
  cs_plunderCity_operator_response: { result: bool(0) },
  plunderCity_challenge_data: { iswin: bool(0), time: int(1), name: text(2), initiative: bool(3) },
  plunderCity_rank_data: {
    id: int(0),
    name: text(1),
    rank: int(2),
    sex: int(3),
    skin: int(4),
    outride: int(5),
    outtiannv: int(6),
    power: int(7),
    server: int(8),
    score: int(9),
  },
});

declare module '../schema' {
  // Merging adds these names to those of the other record tables. A name that two tables define
  // with different types is a compile error.
  interface Sproto extends Defined<typeof records> {}
}
