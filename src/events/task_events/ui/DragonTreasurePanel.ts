/*
 * Gives the shared event window the treasure's pictures and shows progress as the plain number of
 * finished tasks.
 */
import { MoneyConst } from '../../../core/money/MoneyConst';
import { RewardData } from '../../../shared/items/RewardData';
import { dragonTreasure } from '../taskEvents';
import { TaskEventWindow } from './TaskEventWindow';

/** The dragon's treasure. */
export class DragonTreasurePanel extends TaskEventWindow {
  protected readonly event = dragonTreasure;

  override OnOpen(): void {
    this.commonDialog.title = '龙脉秘宝';
    this.imgBanner.source = 'ui_lmmb_banner';
    this.imgCount.source = RewardData.getCurrencyRes(MoneyConst.hopeSignet);
    // This window fills no next rewards, so their caption is hidden and the bar takes the room.
    this.lbNext.visible = false;
    this.bar.width = 576;
    super.OnOpen();
  }

  protected showProgress(): void {
    // The returned place is not needed here, only the filled bar.
    this.fillBar();
    this.lbCount.text = String(this.event.model().m_FinishCount);
  }
}
