import { rowsOf } from '../../config/tables';
import { GG } from '../../core/registry/GG';
import { bandOf, retrieveBand } from './bands';
import type { DailyBonusBand, RetrieveBand } from './tables';

/** Numbers of the daily play, and the rows of its tables that go by the player's level. */
export class DailyConst {
  // Targets beside the tasks
  static readonly TYPE_BOUNTY = 1;
  static readonly TYPE_PEACE = 2;
  static readonly TYPE_TEAM = 3;

  // What missed tasks are paid with; the number is also that of the currency
  static readonly TASK_RETRIEVE_COST_COPPER = 1;
  static readonly TASK_RETRIEVE_COST_GOD = 2;
  static readonly TASK_RETRIEVE_COST_BINDGOD = 3;

  // What they bring
  static readonly TASK_RETRIEVE_TYPE_RES = 1;
  static readonly TASK_RETRIEVE_TYPE_EXP = 2;

  static GetPeaceList(): DailyBonusBand[] {
    return rowsOf(GG.Config.DailyBonusConfig?.[DailyConst.TYPE_PEACE]).flatMap(
      (bands) => bandOf(bands, GG.actorModel.level) ?? [],
    );
  }

  static GetTeamConfig(): DailyBonusBand | undefined {
    return bandOf(GG.Config.DailyBonusConfig?.[DailyConst.TYPE_TEAM]?.[0], GG.actorModel.level);
  }

  /** What it takes to make up for a task once; nothing where that cannot be done in this way. */
  static GetRetrieveConfig(task: number, costType: number, kind: number): RetrieveBand | undefined {
    return retrieveBand(GG.Config, GG.actorModel.level, task, costType, kind);
  }

  static CanMedalUpgrade(level: number, exp: number): boolean {
    const next = GG.Config.DailyAttrsConfig?.[level + 1];
    return next !== undefined && next.proexp <= exp;
  }

  /** The figure of a bounty. */
  static GetMonsterId(bounty: number): number {
    return GG.Config.DailyExpDungeonStar?.[bounty]?.showid ?? 0;
  }
}
