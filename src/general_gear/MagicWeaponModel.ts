import { BaseSystem } from '../core/registry/BaseSystem';
import type { GeneralMagicWeaponInfo } from './GeneralMagicWeaponInfo';
import './tables';

/** Divine weapons of the generals. */
export class MagicWeaponModel extends BaseSystem {
  /** The kind of general whose weapon the player looked at last; 0 for none. */
  shownId = 0;
  /** By kind of general. */
  readonly mGeneralMagicWeaponInfoMap = new Map<number, GeneralMagicWeaponInfo>();

  GetInfos(configId: number): GeneralMagicWeaponInfo | undefined {
    return this.mGeneralMagicWeaponInfoMap.get(configId);
  }

  /** The strongest element and its level; empty for a general whose weapon has none. */
  getGeneralIdLv(configId: number): readonly number[] {
    let strongest: readonly [element: number, level: number] | undefined;
    for (const [element, { mQH }] of this.GetInfos(configId)?.mMagicWeaponInfoMap ?? []) {
      if (mQH.level > (strongest?.[1] ?? 0)) strongest = [element, mQH.level];
    }
    return strongest ?? [];
  }

  // What the player can pay for

  IsRedByUpgrade(configId: number): boolean {
    return this.GetInfos(configId)?.canPractise() ?? false;
  }

  IsRedByIntersify(configId: number): boolean {
    return this.GetInfos(configId)?.IsRedIntensify() ?? false;
  }

  IsRedUpStar(configId: number): boolean {
    return this.GetInfos(configId)?.canGainStar() ?? false;
  }

  IsRedShenDuan(configId: number): boolean {
    return this.GetInfos(configId)?.IsRedShenDuan() ?? false;
  }

  IsRed(configId: number): boolean {
    const canBeTrained = this.IsRedByUpgrade(configId) || this.IsRedByIntersify(configId);
    return canBeTrained || this.IsRedUpStar(configId) || this.IsRedShenDuan(configId);
  }
}
