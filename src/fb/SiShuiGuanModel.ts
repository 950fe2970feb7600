import { BaseSystem } from '../core/registry/BaseSystem';

/** The pass of Sishui. */
export class SiShuiGuanModel extends BaseSystem {
  /** The generals who are out there, with their life in percent. */
  outPetInfos: readonly { id?: number; count?: number }[] = [];
}
