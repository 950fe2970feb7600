/*
 * Draws one row of the weekly spending rewards and lets the player act on it. dataChanged gets the
 * row's state from stateOf and chooses texts, button, mark and red dot by it. The click handler
 * asks stateOf again at the tap, so it goes by what the model holds then, not by what was last
 * drawn. A claimable row sends its index to GG.QZDBModel; any other closes the main panel and
 * guides the player on to toShop.
 */
import { GG } from '../../../../core/registry/GG';
import { rowList } from '../../../../engine/ui/List';
import { image, label } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { pictures } from '../../../../engine/ui/theme';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { whole } from '../../../../ui/framework/skinParts';
import { ItemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import { dottedButton } from '../../../../ui/widgets/small/dottedButtons';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import type { SpendingRow } from '../../../tables';
import { stateOf, WeekState } from '../week';

const QZDBWeekItemSkin = skin(
  'QZDBWeekItemSkin',
  { width: 572, height: 160 },
  image({ source: pictures.row, ...whole }),
  label('price', { look: 'heading', x: 16, y: 14, wordWrap: false }),
  label('title', { look: 'note', right: 16, y: 18, wordWrap: false }),
  rowList('list', { itemRenderer: ItemBaseNotName, gap: 12, x: 16, y: 56 }),
  dottedButton('getBtn', { minWidth: 0, width: 160, right: 16, bottom: 22 }),
  image('getImg', { source: 'tyzy_syicon_ylq', width: 116, height: 60, right: 30, bottom: 26 }),
);

/** Where ingots can be spent. */
const toShop = 1074;

/** A reward for what was spent in the week. */
export class QZDBWeekItem extends skinned(ItemRenderer<SpendingRow>, QZDBWeekItemSkin) {
  protected override addEvents(): void {
    this.AddClick(this.getBtn, () => {
      if (stateOf(this.data) === WeekState.Claimable) GG.QZDBModel.sendGetReward(this.data.index);
      else {
        GG.ViewManager.close('QZDBMainPanel');
        GG.ViewManager.Guide(toShop);
      }
    });
  }

  protected override dataChanged(): void {
    // stateOf takes the row apart, so a renderer without one has to stop here.
    if (!this.data) return;
    const { consume, reward } = this.data;
    const state = stateOf(this.data);
    const isTaken = state === WeekState.Claimed;
    this.price.text = `累计消费${consume}元宝`;
    // With 600 spent and 1000 needed this reads 600/1000元宝.
    this.title.text = isTaken ? '' : `${GG.QZDBModel.consume}/${consume}元宝`;
    this.list.dataProvider = reward;
    this.getImg.visible = isTaken;
    // Button and mark overlap in the same corner, so just one of them may be visible.
    this.getBtn.visible = !isTaken;
    this.getBtn.label = state === WeekState.Claimable ? '领取' : '前往消费';
    UIHelper.ShowRedPoint(this.getBtn, state === WeekState.Claimable);
  }
}
