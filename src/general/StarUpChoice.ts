import { Checker } from '../core/checks/Checker';
import { noteChange } from '../core/events/reads';
import { GG } from '../core/registry/GG';
import type { ChoiceMark } from './GeneralChoice';
import type { NewGeneralInfo } from './NewGeneralInfo';
import { fillSlot, isSpare, isTooGood, type StarMaterialSlot, slotsFor, spareForStars } from './starMaterials';

type Chosen = Map<number, { dbid: number; isMainCond: boolean }>;

/** The general who is to gain a star, and those to be used up for it. Texts returned are the reason for a refusal. */
export class StarUpChoice {
  target: NewGeneralInfo | undefined;
  slots: readonly StarMaterialSlot[] = [];

  /** `_chosen` is shared with the model, so that other windows know who was chosen. */
  constructor(private readonly _chosen: Chosen) {}

  /** -1 for nobody. */
  get mGendbId(): number {
    return this.target?.mPetDbid ?? -1;
  }

  /** Begins anew with a general, and fills all slots with those that nobody needs. */
  begin(target: NewGeneralInfo | undefined): void {
    this.target = target && GG.GeneralModel.GetActPetInfo(target.mPetDbid);
    this.slots = this.target ? slotsFor(this.target) : [];
    const spare = this.target ? spareForStars() : [];
    const taken = new Set([this.mGendbId]);
    for (const slot of this.slots) fillSlot(slot, spare, taken);
    this._note();
  }

  /** The player taps a general: he becomes the one to rise or is used up for him; a second tap takes him out. */
  choose(general: NewGeneralInfo): string | undefined {
    const { target } = this;
    if (this._chosen.has(general.mPetDbid)) this.remove(general.mPetDbid);
    else if (target && general !== target) return this.add(general);
    else if (!target && !general.GetStarConfigByLv(general.mstar)?.range) return '当前武将不可升星!';
    else this.begin(target ? undefined : general);
    return undefined;
  }

  /** How a general looks in the list. */
  markOf(general: NewGeneralInfo): ChoiceMark {
    const { target, slots } = this;
    if (general.mLock) return 'closed';
    if (general === target) return 'target';
    if (this._chosen.has(general.mPetDbid)) return 'chosen';
    if (!target?.GetStarConfigByLv(target.mstar)) return 'open';
    return isSpare(general) && slots.some((slot) => slot.fits(general)) ? 'fitting' : 'closed';
  }

  add(general: NewGeneralInfo): string | undefined {
    if (this._chosen.has(general.mPetDbid)) return undefined;
    if (this.slots.every(({ isFull }) => isFull)) return '材料已满足!';
    const fitting = this._mayBeSpent(general) ? this.slots.filter((slot) => slot.fits(general)) : [];
    const free = fitting.find(({ isFull }) => !isFull);
    // There is no room for another of his own kind.
    if (!free && fitting.every(({ isMainCond }) => isMainCond)) return '不满足填充的材料条件!';
    free?.gendbIds.push(general.mPetDbid);
    this._note();
    return undefined;
  }

  remove(dbid: number): void {
    for (const { gendbIds } of this.slots) {
      if (gendbIds.includes(dbid)) gendbIds.splice(gendbIds.indexOf(dbid), 1);
    }
    this._note();
  }

  /** Removes generals who were locked, placed or dismissed since. */
  prune(): void {
    const isFree = (id: number) => {
      const general = GG.GeneralModel.GetActPetInfo(id);
      return general !== undefined && this._mayBeSpent(general);
    };
    const lost = this.slots.flatMap(({ gendbIds }) => gendbIds.filter((id) => !isFree(id)));
    for (const id of lost) this.remove(id);
  }

  /**
   * The reason why the star cannot be gained; undefined if it can. An empty text means that the player was told
   * already.
   */
  check(): string | undefined {
    if (!this.target) return '';
    const { consumption, range, starcost } = this.target.GetStarConfigByLv(this.target.mstar) ?? {};
    if (!consumption && !range) return '升星已满级!';
    // The server refuses requests without other generals.
    if (!range?.length) return '当前武将不可升星!';
    if (starcost && !Checker.Datas(starcost, true, true)) return '';
    this.prune();
    return this.slots.every(({ isFull }) => isFull) ? undefined : '升星填充材料不足!';
  }

  /** Those of his own kind, and the others. */
  get costs(): { normal: number[]; random: number[] } {
    const idsOf = (isOwn: boolean) =>
      this.slots.flatMap(({ gendbIds, isMainCond }) => (isMainCond === isOwn ? gendbIds : []));
    return { normal: idsOf(true), random: idsOf(false) };
  }

  /** Whether a very good general would be used up, so that the player should be asked first. */
  get spendsTheBest(): boolean {
    return this.costs.random.some((id) => isTooGood(GG.GeneralModel.GetActPetInfo(id)));
  }

  private _mayBeSpent(general: NewGeneralInfo): boolean {
    return general !== this.target && isSpare(general);
  }

  private _note(): void {
    this._chosen.clear();
    for (const { gendbIds, isMainCond } of this.slots) {
      for (const dbid of gendbIds) this._chosen.set(dbid, { dbid, isMainCond });
    }
    noteChange(GG.GeneralModel);
  }
}
