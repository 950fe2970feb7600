import { BaseClass } from '../../core/registry/BaseClass';
import { GG } from '../../core/registry/GG';
import { MonsterCF, type MonsterRecord } from './MonsterCF';

/** The data of all monsters: from the server, else from the table. */
export class MonsterDataManager extends BaseClass {
  private readonly dataCache = new Map<number, MonsterCF>();

  /**
   * Updates existing objects, so that their holders see the new values. A faulty record is reported after all others
   * are in.
   */
  addConfigs(records: readonly MonsterRecord[]): void {
    let failure: unknown;
    for (const record of records) {
      const id = record.id ?? 0;
      try {
        this.dataCache.set(id, MonsterCF.create(record, this.dataCache.get(id)));
      } catch (error) {
        failure ??= error;
      }
    }
    if (failure) throw failure;
  }

  GetMonInfo(id: number): MonsterCF | undefined {
    const known = this.dataCache.get(id);
    const row = known ? undefined : GG.Config.MonstersConfig.Get(id);
    if (!row) return known;
    const monster = MonsterCF.create(row);
    this.dataCache.set(id, monster);
    return monster;
  }
}
