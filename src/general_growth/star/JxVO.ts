import { itemPicture } from '../../assets/itemPicture';
import { ItemConfig } from '../../config/ItemConfig';
import type { ItemConfig as ItemRow } from '../../config/records';
import type { Attribute } from '../../core/attr/AttributeData';
import { Checker } from '../../core/checks/Checker';
import type { RewardEntry } from '../../core/helpers/Util';
import { GG } from '../../core/registry/GG';
import type { Sproto } from '../../net/schema';
import type { ItemBaseData } from '../../shared/items/ItemBaseData';
import { attributesOfStar, type StarGrowth } from './starRules';
import type { StarRow } from './tables';

type Attributes = readonly Attribute[];

/** A star that generals can wear, whether it is worn or lies in the bag. */
export class JxVO implements StarGrowth {
  /** The item; 0 for none. */
  itemid = 0;
  lv = 0;
  starLv = 0;
  /** Of a worn star: its slot, and its place in the formation from 1. In the bag: its handle, and 0. */
  pos = 0;
  index = 0;

  static parse(record: Sproto['chiefstar_info']): JxVO {
    return new JxVO().parse(record);
  }

  static parseBagItemData({ handle, configID, level, otherdatas }: ItemBaseData): JxVO {
    return Object.assign(new JxVO(), { pos: handle, itemid: configID, lv: level, starLv: otherdatas?.starlv ?? 0 });
  }

  /** Updates this object, so that windows which hold it see the changes. */
  parse({ chiefstar = 0, level = 0, starlv = 0, index = 0, pos = 0 }: Sproto['chiefstar_info']): this {
    return Object.assign(this, { itemid: chiefstar, lv: level, starLv: starlv, pos, index });
  }

  get id(): number {
    return this.itemid;
  }
  get itemConfig(): ItemRow | undefined {
    return GG.GetItem(this.itemid);
  }
  get icon(): string {
    return itemPicture(this.itemid);
  }

  get baseCfg(): StarRow | undefined {
    return GG.JiangXingModel.getBaseCfg(this.itemid, this.lv);
  }
  /** At each place of the formation there is room for one of a type. */
  get type(): number {
    return this.baseCfg?.sort ?? 0;
  }
  get quality(): number {
    return this.baseCfg?.type ?? 0;
  }

  // Levels

  getLvCfg() {
    return GG.Config.NewStarLvupConfig?.[this.quality]?.[this.lv];
  }
  isLvFull(): boolean {
    return !this.getLvCfg()?.promotestar;
  }
  getLvAttrs(isNext = false): Attributes {
    const lv = this.lv + Number(isNext && !this.isLvFull());
    return GG.JiangXingModel.getBaseCfg(this.itemid, lv)?.attars ?? [];
  }
  canUpLv(hasTips = false): boolean {
    return Checker.Datas(this.getLvCfg()?.promotestar, hasTips, hasTips);
  }

  // Stars of its own, each of which uses up others of the same item

  getStarCfg(isNext = false) {
    const rows = GG.Config.NewStarStrengthenConfig?.[this.itemid];
    return rows?.[this.starLv + Number(isNext && Boolean(rows[this.starLv]?.cost))];
  }
  isStarFull(): boolean {
    return !this.getStarCfg()?.cost;
  }
  getStarAttrs(isNext = false): Attributes {
    return this.getStarCfg(isNext)?.attrs ?? [];
  }
  getStarCost(): RewardEntry | undefined {
    return this.getStarCfg()?.cost?.[0];
  }

  /** With the soul of its place, if that is to count. */
  getAllAttrs(hasSoul = false): Attributes {
    return attributesOfStar(GG.Config, this, hasSoul ? GG.JiangXingModel.soulMap.get(this.index) : undefined);
  }

  /** What the star is worth by itself. */
  get power(): number {
    return ItemConfig.CalcAttrScoreValue(this.getAllAttrs());
  }
}
