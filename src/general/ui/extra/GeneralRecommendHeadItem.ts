import { GG } from '../../../core/registry/GG';
import { image } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { GeneralKind } from '../../../shared/general/GeneralKind';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import { comHeroHeadIconNotName } from '../../../ui/widgets/heads/ComHeroHeadIcon';

const scale = 0.92;

const GeneralRecommendHeadSkin = skin(
  'GeneralRecommendHeadSkin',
  { width: 103, height: 103, touchChildren: false },
  comHeroHeadIconNotName('head', { scaleX: scale, scaleY: scale }),
  image('imgPos', { right: 2, top: 2, width: 32, height: 32 }),
  image('imgMask', { source: 'ui_tyzy_hd', alpha: 0.6, ...whole }),
);

const half = 5;

/** A general of a recommended line-up; a tap tells where he can be had. */
export class GeneralRecommendHeadItem extends skinned(ItemRenderer<number>, GeneralRecommendHeadSkin) {
  protected override dataChanged(): void {
    const kind = Number(this.data);
    const { GeneralModel: model } = GG;
    const general = model.GetGeneralHandbookInfo(kind);
    if (!general) return;
    this.head.ShowKind(kind, general.mstar);
    this.head.imgCamp.source = model.GetGeneralCampSource(general.GetCampType(), kind);
    this.head.star.visible = false;
    this.imgPos.source = this.itemIndex < half ? 'ui_wjlb_txkzhan' : 'ui_wjlb_txkyuan';
    this.imgMask.visible = !model.generalHandbookModel.CheckIsActByGeneralId(kind);
  }

  protected override addEvents(): void {
    this.AddClick(this, () => {
      GG.ViewManager.open('ItemDetailedWin', 0, GeneralKind.GetItemId(Number(this.data)), 1);
    });
  }
}
