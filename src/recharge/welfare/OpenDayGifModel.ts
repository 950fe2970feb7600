import { Deblocking } from '../../core/deblocking/Deblocking';
import { DeblockingType } from '../../core/deblocking/DeblockingType';
import { BitUtil } from '../../core/helpers/BitUtil';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';

const lastDay = 10;

/** Gifts for the first days on which the player signs in. */
export class OpenDayGifModel extends BaseSystem {
  /** Whether gifts are left, also for days to come. Nothing is before the server has told of the first day. */
  IsShowDay(isSilent = false): boolean {
    const { dayCnt } = GG.FuliModel.FuliData;
    if (!Deblocking.Check(DeblockingType.TYPE_103, isSilent) || !dayCnt) return false;
    return dayCnt < lastDay || this.OpenDayPointRed();
  }

  /** Whether the gift of a day waits. */
  OpenDayPointRed(): boolean {
    const { dayCnt, record } = GG.FuliModel.FuliData;
    return Array.from({ length: Math.min(dayCnt, lastDay) }, (_, at) => at + 1).some(
      (day) => !BitUtil.Has(record, day),
    );
  }
}
