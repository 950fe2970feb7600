import { rowsOf, type Table } from '../config/tables';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { FbModel } from './FbModel';

interface MaterialFbRow {
  id: number;
  /** 1 to advance generals, 2 for materials. */
  type: number;
  /** Level of the player. */
  open: { lv: number };
  /** Free tries a day. */
  challenges: number;
}

declare module '../config/tables' {
  interface ConfigTables {
    MaterialFbTypeConfig: Table<MaterialFbRow>;
  }
}

const advancement = 1;
const material = 2;
/** The flood. It stands beside the lists, as do all others from 2000 on. */
const flood = 2001;

/** Dungeons for materials. */
export class MaterialFbModel extends BaseSystem {
  readonly fbModel = new Map<number, FbModel>();

  getMaterialfreeCount(id: number): number {
    const free = GG.Config.MaterialFbTypeConfig?.[id]?.challenges ?? 0;
    return Math.max(0, free - (this.fbModel.get(id)?.useCount ?? 0));
  }

  /** Tries that are left in all that are open to the player. */
  getTotalChallengeCount(): number {
    const rows = rowsOf(GG.Config.MaterialFbTypeConfig).filter(({ open }) => open.lv <= GG.actorModel.level);
    return rows.reduce((sum, { id }) => sum + this.getMaterialfreeCount(id), 0);
  }

  /** Tries that a day has in all of them. */
  getMaterialFbSumCount(): number {
    return rowsOf(GG.Config.MaterialFbTypeConfig).reduce((sum, { challenges }) => sum + challenges, 0);
  }

  // Whether free tries wait

  IsJinjieNotice(): boolean {
    return this._hasTries(({ id, type }) => id < 2000 && type === advancement);
  }

  IsCailiaoNotice(): boolean {
    return this._hasTries(({ id, type }) => id < 2000 && type === material);
  }

  IsSyqjNotice(): boolean {
    return this._hasTries(({ id }) => id === flood);
  }

  protected override Init(): void {
    for (const { id, open } of rowsOf(GG.Config.MaterialFbTypeConfig)) this.fbModel.set(id, new FbModel(id, open.lv));
  }

  private _hasTries(isWanted: (row: MaterialFbRow) => boolean): boolean {
    return rowsOf(GG.Config.MaterialFbTypeConfig).some(
      (row) => isWanted(row) && row.open.lv <= GG.actorModel.level && this.getMaterialfreeCount(row.id) > 0,
    );
  }
}
