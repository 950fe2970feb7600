import { BaseSystem } from '../core/registry/BaseSystem';

/** Professions and their talents. */
export class ZhuanZhiModel extends BaseSystem {
  /** Levels by profession. */
  protected levels = new Map<number, number>();

  /** How many professions have begun. */
  GetOpenJobNum(): number {
    return [...this.levels.values()].filter((level) => level > 0).length;
  }
}
