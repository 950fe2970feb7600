import { AttributeData } from '../../../core/attr/AttributeData';
import { GG } from '../../../core/registry/GG';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { RewardData } from '../../../shared/items/RewardData';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { redPoint, whole } from '../../../ui/framework/skinParts';
import { itemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import type { ForgeRow } from '../tables';

/** A grade of material, and how many of it were used at this level. */
export interface FedGrade {
  row: ForgeRow;
  used: number;
}

const MagicWeaponForgeMainItemSkin = skin(
  'MagicWeaponForgeMainItemSkin',
  { width: 696, height: 96, touchChildren: false },
  image('imgBg', { source: pictures.row, ...whole }),
  itemBaseNotName('item', { x: 16, verticalCenter: 0, scaleX: 0.8, scaleY: 0.8 }),
  label('labName', { look: 'heading', x: 112, y: 14, wordWrap: false }),
  label('labDesc', { look: 'note', x: 112, y: 54, width: 560, wordWrap: false }),
  label('labProgress', { right: 30, y: 16, wordWrap: false }),
  redPoint({ right: 4, top: 4 }),
).withStates({ selected: { imgBg: { source: pictures.rowChosen } } });

export class MagicWeaponForgeMainItem extends skinned(ItemRenderer<FedGrade>, MagicWeaponForgeMainItemSkin) {
  protected override dataChanged(): void {
    const { row, used } = this.data;
    const [cost] = row.cost ?? [];
    this.redPoint.visible = false;
    if (cost) {
      const owned = GG.UserBag.GetCount(cost.id);
      this.item.data = cost.id;
      this.item.setCountName(String(owned));
      this.labName.text = RewardData.GetCurrencyName(cost.id);
      this.labDesc.textFlow = [{ text: '每颗效果：' }, ...AttributeData.GetAttrTabString(row.attr1, ' ')];
      this.redPoint.visible = owned >= cost.count;
    }
    this.labProgress.text = `进度：${Math.min(row.proexp, row.exp * used)}/${row.proexp}`;
  }
}
