/*
 * Describes the messages and records of the timed offers and adds their types to `Sproto`.
 * `define` runs on import, which is why the model imports this module for its effect alone.
 */
import { type Defined, define, int, ints, list, one, text } from '../../../net/schema';

/**
 * The number given to each field is its tag on the wire and must be unique within a record.
 */
const key = { payType: int(0), gid: int(1) } as const;
/**
 * Starts at 2 because the step message joins these fields with `key`, which takes 0 and 1.
 */
const progress = { step: int(2), getnum: ints(3), steps: ints(4) } as const;

const records = define({
  sc_rechargew_shitinit_request: { initinfo: list('gift_offer', 0) },
  sc_rechargew_shit_request: { config: one('gift_offer_config', 0), info: one('gift_offer_info', 1) },
  sc_rechargew_shitstep_request: { ...key, ...progress },
  sc_rechargew_shitclose_request: key,

  gift_offer: { config: one('gift_offer_config', 0), info: one('gift_offer_info', 1) },
  gift_offer_config: {
    ...key,
    gtype: int(2),
    condType: int(3),
    startTime: int(4),
    endTime: int(5),
    awards: list('gift_offer_award', 6),
    targets: ints(7),
    prices: ints(8),
    priceItems: list('gift_offer_cost', 9),
    showType: int(10),
    content: text(11),
  },
  gift_offer_award: { buycount: int(0), items: list('reward_data', 1) },
  gift_offer_cost: { items: list('reward_data', 0) },
  /** How far the player is, and how often he took each of the gifts. */
  gift_offer_info: progress,
});

declare module '../../../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
