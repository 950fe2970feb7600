import { BaseSystem } from '../core/registry/BaseSystem';

/** The books of battle skills. */
export class DunshuModel extends BaseSystem {
  /** By id of the book; level -1 is not activated. */
  protected infos = new Map<number, { level: number }>();

  GetInfo(id: number): { level: number } | undefined {
    return this.infos.get(id);
  }
}
