import { type Defined, define, int, ints, list, one, text } from '../net/schema';

const records = define({
  sc_raid_chapter_mondata_request: { mondata: list('monster_data', 0) },
  monster_data: {
    id: int(0),
    name: text(1),
    type: int(2),
    level: int(3),
    speed: int(4),
    ms: int(5),
    actionid: int(6),
    actionkey: text(7),
    head: text(8),
    hinder: one('monster_hinder', 9),
    atttype: int(10),
    skill: ints(11),
    scale: int(12),
    state: int(13),
    gt: int(14),
    gl: int(15),
    talk: text(16),
    HPquantity: int(17),
    ptime: int(18),
    hp: int(19),
    attrs: list('attribute_data', 20),
  },
  monster_hinder: { x: int(0), y: int(1), w: int(2), h: int(3) },
});

declare module '../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
