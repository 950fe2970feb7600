import { type Defined, define, int } from '../net/schema';

const records = define({
  sc_world_boss_status_request: { status: int(0) },
  sc_world_boss_damage_request: { rank: int(0), damage: int(1) },
});

declare module '../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
