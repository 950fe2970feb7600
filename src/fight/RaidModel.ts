import { BaseSystem } from '../core/registry/BaseSystem';

/** The course of a stage fight. */
export class RaidModel extends BaseSystem {
  /** Whether the last fight against the boss of a stage was won. */
  isWin = false;
}
