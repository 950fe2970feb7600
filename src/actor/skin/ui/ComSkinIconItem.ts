/*
 * Draws one cell of the skin strip. The list hands it a system and a skin id; `dataChanged` asks
 * that system for the row and the state, and `SetIconInfo` puts them on the parts.
 */
import { ResDataPath } from '../../../assets/ResDataPath';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import type { SkinSystem } from '../../../shared/growth/skinSystems';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { redPoint, whole } from '../../../ui/framework/skinParts';
import { ItemBase } from '../../../ui/widgets/item/ItemBase';
import { UIHelper } from '../../../ui/widgets/UIHelper';

/** An icon takes this much of the strip. */
export const ICON_WIDTH = 104;

/**
 * The x values centre both pictures in the 104 of the cell: 13 + 78 + 13 and 19 + 66 + 19. Change
 * them along with `ICON_WIDTH`.
 */
const RideIconItemSkin = skin(
  'RideIconItemSkin',
  { width: ICON_WIDTH, height: 116 },
  image('imgSelect', { source: pictures.rowChosen, ...whole, visible: false }),
  image('bgIcon', { width: 78, height: 78, x: 13, y: 4 }),
  image('itemIcon', { width: 66, height: 66, x: 19, y: 10 }),
  label('nameLabel', { look: 'number', width: ICON_WIDTH, y: 84, textAlign: 'center' }),
  redPoint({ right: 0, top: 0 }),
).withStates({ selected: { imgSelect: { visible: true } } });

export interface SkinIcon {
  /**
   * Travels with each item because the cell has no other way to its system.
   */
  system: SkinSystem;
  skin: number;
}

/** One skin of the strip; grey until it is activated. */
export class ComSkinIconItem extends skinned(ItemRenderer<SkinIcon>, RideIconItemSkin) {
  protected override dataChanged(): void {
    const { system, skin } = this.data;
    const skins = system.skins();
    const row = skins.rowOf(skin);
    const icon = row?.icon ? ResDataPath.GetRideHeadImgPath(row.icon) : '';
    // An id without a row gives a blank, grey cell of quality 1, even if the skin counts as owned.
    this.SetIconInfo(row?.quality ?? 1, icon, row?.name ?? '', Boolean(row) && skins.isOwned(skin));
    this.redPoint.visible = skins.isWaiting(skin);
  }

  SetIconInfo(quality: number, icon: string, name: string, isActivated: boolean): void {
    this.bgIcon.source = ResDataPath.GetItemQualityName(quality);
    this.itemIcon.source = icon;
    // Set for both cases, since a cell that is given other data must lose its old grey. The
    // background keeps its colour.
    UIHelper.SetGrayFilter(this.itemIcon, !isActivated);
    this.nameLabel.text = name;
    this.nameLabel.textColor = ItemBase.GetColorByQuality(quality);
  }
}
