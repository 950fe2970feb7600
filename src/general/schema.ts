import { bool, type Defined, define, int, ints, list, one } from '../net/schema';

const records = define({
  sc_pet_init_request: {
    /** Places of the assistants, then those of the battle line. */
    fatelist: ints(0),
    outbound: ints(1),
    petMaxCount: int(2),
    list: list('pet_info', 3),
    exp: int(4),
  },
  sc_pet_outbound_info_request: { outbound: ints(0) },
  /** A general that the player owns. */
  pet_info: {
    petid: int(0),
    dbid: int(1),
    level: int(2),
    steps: int(3),
    star: int(4),
    skinData: list('skin_data', 5),
    lock: bool(6),
    draw: bool(7),
    adornSkinId: int(8),
  },
  sc_pet_update_request: { petinfo: one('pet_info', 0) },
});

declare module '../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
