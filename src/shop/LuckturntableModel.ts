import { rowsOf } from '../config/tables';
import { BitUtil } from '../core/helpers/BitUtil';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { TurntableType } from './constants/TurntableType';
import './tables';

interface Turntable {
  luckval?: number;
  /** A bit for each reward that was taken, from bit 1. */
  rewardflag?: number;
}

/** The lucky turntables. */
export class LuckturntableModel extends BaseSystem {
  /** Empty until the server has told. */
  readonly lucklist = new Map<TurntableType, Turntable>();

  /** Whether there are tokens for so many draws. */
  DoRemainTimes(type: TurntableType, draws = 1): boolean {
    const { rewardcost1, rewardcost2 } = GG.Config.LuckyRoundTinyConfig ?? {};
    const cost = type === TurntableType.LuckTB ? rewardcost1 : rewardcost2;
    return cost !== undefined && GG.UserBag.GetCount(cost.id) >= cost.count * draws;
  }

  /** Whether a reward for luck waits. */
  DoProRedPoint(type: TurntableType): boolean {
    const { luckval = -1, rewardflag = 0 } = this.lucklist.get(type) ?? {};
    return rowsOf(GG.Config.LuckyRoundProConfig?.[type]).some(
      ({ index, value }) => luckval >= value && !BitUtil.Has(rewardflag, index),
    );
  }
}
