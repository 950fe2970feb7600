/*
 * Opens a popup with a grid of items and the chance of getting them. The opener hands over the
 * pairs of item and chance, the panel passes them to the list unchanged, and the renderer looks up
 * the item for its pair.
 */
import { GG } from '../../../../core/registry/GG';
import { gridList } from '../../../../engine/ui/List';
import { label } from '../../../../engine/ui/parts';
import { scroller } from '../../../../engine/ui/Scroller';
import { skin, skinned } from '../../../../engine/ui/skin';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { PopupView, popupSkin } from '../../../../ui/framework/PopupView';
import { itemBaseNotName } from '../../../../ui/widgets/item/itemVariants';

const NewDunShuDrawRewardItemSkin = skin(
  'NewDunShuDrawRewardItemSkin',
  { width: 124, height: 134 },
  itemBaseNotName('item', { horizontalCenter: 0, top: 0 }),
  label('labChance', { look: 'number', horizontalCenter: 0, bottom: 4, wordWrap: false }),
);

/** An item, and how likely it is. */
type Chance = readonly [item: number | string, chance?: string];

class NewDunShuDrawRewardItem extends skinned(ItemRenderer<Chance>, NewDunShuDrawRewardItemSkin) {
  protected override dataChanged(): void {
    // A pair may come without a chance, which then counts as empty text. The id may be text, so it
    // is made a number for the lookup.
    const [id, chance = ''] = this.data;
    const item = GG.GetItem(Number(id));
    // An unknown id hides the picture but leaves the chance; it must be shown again for a known
    // one, as a renderer can get new data.
    this.item.visible = item !== undefined;
    if (item) this.item.setDataByConfig(item);
    this.labChance.text = chance;
  }
}

const NewDunShuDrawRewardSkin = popupSkin(
  'NewDunShuDrawRewardSkin',
  { title: '奖励预览' },
  scroller(
    { width: 540, maxHeight: 640 },
    gridList('list', { itemRenderer: NewDunShuDrawRewardItem, columns: 4, gap: 12 }),
  ),
);

/** What the hunt for books can bring. */
export class NewDunShuDrawRewardPanel extends skinned(PopupView, NewDunShuDrawRewardSkin) {
  override OnOpen(chances: readonly Chance[] = []): void {
    super.OnOpen();
    // Opened without arguments, the grid is empty.
    this.list.dataProvider = chances;
  }
}
