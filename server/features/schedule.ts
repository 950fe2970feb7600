import { calendar, timetable } from '../../sample/tables/timedActivities';
import type { ActNoticeType } from '../../src/activity/constants/ActNoticeType';
import type { DaySpan } from '../../src/core/time/daySpan';
import type { Sproto } from '../../src/net/schema';
import type { Feature } from '../game/feature';
import type { GameServer } from '../game/GameServer';
import { type Player, perServer, pushToAll } from '../game/Player';
import { daySeconds, todayAt } from '../game/times';
import { tellEvent } from './records';

const [waiting, running] = [0, 1];

/** So many seconds before, everybody is told. */
export const notice = 180;

/** By the number of the event. */
const scheduleOf = perServer(() => new Map<ActNoticeType, Required<Sproto['announce_data']>>());

/** The event as it was announced last, also when it is over. */
export const eventOf = (server: GameServer, noticeid: ActNoticeType) => scheduleOf(server).get(noticeid);

/** Who can still take part in an event; everybody in those that are missing. */
const guests = new Map<ActNoticeType, (player: Player) => boolean>();

/** Lets an event call nobody whom it would refuse. */
export const callOnly = (noticeid: ActNoticeType, canCome: (player: Player) => boolean) =>
  void guests.set(noticeid, canCome);

/** Puts a timed event on the schedule, from and until a server second, and tells everybody. */
export function announce(server: GameServer, noticeid: ActNoticeType, starttime: number, endtime: number): void {
  const before = scheduleOf(server).get(noticeid);
  const wasRunning = before?.type === running && before.endtime > server.time;
  const event = { noticeid, starttime, endtime, type: starttime > server.time ? waiting : running };
  scheduleOf(server).set(noticeid, event);
  pushToAll(server.playing, 'sc_announce_update', event);
  if (event.type === running && !wasRunning) {
    tellEvent(server, noticeid);
    call(server, 'sc_announce_start', noticeid);
  }
  if (event.type === waiting && before?.starttime !== starttime) call(server, 'sc_announce_notice', noticeid);
}

/** Opens a window for whoever can come, but only if events come by themselves. */
function call(server: GameServer, name: 'sc_announce_start' | 'sc_announce_notice', noticeid: ActNoticeType): void {
  if (!server.options.timetable) return;
  const canCome = guests.get(noticeid) ?? (() => true);
  pushToAll(server.playing.filter(canCome), name, { noticeid });
}

interface Span {
  starttime: number;
  endtime: number;
}

/** The event with this number that goes on now. */
export function runningEvent(server: GameServer, noticeid: ActNoticeType): Span | undefined {
  const event = scheduleOf(server).get(noticeid);
  return event && event.starttime <= server.time && event.endtime > server.time ? event : undefined;
}

/** The event is over before its time. */
export function endEvent(server: GameServer, noticeid: ActNoticeType): void {
  const event = runningEvent(server, noticeid);
  if (event) announce(server, noticeid, event.starttime, server.time);
}

function keepTimetable(server: GameServer): void {
  const hour = new Date(server.time * 1000).setMinutes(0, 0, 0) / 1000;
  for (const [event, minute, minutes] of timetable) {
    const start = hour + 60 * minute;
    // The first event of the next hour is announced in this one.
    const next = start + 60 * minutes > server.time ? start : start + 3600;
    const known = scheduleOf(server).get(event);
    if (next - notice <= server.time && (known?.starttime ?? 0) < next) {
      announce(server, event, next, next + 60 * minutes);
    }
  }
}

/** When it begins and ends next, in server seconds; it goes on over midnight where it ends earlier than it begins. */
function spanOf(server: GameServer, { star, ends }: DaySpan): [start: number, end: number] {
  const [start, end] = [todayAt(server, star), todayAt(server, ends) + 60];
  if (start < end) return [start, end];
  return server.time < end ? [start - daySeconds, end] : [start, end + daySeconds];
}

function keepCalendar(server: GameServer): void {
  for (const [event, hours] of calendar) {
    const [start, end] = spanOf(server, hours);
    const isNear = start - notice <= server.time && server.time < end;
    if (isNear && (scheduleOf(server).get(event)?.starttime ?? 0) < start) announce(server, event, start, end);
  }
}

function tellSchedule(player: Player): void {
  const { server } = player;
  const list = [...scheduleOf(server).values()].filter(({ endtime }) => endtime > server.time);
  player.push('sc_announce_init', { list });
}

/** Events at certain times. The server says when one begins, also to those who have seen it announced. */
export const schedule: Feature = {
  requests: {
    cs_announce_info_req: tellSchedule,

    /** Events have requests of their own; this one belongs to a battle that the server does not offer. */
    cs_announce_enter: (player) => player.refuse('活动未开启'),

    cs_announce_hall(player) {
      const { server } = player;
      const activitys = [...scheduleOf(server).keys()].map((activity) => ({
        activity,
        isopen: runningEvent(server, activity) !== undefined,
      }));
      player.push('sc_announce_hall', { activitys });
    },
  },

  enter: tellSchedule,

  tick(server) {
    if (server.options.timetable) {
      keepTimetable(server);
      keepCalendar(server);
    }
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
