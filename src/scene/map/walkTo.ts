import type { PointLike } from '../../engine/display/geometry';
import type { FightCtrlInfo } from '../../fight/engine/FightCtrlInfo';
import { MapData } from './MapData';

/** Sends whom the player leads to a point of the map. Answers false when no way leads there, or none is needed. */
export function walkTo(ctl: FightCtrlInfo, target: PointLike): boolean {
  const figure = ctl.atr.centerAvatar;
  const path = figure && ctl.astar.getPatchPix(figure.x, figure.y, target.x, target.y);
  if (!figure || !path?.length) return false;
  figure.movePaths(MapData.toPixPoints(path));
  return true;
}
