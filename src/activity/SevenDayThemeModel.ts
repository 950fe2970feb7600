import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import './tables';

interface ThemeTask {
  id?: number;
  status?: number;
  progress?: number;
}

/** Of packages: they can still be bought. Of tasks: their reward waits. */
const [open, canGet] = [1, 2];
const pages = [1, 2, 3, 4];
const packages = 4;

/** The event of the first seven days. */
export class SevenDayThemeModel extends BaseSystem {
  /** The theme that runs: a row of `WeekActiveConfig`. */
  activeid = 1;
  /** From 1. Later days are locked. */
  curDay = 1;
  /** By day, counted from 0: its tasks in the order of their numbers. */
  readonly taskDic = new Map<number, readonly ThemeTask[]>();

  /** Whether something of any day waits. */
  hasReward(): boolean {
    return (GG.Config.WeekActiveConfig?.[this.activeid] ?? []).some((_tasks, day) => this.dayCanGet(day));
  }

  /** The day counts from 0. */
  dayCanGet(day: number): boolean {
    return day < this.curDay && this.taskDic.has(day) && pages.some((page) => this.tabRedPoint(day + 1, page));
  }

  /** Both count from 1. The last page has packages, of which some are free. */
  tabRedPoint(day: number, page: number): boolean {
    const tasks = this.taskDic.get(day - 1);
    const rows = GG.Config.WeekActiveConfig?.[this.activeid]?.[day - 1] ?? [];
    return rows.some(({ themepage, missionid, condition }) => {
      const status = tasks?.[missionid - 1]?.status;
      if (themepage !== page) return false;
      if (page !== packages) return status === canGet;
      return status === open && GG.Config.WeekActivePackageConfig?.[condition?.value ?? 0]?.price.count === 0;
    });
  }
}
