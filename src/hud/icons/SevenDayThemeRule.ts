import { Deblocking } from '../../core/deblocking/Deblocking';
import { DeblockingType } from '../../core/deblocking/DeblockingType';
import { LocationProperty } from '../../core/host/LocationProperty';
import { GG } from '../../core/registry/GG';

/** The icon of the event of the first seven days. */
export class SevenDayThemeRule {
  static OpenWin(): void {
    const isOpen =
      !LocationProperty.UnRecharge() &&
      Deblocking.Check(DeblockingType.TYPE_2032, true) &&
      GG.Config.WeekActiveConfig?.[GG.SevenDayThemeModel.activeid];
    if (isOpen) GG.ViewManager.open('SevenDayThemePanel');
    else GG.UserTips.showTips('活动未开启');
  }
}
