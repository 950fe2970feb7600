/*
 * Draws one tab for a sum of all recharges, with pictures that depend on both its row and its
 * selection.
 */
import { GG } from '../../../../core/registry/GG';
import { image } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { redPoint, whole } from '../../../../ui/framework/skinParts';
import type { TotalRechargeRow } from '../tables';

const BtnTabItemSkin = skin(
  'BtnTabItemSkin',
  { width: 150, height: 76 },
  image('background', whole),
  image('imgText', { horizontalCenter: 0, verticalCenter: 0 }),
  redPoint({ right: 2, top: 0 }),
);

/** The tab of a sum. */
export class BtnTabItem extends skinned(ItemRenderer<TotalRechargeRow>, BtnTabItemSkin) {
  protected override dataChanged(): void {
    this.name = `充值${this.data.recharge}元\n`;
    this.redPoint.visible = GG.RechargeModel.CheckFirstChargeRedPoint(this.data.id);
    // The pictures are chosen in `getSkinState`, so a new row has to invalidate the state too, or
    // the tab would keep those of the old one.
    this.invalidateState();
  }

  /**
   * May run before there is a row; the empty defaults then leave the text picture blank.
   */
  protected override getSkinState(): string | undefined {
    const { Rechargeicona = '', Rechargeiconb = '' } = this.data ?? {};
    this.background.source = this.selected ? 'ui_sc_dl_over' : 'ui_sc_dl';
    this.imgText.source = this.selected ? Rechargeiconb : Rechargeicona;
    return super.getSkinState();
  }
}
