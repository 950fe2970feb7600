/*
 * Lays out bodies about the player's character, skills and looks, about lookups of other players,
 * and about the claims and deals of activities. Some messages have a record for one direction
 * only: cs_get_kefu_qq has just a reply here. Where no request type is found, GetRequestType
 * answers undefined and writePackage sends the header alone.
 */
import { action, bool, type Defined, define, int, ints, text, together } from '../schema';

/** Draws, packs and battles of an activity. */
const deal = together('id');

/**
 * The three requests made with deal are the ones that the activity pattern in kindOf matches. It
 * reads id from the record, so a buy and a common request with id 5 both become "activity 5" and
 * exclude each other; a renamed field would put different activities into one kind.
 * cs_get_activity_groupbuy is outside that pattern and has one kind whatever it holds.
 * cs_get_activity_reward has its content in its kind, so index1 1 and index1 2 do not block each
 * other. cs_set_clientvalue contains _set, but it matches free first and never waits.
 */
const records = define({
  cs_accu_login_get_request: action({ index: int(0) }, 'index'),

  cs_baserecord_info_request: { type: int(0) },

  cs_change_role_level_request: action({}),
  cs_change_avatar_request: action({ avatarid: int(0) }, 'avatarid'),
  cs_change_avatar_response: { ret: bool(0) },
  cs_change_player_name_request: action({ name: text(0) }),
  cs_change_player_sex_request: action({ sex: int(0) }),

  sc_common_guide_finish_request: action({ guideid: int(0) }),

  cs_create_new_sub_role_request: { job: int(0), sex: int(1) },

  cs_fcm_status_request: action({ status: int(0) }),

  cs_get_activity_buy_request: deal({ id: int(0), index: int(1) }),
  cs_get_activity_common_request: deal({ id: int(0), index1: int(1), index2: int(2) }),
  cs_get_activity_groupbuy_request: action({ type: int(0), id: int(1), status: int(2) }, 'type', 'id'),
  cs_get_activity_msg_request: { id: int(0) },
  cs_get_activity_pay_request: deal({ id: int(0), index1: int(1), index2: int(2) }),
  cs_get_activity_rank_request: { id: int(0) },
  cs_get_activity_reward_request: action(
    { id: int(0), index1: int(1), index2: int(2), index3: int(3), index4: ints(4) },
    'id',
    'index1',
    'index2',
    'index3',
    'index4',
  ),
  cs_get_gongnengyugao_reward_request: action({ index: int(0) }, 'index'),
  cs_get_gongnengyugao_reward_response: { index: int(0) },
  cs_get_kefu_qq_response: { qq: text(0) },
  cs_get_other_actor_equip_request: { otherid: int(0), slot: int(1) },
  cs_get_other_actor_info_request: { otherid: int(0) },
  cs_get_other_actor_item_request: { otherid: int(0), itemhandle: int(1) },
  cs_get_other_hero_info_request: { otherid: int(0), heroid: int(1), pos: int(2) },

  cs_send_client_point_request: { point: int(0) },
  cs_send_heart_beat_response: { ret: bool(0) },
  cs_send_kefu_msg_request: { msg: text(0) },

  cs_sene_gm_command_request: { cmd: text(0) },

  cs_set_clientvalue_request: { value: int(0), list: ints(1) },

  cs_show_rank_player_request: { otherid: int(0) },

  cs_skill_upgrade_all_request: action({}),
  cs_skill_upgrade_request: action({ index: int(0) }, 'index'),

  cs_effect_skin_activate_request: action({ id: int(0) }, 'id'),
  cs_effect_skin_change_request: action({ id: int(0) }, 'id'),
  cs_effect_skin_upstar_request: action({ id: int(0) }, 'id'),
  cs_effect_title_activate_request: action({ id: int(0) }, 'id'),
  cs_effect_title_change_request: action({ id: int(0) }, 'id'),
});

declare module '../schema' {
  interface Sproto extends Defined<typeof records> {}
}
