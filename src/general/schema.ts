import { bool, type Defined, define, int, ints, list, one } from '../net/schema';

const records = define({
  sc_pet_init_request: {
    /** Places of the assistants, then those of the battle line. */
    fatelist: ints(0),
    outbound: ints(1),
    petMaxCount: int(2),
    list: list('pet_info', 3),
    exp: int(4),
  },
  sc_pet_outbound_info_request: { outbound: ints(0) },
  /** A general that the player owns. */
  pet_info: {
    petid: int(0),
    dbid: int(1),
    level: int(2),
    steps: int(3),
    star: int(4),
    skinData: list('skin_data', 5),
    lock: bool(6),
    draw: bool(7),
    adornSkinId: int(8),
  },
  sc_pet_update_request: { petinfo: one('pet_info', 0) },
  sc_pet_update_bag_request: { petMaxCount: int(0) },
  sc_pet_hero_remove_request: { heroIdList: ints(0) },
  /** `skinId` is the skin that changed. */
  sc_pet_update_skin_request: { id: int(0), skinId: int(1), skinData: list('skin_data', 2), adornSkinId: int(3) },

  /** Kinds of generals that the player ever had, and whether he took what the first one brought. */
  sc_pet_active_rewards_request: { rewards: list('pet_active_reward', 0) },
  pet_active_reward: { id: int(0), reward: bool(1) },
  /** Magic crystals by kind of general. */
  sc_pet_magic_update_request: { magiclist: list('pet_magic', 0) },
  sc_pet_magic_oneUpdate_request: { magic: one('pet_magic', 0) },
  pet_magic: { id: int(0), ret: bool(1) },

  /** The most stars that the player's generals of a kind ever had. */
  sc_pet_herostar_update_request: { herolist: list('pet_hero_star', 0) },
  pet_hero_star: { heroId: int(0), star: int(1) },
  /** Places of single generals among those of all players. */
  sc_pet_rank_info_request: { rankdata: list('pet_rank', 0) },
  pet_rank: { heroid: int(0), rank: int(1) },
  /** What a general would be changed into. */
  sc_transform_update_info_request: { dbid: int(0), info: one('pet_info', 1) },
  /** Line-ups, and traits of camps, whose rewards were taken. */
  sc_pet_zhenrong_rewards_request: { rewards: ints(0) },
  sc_pet_zhenrong_icon_rewards_request: { rewards: ints(0) },
  sc_herocard_potential_init_request: { list: list('herocard_potential', 0) },
  herocard_potential: { dbid: int(0), lv: int(1) },

  /** Skills that generals use together: those that are awake, and the slots for battles. */
  sc_pet_init_combine_skill_request: {
    combineList: list('pet_combine_skill', 0),
    outbound: list('pet_combine_skill_out', 1),
  },
  sc_pet_combine_skill_upate_request: { combineList: list('pet_combine_skill', 0) },
  sc_pet_outbound_combine_skill_request: { outbound: list('pet_combine_skill_out', 0) },
  pet_combine_skill: { id: int(0), star: int(1) },
});

declare module '../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
