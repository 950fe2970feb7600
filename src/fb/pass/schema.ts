import { action, type Defined, define, int, ints, list, one, text } from '../../net/schema';

const records = define({
  /** The red cliff as it is now. */
  cs_chibibattle_enterNextStage_request: action({}),
  cs_chibibattle_reset_request: action({}),
  sc_chibibattle_init_request: {
    level: int(0),
    currentstronghold: list('stronghold_progress', 1),
    challengetimes: int(2),
    resetcount: int(3),
    freeRewardTimes: int(4),
    payrewardtimes: int(5),
    maxmonstersoul: int(6),
    currentmonstersoul: int(7),
    stronghold: list('stronghold', 8),
  },
  /** What has changed there. Two members have other names than above. */
  sc_chibibattle_updateStronghold_request: {
    level: int(0),
    currentstronghold: list('stronghold_progress', 1),
    challengetimes: int(2),
    resettimes: int(3),
    freeerewardtimes: int(4),
    payrewardtimes: int(5),
    strongholdnode: one('stronghold', 6),
  },
  /** How far the player is in a lane. */
  stronghold_progress: { x: int(0), y: int(1) },
  /** Lane, position in it, and who holds it: a general, or the likeness of a player. */
  stronghold: {
    x: int(0),
    y: int(1),
    power: int(2),
    lv: int(3),
    name: text(4),
    id: int(5),
    sex: int(6),
    blood: int(7),
    maxBlood: int(8),
    status: int(9),
  },

  /** The pass of Sishui as it is now. */
  cs_sishui_active_event_request: action({}),
  sc_sishui_info_request: {
    chapter: int(0),
    outPetInfo: list('sishui_count', 1),
    medicineInfo: list('sishui_count', 2),
    buffInfo: list('sishui_count', 3),
    shopInfo: list('sishui_count', 4),
    seckill_use_time: int(5),
    event_type: int(6),
    reset_time: int(7),
    outPetId: int(8),
    eventid: ints(9),
  },
  sc_sishui_event_result_request: { event_type: int(0), id: ints(1) },
  sc_sishui_reward_request: { reward: list('reward_data', 0) },
  /** How many of something; of a general the percent of his life. */
  sishui_count: { id: int(0), count: int(1) },
});

declare module '../../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
