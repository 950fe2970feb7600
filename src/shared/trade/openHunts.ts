import { Deblocking } from '../../core/deblocking/Deblocking';
import { DeblockingType } from '../../core/deblocking/DeblockingType';
import { GG } from '../../core/registry/GG';
import { mTreasureTypes } from '../../shop/constants/NewTreasureType';

/** Whether the player has a treasure hunt; unless `isSilent` he hears what it takes. */
export function isHuntOpen(kind: number, isSilent = true): boolean {
  const row = GG.Config.LuckTypeConfig?.[kind];
  return row !== undefined && Deblocking.Check(row.openid ?? DeblockingType.None, isSilent);
}

/** The treasure hunts that the player has. */
export const openHunts = (): number[] => mTreasureTypes.filter((kind) => isHuntOpen(kind));
