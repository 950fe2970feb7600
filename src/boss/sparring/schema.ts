import { type Defined, define, int } from '../../net/schema';

const records = define({
  sc_fuben_trial_info_request: { times: int(0), totalTimes: int(1) },
});

declare module '../../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
