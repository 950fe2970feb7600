import { type Defined, define, int, ints, list, one, text } from '../../net/schema';

const records = define({
  sc_show_other_player_request: {
    dbid: int(0),
    name: text(1),
    sex: int(2),
    job: int(3),
    level: int(4),
    power: int(5),
    vip: int(6),
    guildName: text(7),
    avatarid: int(8),
    /** By `RoleShowType`. */
    shows: ints(9),
    /** The stage that he has reached on the season's ladder. */
    arenaKingStage: int(10),
    /** 0 without a place. */
    arenaRank: int(11),
    nobility: int(12),
    hejiSkill: list('pet_combine_skill_out', 13),
    dunshuList: list('dunshu_equip_data', 14),
    /** His generals, by their place in the formation from 1 to 10. */
    outpetList: list('outpet_simple_data', 15),
  },
  sc_show_other_hero_request: {
    power: int(0),
    cfgid: int(1),
    dbid: int(2),
    star: int(3),
    level: int(4),
    steps: int(5),
    chiefstarData: list('chiefstar_info', 6),
    /** Attack, defence, life. */
    baseattr: ints(7),
    equip: list('station_equip_data', 8),
    treasure: list('station_treasure_data', 9),
  },

  /** What he wears in the slot that was asked for. */
  sc_other_equip_request: { data: one('equip_data', 0) },

  sc_rename_count_request: { count: int(0) },
  /** The frames that a player has for his head, and the one in use. */
  sc_avatar_info_request: { useid: int(0), avatars: list('avatar_data', 1) },
  avatar_data: { avatarid: int(0) },
});

declare module '../../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
