import { GG } from '../../../core/registry/GG';
import { skinned } from '../../../engine/ui/skin';
import type { EventNoticeRow } from '../../tables';
import { EventNotice, noticeSkin } from './EventNotice';

const ActivityStartTipsSkin = noticeSkin('ActivityStartTipsSkin', '活动已开启', '前往');

/** A timed event begins. */
export class ActivityStartTipsPanel extends skinned(EventNotice, ActivityStartTipsSkin) {
  protected textOf(row: EventNoticeRow): string | undefined {
    return row.activitytips;
  }

  protected override go(): void {
    const { activityjump } = this.row;
    if (!activityjump) return;
    GG.ViewManager.Guide(activityjump);
    this.CloseSelf();
  }
}
