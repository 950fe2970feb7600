import type { ActivityKaiFuJiJieType } from '../activity/constants/ActivityKaiFuJiJieType';
import { UserTemplate } from '../actor/UserTemplate';
import { ItemConfig } from '../config/ItemConfig';
import { MessageDef } from '../core/events/MessageDef';
import { GG } from '../core/registry/GG';
import { C2sProtocol } from '../net/ids/c2s';
import type { ItemData } from '../shared/items/ItemData';
import { BagStores } from './BagStores';
import { BagType } from './constants/BagType';
import { ITEM_QUALITY, ItemType } from './constants/itemKinds';
import { systemOf, wornBy } from './growthGear';
import { byGrade, byGradeAndStar, byScore, type Order } from './pieceOrders';
import { surplusOf } from './surplus';

const { ORANGE_QUALITY, RED_QUALITY } = ITEM_QUALITY;
/** Of the bag's room: how many cells the list of what can be melted has. */
const meltedShare = 0.3;

const bySpecialScore = byScore((item) => item.GetSpecialStarScore());
const byFormationScore = byScore((item) => item.GetZhenFaStarScore());

/**
 * Equipment in the bag, for windows that wear or melt it. Lists by slot are sorted once and cached until their store
 * changes; another order that is asked for meanwhile has no effect.
 */
export abstract class BagEquipment extends BagStores {
  // Of generals

  static getHeroPartEquip(slot: number, order: Order = byGradeAndStar): ItemData[] {
    return inSlot(BagType.HERO_EQUIP, ItemType.HERO_EQUIP, slot, order);
  }

  static getExclPartEquip(slot: number, order: Order = byGrade): ItemData[] {
    return inSlot(BagType.HERO_EQUIP, ItemType.EXCLUSIVE, slot, order);
  }

  static getSoulPartEquip(slot: number, order?: Order): ItemData[] {
    return inSlot(BagType.HERO_SOUL, ItemType.SOUL, slot, order);
  }

  getHeroEquip(): ItemData[] {
    return this.getItemListByItemType(BagType.HERO_EQUIP, ItemType.HERO_EQUIP);
  }

  getExcluEquip(): ItemData[] {
    return this.getItemListByItemType(BagType.HERO_EQUIP, ItemType.EXCLUSIVE);
  }

  getHeroEquipById(itemId: number): ItemData[] {
    return this.getHeroEquip().filter(({ configID }) => configID === itemId);
  }

  getHeroComposeById(itemId: number): ItemData[] {
    const kinds = [ItemType.HERO_EQUIP, ItemType.BingFu];
    const pieces = this.getItemListByType(BagType.HERO_EQUIP);
    return pieces.filter(({ configID, itemConfig }) => configID === itemId && kinds.includes(itemConfig.type));
  }

  /** With the flag only those pieces that can be merged into a better one. */
  getHeroEquipByQuality(quality: number, compose = 0): ItemData[] {
    const pieces = compose === 1 ? this.getHeroEquipCan() : this.getHeroEquip();
    return pieces.filter(({ itemConfig }) => itemConfig.quality === quality);
  }

  getHeroEquipNum(quality: number, compose = 0): number {
    return this.getHeroEquipByQuality(quality, compose).reduce((sum, { count }) => sum + count, 0);
  }

  getHeroEquipCan(): ItemData[] {
    return this.getHeroEquip().filter(({ configID }) => GG.Config.heroConfig?.[configID]?.compose === 1);
  }

  // Treasures; the sort tells where one is worn, and 0 stands for all

  static GetTreasureEquip(): ItemData[] {
    return GG.UserBag.getItemListByItemType(BagType.HERO_TREASURE, ItemType.HERO_TREASURE);
  }

  static GetTreasureEquipByType(sort: number): ItemData[] {
    return this.GetTreasureEquip().filter((item) => !sort || sortOf(item) === sort);
  }

  static GetTreasureReplace(sort: number): ItemData[] {
    return this.GetTreasureEquip().filter((item) => !sort || (sortOf(item) && sortOf(item) !== sort));
  }

  // Of the role and of its growth systems

  static getSpecialPartEquip(slot: number, order: Order = bySpecialScore): ItemData[] {
    return inSlot(BagType.EQUIP, ItemType.SPECIALPARTS, slot, order);
  }

  static getZhenFaPartEquip(slot: number, order: Order = byFormationScore): ItemData[] {
    return inSlot(BagType.EQUIP, ItemType.ZHENFA_EQUIP, slot, order);
  }

  GetEquipData(itemId: number): ItemData | undefined {
    return this.getItemByType(BagType.DEITYEQUIP, itemId);
  }

  GetAllDeityEquip(): ItemData[] {
    return this.getItemListByType(BagType.DEITYEQUIP);
  }

  /** Up to a quality, or exactly that one. "Up to red" includes everything. */
  getBagSortQualityEquips(
    quality: number = RED_QUALITY,
    exact = 0,
    _unused?: unknown,
    isWanted: (item: ItemData) => boolean = () => true,
  ): ItemData[] {
    const fits = (own: number) => quality === RED_QUALITY || (exact ? own === quality : own <= quality);
    return this.getItemListByType(BagType.EQUIP).filter((item) => fits(item.itemConfig.quality) && isWanted(item));
  }

  /** The role's equipment of one quality. */
  getBagEquipByLevelSort(quality: number): ItemData[] {
    const pieces = this.getItemListByItemType(BagType.EQUIP, ItemType.EQUIP);
    return pieces.filter(({ itemConfig }) => itemConfig.quality === quality);
  }

  HasOrangeEquip(): boolean {
    return this.getBagEquipByLevelSort(ORANGE_QUALITY).length > 0;
  }

  /** Always empty, since no kind of item belongs to that store. */
  getBagGoodsBySort(): ItemData[] {
    return this.getItemListConcat(BagType.BOX).sort(BagEquipment.SortById);
  }

  static SortById(one: ItemData, other: ItemData): number {
    return one.configID - other.configID;
  }

  // What can be melted

  /** All useless equipment. With the flag the role's pieces count from orange on, otherwise up to orange. */
  getOutEquips(isHigh = false): ItemData[] {
    const kinds = new Set(this.getItemListByType(BagType.EQUIP).map(({ itemConfig }) => itemConfig.type));
    return [...kinds]
      .sort((one, other) => one - other)
      .flatMap((kind) => {
        const pieces = this.getItemListByItemType(BagType.EQUIP, kind);
        return kind === ItemType.EQUIP ? this.SmeltEquip(pieces, isHigh) : this.SmeltEquipByItemType(kind, pieces);
      });
  }

  /** Of the role's own equipment. */
  SmeltEquip(pieces: readonly ItemData[], isHigh = false): ItemData[] {
    const role = GG.SubRoles.GetRoleData();
    if (!role) return [];
    const counted = pieces.filter(({ itemConfig: { quality } }) =>
      isHigh ? quality >= ORANGE_QUALITY : quality < RED_QUALITY,
    );
    const worn = role.equipsData.map(({ item }) => (item.configID ? item.GetScore() : 0));
    return surplusBySlot(counted, worn, GG.actorModel.level);
  }

  /** Of the equipment of a growth system. */
  SmeltEquipByItemType(kind: ItemType, pieces: readonly ItemData[]): ItemData[] {
    const system = this.ItemTypeToJJType(kind);
    const items = this.GetEquipByType(system);
    const worn = Array.from({ length: UserTemplate.EQUIP_COUNT }, (_, slot) =>
      ItemConfig.calculateBagItemScore(items[slot] ?? 0),
    );
    return surplusBySlot(pieces, worn, system ? GG.ActivityKaiFuModel.GetMyAdvancedLevel(system) : 0);
  }

  ItemTypeToJJType(kind: ItemType): ActivityKaiFuJiJieType | undefined {
    return systemOf(kind);
  }

  GetEquipByType(system: ActivityKaiFuJiJieType | undefined): readonly number[] {
    return wornBy(system);
  }

  /** What can be melted, in a list whose length depends on the bag's room only. */
  getSmeltData(): (ItemData | undefined)[] {
    const length = Math.ceil(meltedShare * this.getMaxBagRoom());
    return this.creatListLength(this.getOutEquips().slice(0, length), length);
  }

  creatListLength(list: (ItemData | undefined)[], length: number): (ItemData | undefined)[] {
    while (list.length < length) list.push(undefined);
    return list;
  }

  // The special skills of exclusive equipment

  SendBagUserSpec(id: number, itemHandle: number): void {
    this.Rpc(C2sProtocol.cs_bag_hero_equip_spec_select, { itemHandle, id }, ({ suc }) => {
      if (suc) {
        const chosen = this.getItemDataByHandler(itemHandle)?.attrs?.herospec?.specId;
        GG.MessageCenter.dispatch(MessageDef.PET_EXLUEQUIP_STUNT_USER, chosen);
      }
      GG.UserTips.InfoTip(suc ? '特技切换成功' : '使用失败');
    });
  }

  SendBagUpSpecLevel(id: number, itemHandle: number): void {
    this.Rpc(C2sProtocol.cs_bag_hero_equip_spec_uplevel, { itemHandle, id }, ({ suc }) => {
      const skills = this.getItemDataByHandler(itemHandle)?.attrs?.herospec?.specskill;
      if (!suc) GG.UserTips.InfoTip('升级失败');
      else
        GG.MessageCenter.dispatch(
          MessageDef.PET_EXLUEQUIP_STUNT_UPLV,
          skills?.find((skill) => skill.id === id),
        );
    });
  }
}

function inSlot(store: BagType, kind: ItemType, slot: number, order?: Order): ItemData[] {
  const source = GG.UserBag.getSource(store);
  return source.remember(`${kind}.${slot}`, () => {
    const pieces = source.GetItemListByItemType(kind).filter(({ itemConfig }) => itemConfig.subType === slot);
    return order ? pieces.sort(order) : pieces;
  });
}

const sortOf = ({ configID }: ItemData): number => GG.Config.TreasureListConfig?.[configID]?.sort ?? 0;

/** The pieces that are not needed, slot by slot. `worn` has the score of each slot; pieces for other slots are kept. */
function surplusBySlot(pieces: readonly ItemData[], worn: readonly number[], level: number): ItemData[] {
  const piecesFor = (slot: number) => pieces.filter(({ itemConfig }) => itemConfig.subType === slot);
  return worn.flatMap((score, slot) => surplusOf(piecesFor(slot), score, level));
}
