import { type Defined, define, int, list, one } from '../../net/schema';

const records = define({
  /** The soul that goes into battle, 0 for none, and all that are activated. */
  sc_generalSoul_init_info_request: { outbound: int(0), list: list('general_soul', 1) },
  sc_generalSoul_update_request: { info: one('general_soul', 0) },
  sc_generalSoul_base_info_request: { outbound: int(0) },
  general_soul: {
    id: int(0),
    levelData: one('general_soul_steps', 1),
    zhuhuenData: one('general_soul_steps', 2),
    shengxingData: one('general_soul_steps', 3),
    telentData: list('general_soul_talent', 4),
    /** Numbers of stones, from 1 on. */
    StoneData: list('general_soul_stone', 5),
  },
  /** A level, and the steps taken within it. */
  general_soul_steps: { level: int(0), exp: int(1) },
  general_soul_talent: { skillId: int(0), level: int(1) },
  general_soul_stone: { id: int(0), level: int(1) },
});

declare module '../../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
