/*
 * Keeps one `FbModel` for each row of `PrivateBossConfig`, filled by `Init`, and works out from
 * them whether the player still has a try at a boss that his level opens.
 */
import { rowsOf, type Table } from '../config/tables';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { FbModel } from './FbModel';

declare module '../config/tables' {
  interface ConfigTables {
    PrivateBossConfig: Table<{ id: number; levelLimit: number; freeCount: number }>;
  }
}

/** Bosses for one player alone. */
export class PersonalBossModel extends BaseSystem {
  readonly fbModel = new Map<number, FbModel>();

  /** Whether there are tries left at one that is open. */
  IsPersonBossNotice(): boolean {
    return [...this.fbModel.values()].some(({ fbID, levelLimit, useCount, vipBuyCount }) => {
      const free = GG.Config.PrivateBossConfig[fbID]?.freeCount ?? 0;
      // Bought tries add to the free ones: with 2 free and 1 bought, 2 used still leave one, 3
      // used leave none.
      return levelLimit <= GG.actorModel.level && free + vipBuyCount > useCount;
    });
  }

  protected override Init(): void {
    for (const { id, levelLimit } of rowsOf(GG.Config.PrivateBossConfig)) {
      this.fbModel.set(id, new FbModel(id, levelLimit));
    }
  }
}
