import { BaseSystem } from '../../core/registry/BaseSystem';

/** The campaign against the famous generals. */
export class TaoFaMJModel extends BaseSystem {
  /** Stages whose first reward can be taken. */
  fristReward: readonly number[] = [];
}
