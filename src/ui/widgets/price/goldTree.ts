/*
 * Compares the shakes used with the limit for the server's age, then asks whether the feature is
 * unlocked.
 */
import { Deblocking } from '../../../core/deblocking/Deblocking';
import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { GG } from '../../../core/registry/GG';
import { GameServer } from '../../../core/time/GameServer';

/** Whether the money tree still gives something today. */
export function canShakeGoldTree(): boolean {
  const { yqsBaseConfig } = GG.Config;
  // Day 7 still takes resetNumber1, day 8 resetNumber. Without a config the limit is 0, so the
  // answer is false.
  const shakes = (GameServer.serverOpenDay ?? 0) <= 7 ? yqsBaseConfig?.resetNumber1 : yqsBaseConfig?.resetNumber;
  const used = GG.FuliModel.FuliData?.shake[0] ?? 0;
  return used < (shakes?.[0] ?? 0) && Deblocking.Check(DeblockingType.TYPE_2134, true);
}
