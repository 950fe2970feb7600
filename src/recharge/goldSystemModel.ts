import { rowsOf } from '../config/tables';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import './tables';

interface VipTarget {
  id: number;
  status: number;
}

interface VipTargets {
  active?: boolean;
  targets: readonly VipTarget[];
}

const [reached, taken] = [2, 3];

/** The targets by which the VIP level rises. */
export class goldSystemModel extends BaseSystem {
  /** By kind, each of which stands for one level. */
  protected readonly dataList = new Map<number, VipTargets>();

  /** 1 for a target that is not known. */
  getTaskStatu(targetId: number): number {
    for (const { targets } of this.dataList.values()) {
      const target = targets.find(({ id }) => id === targetId);
      if (target) return target.status;
    }
    return 1;
  }

  /** The first level that the player has not activated; the last one once he has them all. */
  getCurrentId(): number {
    const rows = rowsOf(GG.Config.ArtifactTypeConfig);
    const isOpen = (type: number) => this.dataList.has(type) && !this.dataList.get(type)!.active;
    return rows.find(({ type }) => isOpen(type))?.type ?? rows.length;
  }

  /** How many targets of a level are reached; nothing before the server has told of it. */
  getProgress(type: number): { done: number; all: number } | undefined {
    const targets = this.dataList.get(type)?.targets;
    return targets && { done: targets.filter(({ status }) => status >= reached).length, all: targets.length };
  }

  isCanActive(type: number): boolean {
    const data = this.dataList.get(type);
    return data !== undefined && !data.active && data.targets.every(({ status }) => status === taken);
  }

  /** Whether the reward of a target waits, or the level can be activated. */
  isRed(type: number): boolean {
    const { targets = [] } = this.dataList.get(type) ?? {};
    return targets.some(({ status }) => status === reached) || (targets.length > 0 && this.isCanActive(type));
  }
}
