import { BaseSystem } from '../core/registry/BaseSystem';

/** The titles that the player holds and shows. */
export class UserTitle extends BaseSystem {
  protected wornId = 0;

  /** 0 for none. */
  getWearId(): number {
    return this.wornId;
  }
}
