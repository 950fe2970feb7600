import { type Defined, define, int, list, one } from '../../net/schema';

const records = define({
  bagua_part: { id: int(0), level: int(1) },
  bagua_gates: { level: int(0), exp: int(1) },
  /** `data` are the parts that are awakened. */
  bagua_card: {
    type: int(0),
    level: int(1),
    data: list('bagua_part', 2),
    runnesLevel: int(3),
    qimeng: one('bagua_gates', 4),
  },
  /** `skill` is the type of the battle card. */
  sc_bagua_init_data_request: { list: list('bagua_card', 0), skill: int(1) },
  sc_bagua_update_data_request: { data: one('bagua_card', 0) },
  sc_bagua_update_skill_request: { skill: int(0) },
});

declare module '../../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
