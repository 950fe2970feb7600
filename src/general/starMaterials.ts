import { GG } from '../core/registry/GG';
import type { NewGeneralInfo } from './NewGeneralInfo';
import { refusalOf } from './sparing';
import type { StarMaterial } from './tables';

/** Generals of a higher quality are never taken automatically. */
const bestSpent = 3;
const leastStar = 3;

/** A slot for the generals that one requirement of a star asks for. */
export class StarMaterialSlot {
  /** Distinguishes it from the cell of the general who rises. */
  readonly dbid = -1;
  readonly isMaterial = true;
  /** Who was chosen. */
  readonly gendbIds: number[] = [];

  constructor(
    readonly target: NewGeneralInfo,
    private readonly _needs: StarMaterial,
    /** Only others of his kind fit. */
    readonly isMainCond: boolean,
    /** Place among the slots, from 1. */
    readonly sortId: number,
  ) {}

  /** The kind that it takes, 0 for any. */
  get genId(): number {
    return this.isMainCond ? this.target.mPetId : 0;
  }

  /** Other than 0 when only generals of his camp fit. */
  get type(): number {
    return this._needs.type;
  }

  /** The star that they must have. */
  get id(): number {
    return this._needs.id;
  }

  get maxCount(): number {
    return this._needs.count;
  }

  get needCount(): number {
    return this.gendbIds.length;
  }

  get isFull(): boolean {
    return this.needCount >= this.maxCount;
  }

  fits(general: NewGeneralInfo): boolean {
    if (general.mstar !== this.id || (this.type && general.GetCamp() !== this.target.GetCamp())) return false;
    return !this.isMainCond || general.mPetId === this.target.mPetId;
  }

  /** Whether the general may be filled in automatically. */
  takes(general: NewGeneralInfo): boolean {
    return !this.isFull && this.fits(general) && (this.isMainCond || !isTooGood(general));
  }
}

export const isTooGood = (general: NewGeneralInfo | undefined): boolean => (general?.GetQuality() ?? 0) > bestSpent;

const rowOf = (general: NewGeneralInfo) => general.GetStarConfigByLv(general.mstar);

/** What the general's next star asks for: others of his kind first, then those of his camp, then any. */
export function slotsFor(general: NewGeneralInfo): StarMaterialSlot[] {
  const { consumption = [], range = [] } = rowOf(general) ?? {};
  const others = [...range].sort((one, other) => other.type - one.type);
  const own = consumption.slice(0, 1).map((needs) => new StarMaterialSlot(general, needs, true, 1));
  return [...own, ...others.map((needs, index) => new StarMaterialSlot(general, needs, false, index + 2))];
}

/** The player's generals who may be used up for stars, in the order in which they are taken. */
export const spareForStars = (): NewGeneralInfo[] =>
  GG.GeneralModel.mCompoundModel.GetGenComList(0, leastStar).filter(isSpare);

export const isSpare = (general: NewGeneralInfo): boolean => !refusalOf(general, '消耗');

/** Fills a slot automatically, without generals who are taken already. Answers whether it is full. */
export function fillSlot(slot: StarMaterialSlot, generals: readonly NewGeneralInfo[], taken: Set<number>): boolean {
  for (const general of generals) {
    if (slot.isFull) break;
    if (!slot.takes(general) || taken.has(general.mPetDbid)) continue;
    slot.gendbIds.push(general.mPetDbid);
    taken.add(general.mPetDbid);
  }
  return slot.isFull;
}
