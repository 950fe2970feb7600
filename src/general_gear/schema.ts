import { type Defined, define, int } from '../net/schema';

const records = define({
  sc_herodispatch_init_request: { dailyTimes: int(1), intelligence: int(2) },
});

declare module '../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
