import { rowsOf } from '../../config/tables';
import { type Attribute, AttributeData } from '../../core/attr/AttributeData';
import type { Cost } from '../../core/checks/Checker';
import { GG } from '../../core/registry/GG';
import { StringUtils } from '../../core/text/StringUtils';
import { ITEM_QUALITY } from '../constants/itemKinds';
import type { DeitySoulRow, DeityStepRow } from './tables';

const [reached, notYet] = [0x66d266, 0xffffff];
type Maybe<T> = T | null | undefined;

/** What the tables say of deity equipment. */
export class DeityEquipConst {
  /** The shoulder slot, which otherwise holds a jade, has a guard here. */
  static readonly EquipPosName = [
    '武器',
    '头盔',
    '项链',
    '衣服',
    '护肩',
    '腰带',
    '护腕',
    '戒指',
    '裤子',
    '鞋子',
  ] as const;

  static IsDeityEquip(id: Maybe<number>): boolean {
    return Boolean(id) && (GG.GetItem(id!)?.quality ?? 0) >= ITEM_QUALITY.RED_QUALITY;
  }

  // Pieces grow along a chain

  /** The next piece in the chain; -1 for none. An empty slot begins with the first. */
  static GetNextDeityEquipId(id: Maybe<number>, pos: number): number {
    if (!this.IsDeityEquip(id)) return this.GetComposeEquipId(pos);
    return GG.Config.DeityAwakeConfig?.[id!]?.attrpower ?? -1;
  }

  static GetComposeEquipId(pos: number): number {
    return GG.Config.DeityComposeConfig?.[pos]?.id ?? -1;
  }

  static GetComposeCost(pos: number): Cost | null {
    return GG.Config.DeityComposeConfig?.[pos]?.cost?.[0] ?? null;
  }

  static GetAwakeCost(id: Maybe<number>, pos: number): Cost | null {
    if (!this.IsDeityEquip(id)) return this.GetComposeCost(pos);
    return GG.Config.DeityAwakeConfig?.[id!]?.cost?.[0] ?? null;
  }

  static IsMaxAwakeLevel(id: Maybe<number>): boolean {
    const row = id ? GG.Config.DeityAwakeConfig?.[id] : undefined;
    return row !== undefined && !row.attrpower;
  }

  // Infusion, and the soldier's soul

  static GetInjectCfg(pos: number, stage: number, next = false): DeityStepRow | null {
    return stepOf(GG.Config.DeitySpiritConfig?.[pos], stage, next);
  }

  static GetSoulCfg(pos: number, level: number, next = false): DeitySoulRow | null {
    return stepOf(GG.Config.DeityBHunConfig?.[pos], level, next);
  }

  static GetInjectCost(pos: number, stage: number): Cost | null {
    return this.GetInjectCfg(pos, stage)?.cost?.[0] ?? null;
  }

  /** What one infusion adds, and what completes the stage. */
  static GetInjectProgInfo(pos: number, stage: number): [exp: number, proexp: number] {
    const { exp = 0, proexp = 1 } = this.GetInjectCfg(pos, stage) ?? {};
    return [exp, proexp];
  }

  static IsMaxInjectLevel(pos: number, stage: number): boolean {
    return stage > 0 && !GG.Config.DeitySpiritConfig?.[pos]?.[stage + 1];
  }

  /** From `count` infusions to `n` of them; to the end of the stage if the target lies beyond it. */
  static GetDeltaNum(pos: number, count: number, stage: number, n: number, target: number): number {
    const [exp, proexp] = this.GetInjectProgInfo(pos, stage);
    return (target > stage ? proexp : n * exp) - count * exp;
  }

  /** Tells how likely the next infusion completes the stage. */
  static GetRateText(count: number): string {
    const { value = [], des = [] } = GG.Config.DeityBaseConfig ?? {};
    const next = value.findIndex((threshold) => threshold > count);
    return des[(next < 0 ? value.length : next) - 1] ?? '';
  }

  /** What all slots together have reached. */
  static GetCurInjectConfig(total: number) {
    const rows = rowsOf(GG.Config.DeityResonateConfig);
    return rows.findLast(({ level }) => level <= total) ?? rows[0];
  }

  static GetNextInjectConfig(total: number) {
    const [first, ...others] = rowsOf(GG.Config.DeityResonateConfig);
    return first && first.level > total ? undefined : others.find(({ level }) => level > total);
  }

  // The suit

  static GetSuitCost(level: number): readonly Cost[] | undefined {
    return GG.Config.DeitySuitcostConfig?.[level]?.cost;
  }

  static IsMaxSuitLevel(level: number): boolean {
    return !GG.Config.DeitySuitcostConfig?.[level + 1];
  }

  /** Numbers of pieces that add something together. */
  static GetSuitAttrList(): number[] {
    return Object.keys(GG.Config.DeitySuitproConfig ?? {}).map(Number);
  }

  static GetDeityEquipActConfig(count: number) {
    return rowsOf(GG.Config.DeityActConfig).find(({ level }) => level >= count);
  }

  /** One line of rich text for each number of worn pieces that activates something. */
  static GetDeityEquipActTextList(count: number): string[] {
    return rowsOf(GG.Config.DeityActConfig).map(({ level, attrpower }) => {
      const isReached = count >= level;
      const condition = isReached ? '' : `(穿戴${level}件神装激活)`;
      const texts = attrpower.map((attribute) => describe(attribute) + condition);
      return StringUtils.addColor(texts.join(' '), isReached ? reached : notYet);
    });
  }

  // Refining

  static GetRefineMaxAttrValue(id: number, type: number): number {
    const most = GG.Config.DeityCXConfig?.[id]?.attrmax;
    return most?.find((attribute) => attribute.type === type)?.value ?? 0;
  }
}

const describe = ({ type, value }: Attribute): string =>
  `${AttributeData.getAttrStrByType(type)}: ${AttributeData.toAttValue(type, value)}`;

/** Beyond a level that does not exist there is no next one either. */
const stepOf = <Row>(levels: Maybe<Record<string, Row | undefined>>, level: number, next: boolean): Row | null =>
  (levels?.[level] && levels[next ? level + 1 : level]) ?? null;
