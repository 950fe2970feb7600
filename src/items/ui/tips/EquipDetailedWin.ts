import { Role } from '../../../actor/Role';
import type { ItemConfig } from '../../../config/records';
import { type Attribute, AttributeData } from '../../../core/attr/AttributeData';
import { GG } from '../../../core/registry/GG';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { column, row } from '../../../engine/ui/Group';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { GeneralConst } from '../../../general/constants/GeneralConst';
import type { ItemBaseData } from '../../../shared/items/ItemBaseData';
import { silent, tipWidth } from '../../../shared/items/itemParts';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { ItemBase } from '../../../ui/widgets/item/ItemBase';
import { ItemConst } from '../../../ui/widgets/item/ItemConst';
import { itemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { ItemType } from '../../constants/itemKinds';
import { detailsOf } from '../../pieceDetails';

const EquipTipsSkin = popupSkin(
  'EquipTipsSkin',
  { title: '装备', width: tipWidth + 64 },
  row(
    { gap: 20, width: tipWidth, align: 'center' },
    itemBaseNotName('icon', silent),
    column({ gap: 6 }, label('lbName', { look: 'heading' }), label('lbLevel'), label('lbKind'), label('lbSystem')),
  ),
  label('lbPower', { look: 'heading' }),
  label('lbAttributes', { width: tipWidth, lineSpacing: 6 }),
);

const levelled: ReadonlySet<number> = new Set([ItemType.EQUIP, ItemType.HERO_EQUIP, ItemType.DEITY_EQUIP]);

const textOf = (attributes: readonly Attribute[]) => AttributeData.getAttStr([...attributes]);

/** Describes equipment in words alone. */
export class EquipDetailedWin extends skinned(PopupView, EquipTipsSkin) {
  override OnOpen(itemId = 0, data?: ItemBaseData): void {
    super.OnOpen();
    this.closeOnTap();
    const item = GG.GetItem(itemId);
    if (item) this._describe(item, data);
  }

  private _describe(item: ItemConfig, piece: ItemBaseData | undefined): void {
    const { type, subType, level, job, quality } = item;
    this.icon.setDataByConfig(item);
    this.lbName.text = item.name;
    this.lbName.textColor = ItemBase.QUALITY_TIP_COLOR[quality] ?? 0xffffff;
    const hasLevel = levelled.has(type);
    this.lbLevel.text = hasLevel ? `${level}级` : `阶数：${level}阶`;
    this.lbKind.text = type === ItemType.HERO_EQUIP ? GeneralConst.HEROEQUIP_NONE_NAME[subType] : slotName(item);
    this.lbSystem.text = hasLevel ? `职业：${Role.getJobNameByJob(job)}` : `系统：${ItemConst.TYPE_NAME[type] ?? ''}`;
    const { blocks, power } = detailsOf(item, true);
    this.lbPower.text = `战力：${type === ItemType.EQUIP && piece ? piece.GetScore() : power}`;
    const lines = blocks.map(({ title, attributes }) => `${title}\n${textOf(attributes)}`);
    if (type === ItemType.EQUIP && piece?.att.length) lines.push(`附加属性\n${textOf(piece.att)}`);
    this.lbAttributes.textFlow = TextFlowMaker.generateTextFlow(lines.join('\n'));
  }
}

const slotName = ({ type, subType }: ItemConfig): string =>
  levelled.has(type) ? Role.getEquipNameByType(subType) : (Role.typeNumberToName2[subType] ?? '');
