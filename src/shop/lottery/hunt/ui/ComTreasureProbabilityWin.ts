/*
 * Fills a popup with the chances of the prize pool that a hunt uses at present.
 */
import { GG } from '../../../../core/registry/GG';
import { skinned } from '../../../../engine/ui/skin';
import { PopupView } from '../../../../ui/framework/PopupView';
import { chanceSkin } from '../../../../ui/widgets/lists/chanceSkin';

/** How likely each prize of a treasure hunt is. */
export class ComTreasureProbabilityWin extends skinned(PopupView, chanceSkin('ComTreasureProbabilitySkin')) {
  override OnOpen(kind = 0): void {
    super.OnOpen();
    this.follow(() => {
      // Looked up inside the callback, as GetStageType depends on the server's day; without a row
      // the list is empty.
      const { chanceitem = [] } = GG.Config.LuckStageConfig?.[GG.TreasureHuntModel.GetStageType(kind)] ?? {};
      this.list.dataProvider = chanceitem;
    });
  }
}
