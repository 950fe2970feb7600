import type { Attribute } from '../attr/AttributeData';
import type { Cost } from '../checks/Checker';
import { conditions, isWeekdayReached, type TestedValues, weekdayText } from './conditions';
import { DeblockType } from './DeblockType';

/** A row of `FuncOpenConfig`. */
export interface FuncOpenRow {
  id: number;
  /** 1 hides the way to the function while it is locked. */
  isHide?: number;
  conditionkind?: number;
  conditionnum?: number;
  conditionkind2?: number;
  conditionnum2?: number;
  condition?: number;
  godhope?: number[];
  opencondition?: string;
  isuseopencondition?: number | boolean;
  jumpid?: number;
  extradesc?: string;
}

declare module '../../config/tables' {
  interface ConfigTables {
    FuncOpenConfig: Table<FuncOpenRow>;
    /**
     * `actreward`: the tasks that unlock a sword of the type 1, the price of others. `actCond`: the sword that comes
     * before it. `pic`: the effect that shows it; `atter`: what it gives once it is activated.
     */
    dunshuListConfig: Table<{
      id?: number;
      /** Its place in the window. */
      sortid?: number;
      name?: string;
      quality?: number;
      pic?: string;
      atter?: readonly Attribute[];
      type?: number;
      actCond?: number;
      actreward?: readonly number[] | readonly Cost[];
    }>;
  }
}

const bothMustHold = 1;
const oneSuffices = 2;

/** When one function opens. */
export class DeblockInfo {
  id: number;
  isHide: boolean;
  conditionkind: number;
  conditionnum: number;
  conditionkind2: number;
  conditionnum2: number;
  /** 1: both conditions must hold, 2: one suffices, else only the first counts. */
  condition: number;
  /** Items whose arrival opens the function whatever else holds. */
  godhope: readonly number[];
  desc: string;
  forceOpen = false;
  /** The player is told `desc` instead of what is missing. */
  isUseOpenCondition: boolean;
  /** Go-to id offered beside the description. */
  jumpId: number;
  extraDesc: string;
  /** What was missing when it was last tested. */
  tip = '';
  isOpen = false;

  constructor(row: FuncOpenRow) {
    this.id = row.id;
    this.isHide = row.isHide === 1;
    this.conditionkind = row.conditionkind ?? 0;
    this.conditionnum = row.conditionnum ?? 0;
    this.conditionkind2 = row.conditionkind2 ?? 0;
    this.conditionnum2 = row.conditionnum2 ?? 0;
    this.condition = row.condition ?? 0;
    this.godhope = row.godhope ?? [];
    this.desc = row.opencondition ?? '';
    this.isUseOpenCondition = Boolean(row.isuseopencondition);
    this.jumpId = row.jumpid ?? 0;
    this.extraDesc = row.extradesc ?? '';
  }

  cacheIsOpen(values: TestedValues): void {
    this.tip = '';
    this.isOpen = this.forceOpen || this.checkIsOpen(values);
  }

  checkIsOpen(values: TestedValues): boolean {
    const first = this.check(this.conditionkind, this.conditionnum, values);
    const second = this.check(this.conditionkind2, this.conditionnum2, values);
    if (this.condition === bothMustHold) this.tip = [first, second].filter(Boolean).join('和');
    else if (this.condition === oneSuffices) this.tip = first && second ? `${first}或${second}` : '';
    else this.tip = first ?? '';
    return !this.tip;
  }

  /** What is missing, or nothing when the condition holds. */
  check(kind: number, n: number, values: TestedValues): string | undefined {
    if (kind === DeblockType.OpenWeek) return this.checkWeekDayOpen(n) ? undefined : weekdayText(n);
    const condition = conditions.get(kind);
    return !condition || condition.holds(n, values) ? undefined : condition.lockText(n);
  }

  checkWeekDayOpen(weekday: number): boolean {
    return this.conditionkind !== DeblockType.OpenDay || isWeekdayReached(weekday, this.conditionnum);
  }
}
