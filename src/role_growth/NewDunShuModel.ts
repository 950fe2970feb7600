import { BaseSystem } from '../core/registry/BaseSystem';

/** The new books of battle skills. */
export class NewDunShuModel extends BaseSystem {
  /** What the server has told, by id of the book. */
  protected infos = new Map<number, object>();

  GetNewDSInfo(id: number): object | undefined {
    return this.infos.get(id);
  }
}
