import { Role } from '../actor/Role';
import { ItemConfig as Scores } from '../config/ItemConfig';
import type { ItemConfig } from '../config/records';
import type { Attribute } from '../core/attr/AttributeData';
import { GG } from '../core/registry/GG';
import { ItemType } from './constants/itemKinds';

/** Attributes that belong together. */
export interface AttributeBlock {
  title: string;
  attributes: readonly Attribute[];
}

export interface PieceDetails {
  kind: string;
  blocks: AttributeBlock[];
  power: number;
}

type List = readonly Attribute[];

const block = (title: string, attributes: List = []): AttributeBlock => ({ title, attributes });
const scoreOf = (blocks: readonly AttributeBlock[]): number =>
  blocks.reduce((sum, { attributes }) => sum + Scores.CalcAttrScoreValue(attributes), 0);

/** Equipment whose level is a rank within what wears it. */
const ranked: ReadonlySet<number> = new Set([
  ItemType.RIDE,
  ItemType.PET_TL,
  ItemType.ROLEGS,
  ItemType.GH_EQUIP,
  ItemType.GUARD_EQUIP,
  ItemType.ZHENFA_EQUIP,
]);

/** What the worn slot adds to a piece of deity equipment. */
function deityExtras(slot: number): AttributeBlock[] {
  const { DeityEquipModel: model } = GG;
  const extras = [
    block('淬炼属性:', model.GetRefineAddAttr(slot)),
    block('注灵属性:', model.GetInjectAddAttr(slot)),
    block('兵魂属性:', model.GetSoulAddAttr(slot)),
  ];
  return extras.filter(({ attributes }) => attributes.length);
}

/** What a piece of equipment is and gives; with its slot's part in it where that is asked for. */
export function detailsOf({ id, type, subType }: ItemConfig, hasExtras = false): PieceDetails {
  const { attrs, ridernumber = [], riderandom = 0 } = GG.Config.CharacterConfig[id] ?? {};
  const of = (kind: string, ...blocks: AttributeBlock[]) => ({ kind, blocks, power: scoreOf(blocks) });
  const base = block('基础属性:', attrs);
  if (type === ItemType.EQUIP) return of('类型：角色装备', base);
  if (type === ItemType.HERO_EQUIP) {
    return of('类型：武将装备', block('基础属性:', GG.Config.heroConfig?.[id]?.heroattrs));
  }
  if (type === ItemType.DEITY_EQUIP) return of('类型：角色神装', base, ...(hasExtras ? deityExtras(subType) : []));
  if (!ranked.has(type)) return of('');
  const chance = ridernumber.length
    ? [block('随机属性: ', Array.from({ length: riderandom }, () => ridernumber).flat())]
    : [];
  return of(Role.typeNumberToName2[subType] ?? '', base, ...chance);
}

/** What the player has reached of that by which a piece is measured. */
function reachedFor(type: ItemType): number {
  switch (type) {
    case ItemType.EQUIP:
      return GG.actorModel.level;
    case ItemType.RIDE:
      return GG.RideModel.GetRideSumLevel();
    case ItemType.GH_EQUIP:
      return GG.ghModel.getGHSteps();
    case ItemType.GUARD_EQUIP:
      return GG.GuardModel.GetGuardLv();
    case ItemType.ROLEGS:
      return GG.RoleGodSoldierModel.GetRoleGSStage();
    case ItemType.ZHENFA_EQUIP:
      return GG.NewZhenFaModel.GetRideSumLevel();
    default:
      return 0;
  }
}

/** The level or rank of a piece, and whether the player has reached it. */
export function levelOf({ type, level }: ItemConfig): { text: string; isReached: boolean } {
  if (type === ItemType.DEITY_EQUIP) return { text: `等级：${level}级`, isReached: true };
  const isReached = reachedFor(type) >= level;
  if (type === ItemType.EQUIP) return { text: `等级：${level}级`, isReached };
  return { text: ranked.has(type) ? `等阶：${level}阶` : String(level), isReached };
}
