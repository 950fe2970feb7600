import { BaseSystem } from '../core/registry/BaseSystem';

interface VipTarget {
  id: number;
  status: number;
}

/** The targets by which the VIP level rises. */
export class goldSystemModel extends BaseSystem {
  /** By kind, each of which stands for one level. */
  protected readonly dataList = new Map<number, { targets: VipTarget[] }>();

  /** 1 for a target that is not known. */
  getTaskStatu(targetId: number): number {
    for (const { targets } of this.dataList.values()) {
      const target = targets.find(({ id }) => id === targetId);
      if (target) return target.status;
    }
    return 1;
  }
}
