import type { PointLike } from '../../engine/display/geometry';
import type { FightCtrlInfo } from '../../fight/engine/FightCtrlInfo';
import { MapData } from './MapData';

/** Sends whom the player leads to a point of the map. Answers where his way ends; nothing when there is none. */
export function walkTo(ctl: FightCtrlInfo, target: PointLike): PointLike | undefined {
  const figure = ctl.atr.centerAvatar;
  const path = figure && ctl.astar.getPatchPix(figure.x, figure.y, target.x, target.y);
  if (!figure || !path?.length) return undefined;
  figure.movePaths(MapData.toPixPoints(path));
  return path[path.length - 1];
}

/** Whether he has come there. He may have turned away, and ended another walk since. */
export function hasArrived({ atr }: FightCtrlInfo, end: PointLike | undefined): boolean {
  const figure = atr.centerAvatar;
  return figure !== undefined && figure.x === end?.x && figure.y === end.y;
}
