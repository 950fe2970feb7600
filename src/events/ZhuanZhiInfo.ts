import { rowsOf } from '../config/tables';
import { GG } from '../core/registry/GG';
import type { Sproto } from '../net/schema';
import './tables';

const finished = 2;

/** A profession and the training that leads to it. */
export class ZhuanZhiInfo {
  /** The training has begun at some time. */
  isOpenTask = false;
  /** 0 until the profession is taken up. */
  curLevel = 0;
  /** By day, from 1. */
  readonly taskList = new Map<number, readonly Sproto['turnjob_task'][]>();

  constructor(readonly professionType: number) {}

  UpdateInfo({ isactive, level, tasklist = [] }: Sproto['turnjob_info']): void {
    this.isOpenTask ||= Boolean(isactive);
    this.curLevel = level || this.curLevel;
    if (tasklist.length) this.taskList.clear();
    for (const { day = 0, taskinfo = [] } of tasklist) this.taskList.set(day, taskinfo);
  }

  /** Whether there is enough experience for the next level. */
  CheckUpgrade(): boolean {
    const { zyExpConfig } = GG.Config;
    const needed = this.curLevel < rowsOf(zyExpConfig).length ? zyExpConfig[this.curLevel]?.exp : undefined;
    return this.curLevel > 0 && Boolean(needed) && GG.ZhuanZhiModel.curExpBallValue >= needed!;
  }

  /** Whether the reward of a task waits. Later days are locked. */
  CheckTaskIsRed(): boolean {
    return [...this.taskList].some(
      ([day, tasks]) => day <= GG.ZhuanZhiModel.curTaskDay && tasks.some(({ status }) => status === finished),
    );
  }
}
