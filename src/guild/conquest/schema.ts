import { type Defined, define, int, ints, list, one, text } from '../../net/schema';

const records = define({
  /** The whole conquest as it is now; `id` is the city in which the player stands. */
  sc_plunderCity_init_request: {
    status: int(0),
    id: int(1),
    person: one('plunderCity_person', 2),
    citylist: list('plunderCity_city', 3),
  },
  sc_plunderCity_updateCity_request: { city: one('plunderCity_city', 0) },
  sc_plunderCity_updatePerson_request: { person: one('plunderCity_person', 0), id: int(1) },

  /** What the player has, and has done this week. */
  plunderCity_person: {
    grain: int(0),
    forces: int(1),
    order: int(2),
    scoreCum: int(3),
    challenNum: int(4),
    produce: int(5),
    tasks: ints(6),
  },
  plunderCity_city: { id: int(0), buff: int(1), innerList: list('plunderCity_inner', 2) },
  /** An inner city, numbered from 1; without `data` nobody holds it. */
  plunderCity_inner: { id: int(0), data: one('plunderCity_occupant', 1) },
  plunderCity_occupant: {
    id: int(0),
    name: text(1),
    server: int(2),
    guildID: int(3),
    guildName: text(4),
    power: int(5),
    forces: int(6),
    sex: int(7),
    shows: ints(8),
  },
});

declare module '../../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
