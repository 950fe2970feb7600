import { bool, type Defined, define, int, ints, list } from '../../../net/schema';

const records = define({
  /** Offers that came with what the player has reached. */
  sc_condition_update_request: { datas: list('condition_gift', 0) },
  condition_gift: { index: int(0), type: int(1), status: int(2), endtime: int(3), newgift: bool(4) },

  /** Packs that are sold part by part. */
  sc_gift_bag_init_request: { list: list('growth_pack', 0) },
  growth_pack: { id: int(0), buyData: ints(1), endtime: int(2) },

  /** Packs for generals: by quality, and for stars. */
  sc_helpherogift_update_request: { datas: list('assistance_pack', 0), newgift: bool(1) },
  assistance_pack: {
    quality: int(0),
    type: int(1),
    isopen: int(2),
    endtime: int(3),
    rewardupflag: ints(4),
    getrewardflag: ints(5),
  },
  sc_supergeneral_update_request: { datas: list('star_pack', 0) },
  star_pack: { id: int(0), buyindex: int(1), rewardstatus: int(2), endtime: int(3), newgift: bool(4) },
});

declare module '../../../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
