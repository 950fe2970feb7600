/*
 * Draws one card in the strip of heads and decides whether it gets a red point. All state is asked
 * from the model by the type of the row, so an item holds none of its own. The test for the red
 * point is exported because the main panel uses it too.
 */
import { ResDataPath } from '../../../assets/ResDataPath';
import { GG } from '../../../core/registry/GG';
import { skinned } from '../../../engine/ui/skin';
import { ComHeadItemIconSkin } from '../../../general_growth/soul/ui/ComListIconItem';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { ItemBase } from '../../../ui/widgets/item/ItemBase';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import type { BaguaTypeRow } from '../tables';

/** Whether a card can be awakened or strengthened. */
export function isWaiting({ type }: BaguaTypeRow): boolean {
  const card = GG.BaGuaPModel.GetBaGuaInfo(type);
  // With card info, either strengthening or awakening is enough. Without it, only the model can
  // tell whether a first part can be awakened.
  return card ? card.IsStrength() || card.IsCanAwake() : GG.BaGuaPModel.IsNoAwake(type);
}

/** A card in the strip; grey until it is activated. */
export class BaGuaPHeadItem extends skinned(ItemRenderer<BaguaTypeRow>, ComHeadItemIconSkin) {
  /**
   * Sets every element on each change, so nothing of a former card remains when the item gets
   * another row.
   */
  protected override dataChanged(): void {
    const { type, name, icon, quality } = this.data;
    this.bgIcon.SetQuality(quality);
    this.iconImg.source = ResDataPath.GetItemFullPath(icon);
    UIHelper.SetGrayFilter(this.iconImg, !GG.BaGuaPModel.IsAwake(type));
    this.imgOutbound.visible = GG.BaGuaPModel.IsBattleId(type);
    this.nameLabel.text = name;
    ItemBase.SetColor(this.nameLabel, quality);
    this.redPoint.visible = isWaiting(this.data);
  }
}
