import { Deblocking } from '../core/deblocking/Deblocking';
import { DeblockingType } from '../core/deblocking/DeblockingType';
import { CastleBattle } from './model/CastleBattle';

const isOpen = 1;

/**
 * The player's guild, as one model for all other features. Its parts are base classes in `model/`, from the membership
 * to the battle for the castles.
 */
export class GangModel extends CastleBattle {
  /** Whether the boss of the guild's map can be fought, or grain robbed. */
  CanChallenge(): boolean {
    return this.mGangBossInfo.mStatus === isOpen || this.CanRob();
  }

  /** Whether there is grain to be robbed for the player. */
  CanRob(): boolean {
    const canRob = this.cropsJoin && this.cropsState && this.robsLeft > 0;
    return canRob && Deblocking.Check(DeblockingType.TYPE_1080, true);
  }
}
