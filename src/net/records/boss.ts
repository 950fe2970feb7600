/*
 * Describes the requests for the various boss battles: challenges, purchases, rankings and
 * reminders. It holds no replies, so what comes back for these messages has no type here.
 */
import { action, type Defined, define, int } from '../schema';

/**
 * Small differences in a name change how kindOf treats it. cs_field_boss_buy ends in _buy and
 * counts as goods with its id, but cs_rebel_boss_buy_count does not and goes one at a time.
 * cs_alien_boss_send_msg would be free by its ending, yet notFree names it, so it waits. The
 * record_attack, record_kill and _ui messages never wait.
 */
const records = define({
  cs_alien_boss_get_rank_request: { ranktype: int(0) },
  cs_alien_boss_send_msg_request: { bossid: int(0) },

  cs_field_boss_buy_request: { id: int(0) },
  cs_field_boss_challenge_request: action({ id: int(0) }),
  cs_field_boss_info_request: { fbid: int(0) },
  cs_field_boss_quick_challenge_request: { id: int(0) },

  cs_kfboss_ui_request: { optype: int(0) },

  cs_layer_boss_challenge_request: { dbid: int(0) },

  cs_private_boss_challenge_request: action({ type: int(0), fbid: int(1) }),

  cs_public_boss_challenge_request: action({ id: int(0) }),
  cs_public_boss_challenge_reborn_request: action({ id: int(0) }),
  cs_public_boss_reborn_mark_request: action({ rebornmark: int(0) }),
  cs_public_boss_record_attack_request: { id: int(0) },
  cs_public_boss_record_kill_request: { id: int(0) },
  cs_public_boss_set_remind_request: { id: int(0), onoff: int(1) },
  cs_public_cross_boss_challenge_request: action({ id: int(0), flag: int(1) }),
  cs_public_cross_boss_record_attack_request: { id: int(0) },

  cs_rebel_boss_buy_count_request: { count: int(0) },
  cs_rebel_boss_close_ui_request: { corss: int(0) },
  cs_rebel_boss_fight_request: { flag: int(0) },
  cs_rebel_boss_get_record_request: { rtype: int(0) },
  cs_rebel_boss_got_reward_request: { rtype: int(0) },
  cs_rebel_boss_hold_slot_request: { slot: int(0), flag: int(1) },
  cs_rebel_boss_open_ui_request: { corss: int(0) },

  cs_world_boss_join_scene_request: action({}),
  cs_world_boss_box_challenge_request: action({ rank: int(0), dbid: int(1) }),
});

declare module '../schema' {
  interface Sproto extends Defined<typeof records> {}
}
