import { ItemConfig } from '../../config/ItemConfig';
import type { Table } from '../../config/tables';
import { type Attribute, AttributeData } from '../../core/attr/AttributeData';
import { Checker, type Cost } from '../../core/checks/Checker';
import type { Sproto } from '../../net/schema';
import type { SkinRow, SkinStars } from '../tables';
import { skinBonus } from './skinBonus';

type SkinData = Sproto['skin_data'];

interface SkinTables {
  rows: Table<SkinRow> | undefined;
  stars: SkinStars | undefined;
}

const isListed = ({ mode, module }: SkinRow) => (mode ?? module) === 1;

/** The skins of one growth system: which the player has activated, how many stars they have, and what they give. */
export class GrowthSkins {
  /** Ids of the activated skins, in the order in which they came. */
  owned: readonly number[] = [];
  private _stars = new Map<number, number>();

  constructor(private readonly _tables: () => SkinTables) {}

  /** Skins that the player can activate, stages aside. */
  get listed(): number[] {
    return Object.entries(this._tables().rows ?? {}).flatMap(([id, row]) => (row && isListed(row) ? Number(id) : []));
  }

  /** Of those that are listed. */
  get ownedCount(): number {
    return this.listed.filter((id) => this.isOwned(id)).length;
  }

  /** Takes everything anew. Systems that tell no list own what they have records of. */
  reset(records: readonly SkinData[] = [], owned?: readonly number[]): void {
    this.owned = owned ?? records.map(({ skinId = 0 }) => skinId);
    this._stars = new Map(records.map(({ skinId = 0, star = 0 }) => [skinId, star]));
  }

  setStar({ skinId = 0, star = 0 }: SkinData): void {
    this._stars.set(skinId, star);
  }

  /** Answers whether the skin was not there before. */
  add(skin: number): boolean {
    if (this.isOwned(skin)) return false;
    this.owned = [...this.owned, skin];
    return true;
  }

  rowOf(skin: number): SkinRow | undefined {
    return this._tables().rows?.[skin];
  }

  isOwned(skin: number): boolean {
    return this.owned.includes(skin);
  }

  starOf(skin: number): number {
    return this._stars.get(skin) ?? 0;
  }

  /** A skin that has no stars is never at its last one. */
  isAtTop(skin: number): boolean {
    const stars = this._tables().stars?.[skin];
    return Boolean(stars && !stars[this.starOf(skin) + 1]);
  }

  attributesOf(skin: number, star = this.starOf(skin)): Attribute[] {
    const { attrpowers, attrs } = this._tables().stars?.[skin]?.[star] ?? {};
    return AttributeData.AttrAddition(this.rowOf(skin)?.attrpower, attrpowers ?? attrs);
  }

  powerOf(skin: number): number {
    return ItemConfig.CalcAttrScoreValue(this.attributesOf(skin));
  }

  totalPower(): number {
    const lists = this.owned.map((skin) => this.attributesOf(skin));
    return ItemConfig.CalcAttrScoreValue(lists.flat());
  }

  /** What the next step takes: its activation, or its next star. */
  costOf(skin: number): readonly Cost[] | undefined {
    if (this.isOwned(skin)) return this._tables().stars?.[skin]?.[this.starOf(skin)]?.cost;
    const row = this.rowOf(skin);
    return row?.activation ?? row?.itemid;
  }

  canActivate(skin: number): boolean {
    return !this.isOwned(skin) && Checker.Data(this.costOf(skin)?.[0], false);
  }

  canRise(skin: number): boolean {
    return this.isOwned(skin) && !this.isAtTop(skin) && Checker.Data(this.costOf(skin)?.[0], false);
  }

  /** Whether the player can do something for it now. */
  isWaiting(skin: number): boolean {
    return this.canActivate(skin) || this.canRise(skin);
  }

  isAnyWaiting(): boolean {
    return this.listed.some((skin) => this.isWaiting(skin));
  }

  /** Rich text. Without a factor the numbers are those of the present stars. */
  bonusText(skin: number, factor = this.starOf(skin) + 1): string {
    return skinBonus(this.rowOf(skin)?.additionDesc, factor);
  }

  /** What the activated skins give to the generals. */
  additions(): Attribute[] {
    const lists = this.owned.map((skin) => {
      const addition = this.rowOf(skin)?.addition ?? [];
      const factor = this.starOf(skin) + 1;
      return addition.filter(({ field }) => field === 1).map(({ type, value }) => ({ type, value: value * factor }));
    });
    return AttributeData.AttrAddition(undefined, lists.flat());
  }
}
