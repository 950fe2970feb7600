import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import './tables';

const sets = [1, 2, 3];

/** The event of ten draws. */
export class CrazyLuckDrawModel extends BaseSystem {
  protected _curGear = 1;
  /** What was drawn, by set; absent until the server has told. */
  protected _rewardsMap: ReadonlyMap<number, readonly { id?: number }[]> | undefined;

  /** What can be drawn now; nothing once all gears are through. */
  GetCurGearCfg() {
    return GG.Config.insaneDrawCardConfig?.[this._curGear];
  }

  /** Whether the player has the level at which he gets what was drawn. */
  CheckIsFinishGrade(): boolean {
    const needed = this.GetCurGearCfg()?.level;
    return Boolean(needed) && GG.actorModel.level >= needed!;
  }

  /** Whether something can be drawn or taken. */
  hasWork(): boolean {
    const { _rewardsMap: drawn } = this;
    if (!drawn || !this.GetCurGearCfg()) return false;
    return this.CheckIsFinishGrade() || sets.some((set) => !drawn.get(set)?.length);
  }
}
