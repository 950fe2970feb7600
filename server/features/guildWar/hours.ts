import { GuildWarfareBaseConfig } from '../../../sample/tables/guildWar';
import { ActNoticeType } from '../../../src/activity/constants/ActNoticeType';
import { GuildWarState } from '../../../src/guild/war/GuildWarModel';
import type { GameServer } from '../../game/GameServer';
import { todayAt } from '../../game/times';
import { announce, eventOf, notice } from '../schedule';

const { openday, opentime, retaintime } = GuildWarfareBaseConfig;
const hour = 3600;

/** A war in server seconds: its battles, and then the time for the boxes. */
export interface WarHours {
  begin: number;
  fightEnd: number;
  end: number;
}

/** Today's war, unless a game master has set another time. It is announced shortly before. */
function nextEvent(server: GameServer): { starttime: number; endtime: number } | undefined {
  const [, starttime, end] = opentime.map((text) => todayAt(server, text)) as [number, number, number];
  const isDay = openday.includes(new Date(server.today * 1000).getDay() || 7);
  const last = eventOf(server, ActNoticeType.guildWar);
  const endtime = end + retaintime * hour;
  if (!isDay || (last && last.endtime >= starttime) || server.time >= endtime) return last;
  if (starttime - notice <= server.time) announce(server, ActNoticeType.guildWar, starttime, endtime);
  return { starttime, endtime };
}

/** The war that is on or comes next today. Of a short one, a third belongs to the boxes. */
export function hoursOf(server: GameServer): WarHours | undefined {
  const event = nextEvent(server);
  if (!event) return undefined;
  const { starttime: begin, endtime: end } = event;
  return { begin, fightEnd: end - Math.min(retaintime * hour, Math.floor((end - begin) / 3)), end };
}

export function phaseAt(time: number, hours: WarHours | undefined): GuildWarState {
  if (!hours) return GuildWarState.NoStart;
  if (time < hours.begin) return GuildWarState.Prepare;
  if (time < hours.fightEnd) return GuildWarState.Match;
  return time < hours.end ? GuildWarState.GetBox : GuildWarState.End;
}
