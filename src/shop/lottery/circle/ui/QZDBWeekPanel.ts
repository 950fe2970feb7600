import { skin, skinned } from '../../../../engine/ui/skin';
import { BaseView } from '../../../../ui/framework/BaseView';
import { showWeek, weekParts } from './weekParts';

const QZDBWeekSkin = skin('QZDBWeekSkin', { width: 596, height: 792 }, ...weekParts);

/** The rewards for what was spent in the week, as a page of their own. */
export class QZDBWeekPanel extends skinned(BaseView, QZDBWeekSkin) {
  static override ICON = 'ui_qzddb_qzdb01';

  override OnOpen(): void {
    this.follow(this.UpdateContent);
  }

  UpdateContent(): void {
    showWeek(this);
  }
}
