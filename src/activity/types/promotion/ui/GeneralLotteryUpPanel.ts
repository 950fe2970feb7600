import { GG } from '../../../../core/registry/GG';
import { skinned } from '../../../../engine/ui/skin';
import type { DottedButton } from '../../../../ui/widgets/small/dottedButtons';
import { DrawPage } from '../../../ui/DrawPage';
import type { ActivityType8Data } from '../ActivityType8Data';
import { promotionSkin } from './promotionSkin';

/** Base of the pages that lead to what is easier for a while. */
export class PromotionPage extends DrawPage<ActivityType8Data> {
  declare readonly btnGo: DottedButton;

  override OnOpen(): void {
    super.OnOpen();
    this.AddClick(this.btnGo, () => {
      const { jumpid = 0 } = this.activity.GetConfig()[0] ?? {};
      if (jumpid) GG.ViewManager.Guide(jumpid);
    });
  }

  override UpdateContent(): void {
    if (this.activity.isOpenActivity()) this.btnGo.label = this.activity.GetConfig()[0]?.btnname || '前往';
  }

  /** The countdown stops at the end. */
  protected override showTime(): void {
    if (this.activity.isOpenActivity()) super.showTime();
  }
}

/** With nothing but its picture. */
export class GeneralLotteryUpPanel extends skinned(PromotionPage, promotionSkin('GeneralLotteryUpSkin')) {}
