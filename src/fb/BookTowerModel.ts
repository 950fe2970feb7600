import { BaseSystem } from '../core/registry/BaseSystem';

/** The tower of books. */
export class BookTowerModel extends BaseSystem {
  /** The highest floor ever cleared. */
  historyMaxId = 0;
}
