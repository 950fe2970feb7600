import type { ActNoticeType } from '../../src/activity/constants/ActNoticeType';
import type { Sproto } from '../../src/net/schema';
import type { Feature } from '../game/feature';
import type { GameServer } from '../game/GameServer';
import { perServer } from '../game/Player';
import { tellEvent } from './records';

const [waiting, running] = [0, 1];

/** By the number of the event. */
const scheduleOf = perServer(() => new Map<ActNoticeType, Required<Sproto['announce_data']>>());

/** Puts a timed event on the schedule, from and until a server second, and tells everybody. */
export function announce(server: GameServer, noticeid: ActNoticeType, starttime: number, endtime: number): void {
  const wasRunning = scheduleOf(server).get(noticeid)?.type === running;
  const event = { noticeid, starttime, endtime, type: starttime > server.time ? waiting : running };
  scheduleOf(server).set(noticeid, event);
  for (const player of server.playing) player.push('sc_announce_update', event);
  if (event.type === running && !wasRunning) tellEvent(server, noticeid);
}

/** Events at certain times. The server says when one begins, also to those who have seen it announced. */
export const schedule: Feature = {
  enter(player) {
    const { server } = player;
    const list = [...scheduleOf(server).values()].filter(({ endtime }) => endtime > server.time);
    player.push('sc_announce_init', { list });
  },

  tick(server) {
    for (const { noticeid, starttime, endtime, type } of [...scheduleOf(server).values()]) {
      if (type === waiting && starttime <= server.time) announce(server, noticeid, starttime, endtime);
    }
  },

  commands: {
    /** Announces an event, to begin after some seconds and to last for others: `event 4 30 600`. */
    event({ server }, noticeid = 2, wait = 60, seconds = 600) {
      announce(server, noticeid, server.time + wait, server.time + wait + seconds);
    },
  },
};
