import { GG } from '../../core/registry/GG';

const activityType = 19;

/** The icon of the gift for ten yuan. */
export class TenYuanRmbGiftIconRule {
  static OpenTenYuanRmbGift(): void {
    if (GG.NewActivityModel.GetActivityDataByType(activityType)?.isOpenActivity()) {
      GG.ViewManager.open('TenYuanRMBGiftWin');
    } else GG.UserTips.showTips('活动未开启');
  }
}
