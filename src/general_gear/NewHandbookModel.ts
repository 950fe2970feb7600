import { BaseSystem } from '../core/registry/BaseSystem';

export interface NewHandbookCardInfo {
  readonly id: number;
  /** Whether it was activated. */
  IsAct(): boolean;
}

/** The handbook of cards. */
export class NewHandbookModel extends BaseSystem {
  readonly newHandbookCardMap = new Map<number, NewHandbookCardInfo>();

  HasCardInfo(id: number): boolean {
    return this.newHandbookCardMap.get(id)?.IsAct() ?? false;
  }
}
