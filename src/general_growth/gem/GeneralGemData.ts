import { ItemConfig } from '../../config/ItemConfig';
import type { Attribute } from '../../core/attr/AttributeData';
import { Checker } from '../../core/checks/Checker';
import { CommonUtils } from '../../core/helpers/CommonUtils';
import type { RewardEntry } from '../../core/helpers/Util';
import { GG } from '../../core/registry/GG';
import { readAttributes } from '../../shared/growth/attributeSums';
import { ItemBaseData } from '../../shared/items/ItemBaseData';
import { addItems } from '../../ui/widgets/item/itemSums';
import { type GemGrowth, layerProgress, partsOfPower, rowsOfGem, spentOnGem, strengthOfGem } from './gemStrength';

/** A gem in the bag, an entry of a reward that promises one, or only the item's id. */
export type GemSource = ItemBaseData | RewardEntry | number;

type Costs = readonly RewardEntry[] | undefined;

/** So many textures show as one. */
export const TEXTURE_STEPS = 5;

/** A gem, and what its five ways to grow have made of it. */
export class GeneralGemData {
  /** The item; 0 for an empty slot. */
  gemId = 0;
  /** The one in the bag; 0 for a gem that is worn. */
  handle = 0;
  private _growth: GemGrowth = {};
  private _strength: ReturnType<typeof strengthOfGem> | undefined;
  private _power: number | undefined;

  constructor(source: GemSource = 0) {
    if (source instanceof ItemBaseData) {
      this.handle = source.handle;
      this.update({ id: source.configID, data: source.attrs });
    } else this.gemId = typeof source === 'number' ? source : source.id;
  }

  /** Takes over what the server tells of a gem. */
  update({ id = 0, data = {} }: { id?: number | undefined; data?: GemGrowth | undefined }): void {
    this.gemId = id;
    this._growth = data;
    this._strength = this._power = undefined;
  }

  // How far it has grown

  get gemLv(): number {
    return this._growth.strengthen ?? 0;
  }
  get gemLay(): number {
    return this._growth.refine ?? 0;
  }
  /** Advances within the layer. */
  get gemLayCnt(): number {
    return this._growth.refinexp ?? 0;
  }
  /** Level of carving, what carving has brought, and what the last one would add. */
  get gemCar(): number {
    return this._growth.devourlv ?? 0;
  }
  get gemCarAttrs(): Attribute[] {
    return readAttributes(this._growth.attrs);
  }
  get tempAttrs(): Attribute[] {
    return readAttributes(this._growth.tempAttrs);
  }
  get gemTex(): number {
    return this._growth.shengjie ?? 0;
  }
  get gemStar(): number {
    return this._growth.star ?? 0;
  }

  // What the tables say

  /** Generals wear one gem of each type. */
  get gemType(): number {
    return this._rows.gem?.type ?? 0;
  }
  get gemQua(): number {
    return this._rows.gem?.quality ?? 0;
  }
  get gemMaxStar(): number {
    return this._rows.gem?.maxstar ?? 0;
  }

  /** Such as 三阶·完美的龙晶+20. */
  get showDescName(): string {
    return `${CommonUtils.ChangeChinese(this.gemLay)}阶·${GG.GetItem(this.gemId)?.name ?? ''}+${this.gemLv}`;
  }

  // What it gives

  /** The gem's own, and what raises it in percent. */
  get gemCharAttrs(): readonly Attribute[] {
    return this._strengths.own;
  }
  get gemTexCharValue(): number {
    return this._strengths.ownRise;
  }
  get gemUpLvAttrs(): readonly Attribute[] {
    return this._rows.level?.atter ?? [];
  }
  /** Carving raises what the level gives, in percent. */
  get gemCarAddValue(): number {
    return this._strengths.levelRise;
  }
  get gemUpLayAttrs(): readonly Attribute[] {
    return this._strengths.ofLayer;
  }
  get gemCarveAttr(): readonly Attribute[] {
    return this._strengths.carved;
  }
  get gemTexAttrs(): readonly Attribute[] {
    return this._rows.texture?.atter ?? [];
  }
  get gemBaseAttrs(): readonly Attribute[] {
    return this._strengths.base;
  }
  get gemStarAttrs(): readonly Attribute[] {
    return this._strengths.ofStars;
  }
  get gemNextStarAttrs(): readonly Attribute[] {
    return this._rows.nextStar?.attr ?? [];
  }

  get gemPower(): number {
    this._power ??= partsOfPower(this._strengths).reduce((sum, list) => sum + ItemConfig.CalcAttrScoreValue(list), 0);
    return this._power;
  }

  // The five ways. Without a cost there is no next step; `hasTip` says what is missing and offers it.

  get uplvCost(): Costs {
    return this._rows.level?.cost;
  }
  isCanUplv(hasTip = false): boolean {
    return Checker.Datas(this.uplvCost, hasTip, hasTip);
  }

  get gemLayExp(): number {
    return layerProgress(this._rows.layer, this.gemLayCnt);
  }
  get gemUpLayerExp(): number {
    return this._rows.layer?.proexp ?? 0;
  }
  get upLayCost(): Costs {
    return this._rows.layer?.cost;
  }
  isCanUpLay(hasTip = false): boolean {
    return Checker.Datas(this.upLayCost, hasTip, hasTip);
  }

  get upCarCost(): readonly RewardEntry[] {
    return this._rows.carving?.cost ?? [];
  }
  get upCarOneCost(): RewardEntry | undefined {
    return this.upCarCost[0];
  }
  get upCarTenCost(): RewardEntry | undefined {
    return this.upCarOneCost && { ...this.upCarOneCost, count: 10 * this.upCarOneCost.count };
  }
  /** How far an attribute can be carved at this level. */
  mostCarved(type: number): number {
    return this._rows.carving?.attr?.[type] ?? 0;
  }
  isCanUpCar(hasTip = false): boolean {
    return Checker.Datas(this.upCarCost, hasTip, hasTip);
  }
  /** Everything is carved as far as this level lets it. */
  isCanUpCarLv(): boolean {
    const carved = this.gemCarAttrs;
    const isFull = carved.length > 0 && carved.every(({ type, value }) => value >= this.mostCarved(type));
    return isFull && this.upCarOneCost !== undefined;
  }

  get upTexCost(): Costs {
    return this._rows.texture?.cost;
  }
  isCanUpTex(hasTip = false): boolean {
    return Checker.Datas(this.upTexCost, hasTip, hasTip);
  }

  get isMaxStar(): boolean {
    return this.gemStar === this.gemMaxStar;
  }
  /** A star uses up another gem of the same kind. */
  isCanUpStar(): boolean {
    return this.gemStar < this.gemMaxStar && GG.genGemModel.getStarGemsByGemId(this).length > 0;
  }

  /** What comes back of the gem and of everything that was put into it. */
  getResolveRewards(): RewardEntry[] {
    const { gem } = this._rows;
    return addItems(gem?.decompose ?? [], spentOnGem(GG.Config, this.gemId, this._growth));
  }

  private get _rows() {
    return rowsOfGem(GG.Config, this.gemId, this._growth);
  }

  private get _strengths() {
    this._strength ??= strengthOfGem(GG.Config, this.gemId, this._growth);
    return this._strength;
  }
}
