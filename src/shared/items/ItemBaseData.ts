import { ItemConfig as Scores } from '../../config/ItemConfig';
import type { ItemConfig } from '../../config/records';
import { AttributeData } from '../../core/attr/AttributeData';
import { GG } from '../../core/registry/GG';
import { ItemType } from '../../items/constants/itemKinds';
import type { Sproto } from '../../net/schema';

/** One thing that the player holds: a stack, or a single piece with attributes of its own. */
export class ItemBaseData {
  /** The server's number for it; 0 for none. */
  handle = 0;
  /** Row of the item table; 0 for none. */
  configID = 0;
  /** Absent only while there is no item. */
  itemConfig!: ItemConfig;
  count = 0;
  level = 0;
  /** As the server sent it. */
  attrs: Sproto['equip_attr'] | undefined;
  otherdatas: Sproto['item_other_data'] | undefined;
  /** The cached score; -1 until it is first needed. */
  score = -1;
  specialScore = -1;
  ZFScore = -1;

  get att(): AttributeData[] {
    return (this.attrs?.attrs ?? []).map(({ type = 0, value = 0 }) => new AttributeData({ type, value }));
  }

  parser(record: Sproto['item_data'] | undefined): void {
    if (!record) return;
    this.handle = record.handle ?? 0;
    this.UpdateConfigId(record.id ?? 0);
    this.count = record.count ?? 0;
    this.level = record.level ?? 0;
    this.attrs = record.attrs;
    this.otherdatas = record.otherdatas ?? this.otherdatas;
  }

  /** For a worn piece, which has no handle of its own: any number but 0 tells that it exists. */
  ParserByEquipData({ id = 0, attrs }: Sproto['equip_item_data'] = {}): void {
    this.UpdateConfigId(id);
    this.handle = this.count = this.itemConfig ? 1 : 0;
    this.attrs = attrs;
  }

  /** What it adds to the power as a piece of equipment. */
  GetScore(): number {
    if (this.score < 0) this.score = Scores.calculateBagItemScore(this.configID);
    return this.score;
  }

  /** What its stars are worth, for the kinds that are ranked by them. */
  GetScoreByType(kind: ItemType): number {
    if (kind === ItemType.SPECIALPARTS) return this.GetSpecialStarScore();
    return kind === ItemType.ZHENFA_EQUIP ? this.GetZhenFaStarScore() : 0;
  }

  GetSpecialStarScore(): number {
    if (this.specialScore < 0) this.specialScore = this._starScore(ItemType.SPECIALPARTS);
    return this.specialScore;
  }

  GetZhenFaStarScore(): number {
    if (this.ZFScore < 0) this.ZFScore = this._starScore(ItemType.ZHENFA_EQUIP);
    return this.ZFScore;
  }

  UpdateConfigId(id: number): void {
    this.score = this.specialScore = this.ZFScore = -1;
    this.configID = id;
    if (id) this.itemConfig = GG.GetItem(id)!;
  }

  private _starScore(kind: ItemType): number {
    return GG.NewZhenFaModel.GetAttrsScore(kind, this.configID, this.attrs?.star);
  }
}
