import { BaseSystem } from '../../core/registry/BaseSystem';

export enum NightEnum {
  Boss = 0,
  Rob = 1,
  Wait = 2,
}

/** The night attack: first on a boss, then on each other. */
export class NightAttackModel extends BaseSystem {
  curType = NightEnum.Wait;
  /** What is left to the player of either. */
  cCount = 0;
  robCount = 0;
}
