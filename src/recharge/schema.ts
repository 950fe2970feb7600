import { type Defined, define, int } from '../net/schema';

const records = define({
  sc_recharge_count_request: {
    today: int(0),
    totalRecharge: int(1),
    rechargeNum: int(2),
    maxrecharge: int(3),
    firstrecharge: int(4),
  },
});

declare module '../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
