/*
 * Lays out one row of a material dungeon's difficulties: picture, rewards and the controls from
 * useControls. The drawing and the taps come from DifficultyItem.
 */
import { rowList } from '../../../../engine/ui/List';
import { image } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { pictures } from '../../../../engine/ui/theme';
import { whole } from '../../../../ui/framework/skinParts';
import { ItemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import { DifficultyItem, useControls } from './DifficultyItem';

const MaterialItemSkin = skin(
  'MaterialItemSkin',
  { width: 690, height: 142 },
  image({ source: pictures.row, ...whole }),
  image('Difficult', { width: 100, height: 112, x: 18, verticalCenter: 0 }),
  rowList('list', { itemRenderer: ItemBaseNotName, gap: 12, x: 140, verticalCenter: 0 }),
  useControls({ right: 18, verticalCenter: 0 }),
);

/** A difficulty in the list of a material dungeon. */
export class CaiLiaoFBItem1 extends skinned(DifficultyItem, MaterialItemSkin) {
  /**
   * Keeps the challenge button on rows that are out of the player's power; DifficultyItem then
   * greys it and still writes the needed power above it.
   */
  protected override get alwaysOffers(): boolean {
    return true;
  }
}
