/*
 * Words the shared notice as an advance warning with the row's `activityaward`; its button merely
 * closes it.
 */
import type { EventNoticeRow } from '../../tables';
import { EventNotice } from './EventNotice';

/** Some minutes before a timed event. */
export class ActivityNoticeTipsPanel extends EventNotice {
  protected readonly headline = '活动即将开启';
  protected readonly action = '知道了';

  protected textOf(row: EventNoticeRow): string | undefined {
    return row.activityaward;
  }
}
