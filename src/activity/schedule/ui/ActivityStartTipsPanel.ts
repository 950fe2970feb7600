/*
 * Words the shared notice as a call to join, and lets its button lead to the event.
 */
import { GG } from '../../../core/registry/GG';
import type { EventNoticeRow } from '../../tables';
import { EventNotice } from './EventNotice';

/** A timed event begins. */
export class ActivityStartTipsPanel extends EventNotice {
  protected readonly headline = '活动已开启';
  protected readonly action = '前往';

  protected textOf(row: EventNoticeRow): string | undefined {
    return row.activitytips;
  }

  protected override go(): void {
    const { activityjump } = this.row;
    // Without a target the tap does nothing and the notice stays.
    if (!activityjump) return;
    GG.ViewManager.Guide(activityjump);
    this.CloseSelf();
  }
}
