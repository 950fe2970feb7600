import { BaseSystem } from '../core/registry/BaseSystem';

/** Divine weapons of the generals. */
export class MagicWeaponModel extends BaseSystem {
  /** The strongest piece of each general, and how strong it is. */
  protected readonly strongest = new Map<number, readonly [slot: number, level: number]>();

  /** Empty for a general without a strengthened piece. */
  getGeneralIdLv(configId: number): readonly number[] {
    return this.strongest.get(configId) ?? [];
  }
}
