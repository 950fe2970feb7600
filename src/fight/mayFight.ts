import { GG } from '../core/registry/GG';

/** Whether another fight may begin: not while one is on its map. */
export function mayFight(showTip = true): boolean {
  if (!GG.getFightModel()?.isInMap()) return true;
  if (showTip) GG.UserTips.ErrorTip('副本战斗中...');
  return false;
}
