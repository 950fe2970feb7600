import { type Defined, define, int, list, one } from '../../net/schema';

/** The record of famous generals. */
const records = define({
  sc_mingjianglu_info_request: { prestige: int(0), infos: list('mingjianglu_info', 1) },
  sc_mingjianglu_update_info_request: { info: one('mingjianglu_info', 0) },
  /** By kind of general: a level below 0 was not activated yet, `num` is what it can rise by. */
  mingjianglu_info: { id: int(0), lv: int(1), num: int(2) },
});

declare module '../../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
