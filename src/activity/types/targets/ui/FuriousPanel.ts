/*
 * Shows the targets of one activity on two pages, with two pictures as tabs. Opening wires the
 * tabs, hides the second where it has nothing to show, and starts on the first. Both tabs go
 * through the same method, which sets the pictures and fills the list.
 */
import { image } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { activityRows, activitySkin } from '../../../../shared/activities/activitySkins';
import { ActivityPanel } from '../../../ui/ActivityPanel';
import type { ActivityType74Data, TargetRow } from '../ActivityType74Data';
import { FuriousRender } from './FuriousRender';

const tab = { y: 306, width: 340, height: 64, touchEnabled: true } as const;

const FuriousSkin = activitySkin(
  'FuriousSkin',
  image('imgLeft', { x: 14, ...tab }),
  image('imgRight', { x: 366, ...tab }),
  activityRows(FuriousRender, 378),
);

/** Targets that are traded for something, on two pages. */
export class FuriousPanel extends skinned(ActivityPanel<ActivityType74Data>, FuriousSkin) {
  override OnOpen(): void {
    super.OnOpen();
    this.AddClick(this.imgLeft, () => this._showPage(1));
    this.AddClick(this.imgRight, () => this._showPage(2));
    this.imgRight.visible = this._rowsOf(2).length > 0;
    this._showPage(1);
  }

  /**
   * Filtering keeps the order of GetShowList, so claimed targets come last within their page too.
   * The `tab` here is the row's page, not the layout constant above.
   */
  private _rowsOf(page: number): TargetRow[] {
    return this.activity.GetShowList().filter(({ tab }) => tab === page);
  }

  /**
   * The chosen tab gets the picture ending in 1, the other the one ending in 2: page 2 gives lb2
   * and smy1.
   */
  private _showPage(page: number): void {
    this.imgLeft.source = `ui_hdxq_tx_lb${page === 1 ? 1 : 2}`;
    this.imgRight.source = `ui_hdxq_tx_smy${page === 2 ? 1 : 2}`;
    this.showRows(this._rowsOf(page));
  }
}
