import { BaseSystem } from '../core/registry/BaseSystem';

/** The event of the first seven days. */
export class SevenDayThemeModel extends BaseSystem {
  /** The theme that runs: a row of `WeekActiveConfig`. */
  activeid = 1;
}
