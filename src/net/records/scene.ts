import { action, bool, type Defined, define, int, ints, list, one } from '../schema';

const records = define({
  cs_maincity_entity_changeline_request: { line: int(0) },
  cs_maincity_entity_move_request: { dir: int(2), x: int(3), y: int(4) },
  cs_maincity_get_lineinfo_response: { info: list('sline_infos', 0) },
  cs_maincity_open_treasure_box_request: { boxid: int(0), optype: int(1) },
  cs_maincity_open_treasure_box_response: { ret: bool(0) },
  cs_maincity_reward_treasure_box_request: action({ boxid: int(0) }, 'boxid'),
  cs_maincity_reward_treasure_box_response: { ret: bool(0), rewards: list('reward_data', 1) },
  sline_infos: { playercount: int(0) },

  cs_map_enter_request: { mapid: int(0) },
  cs_map_enter_response: { ret: bool(0) },
  cs_map_leave_request: { mapid: int(0) },
  cs_map_leave_response: { ret: bool(0) },
  cs_map_maincity_channel_info_response: { channels: list('maincity_channel_data', 0) },
  cs_map_move_request: { dir: int(0), x: int(1), y: int(2), mapid: int(3) },
  maincity_channel_data: { id: int(0), count: int(1) },

  cs_scene_entity_damage_request: {
    handler: int(0),
    target: int(1),
    skillid: int(2),
    number: int(3),
    targets: ints(4),
  },
  cs_scene_entity_drop_request: { handler: int(0), dropid: int(1) },
  cs_scene_entity_fight_request: { handler: int(0), type: int(1), param: int(2), x: int(3), y: int(4), dir: int(5) },
  cs_scene_entity_merge_actions_request: { handler: int(0), list: list('event_entity_cs', 1) },
  cs_scene_inspire_request: action({ type: int(0) }),
  cs_scene_jump_end_request: { raidtype: int(0) },
  cs_scene_manual_point_request: { type: int(0) },
  cs_scene_raid_start_request: { sceneindex: int(0) },
  cs_scene_start_point_request: { type: int(0) },
  event_entity_cs: { type: int(0), damage: one('event_entity_damage', 1), fight: one('event_entity_fight', 2) },
  event_entity_damage: { handler: int(0), target: int(1), skillid: int(2), number: int(3), targets: ints(4) },
  event_entity_fight: { handler: int(0), type: int(1), param: int(2), x: int(3), y: int(4), dir: int(5) },
});

declare module '../schema' {
  interface Sproto extends Defined<typeof records> {}
}
