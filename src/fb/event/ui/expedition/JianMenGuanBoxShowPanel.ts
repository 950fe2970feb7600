import { GG } from '../../../../core/registry/GG';
import { gridList } from '../../../../engine/ui/List';
import { skinned } from '../../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../../ui/framework/PopupView';
import { ItemBaseNotName } from '../../../../ui/widgets/item/itemVariants';

const JianMenGuanBoxShowPanelSkin = popupSkin(
  'JianMenGuanBoxShowPanelSkin',
  { title: '奖励预览', width: 560 },
  gridList('list', { itemRenderer: ItemBaseNotName, columns: 4, gap: 16 }),
);

/** What lies in a box on the way. */
export class JianMenGuanBoxShowPanel extends skinned(PopupView, JianMenGuanBoxShowPanelSkin) {
  override OnOpen(box = 1): void {
    super.OnOpen();
    this.follow(() => {
      this.list.dataProvider = GG.JianMenGuanModel.getShowBoxReward(box);
    });
  }
}
