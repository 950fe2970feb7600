/*
 * Draws one stage of an activity as a tile: its item, the item's name in the colour of its
 * quality, and a mark once the stage is passed. The row carries the ids of both activity and
 * stage, so the tile looks up the rest itself whenever its data changes. The frame around a chosen
 * tile depends on the skin's state alone and needs no code in the class.
 */
import { GG } from '../../../../core/registry/GG';
import { image, label } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { whole } from '../../../../ui/framework/skinParts';
import { ItemBase } from '../../../../ui/widgets/item/ItemBase';
import { itemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import type { ActivityType22Data, StageRow } from '../ActivityType22Data';

export const stageWidth = 128;

/**
 * The name may be 124 wide within the tile's 128, which keeps 2 free on either side.
 */
const TargetGuanQiaItemSkin = skin(
  'TargetGuanQiaItemSkin',
  { width: stageWidth, height: 138 },
  itemBaseNotName('item', { horizontalCenter: 0, y: 8, touchEnabled: false, touchChildren: false }),
  label('lbName', { size: 20, horizontalCenter: 0, bottom: 8, maxWidth: 124, wordWrap: false }),
  image('imgPassed', { source: 'ui_ttt_ytg', width: 104, height: 54, horizontalCenter: 0, y: 30, touchEnabled: false }),
  image('imgChosen', { source: 'ui_tyzy_xuanzhong', ...whole, touchEnabled: false }),
).withStates({ up: { imgChosen: { visible: false } }, down: { imgChosen: { visible: true } } });

/** A stage, by the item for which it is fought. */
export class TargetGuanQiaItem extends skinned(ItemRenderer<StageRow>, TargetGuanQiaItemSkin) {
  protected override dataChanged(): void {
    const { Id, gid, showitem } = this.data;
    const activity = GG.NewActivityModel.GetActivityDataById(Id) as ActivityType22Data;
    const item = GG.GetItem(showitem.id);
    this.item.data = showitem.id;
    // An item that isn't found leaves the name empty and takes the colour of quality 0.
    this.lbName.text = item?.name ?? '';
    this.lbName.textColor = ItemBase.GetColorByQuality(item?.quality ?? 0);
    this.imgPassed.visible = activity.isPassed(gid);
  }
}
