/*
 * Shows one worn piece of equipment: its base attributes, what the slot's forging adds, the gems
 * set in it, and the power of all that together. OnOpen wires the buttons and hands the changing
 * parts to follow, and _describe does the drawing. _describe looks up the slot by the item's
 * config id in the role's equipsData, since the caller passes a piece and a role but no slot
 * index. The attribute blocks and the power label are built from the same forged and gem lists.
 */
import { findExchange, isExchangeOffered } from '../../../actor/equipmentExchange';
import { Role } from '../../../actor/Role';
import { ItemConfig as Scores } from '../../../config/ItemConfig';
import type { ItemConfig } from '../../../config/records';
import { GG } from '../../../core/registry/GG';
import type { DisplayObject } from '../../../engine/display/DisplayObject';
import { button } from '../../../engine/ui/Button';
import { column, row } from '../../../engine/ui/Group';
import { label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import type { ItemBaseData } from '../../../shared/items/ItemBaseData';
import { getWays, showQuality, silent, tipWidth } from '../../../shared/items/itemParts';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { setGetWay } from '../../../ui/tips/getWays';
import { itemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import type { AttributeBlock } from '../../pieceDetails';
import { forgedBlocks } from '../../slotBlocks';
import { addBlock, showBlocks } from './blocks';
import { GeneralGemAttribute } from './GeneralGemAttribute';
import { canShare, sharePiece } from './sharePiece';

const EquipUserTipsSkin = popupSkin(
  'EquipUserTipsSkin',
  { width: tipWidth + 64, gap: 18 },
  row(
    { gap: 20, width: tipWidth, align: 'center' },
    itemBaseNotName('icon', silent),
    column({ gap: 6 }, label('lbKind'), label('lbLevel'), label('lbPower', { look: 'heading' })),
  ),
  scroller({ width: tipWidth, maxHeight: 640 }, column('blocks', { gap: 10 })),
  getWays,
  row(
    { gap: 24 },
    button('btnShare', { label: '分享', skinName: 'GreenButtonSkin', minWidth: 170 }),
    button('btnExchange', { label: '兑换更好的', minWidth: 200 }),
  ),
);

/** Describes what the role wears in a slot, with all that was forged into it. Any tap closes it. */
export class EquipUserDetailedWin extends skinned(PopupView, EquipUserTipsSkin) {
  override OnOpen(_handle?: number, itemId = 0, piece?: ItemBaseData, role?: Role): void {
    super.OnOpen();
    const item = GG.GetItem(itemId);
    this.closeOnTap();
    // Both handlers are wired whatever the item is, and the visibility below decides which button
    // can be reached. sharePiece and _exchange check their argument again and do nothing without a
    // piece or an item.
    this.AddClick(this.btnShare, () => sharePiece(piece));
    this.AddClick(this.btnExchange, () => this._exchange(item));
    UIHelper.SetVisible(this.btnShare, canShare(piece));
    this.follow(() => UIHelper.SetVisible(this.btnExchange, isExchangeOffered(itemId)));
    setGetWay(itemId, this.wayList);
    if (item) this.follow(() => this._describe(item, piece, role));
  }

  /** What the tutorial points at. */
  GetGuideTarget(): Record<number, DisplayObject> {
    return { 1: this.btnExchange };
  }

  /**
   * The default also applies when OnOpen passes on an undefined role, so without a role the one
   * from GG.SubRoles is described.
   */
  private _describe(item: ItemConfig, piece?: ItemBaseData, role = GG.SubRoles.GetRoleData()): void {
    this.commonDialog.title = item.name ?? '';
    showQuality(this.commonDialog, item.quality);
    this.icon.setDataByConfig(item);
    this.lbKind.text = `类型：${Role.getEquipNameByType(item.subType)}`;
    this.lbLevel.text = `等级: ${item.level}级`;
    const slots = role?.equipsData ?? [];
    // Takes the first slot whose worn piece has this config id. If none has it, the index is -1
    // and slots[-1] is undefined, so the forged blocks and gems stay empty and the base block
    // stands alone.
    const slot = slots.findIndex(({ item: worn }) => worn.configID === item.id);
    const forged = slots[slot] ? forgedBlocks(slot, slots[slot]) : [];
    const base: AttributeBlock = { title: '基础属性:', attributes: GG.Config.CharacterConfig[item.id]?.attrs ?? [] };
    // Has to come before _addGems: showBlocks empties the group first, which also keeps a repeated
    // run from doubling the lines.
    showBlocks(this.blocks, [base, ...forged]);
    const gems = slots[slot]?.gem ?? [];
    // Sockets [0, 0, 0] give no gem block at all, while [4101, 0, 4301] give one with three lines.
    if (gems.some(Boolean)) this._addGems(gems);
    // The base attributes are left out of this list, as the sum below starts from the piece's own
    // score. With a score of 500 and added attributes worth 120 the label ends in 620; without a
    // piece it would be 120.
    const added = [...forged.flatMap(({ attributes }) => attributes), ...gems.flatMap(attributesOfGem)];
    this.lbPower.text = `战力: ${(piece?.GetScore() ?? 0) + Scores.CalcAttrScoreValue(added)}`;
  }

  /** An empty socket keeps its line. */
  private _addGems(gems: readonly number[]): void {
    const block = addBlock(this.blocks, '宝石属性:');
    for (const gem of gems) {
      const line = new GeneralGemAttribute();
      // The line shows the gem's first attribute, though the power counts each one. A gem id
      // without attributes leaves the line without a value.
      const [first] = attributesOfGem(gem);
      if (first) line.setValue(first.type, first.value, gem);
      block.addRow(line);
    }
  }

  /**
   * Sends nothing when the item is unknown or findExchange has no better piece for it.
   */
  private _exchange(item: ItemConfig | undefined): void {
    const better = item && findExchange(item.id);
    if (better) GG.UserEquip.sendWearCheng(better, item.subType);
  }
}

/**
 * Declared below the class, which works because it is first called when a window opens, after the
 * module has been evaluated.
 */
const attributesOfGem = (gem: number) => GG.Config.GemConfig?.[gem]?.attrs ?? [];
