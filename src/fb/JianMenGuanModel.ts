import { BaseSystem } from '../core/registry/BaseSystem';

const afterLastStage = 15;
const canBeTaken = 1;

/** The pass of Jianmen: generals fight stage after stage, and keep their wounds. */
export class JianMenGuanModel extends BaseSystem {
  /** Difficulty, 0 while none is chosen; absent until the server has told. */
  lv: number | undefined;
  /** The stage, 0 before the first one. */
  id = 0;
  /** By box: 1 can be taken, 2 was taken. */
  boxRecord: readonly number[] = [];
  /** The generals who take part, by instance id. */
  owner: readonly { dbid?: number; hp?: number }[] = [];

  /** The generals whom the player has chosen for it, by instance id. */
  chooseList: readonly number[] = [];

  hasReward(): boolean {
    return this.boxRecord.includes(canBeTaken);
  }

  /** Whether someone is left for a stage that is left. */
  hasLivePet(): boolean {
    return this.id < afterLastStage && this.owner.some(({ hp = 0 }) => hp > 0);
  }
}
