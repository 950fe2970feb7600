import { Deblocking } from '../core/deblocking/Deblocking';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import type { NewGeneralInfo } from '../general/NewGeneralInfo';
import { BagType } from '../items/constants/BagType';
import { type GemSource, GeneralGemData } from './GeneralGemData';
import { GeneralGemItemData } from './GeneralGemItemData';

/** Powers by type of gem. */
type Powers = ReadonlyMap<number, number>;

/** Gems of the generals. */
export class GeneralGemModel extends BaseSystem {
  /** By general, then by slot: what was ever worn there. */
  readonly mGemItemData = new Map<number, ReadonlyMap<number, GeneralGemItemData>>();

  /** A gem that no general wears, as the gem windows want it. */
  wrapGem(item: GemSource): GeneralGemItemData {
    return new GeneralGemItemData(0, 0, item);
  }

  /** What the gems of a general are worth. */
  getGeneralGemPower(dbid: number): number {
    const slots = [...(this.mGemItemData.get(dbid)?.values() ?? [])];
    return slots.reduce((power, { gemData }) => power + (gemData.gemId ? gemData.gemPower : 0), 0);
  }

  /** Whether the bag holds a gem that this general should wear; only those of the formation should. */
  isGeneralGemRedPoint(general: NewGeneralInfo): boolean {
    return this._isOpen() && general.HasBattleOrAssistBattle() && this._canWearBetter(general, this._bestInBag());
  }

  /** The same for all generals of the formation. */
  isAllGeneralGemRedPoint(): boolean {
    if (!this._isOpen()) return false;
    const best = this._bestInBag();
    if (!best.size) return false;
    const { mBattleList, mSZAssistBattleList, mActGeneralList } = GG.GeneralModel;
    return [...mBattleList, ...mSZAssistBattleList].some((id) => {
      const general = mActGeneralList.get(id);
      return general !== undefined && this._canWearBetter(general, best);
    });
  }

  private _isOpen(): boolean {
    const { openId } = GG.Config.baoshiBaseConfig ?? {};
    return openId !== undefined && Deblocking.Check(openId, true);
  }

  /** One gem of each type can be worn. Those that nothing in the bag beats keep their slots. */
  private _canWearBetter({ mPetDbid, mstar }: NewGeneralInfo, best: Powers): boolean {
    const needs = GG.Config.baoshiBaseConfig?.NeedStars ?? [];
    const locked = needs.findIndex((stars) => mstar < stars);
    const open = locked < 0 ? needs.length : locked;
    const worn = [...(this.mGemItemData.get(mPetDbid)?.values() ?? [])].filter(
      ({ gemData, isUnlock }) => gemData.gemId && isUnlock,
    );
    const kept = worn.filter(({ gemData }) => gemData.gemPower >= (best.get(gemData.gemType) ?? 0));
    const keptTypes = new Set(kept.map(({ gemData }) => gemData.gemType));
    return keptTypes.size < open && [...best.keys()].some((type) => !keptTypes.has(type));
  }

  private _bestInBag(): Powers {
    const best = new Map<number, number>();
    for (const item of GG.UserBag.getItemListConcat(BagType.GENERAL_GEM)) {
      const { gemType, gemPower } = new GeneralGemData(item);
      if (gemType) best.set(gemType, Math.max(gemPower, best.get(gemType) ?? 0));
    }
    return best;
  }
}
