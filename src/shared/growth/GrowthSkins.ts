import { ItemConfig } from '../../config/ItemConfig';
import type { Table } from '../../config/tables';
import { type Attribute, AttributeData } from '../../core/attr/AttributeData';
import { Checker, type Cost } from '../../core/checks/Checker';
import { GG } from '../../core/registry/GG';
import type { Sproto } from '../../net/schema';
import type { SkinRow, SkinStars } from '../../role_growth/tables';
import { forGenerals, sumOf, timesOf } from './growthRules';
import { skinBonus } from './skinBonus';

type SkinData = Sproto['skin_data'];

interface SkinTables {
  rows: Table<SkinRow> | undefined;
  stars: SkinStars | undefined;
  /** Only skins that the player activates himself add to the power. */
  countsListed?: boolean;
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

  /** Replaces the whole state. Systems without a list of owned skins own those with a record. */
  reset(records: readonly SkinData[] = [], owned?: readonly number[]): void {
    this.owned = owned ?? records.map(({ skinId = 0 }) => skinId);
    this._stars = new Map(records.map(({ skinId = 0, star = 0 }) => [skinId, star]));
  }

  clear(): void {
    this.reset();
  }

  /** Merges the state of a new connection: stars and skins that it leaves out are kept. */
  take(records: readonly SkinData[] = [], owned?: readonly number[]): void {
    for (const record of records) if (!this._stars.has(record.skinId ?? 0)) this.setStar(record);
    this.owned = owned ?? [...new Set([...this.owned, ...records.map(({ skinId = 0 }) => skinId)])];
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

  /** Of all activated skins. */
  attributes(): Attribute[] {
    const { listed } = this;
    const counted = this._tables().countsListed ? this.owned.filter((skin) => listed.includes(skin)) : this.owned;
    return sumOf(...counted.map((skin) => this.attributesOf(skin)));
  }

  totalPower(): number {
    return ItemConfig.CalcAttrScoreValue(this.attributes());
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

  /** Whether the next star can be paid for. Tells the player why not. */
  checkStar(skin: number): boolean {
    if (!this.isAtTop(skin)) return Checker.Data(this.costOf(skin)?.[0]);
    GG.UserTips.InfoTip('已达到最高星级');
    return false;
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

  /** What the skins give to the generals: once, and once more for each star. */
  additions(): Attribute[] {
    return sumOf(...[...this._stars].map(([skin, star]) => timesOf(forGenerals(this.rowOf(skin)?.addition), star + 1)));
  }
}
