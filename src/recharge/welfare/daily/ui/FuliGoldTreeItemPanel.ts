/*
 * Shows what one box of the gold tree holds and lets the player claim it. The caller passes the
 * box's place and today's shakes on opening, while whether it can be claimed is read from the
 * model's box data. A claim goes through the model, and the popup then closes.
 */
import { GG } from '../../../../core/registry/GG';
import { column } from '../../../../engine/ui/Group';
import { rowList } from '../../../../engine/ui/List';
import { label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../../ui/framework/PopupView';
import { away } from '../../../../ui/framework/skinParts';
import { ItemBase } from '../../../../ui/widgets/item/ItemBase';
import { dottedButton } from '../../../../ui/widgets/small/dottedButtons';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import { readBoxes } from '../goldTree';

const FuliGoldTreeItemSkin = popupSkin(
  'FuliGoldTreeItemSkin',
  { title: '额外奖励', width: 560 },
  column(
    { gap: 10, align: 'center' },
    label('describeLabel', { wordWrap: false }),
    label('lbAllTaken', { text: '今日额外奖励已全部领取', look: 'note', ...away }),
  ),
  rowList('itemList', { itemRenderer: ItemBase, gap: 16 }),
  dottedButton('btnReceive', { label: '领取', width: 200, ...away }),
);

const [textColor, countColor] = [0xff8b24, 0x00ad00];

/** A box for shaking the gold tree often: its place among the boxes, and today's shakes. */
export class FuliGoldTreeItemPanel extends skinned(PopupView, FuliGoldTreeItemSkin) {
  private _boxId = 1;

  /**
   * Places count from 0 but box ids from 1, so place 2 opens box 3. With 0 shakes the sentence
   * about today's use is hidden.
   */
  override OnOpen(place = 0, shakes = 0): void {
    super.OnOpen();
    this._boxId = place + 1;
    UIHelper.SetVisible(this.describeLabel, shakes > 0);
    this.describeLabel.textFlow = [
      { text: '今日使用点石成金', style: { color: textColor } },
      { text: `${shakes}次`, style: { color: countColor } },
      { text: ',可额外获得:', style: { color: textColor } },
    ];
    this.itemList.dataProvider = GG.Config.CashCowBoxConfig?.[this._boxId]?.box ?? [];
    // The dot can stay on, since the button itself is shown only while the box can be claimed.
    this.btnReceive.redPoint.visible = true;
    this.AddClick(this.btnReceive, this._claim);
    this.follow(this._showState);
  }

  /** The button is there only for the box whose turn it is, once it was earned. */
  private _showState(): void {
    const { earned, next } = readBoxes(GG.FuliModel.FuliData.drawBin);
    // Boxes are taken in order: with 3 earned and 2 next, box 2 has the button, but box 3 must
    // wait until 2 is taken.
    UIHelper.SetVisible(this.btnReceive, next === this._boxId && next <= earned);
    // Once all are taken, next is one more than the number of boxes, such as 6 for 5 boxes.
    UIHelper.SetVisible(this.lbAllTaken, next > Object.keys(GG.Config.CashCowBoxConfig ?? {}).length);
  }

  /**
   * Closes without waiting for the server. The model holds the claim and grants the rewards once
   * the pushed box data has moved past this id.
   */
  private _claim(): void {
    GG.FuliModel.playGoldBox(this._boxId);
    this.CloseSelf();
  }
}
