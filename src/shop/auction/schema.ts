import { type Defined, define, int, list, one, text } from '../../net/schema';

const quota = { ratio: int(2), ratioAct: int(3), lockratio: int(4) } as const;

const records = define({
  /** Something that the player got, and that he may keep or have sold. */
  sc_auction_select_request: { rewards: list('reward_data', 0) },
  /** What a house offers; 0 is the house of the world. */
  sc_auction_list_request: { guildid: int(0), items: list('auction_info', 1), ...quota },
  sc_auction_record_request: { items: list('auction_info', 0) },
  sc_auction_update_request: { guildid: int(0), item: one('auction_info', 1) },
  /** How much the player may spend in the houses: for his recharges, for being active, and what of it is spent. */
  sc_ratio_change_request: quota,

  auction_info: {
    id: int(0),
    itemid: int(1),
    count: int(2),
    price: int(3),
    playername: text(4),
    offername: text(5),
    status: int(6),
    createtime: int(7),
    dealtime: int(8),
    isbuy: int(9),
    addprice: int(10),
  },
});

declare module '../../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
