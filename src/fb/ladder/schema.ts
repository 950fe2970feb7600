import { action, type Defined, define, int, ints, list, one, text } from '../../net/schema';

/** Both towers tell the same; `stagerwards` has a number for each milestone, above 0 once its reward was taken. */
const tower = {
  id: int(0),
  maxlayer: int(1),
  stagerwards: ints(2),
  enemy: one('dunshutower_enemy', 3),
} as const;
const towerRanks = { ranks: list('tower_rank', 0), myrank: int(1) } as const;

const records = define({
  /** Also the book that is tried out, and how often that is still possible. */
  cs_dunshutower_fight_request: action({}),
  sc_dunshutower_info_request: { ...tower, dunshuid: int(4), times: int(5) },
  cs_transfertower_fight_request: action({}),
  sc_transfertower_info_request: tower,
  /** His generals, by their kinds. */
  dunshutower_enemy: { power: int(0), entitylist: ints(1) },
  sc_dunshutower_rank_request: towerRanks,
  sc_transfertower_rank_request: towerRanks,
  tower_rank: { rank: int(0), name: text(1), layer: int(2), power: int(3) },

  /** `drawItemIndex` are the sectors that were drawn from the present wheel, from 1; `rewardNo` floors whose big reward was taken. */
  sc_fuben_heavenFb_info_request: { layer: int(0), totalDrawCount: int(1), drawItemIndex: ints(2), rewardNo: ints(3) },
  sc_fuben_heavenFb_reward_request: { rewardNo: ints(0) },

  /** Levels that were cleared, from the first one on; then the sweeps that are left today. */
  sc_fuben_treasuremap_info_request: {
    data: list('treasuremap_level', 0),
    sweepcnt: int(1),
    starReward: list('treasuremap_reward', 2),
  },
  sc_fuben_treasuremap_star_reward_request: { starReward: list('treasuremap_reward', 0) },
  treasuremap_level: { fubenNo: int(0), todayNum: int(1), star: int(2) },
  /** 1 once it was taken. */
  treasuremap_reward: { no: int(0), reward: int(1) },
  /** What a sweep has brought. */
  sc_material_challenge_data_request: { data: list('reward_data', 0) },
});

declare module '../../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
