import { skinned } from '../../../engine/ui/skin';
import type { EventNoticeRow } from '../../tables';
import { EventNotice, noticeSkin } from './EventNotice';

const ActivityNoticeTipsSkin = noticeSkin('ActivityNoticeTipsSkin', '活动即将开启', '知道了');

/** Some minutes before a timed event. */
export class ActivityNoticeTipsPanel extends skinned(EventNotice, ActivityNoticeTipsSkin) {
  protected textOf(row: EventNoticeRow): string | undefined {
    return row.activityaward;
  }
}
