import { action, bool, type Defined, define, int, ints, list, one, text } from '../../net/schema';

const ranks = { selfdata: one('rank_data_list', 0), selfRank: int(1), datas: list('rank_data_list', 2) } as const;
/** The highest stage that was passed, how often the player has helped, and what was done today. */
const teamStages = { clear: int(0), helpReward: int(1), todayClearlist: list('eightyOneHard_data', 2) } as const;

const records = define({
  /** Each part comes when it has changed. `boxRecord`: 1 for a box that waits, 2 for one that was taken. */
  sc_expedition_info_request: {
    maxLevel: int(0),
    level: int(1),
    id: int(2),
    rebirthNum: int(3),
    boxRecord: ints(4),
    owner: one('expedition_owner', 5),
    enemy: one('expedition_enemy', 6),
  },
  expedition_owner: { list: list('expedition_pet', 0) },
  /** A general who takes part, by instance id; his place from 1 to 10, and what is left of his life, in percent. */
  expedition_pet: { dbid: int(0), index: int(1), hp: int(2) },
  expedition_enemy: { name: text(0), serverid: int(1), sex: int(2), power: int(3), list: list('expedition_rival', 4) },
  /** One of the player's own generals by instance id, or any other by kind. */
  expedition_rival: { isSelf: bool(0), dbid: int(1), id: int(2), star: int(3), level: int(4) },
  cs_expedition_rebirth_pet_request: action({}),
  cs_expedition_fight_request: action({}),
  sc_expedition_fight_result_request: { result: bool(0), rewards: list('reward_data', 1) },

  /** The night attack: what the player has used up today. */
  cs_nightattackwc_challenge_request: action({}),
  sc_nightattackwc_info_request: { challenge_time: int(0), rob_time: int(1) },
  sc_nightattackwc_target_info_request: { target: list('nightattackwc_target', 0) },
  nightattackwc_target: { name: text(0), allyname: text(1), power: int(2), score: int(3) },
  sc_nightattackwc_record_request: { rob_record: list('nightattackwc_rob', 0) },
  /** `initiative`: the player attacked. `rank` are the points that changed hands. */
  nightattackwc_rob: { time: int(0), initiative: bool(1), iswin: bool(2), name: text(3), rank: int(4) },
  sc_nightattackwc_person_rank_request: ranks,
  sc_nightattackwc_ally_rank_request: ranks,

  sc_fuben_eightyOneHard_info_request: teamStages,
  sc_fuben_eightyOneHard_info_update_request: teamStages,
  /** A chapter, and a bit for each of its stages that was done today. */
  eightyOneHard_data: { key1: int(0), key2: int(1) },
  sc_fuben_eightyOneHard_Frist_update_request: { fristReward: ints(0) },
});

declare module '../../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
