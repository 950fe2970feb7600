/*
 * Lists the sign-in gold rewards in a scrolling popup. The order is worked out from the configured
 * rows and from what the model says was taken, and each row is drawn by its own item renderer.
 */
import { rowsOf } from '../../../../config/tables';
import { GG } from '../../../../core/registry/GG';
import { list } from '../../../../engine/ui/List';
import { scroller } from '../../../../engine/ui/Scroller';
import { skinned } from '../../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../../ui/framework/PopupView';
import type { PresentGoldRow } from '../../tables';
import { GiveGoldListItem, goldRow } from './GiveGoldListItem';

const FuliGiveGoldMainSkin = popupSkin(
  'FuliGiveGoldMainSkin',
  { title: '登录送金', width: goldRow.width + 64 },
  scroller({ width: goldRow.width, height: 700 }, list('list', { itemRenderer: GiveGoldListItem, gap: 6 })),
);

/** Gold for signing in on so many days. */
export class FuliGiveGoldMainPanel extends skinned(PopupView, FuliGiveGoldMainSkin) {
  override OnOpen(): void {
    super.OnOpen();
    this.follow(this._show);
  }

  /** What was taken comes last. */
  private _show(): void {
    const isTaken = ({ id }: PresentGoldRow) => Number(GG.FuliModel.isReceiveGold(id));
    const rows = rowsOf(GG.Config.PresentGoldConfig);
    // Open rewards count as 0 and taken ones as 1, so a difference of 0 leaves the order to the
    // id. With only 1 taken, ids 1, 2, 3 are shown as 2, 3, 1.
    rows.sort((one, other) => isTaken(one) - isTaken(other) || one.id - other.id);
    this.list.dataProvider = rows;
  }
}
