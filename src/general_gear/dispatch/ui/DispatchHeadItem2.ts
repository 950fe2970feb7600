import { skin, skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { comHeroHeadIconNotName } from '../../../ui/widgets/heads/ComHeroHeadIcon';

const DispatchSlotSkin = skin(
  'DispatchSlotSkin',
  { width: 112, height: 112 },
  comHeroHeadIconNotName('head', { touchEnabled: false, touchChildren: false }),
);

/** A place on an errand: the general's own id, or 0 while it is empty. */
export class DispatchHeadItem2 extends skinned(ItemRenderer<number>, DispatchSlotSkin) {
  protected override dataChanged(): void {
    const { head } = this;
    head.SetImgBottomBgVisible(true);
    if (this.data) {
      head.SetItemBg('');
      head.SetHeroInfo(this.data);
    } else {
      head.IsShowHeroInfo(false);
      head.SetItemBg('xcsf_rwxq_kqwj');
    }
  }
}
