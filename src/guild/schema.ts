import { bool, type Defined, define, int } from '../net/schema';

const records = define({
  sc_guild_bonfire_request: { open: bool(0), level: int(1), rewardcnt: int(2) },
  sc_teamrob_status_info_request: { status: int(0) },
  sc_teamrob_rob_info_request: { join: bool(6) },
});

declare module '../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
