import { BaseSystem } from '../core/registry/BaseSystem';

/** The dungeon of passes and generals. */
export class GGZJModel extends BaseSystem {
  /** Its battles go on by themselves. */
  bGGZJAutoFight = false;
  /** The highest floor that was cleared, and the draws that were taken for them; absent until the server has told. */
  tFbTiantingServerData: { layer: number; totalDrawCount: number } | undefined;
}
