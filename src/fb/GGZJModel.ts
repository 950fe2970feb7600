import { BaseSystem } from '../core/registry/BaseSystem';

/** The dungeon of passes and generals. */
export class GGZJModel extends BaseSystem {
  /** Its battles go on by themselves. */
  bGGZJAutoFight = false;
}
