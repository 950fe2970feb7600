import { rowList } from '../../../../engine/ui/List';
import { image } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { generalShowPanel } from '../../../../shared/general/GeneralShowPanel';
import { whole } from '../../../../ui/framework/skinParts';
import { ItemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import type { MaterialFbRow } from '../../tables';
import { DifficultyItem, useControls } from './DifficultyItem';

const [width, height] = [290, 760];

const AdvancedItemSkin = skin(
  'AdvancedItemSkin',
  { width, height, anchorOffsetX: width / 2, anchorOffsetY: height / 2 },
  image({ source: 'ui_fuben_card', ...whole, slice: [0, 0, 0, 0] }),
  image('Difficult', { width: 100, height: 112, horizontalCenter: 0, y: 12 }),
  image({ source: 'ui_js_zhandi', y: 176, width: 290, height: 316 }),
  generalShowPanel('figure', { x: width / 2, y: 456, scaleX: 0.8, scaleY: 0.8 }),
  rowList('list', { itemRenderer: ItemBaseNotName, gap: 4, horizontalCenter: 0, y: 514 }),
  useControls({ horizontalCenter: 0, bottom: 18 }),
);

/** A difficulty on the carousel, with whoever leads there. The one behind the last is empty and not seen. */
export class AdvancedFBItem extends skinned(DifficultyItem, AdvancedItemSkin) {
  protected override dataChanged(): void {
    this.visible = Boolean(this.data);
    super.dataChanged();
  }

  protected override OnUpdate(row: MaterialFbRow): void {
    super.OnUpdate(row);
    if (row.showId) this.figure.SetUpdateAvatarId(row.showId);
    else this.figure.CleanAvatar();
  }
}
