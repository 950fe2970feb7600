import { Role } from '../../../actor/Role';
import { ResDataPath } from '../../../assets/ResDataPath';
import { GG } from '../../../core/registry/GG';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { redPoint } from '../../../ui/framework/skinParts';
import { Color } from '../../../ui/widgets/Color';
import { type ItemIcon, itemIcon } from '../../../ui/widgets/item/ItemIcon';
import { ForgeType } from '../../constants/ForgeType';

const ForgeGemNormalItemSkin = skin(
  'ForgeGemNormalItemSkin',
  { width: 128, height: 150 },
  image('imgChoose', { source: 'ui_tyzy_xuanzhong', x: 14, y: 0, width: 100, height: 100, visible: false }),
  itemIcon('icon', { x: 19, y: 5 }),
  label('lbLevel', { look: 'number', right: 24, y: 68 }),
  label('lbName', { look: 'note', width: 128, y: 106, textAlign: 'center' }),
  redPoint({ right: 10, top: -2 }),
).withStates({ selected: { imgChoose: { visible: true }, lbName: { textColor: Color.Gold } } });

/** One equipment slot as one of the works of the forge sees it. */
export interface ForgedSlot {
  slot: number;
  type: ForgeType;
}

/** A slot with what is worn there, and how far it is forged. */
export class ForgeHeadItem extends skinned(ItemRenderer<ForgedSlot>, ForgeGemNormalItemSkin) {
  protected override dataChanged(): void {
    const { slot, type } = this.data;
    showWorn(this.icon, slot);
    this.lbLevel.text = `${levelOf(slot, type)}级`;
    this.lbName.text = Role.getEquipNameByType(slot);
    this.redPoint.visible = type === ForgeType.GEM && GG.ForgeModel.IsGemRed(slot);
  }
}

/** What is worn in a slot, or the slot's own picture. */
export function showWorn(icon: ItemIcon, slot: number): void {
  const item = GG.SubRoles.GetRoleData()?.getEquipByIndex(slot)?.item;
  icon.setData(item?.configID ? item.itemConfig : undefined);
  if (item?.configID) return;
  icon.setItemImg(ResDataPath.GetEquipDefaultIcon(slot));
  icon.SetQuality(0);
}

/** Of gems the average of all sockets. */
function levelOf(slot: number, type: ForgeType): number {
  const value = GG.SubRoles.GetRoleData()?.GetChoosedLv(slot, type) ?? 0;
  if (typeof value === 'number') return value;
  const sum = value.reduce((levels, gem) => levels + (GG.Config.GemConfig[gem]?.level ?? 0), 0);
  return Math.floor(sum / 3);
}
