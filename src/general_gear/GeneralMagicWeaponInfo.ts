import { Checker } from '../core/checks/Checker';
import { GG } from '../core/registry/GG';

/** One of the five elements of a weapon. */
export interface MagicWeaponInfo {
  /** Strengthening and forging. */
  mQH: { level: number };
  mSD: { level: number };
}

/** The divine weapon of a kind of general. */
export class GeneralMagicWeaponInfo {
  /** Practice, and the stars with the steps towards the next one. */
  mXL = { level: 0, exp: 0 };
  mSX = { level: 0, exp: 0 };
  /** By element, from 1. */
  readonly mMagicWeaponInfoMap = new Map<number, MagicWeaponInfo>();

  constructor(readonly mId: number) {}

  private get _quality(): number {
    return GG.Config.petBiographyConfig[this.mId]?.quality ?? 0;
  }

  // Whether the player can pay for a step

  canPractise(): boolean {
    return Checker.Datas(GG.Config.generalWeaponListConfig?.[this._quality]?.[this.mXL.level]?.cost, false);
  }

  IsRedIntensify(): boolean {
    const levels = GG.Config.weaponProCostConfig?.[this._quality];
    return [...this.mMagicWeaponInfoMap.values()].some(({ mQH }) => Checker.Datas(levels?.[mQH.level]?.cost, false));
  }

  canGainStar(): boolean {
    const { level, exp } = this.mSX;
    return Checker.Datas(GG.Config.weaponStarConfig?.[this._quality]?.[level]?.[exp]?.cost, false);
  }

  IsRedShenDuan(): boolean {
    const levels = GG.Config.weaponShenduanConfig?.[this._quality];
    const grades = [...this.mMagicWeaponInfoMap.values()].flatMap(({ mSD }) => levels?.[mSD.level] ?? []);
    return grades.some(({ cost }) => Checker.Datas(cost, false));
  }
}
