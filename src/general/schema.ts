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
  sc_pet_hero_remove_request: { heroIdList: ints(0) },
  /** Kinds of generals that the player ever had, and whether he took what the first one brought. */
  sc_pet_active_rewards_request: { rewards: list('pet_active_reward', 0) },
  pet_active_reward: { id: int(0), reward: bool(1) },
  /** Skills that generals use together: those that are awake, and the slots for battles. */
  sc_pet_init_combine_skill_request: {
    combineList: list('pet_combine_skill', 0),
    outbound: list('pet_combine_skill_out', 1),
  },
  sc_pet_outbound_combine_skill_request: { outbound: list('pet_combine_skill_out', 0) },
  pet_combine_skill: { id: int(0), star: int(1) },
});

declare module '../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
