/*
 * Holds the progress of one holy sword and answers what it gives, what it costs and whether the
 * player can act on it. `UpdateInfo` overwrites the progress with what the server tells, while
 * `UpLevel` and `UpGrade` move it on by one step locally. Levels, grades and infusing are separate
 * ways, each with its own table; the row at the present place yields cost and attributes.
 * `taskMap` is filled from outside and serves the swords that tasks unlock.
 */
import type { Attribute } from '../../core/attr/AttributeData';
import { Checker, type Cost } from '../../core/checks/Checker';
import { GG } from '../../core/registry/GG';
import type { Sproto } from '../../net/schema';
import { sumOf } from '../../shared/growth/growthRules';
import type { SwordInjectRow, SwordRow } from '../tables';
import { attributesOfPlace, breakthrough, byTasks, phaseOf, placeAfter, TaskPhase } from './swordRules';

/** A holy sword. */
export class DunshuInfo {
  /** -1 until it is activated. */
  level = -1;
  /** Steps within the level. */
  exp = 0;
  grade = 0;
  /** Steps within the grade. */
  gradeExp = 0;
  /** Of infusing. */
  sprite = 0;
  /** What unlocks it. */
  readonly taskMap = new Map<number, Sproto['godbook_task']>();

  constructor(readonly id: number) {}

  /**
   * Any call activates the sword, since a missing level becomes 0 instead of -1. Pass the whole
   * state: a part that is left out falls back to 0. Tasks are not touched.
   */
  UpdateInfo({ levelData, jingjieData, zhulingData }: Sproto['godbook_info']): void {
    this.level = levelData?.level ?? 0;
    this.exp = levelData?.exp ?? 0;
    this.grade = jingjieData?.level ?? 0;
    this.gradeExp = jingjieData?.exp ?? 0;
    this.sprite = zhulingData?.level ?? 0;
  }

  GetConfig() {
    return GG.Config.dunshuListConfig[this.id];
  }

  CanUpgrade(): boolean {
    return this.level >= 0;
  }

  // Before it is activated

  /** Nothing for a sword that is bought. */
  GetTaskIds(): readonly number[] {
    // `actreward` holds task ids or costs, depending on the type of the sword. This method and
    // `GetActCost` each check the type before the cast, so only one of them reads the field for a
    // given sword.
    return this._isByTasks ? ((this.GetConfig()?.actreward ?? []) as readonly number[]) : [];
  }

  phaseOfTask(id: number): TaskPhase {
    // Without a row the target counts as 0, so a task that the server has told of is claimable
    // until it is claimed.
    return phaseOf(this.taskMap.get(id), GG.Config.dunshuTaskConfig?.[id]?.condition.value);
  }

  /** Whether a task is not claimed yet. */
  DoingTask(): boolean {
    // Measured against the tasks the server has told of, not those in the table. With none told, 0
    // < 0 gives false.
    return this._isByTasks && this._countTasks(TaskPhase.Claimed) < this.taskMap.size;
  }

  GetFinishNum(): number {
    return this._countTasks(TaskPhase.Claimed);
  }

  /** Tasks that are done, whether their reward was taken or not. */
  GetTargetNum(): number {
    return this._countTasks(TaskPhase.Claimed, TaskPhase.Claimable);
  }

  GetActAttr(): readonly Attribute[] {
    return this.GetConfig()?.atter ?? [];
  }

  /** Nothing for a sword that tasks unlock. */
  GetActCost(): readonly Cost[] | undefined {
    return this._isByTasks ? undefined : (this.GetConfig()?.actreward as readonly Cost[] | undefined);
  }

  // Levels, with what it gives by itself

  get levelRow(): SwordRow | undefined {
    return GG.Config.dunshuLvproConfig?.[this.level];
  }

  hasNextLevel(): boolean {
    return GG.Config.dunshuLvproConfig?.[this.level + 1] !== undefined;
  }

  GetLevelAttr(isNext = false): Attribute[] {
    const rows = GG.Config.dunshuLvproConfig;
    const now = { level: this.level, steps: this.exp };
    // What activation gives is added on top of the level. With 50 for activation, 10 for level 0
    // and 2.5 for each step, 3 steps give 67, the fraction being dropped, and the next step gives
    // 70.
    return sumOf(this.GetActAttr(), attributesOfPlace(rows, isNext ? placeAfter(rows, now) : now));
  }

  /** Answers whether a level was completed. */
  UpLevel(): boolean {
    const before = this.level;
    // The step that reaches `upnum` opens the next level at 0 steps: with `upnum` 5, 3 steps
    // become 4, and 4 steps become the next level.
    const { level, steps } = placeAfter(GG.Config.dunshuLvproConfig, { level: before, steps: this.exp });
    Object.assign(this, { level, exp: steps });
    return level > before;
  }

  // Grades

  get gradeRow(): SwordRow | undefined {
    return GG.Config.dunshuProConfig?.[this.id]?.[this.grade];
  }

  get topGrade(): number {
    // The leading 0 is the answer for a sword without grades; `Math.max` of nothing would be
    // -Infinity.
    return Math.max(0, ...Object.keys(GG.Config.dunshuProConfig?.[this.id] ?? {}).map(Number));
  }

  hasNextGrade(): boolean {
    return GG.Config.dunshuProConfig?.[this.id]?.[this.grade + 1] !== undefined;
  }

  GetGradeAttr(isNext = false): Attribute[] {
    const rows = GG.Config.dunshuProConfig?.[this.id];
    const now = { level: this.grade, steps: this.gradeExp };
    // Leaves out what activation gives, which `GetLevelAttr` already counts.
    return attributesOfPlace(rows, isNext ? placeAfter(rows, now) : now);
  }

  /** Markup: the skill of the present grade. */
  GetSkillDesc(): string {
    return this.gradeRow?.skillDesc ?? '';
  }

  /** Answers whether a grade was completed. */
  UpGrade(): boolean {
    const before = this.grade;
    const place = { level: before, steps: this.gradeExp };
    const { level, steps } = placeAfter(GG.Config.dunshuProConfig?.[this.id], place);
    Object.assign(this, { grade: level, gradeExp: steps });
    return level > before;
  }

  // Infusing

  get spriteRow(): SwordInjectRow | undefined {
    return GG.Config.dunshuZhulingConfig?.[this.sprite];
  }

  hasNextSprite(): boolean {
    return GG.Config.dunshuZhulingConfig?.[this.sprite + 1] !== undefined;
  }

  GetSpriteAttr(isNext = false): readonly Attribute[] {
    // Infusing has no steps within a level, so the next state is simply the next row. Past the
    // last row the list is empty.
    return GG.Config.dunshuZhulingConfig?.[this.sprite + Number(isNext)]?.atter ?? [];
  }

  IsSpriteBreach(): boolean {
    return this.spriteRow?.dnengjie === breakthrough;
  }

  // What the player can do for it now

  ShowRed(): boolean {
    // An activated sword needs one of its three ways open. A bought one needs only its price, even
    // if the sword before it is missing. One unlocked by tasks needs a claimable task and the
    // sword before it activated.
    if (this.CanUpgrade()) return this.CanLevelUp() || this.CanGradeUp() || this.CanSpriteUp();
    if (!this._isByTasks) return Checker.Datas(this.GetActCost(), false);
    return !GG.DunshuModel.PrevDunshuLock(this.id) && this._countTasks(TaskPhase.Claimable) > 0;
  }

  CanLevelUp(): boolean {
    // A row without a cost, as at the last level, answers false.
    return Checker.Datas(this.levelRow?.cost, false);
  }

  CanGradeUp(): boolean {
    return Checker.Datas(this.gradeRow?.cost, false);
  }

  CanSpriteUp(): boolean {
    // A breakthrough has no cost, and the cost check would answer false for it, so it is asked
    // about first.
    return this.IsSpriteBreach() || Checker.Datas(this.spriteRow?.cost, false);
  }

  private get _isByTasks(): boolean {
    return this.GetConfig()?.type === byTasks;
  }

  private _countTasks(...phases: TaskPhase[]): number {
    return [...this.taskMap.keys()].filter((id) => phases.includes(this.phaseOfTask(id))).length;
  }
}
