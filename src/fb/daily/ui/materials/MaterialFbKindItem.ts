/*
 * Draws one dungeon of the kind list in KindWindow. dataChanged sets what depends on the row and
 * the model, while the selected state of the skin handles the highlight.
 */
import { GG } from '../../../../core/registry/GG';
import { image } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { redPoint } from '../../../../ui/framework/skinParts';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import type { MaterialKindRow } from '../../tables';

/**
 * Shared so that imgChosen covers imgIcon exactly.
 */
const size = { width: 96, height: 102 } as const;

const CaiLiaoItemSkin = skin(
  'CaiLiaoItemSkin',
  { width: 108, height: 116 },
  image('imgGlow', { source: 'ui_fuben_kind_glow', width: 108, height: 116, visible: false }),
  image('imgIcon', { ...size, horizontalCenter: 0, verticalCenter: 0 }),
  image('imgChosen', { ...size, horizontalCenter: 0, verticalCenter: 0, visible: false }),
  redPoint({ right: 4, top: 2 }),
).withStates({ selected: { imgGlow: { visible: true }, imgChosen: { visible: true } } });

/** One of the dungeons that a window has; dark until the player may enter it. */
export class MaterialFbKindItem extends skinned(ItemRenderer<MaterialKindRow>, CaiLiaoItemSkin) {
  protected override dataChanged(): void {
    const { id, icon } = this.data;
    const model = GG.MaterialFbModel;
    // Both images get the same picture; the skin shows the second one only while the item is
    // selected.
    this.imgIcon.source = this.imgChosen.source = icon;
    // Only the lower image is greyed, since KindWindow sets the selection back when a locked
    // dungeon is tapped.
    UIHelper.SetGrayFilter(this.imgIcon, !model.isOpen(id));
    this.redPoint.visible = model.hasFreeTries(id);
  }
}
