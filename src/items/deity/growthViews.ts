import { type Attribute, AttributeData } from '../../core/attr/AttributeData';
import type { Cost } from '../../core/checks/Checker';
import { GG } from '../../core/registry/GG';
import { DeityEquipConst } from './DeityEquipConst';

type List = readonly Attribute[];

/** What a page tells of the next step of a slot. */
export interface GrowthView {
  /** Says what the button does. */
  action: string;
  title: string;
  now: List;
  next?: List;
  /** None at the top. */
  cost?: Cost | null;
  /** Rich text. */
  note?: string;
  /** How much of the stage is done. */
  progress?: { value: number; maximum: number };
}

const attributesOf = (piece: number): List => GG.Config.CharacterConfig[piece]?.attrs ?? [];
const pieceAt = (pos: number): number => GG.DeityEquipModel.GetDeityEquipData(pos)?.item.configID ?? 0;

/** An empty slot gets its first piece. */
export function awakeView(pos: number): GrowthView {
  const piece = pieceAt(pos);
  if (!piece) {
    const cost = DeityEquipConst.GetComposeCost(pos);
    return { action: '合成', title: '基础属性', now: attributesOf(DeityEquipConst.GetComposeEquipId(pos)), cost };
  }
  const isAtTop = DeityEquipConst.IsMaxAwakeLevel(piece);
  const next = attributesOf(DeityEquipConst.GetNextDeityEquipId(piece, pos));
  const cost = isAtTop ? null : DeityEquipConst.GetAwakeCost(piece, pos);
  return { action: '觉醒', title: '觉醒属性', now: attributesOf(piece), next, cost };
}

export function infuseView(pos: number): GrowthView {
  const { injectLevel: stage = 0, injectCount: count = 0 } = GG.DeityEquipModel.GetDeityEquipData(pos) ?? {};
  const cost = DeityEquipConst.GetInjectCost(pos, stage);
  const [exp, proexp] = DeityEquipConst.GetInjectProgInfo(pos, stage);
  return {
    action: '注灵',
    title: '注灵属性',
    now: GG.DeityEquipModel.GetInjectAttr(pos, stage),
    next: GG.DeityEquipModel.GetInjectAttr(pos, stage, true),
    cost,
    note: DeityEquipConst.GetRateText(count),
    ...(cost && { progress: { value: count * exp, maximum: proexp } }),
  };
}

export function soulView(pos: number): GrowthView {
  const { soulLv: level = 0 } = GG.DeityEquipModel.GetDeityEquipData(pos) ?? {};
  const gift = DeityEquipConst.GetSoulCfg(pos, level, true)?.desc;
  return {
    action: '铸魂',
    title: '兵魂属性',
    now: GG.DeityEquipModel.GetSoulAttrs(pos, level),
    next: GG.DeityEquipModel.GetSoulAttrs(pos, level, true),
    cost: DeityEquipConst.GetSoulCfg(pos, level)?.cost?.[0],
    note: gift ? `兵魂进阶后可激活 ${gift}` : '兵魂进阶已满级',
  };
}

/** One attribute that refining changes: what is kept, what the last refining would change, and how far it can go. */
export interface Refined {
  type: number;
  kept: number;
  change: number;
  most: number;
}

export function refinedAt(pos: number): Refined[] {
  const { refineAttrs = [], refineTempAttrs = [] } = GG.DeityEquipModel.GetDeityEquipData(pos) ?? {};
  const amount = (list: List, type: number) => list.find((one) => one.type === type)?.value ?? 0;
  const piece = pieceAt(pos);
  return attributesOf(piece)
    .slice(0, 2)
    .map(({ type }) => ({
      type,
      kept: amount(refineAttrs, type),
      change: amount(refineTempAttrs, type),
      most: DeityEquipConst.GetRefineMaxAttrValue(piece, type),
    }));
}

/** What so many pieces add together: the highest level that enough of them have, or the first one to come. */
export function suitOf(count: number): { level: number; property: List; isActive: boolean } {
  const levels = GG.Config.DeitySuitproConfig?.[count] ?? [];
  const isReached = (level: number) => GG.DeityEquipModel.GetDeityEquipSuitNum(level) >= count;
  const missing = levels.findIndex(({ level }) => !isReached(level));
  const { level = 0, property = [] } = levels[Math.max(0, (missing < 0 ? levels.length : missing) - 1)] ?? {};
  return { level, property, isActive: missing !== 0 && levels.length > 0 };
}

export const textOf = ({ type, value }: Attribute): string =>
  `${AttributeData.getAttrStrByType(type)}+${AttributeData.toAttValue(type, value)}`;
