import { bool, type Defined, define, int, list, one, text } from '../../net/schema';

const records = define({
  /** One line, and who says it. */
  chat_data: {
    /** A `ChatType`. */
    type: int(0),
    id: int(1),
    name: text(2),
    job: int(3),
    sex: int(4),
    vip: int(5),
    share: one('share_date', 6),
    str: text(7),
    serverid: int(8),
    /** Server seconds. */
    time: int(9),
    stage: int(10),
    avatarid: int(11),
    online: bool(12),
    recharge: int(13),
    helpInfo: one('chat_help', 14),
    exinfo: list('chat_link', 15),
  },
  /** Somebody asks for help, in the battle or dungeon of that number. */
  chat_help: { id: int(0) },
  /** By `ChatLinkType`. */
  chat_link: { linktype: int(0), id: int(1) },

  sc_chat_init_msg_request: { chatDatas: list('chat_data', 0) },
  sc_chat_new_msg_request: { chatData: one('chat_data', 0) },
  sc_chat_is_send_success_request: { success: bool(0) },
  /** Nobody is to see any more what this player has said. */
  sc_chat_filte_list_request: { filter: int(0) },
  sc_chat_banner_info_request: { chatData: one('chat_data', 0), expiretime: int(1) },

  /** What two players have said to each other, the oldest first. `session` is their two ids, joined by a colon. */
  sc_chat_private_init_msg_request: { session: text(0), chatData: list('chat_data', 1) },
  sc_chat_private_new_msg_request: { session: text(0), chatData: one('chat_data', 1) },
});

declare module '../../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
