import { ItemConfig } from '../config/ItemConfig';
import { type Attribute, AttributeData } from '../core/attr/AttributeData';
import type { RewardEntry } from '../core/helpers/Util';
import { GG } from '../core/registry/GG';
import { ItemBaseData } from '../items/ItemBaseData';
import type { Sproto } from '../net/schema';
import './tables';

/** A gem in the bag, an entry of a reward that promises one, or only the item's id. */
export type GemSource = ItemBaseData | RewardEntry | number;

type List = readonly Attribute[];

/** Each attribute so many times. */
const times = (list: List = [], count: number) => list.map(({ type, value }) => ({ type, value: value * count }));

/** A gem, and what its five ways to grow have made of it. */
export class GeneralGemData {
  /** The item; 0 for an empty slot. */
  gemId = 0;
  /** The one in the bag; 0 for a gem that is worn. */
  handle = 0;
  gemLv = 0;
  gemLay = 0;
  /** Steps within the layer. */
  gemLayCnt = 0;
  /** Carving, and what it has brought. */
  gemCar = 0;
  gemCarAttrs: List = [];
  gemTex = 0;
  gemStar = 0;

  constructor(source: GemSource = 0) {
    if (source instanceof ItemBaseData) {
      this.handle = source.handle;
      this.update(source.configID, source.attrs);
    } else this.gemId = typeof source === 'number' ? source : source.id;
  }

  /** Takes over what the server tells of a gem. */
  update(id: number, grown: Sproto['equip_attr'] = {}): void {
    this.gemId = id;
    this.gemLv = grown.strengthen ?? 0;
    this.gemLay = grown.refine ?? 0;
    this.gemLayCnt = grown.refinexp ?? 0;
    this.gemCar = grown.devourlv ?? 0;
    this.gemCarAttrs = (grown.attrs ?? []).map(({ type = 0, value = 0 }) => ({ type, value }));
    this.gemTex = grown.shengjie ?? 0;
    this.gemStar = grown.star ?? 0;
  }

  /** Generals wear one gem of each type. */
  get gemType(): number {
    return GG.Config.baoshiListConfig?.[this.gemId]?.type ?? 0;
  }

  /** Carving raises what the level gives, the texture what is the gem's own. */
  get gemPower(): number {
    const { baoshiLevelUpConfig, baoshiDiaoZhuoConfig, baoshiShenWenConfig, baoshiStarProConfig } = GG.Config;
    const { quality = 0, atter1 } = GG.Config.baoshiListConfig?.[this.gemId] ?? {};
    const level = baoshiLevelUpConfig?.[quality]?.[this.gemLv]?.atter ?? [];
    const carving = baoshiDiaoZhuoConfig?.[quality]?.[this.gemCar];
    const texture = baoshiShenWenConfig?.[this.gemId]?.[this.gemTex];
    const own = AttributeData.AttrAddition(atter1, this._layer?.attrpower3);
    const ownRise = Math.floor((texture?.attrpower ?? []).reduce((sum, { value }) => sum + value, 0) / 100);
    const lists: List[] = [
      own,
      [
        ...level,
        ...this._layerAttributes,
        ...(texture?.atter ?? []),
        ...(carving?.showattr ?? []),
        ...this.gemCarAttrs,
      ],
      baoshiStarProConfig?.[this.gemId]?.[this.gemStar]?.attr ?? [],
      AttributeData.AttrMulti(level, (carving?.attrpower ?? 0) / 100),
      AttributeData.AttrMulti(own, ownRise / 100),
    ];
    return lists.reduce((sum, list) => sum + ItemConfig.CalcAttrScoreValue(list), 0);
  }

  private get _layer() {
    return GG.Config.baoshiProConfig?.[this.gemId]?.[this.gemLay];
  }

  /** Of the layer, of each step within it, and of each full measure of progress. */
  private get _layerAttributes(): Attribute[] {
    const { attrpower, attrpower1, attrpower2 = [], exp = 0, proexp = 0 } = this._layer ?? {};
    const full = exp ? Math.floor(Math.min(this.gemLayCnt * exp, proexp) / exp) : 0;
    return [...times(attrpower, full), ...times(attrpower1, this.gemLayCnt), ...attrpower2];
  }
}
