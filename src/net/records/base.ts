/*
 * Describes pushes about game time, server days, a replaced account and errors;
 * sc_error_code_request carries a text, not a number.
 */
import { type Defined, define, int, text } from '../schema';

const records = define({
  sc_base_game_time_request: { time: int(0), serverOpenTime: int(1) },
  sc_base_open_day_request: { serverRunDay: int(0), loginDay: int(1), mergeDay: int(2) },
  sc_base_replace_account_request: { msg: text(0) },
  sc_error_code_request: { msg: text(0) },
});

declare module '../schema' {
  interface Sproto extends Defined<typeof records> {}
}
