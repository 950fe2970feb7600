import { Checker, type Cost } from '../core/checks/Checker';
import { GG } from '../core/registry/GG';
import type { Sproto } from '../net/schema';
import './tables';

/** Unlocked by tasks; all others are bought. */
export const byTasks = 1;
/** The last step of each tier of infusing needs nothing. */
const breakthrough = 5;

/** A holy sword. */
export class DunshuInfo {
  /** -1 until it is activated. */
  level = -1;
  grade = 0;
  /** Of infusing. */
  sprite = 0;
  /** What unlocks it. The status tells whether the reward was taken. */
  readonly taskMap = new Map<number, Sproto['godbook_task']>();

  constructor(readonly id: number) {}

  UpdateInfo({ levelData, jingjieData, zhulingData }: Sproto['godbook_info']): void {
    this.level = levelData?.level ?? 0;
    this.grade = jingjieData?.level ?? 0;
    this.sprite = zhulingData?.level ?? 0;
  }

  CanUpgrade(): boolean {
    return this.level >= 0;
  }

  /** Whether the player can do something for it. */
  ShowRed(): boolean {
    if (this.CanUpgrade()) return this.CanLevelUp() || this.CanGradeUp() || this.CanSpriteUp();
    const { type, actreward, actCond = 0 } = GG.Config.dunshuListConfig[this.id] ?? {};
    if (type !== byTasks) return Checker.Datas(actreward as readonly Cost[] | undefined, false);
    const first = GG.DunshuModel.GetInfo(actCond);
    return (!first || first.CanUpgrade()) && [...this.taskMap.values()].some(isClaimable);
  }

  /** Tasks that are done, whether their reward was taken or not. */
  GetTargetNum(): number {
    return [...this.taskMap.values()].filter((task) => task.status || isClaimable(task)).length;
  }

  CanLevelUp(): boolean {
    return Checker.Datas(GG.Config.dunshuLvproConfig?.[this.level]?.cost, false);
  }

  CanGradeUp(): boolean {
    return Checker.Datas(GG.Config.dunshuProConfig?.[this.id]?.[this.grade]?.cost, false);
  }

  CanSpriteUp(): boolean {
    const row = GG.Config.dunshuZhulingConfig?.[this.sprite];
    return row?.dnengjie === breakthrough || Checker.Datas(row?.cost, false);
  }
}

const isClaimable = ({ id = 0, progress = 0, status }: Sproto['godbook_task']): boolean =>
  !status && progress >= (GG.Config.dunshuTaskConfig?.[id]?.condition.value ?? 0);
