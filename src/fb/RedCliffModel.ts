import { BaseSystem } from '../core/registry/BaseSystem';

/** The battle of the red cliff. */
export class RedCliffModel extends BaseSystem {
  /** Challenges that were used; absent until the server has told. */
  challengeTimes: number | undefined;
}
