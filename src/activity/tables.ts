import type { Table } from '../config/tables';
import type { ActivityShowRow } from './showRow';

export type { ActivityShowRow };

export interface ActivityRow {
  /** 0: the activity runs for some days after the server's opening. */
  timeType: number;
  /** With `timeType` 0, the text begins with the day since the server's opening and a "-". */
  startTime: string;
  endTime: string;
}

/** How players are called to a timed event. */
export interface EventNoticeRow {
  /** The function that it needs. */
  openid?: number;
  /** What is said some minutes before, and when it begins. */
  activityaward?: string;
  activitytips?: string;
  activityicon?: string;
  /** Go-to id of the event. */
  activityjump?: number;
}

declare module '../config/tables' {
  interface ConfigTables {
    ActivityConfig: Table<ActivityRow>;
    ActivityShowConfig: Table<ActivityShowRow>;
    /** By the number of the notice. */
    ActivityNoticeConfig: Table<EventNoticeRow>;
    /** Generals who are presented for a while. */
    AssistHeroConfig: Table<{ generals: { star: number } }>;
  }
}
