import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { button } from '../../../engine/ui/Button';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';

const AuctionCostTipSkin = popupSkin(
  'AuctionCostTipSkin',
  { title: '拍卖行额度提示' },
  label('txt', { width: 500, size: 24, lineSpacing: 10 }),
  button('auctionBtn', { label: '确 定', minWidth: 200 }),
);

/** Tells how much the player may spend in the auction houses, and how he may spend more. */
export class AuctionCostTipPanel extends skinned(PopupView, AuctionCostTipSkin) {
  override OnOpen(text = ''): void {
    super.OnOpen();
    this.txt.textFlow = TextFlowMaker.generateTextFlow(text);
    this.AddClick(this.auctionBtn, this.CloseSelf);
  }
}
