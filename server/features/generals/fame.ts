import { briefly } from '../../game/briefly';
import type { Feature } from '../../game/feature';
import type { Player } from '../../game/Player';
import { army } from './army';
import { powerOf } from './strength';

/** So many generals of a server have a place, none of them with fewer stars. */
const places = 10;
const leastStar = 6;

const famousOf = ({ server, serverId }: Player) =>
  briefly(server, `famous generals ${serverId}`, () => {
    const leaders = server.world.saved.actors.filter((actor) => actor.serverId === serverId);
    const known = leaders.flatMap((leader) =>
      army({ actor: leader })
        .owned.filter(({ star }) => star >= leastStar)
        .map((general) => ({ leader, general, power: powerOf(general) })),
    );
    return known.sort((one, other) => other.power - one.power).slice(0, places);
  });

/** Whoever comes is told which of his generals are among the strongest of his server. */
export const fame: Feature = {
  enter(player) {
    const rankdata = famousOf(player).flatMap(({ leader, general }, index) =>
      leader === player.actor ? { heroid: general.dbid, rank: index + 1 } : [],
    );
    player.push('sc_pet_rank_info', { rankdata });
  },
};
