import type { PointLike } from '../../engine/display/geometry';
import type { FightCtrlInfo } from '../engine/FightCtrlInfo';
import { MapData } from '../map/MapData';

/** Sends whom the player leads to a point of the map. Answers where his way ends; nothing when there is none. */
export function walkTo(ctl: FightCtrlInfo, target: PointLike): PointLike | undefined {
  const figure = ctl.atr.centerAvatar;
  const path = figure && ctl.astar.getPatchPix(figure.x, figure.y, target.x, target.y);
  if (!figure || !path?.length) return undefined;
  const points = MapData.toPixPoints(path);
  figure.movePaths(points);
  return points.at(-1);
}
