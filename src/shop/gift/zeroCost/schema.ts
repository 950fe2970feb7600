import { type Defined, define, int, ints, list } from '../../../net/schema';

const records = define({
  /** The state of each gift, and how far those that were bought have come. What has not changed is left out. */
  sc_refund_info_request: { status: ints(0), events: list('refund_event', 1) },
  refund_event: { giftIndex: int(0), value: int(1) },
});

declare module '../../../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
