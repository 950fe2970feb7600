import type { Feature } from '../../../game/feature';
import type { Player } from '../../../game/Player';
import { challengeDrill, drillLevels, sweepDrill } from './drill';
import { challengeHeaven, drawPrize, heavenFloors } from './heaven';
import { heaven, towers } from './progress';
import { towerFloors } from './towers';

/** The dungeons by the number in the request to join, which differs from that in others. */
const joins: Readonly<Record<number, (player: Player, floor: number) => void>> = {
  2: challengeDrill,
  4: challengeHeaven,
};
const sweeps: Readonly<Record<number, typeof drawPrize | typeof sweepDrill>> = { 1: sweepDrill, 2: drawPrize };

/** Requests that several dungeons share. */
const shared: Feature = {
  requests: {
    cs_fuben_join: (player, { fubenType = 0, fubenNo = 0 }) => joins[fubenType]?.(player, fubenNo),
    cs_fuben_sweep: (player, { fubenType = 0 }) => sweeps[fubenType]?.(player),
  },

  /** Those around a veteran climb too. */
  veteran({ server, serverId }) {
    const others = server.world.saved.actors.filter((actor) => actor.serverId === serverId && !actor.account);
    others.forEach((actor, at) => {
      heaven({ actor }).top = Math.max(0, 26 - 3 * at);
      const { book, job } = towers({ actor });
      book.top = Math.max(0, 24 - 2 * at);
      job.top = Math.max(0, 15 - 2 * at);
    });
  },
};

/** Ways up, floor by floor. */
export const ladders: readonly Feature[] = [shared, drillLevels, heavenFloors, towerFloors];
