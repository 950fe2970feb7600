import { skinned } from '../../../../engine/ui/skin';
import type { DailyPack } from '../ActivityType62Data';
import { DailySpecialRender } from './DailySpecialRender';
import { PackPage, packSkin } from './PackPage';

const DailySpecialSkin = packSkin('DailySpecialSkin', DailySpecialRender);

/** Everything that a day offers, its gift among it. */
export class DailySpecialPanel extends skinned(PackPage, DailySpecialSkin) {
  override UpdateContent(): void {
    const { activity } = this;
    if (!activity.isOpenActivity()) return;
    const rows = activity.rowsOf();
    this.showPacks(rows);
    this.bundle.show(
      activity,
      rows.find((row) => row.package === 1),
    );
  }

  protected override isDone(row: DailyPack): boolean {
    return row.reward2.length ? !this.activity.isReceive : super.isDone(row);
  }
}
