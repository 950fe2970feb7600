/*
 * One head card with two uses on the star page: showTarget fills it directly for the general who
 * rises, and dataChanged fills it as a list row from a StarMaterialSlot. Both write the same
 * parts, so what ran last decides what is seen.
 */
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { showHead } from '../../../shared/general/showHead';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import { comHeroHeadIconNotName } from '../../../ui/widgets/heads/ComHeroHeadIcon';
import { groupOf } from '../../../ui/widgets/heads/HeroHead';
import type { NewGeneralInfo } from '../../NewGeneralInfo';
import type { StarMaterialSlot } from '../../starMaterials';

const GeneralComFillHeadSkin = skin(
  'GeneralComFillHeadSkin',
  { width: 112, height: 142 },
  comHeroHeadIconNotName('head', { touchEnabled: false, touchChildren: false }),
  image('imgPos', { right: 2, top: 2, width: 32, height: 32 }),
  image('imgCover', { source: 'ui_tyzy_hd', alpha: 0.5, ...whole, bottom: 30 }),
  image('imgAdd', { source: 'ui_wj_bf_jiahao', width: 48, height: 48, x: 32, y: 32 }),
  label('labCount', { look: 'outlined', horizontalCenter: 0, bottom: 2, wordWrap: false }),
);

/** The general who is to rise, or the room for those whom he uses up. */
export class GeneralComFillHeadItem extends skinned(ItemRenderer<StarMaterialSlot>, GeneralComFillHeadSkin) {
  showTarget(general: NewGeneralInfo): void {
    showHead(this.head, general);
    this.imgPos.source = general.GetPosIcon();
    this.imgCover.visible = this.imgAdd.visible = false;
    this.labCount.text = '升星武将';
  }

  protected override dataChanged(): void {
    const { head, data: slot } = this;
    // The lines below adjust the head after ShowKind has filled it, so they stay behind it. Other
    // callers pass a star where slot.id stands here.
    head.ShowKind(slot.target.mPetId, slot.id);
    groupOf(head.labLevel).visible = false;
    head.imgCamp.visible = slot.type > 0;
    // Only the main condition keeps the target's own picture; other slots get the one that
    // GeneralTransformItem shows for nobody.
    if (!slot.isMainCond) head.imgHead.source = 'ui_wjhc_wztxztx';
    this.imgCover.visible = this.imgAdd.visible = !slot.isFull;
    // A needCount of 1 and a maxCount of 3 read as 1/3. Cover and plus sign go by isFull, not by
    // these numbers.
    this.labCount.text = `${slot.needCount}/${slot.maxCount}`;
  }
}

export const generalComFillHeadItem = part(GeneralComFillHeadItem);
