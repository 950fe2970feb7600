import { generals as kinds } from '../battle/lineup';
import type { Feature } from '../game/feature';
import { type Player, slice } from '../game/Player';

const MOST = 100;
const PLACES = 5;

interface Army {
  owned: { dbid: number; petid: number; level: number; star: number }[];
  /** Instance ids by place in the battle line, 0 for an empty one. */
  line: number[];
}

const army = slice('army', (): Army => {
  const owned = kinds.map((petid, index) => ({ dbid: index + 1, petid, level: 1, star: 3 }));
  return { owned, line: Array.from({ length: PLACES }, (_, index) => owned[index]?.dbid ?? 0) };
});

function arrange(player: Player, wanted: readonly number[]): void {
  const own = army(player);
  const isOwn = (id: number) => own.owned.some(({ dbid }) => dbid === id);
  own.line = wanted.map((id, index) => (isOwn(id) && wanted.indexOf(id) === index ? id : 0));
  player.push('sc_pet_outbound_info', { outbound: own.line });
}

/** The player's generals, and who of them takes the field. */
export const generals: Feature = {
  requests: {
    cs_pet_outbound(player, { first = 0, second = 0, third = 0, then4 = 0, then5 = 0 }) {
      arrange(player, [first, second, third, then4, then5]);
    },
  },

  enter(player) {
    const { owned, line } = army(player);
    player.push('sc_pet_init', { list: owned, outbound: line, fatelist: [], petMaxCount: MOST, exp: 0 });
  },
};
