/*
 * Lists the chances of all kinds of recruiting in a popup. Two tables lead to them: the stage of
 * the high draws gives the number of a display, and that number gives the groups, one for each
 * GeneralRateShowItem.
 */
import { GG } from '../../../core/registry/GG';
import { list } from '../../../engine/ui/List';
import { skinned } from '../../../engine/ui/skin';
import { TreasureType } from '../../../shop/constants/TreasureType';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { GeneralRateShowItem } from './GeneralRateShowItem';

const GeneralRateShowSkin = popupSkin(
  'GeneralRateShowSkin',
  { title: '奖励预览' },
  list('groups', { itemRenderer: GeneralRateShowItem, gap: 14 }),
);

/** How likely each kind of recruiting brings generals of so many stars. */
export class GeneralRateShowWin extends skinned(PopupView, GeneralRateShowSkin) {
  override OnOpen(): void {
    super.OnOpen();
    this.follow(() => {
      const stage = GG.TreasureHuntModel.GetStageType(TreasureType.high);
      // A stage without an entry falls back on display 1; if that is not in the table either, the
      // list is empty.
      const shown = GG.Config.LuckStageConfig?.[stage]?.luckrewardshow ?? 1;
      this.groups.dataProvider = GG.Config.LuckRewardshow1Config?.[shown] ?? [];
    });
  }
}
