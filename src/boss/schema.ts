import { action, bool, type Defined, define, int, ints, list, one, text } from '../net/schema';

/** Times are seconds of the server. */
const records = define({
  sc_field_boss_base_list_request: { bossInfos: list('field_boss_info', 0) },
  sc_field_boss_update_one_request: { bossInfo: one('field_boss_info', 0) },
  field_boss_info: { id: int(0), hp: int(1), status: int(2) },
  sc_field_boss_info_request: {
    fbid: int(0),
    killer: one('field_boss_killer', 1),
    list: list('boss_damage', 2),
    rank: int(3),
  },
  field_boss_killer: { name: text(0), job: int(1), sex: int(2) },
  boss_damage: { name: text(0), injure: int(1) },

  cs_public_boss_buy_challenge_request: action({}),
  sc_public_boss_base_list_request: { bossInfos: list('public_boss_info', 0) },
  sc_public_boss_update_one_request: { bossInfo: one('public_boss_info', 0) },
  /** `reborn` says that he has just come back. */
  public_boss_info: { id: int(0), hp: int(1), iskill: bool(2), reborntime: int(3), fightnum: int(4), reborn: bool(5) },
  sc_public_boss_update_challenge_request: {
    challengenum: int(0),
    recovertiem: int(1),
    purchasecount: int(2),
    reborncount: int(3),
    rebornmark: int(4),
    totalcount: int(5),
  },
  sc_public_boss_record_attack_request: { attackinfos: list('boss_damage', 0), injure: int(1), rank: int(2) },
  sc_public_boss_record_kill_request: { killinfos: list('public_boss_kill', 0) },
  public_boss_kill: { killtime: int(0), name: text(1), power: int(2) },
  /** 1 or 0 for each boss, the first one being number 1. */
  sc_public_boss_remind_info_request: { list: ints(0) },

  sc_public_cross_boss_list_request: { bossInfos: list('public_boss_info', 0) },
  sc_public_cross_boss_update_one_request: { bossInfo: one('public_boss_info', 0) },
  cs_public_cross_boss_buy_count_request: action({}),
  sc_public_cross_boss_base_info_request: {
    challengenum: int(0),
    purchasecount: int(1),
    reborncount: int(2),
    recovertime: int(3),
  },
  sc_public_cross_boss_record_attack_request: { attackinfos: list('boss_damage', 0), injure: int(1), rank: int(2) },

  sc_vipboss_base_list_request: { bossInfos: list('vip_boss_count', 0) },
  sc_vipboss_update_one_request: { bossInfo: one('vip_boss_count', 0) },
  /** Wins of today. */
  vip_boss_count: { id: int(0), count: int(1) },
  cs_vipboss_challenge_request: action({ id: int(0) }),

  /** 1 while he can be fought, 2 while players fight over the boxes, 3 when all is over. */
  sc_world_boss_status_request: { status: int(0), overTime: int(1) },
  sc_world_boss_damage_request: { rank: int(0), damage: int(1) },
  cs_world_boss_revive_request: action({}),
  sc_world_boss_rank_info_request: {
    type: int(0),
    id: int(1),
    rank: int(2),
    damage: int(3),
    champion: one('world_boss_champion', 4),
    isopen: bool(5),
    iskill: bool(6),
  },
  /** Who dealt most the last time. */
  world_boss_champion: { name: text(0) },
  sc_world_boss_rank_list_request: { list: list('world_boss_damage', 0), maxhp: int(1), hp: int(2) },
  world_boss_damage: { name: text(0), damage: int(1) },
  cs_world_boss_challenge_request: action({}),
  sc_world_boss_challenge_list_request: {
    list: list('world_boss_boxes', 0),
    guildlist: list('world_boss_guild_boxes', 1),
  },
  /** `protectTime` is when the protection began. */
  world_boss_boxes: { dbid: int(0), name: text(1), guildname: text(2), boxNum: int(3), protectTime: int(4) },
  world_boss_guild_boxes: { guildname: text(0), boxNum: int(1) },
  sc_world_boss_update_deadtime_request: { deadtime: int(0) },
  sc_world_update_boss_hp_request: { maxhp: int(0), hp: int(1) },
  sc_guild_boss_hp_percent_request: { maxhp: int(0), hp: int(1) },
});

declare module '../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
