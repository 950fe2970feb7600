import { bool, type Defined, define, int, list, one, text } from '../../net/schema';

const records = define({
  /**
   * The head of a mail; a change of state brings only its handle, `type` and `receive`. With `isMoney`, its gifts are
   * nothing but currencies; servers that don't tell this leave it out.
   */
  mail_data: { handle: int(0), title: text(1), times: int(2), type: int(3), receive: int(4), isMoney: bool(5) },

  sc_mail_init_info_request: { mailData: list('mail_data', 0) },
  sc_mail_add_info_request: { mailData: one('mail_data', 0) },
  sc_mail_delete_request: { handle: int(0) },
  sc_mail_update_info_request: { updateData: list('mail_data', 0), showWarnBagSpace: bool(1) },
  sc_mail_detailed_info_request: {
    mailData: one('mail_data', 0),
    text: text(1),
    rewardData: list('reward_data', 2),
  },
});

declare module '../../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
