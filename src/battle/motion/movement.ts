import type { PointLike } from '../../engine/display/geometry';
import { FightPlayerDirection } from '../constants/actions';
import { EntityAction } from '../constants/battle';
import type { FightCtrlInfo } from '../engine/FightCtrlInfo';
import { MapData } from '../map/MapData';
import type { ThingViewBase } from '../things/ThingViewBase';

const { Left, Right, Up, Down } = FightPlayerDirection;
const way: PointLike = { x: 0, y: 0 };

/** Sets the thing's facing and the distance of this step. */
function plan(thing: ThingViewBase, elapsed: number): number {
  const { data, playerLeftOrRight, playerUpOrDown, curTargetPath } = thing;
  const isSideways = playerLeftOrRight === Left || playerLeftOrRight === Right;
  if (isSideways && thing.isRight !== (playerLeftOrRight === Right)) thing.setToRight(playerLeftOrRight === Right);
  const reach = data?.getHorizonSpeed(elapsed) ?? 0;
  const climb = data?.getUpSpeed(elapsed) ?? 0;
  way.x = isSideways ? (thing.isRight ? reach : -reach) : 0;
  way.y = playerUpOrDown === Up ? -climb : playerUpOrDown === Down ? climb : 0;
  if (!curTargetPath) return Infinity;
  const dx = curTargetPath.x - thing.x;
  const dy = curTargetPath.y - thing.y;
  const distance = Math.hypot(dx, dy);
  way.x = distance ? (dx / distance) * reach : 0;
  way.y = distance ? (dy / distance) * reach : 0;
  return distance - reach;
}

/** Things stand on whole pixels; what is left over counts in the next step, so that all ways are equally fast. */
function goOn({ x, y, walked }: ThingViewBase): void {
  const sumX = walked.x + way.x;
  const sumY = walked.y + way.y;
  const stepX = Math.trunc(sumX);
  const stepY = Math.trunc(sumY);
  walked.x = sumX - stepX;
  walked.y = sumY - stepY;
  way.x = Math.trunc(x + stepX);
  way.y = Math.trunc(y + stepY);
}

/** Slides along walls. Answers false when there is no way at all. */
function avoidWalls(thing: ThingViewBase, { mapData }: FightCtrlInfo): boolean {
  if (!mapData || mapData.checkWalkableByPix(way.x, way.y)) return true;
  if (mapData.checkWalkableByPix(way.x, thing.y)) way.y = thing.y;
  else if (mapData.checkWalkableByPix(thing.x, way.y)) way.x = thing.x;
  else return false;
  return true;
}

/** Moves one thing for some milliseconds of the battle's time. */
export function moveThing(ctl: FightCtrlInfo, thing: ThingViewBase, elapsed: number): void {
  if (!thing.IsRun() || (thing.isLock && !thing.isLockToMove)) return;
  const target = thing.curTargetPath;
  if (plan(thing, elapsed) <= 0 && target) {
    way.x = target.x;
    way.y = target.y;
  } else goOn(thing);
  if (!avoidWalls(thing, ctl)) return;
  thing.updateSite(way.x, way.y);
  ctl.ptl.actionChange(thing, undefined, EntityAction.Move, false);
  if (!thing.checkTargetPath(thing.x, thing.y)) return;
  if (thing.hasNextMovePath) thing.updateMoveDir();
  else {
    thing.resetRun();
    thing.updateSteadyMovieclip();
  }
}

const isSameCell = (one: number, other: number): boolean => MapData.pixToCell(one) === MapData.pixToCell(other);

/** Sends a thing to a point, around walls. Ways lead from cell to cell; the last steps are within one. */
export function leadTo(thing: ThingViewBase, { x, y }: PointLike): void {
  const { astar, mapData } = thing.ctl;
  const points = MapData.toPixPoints(astar.getPatchPix(thing.x, thing.y, x, y) ?? []);
  const end = points.at(-1) ?? thing;
  if (isSameCell(end.x, x) && isSameCell(end.y, y) && mapData?.checkWalkableByPix(x, y)) points.splice(-1, 1, { x, y });
  if (points.length) thing.movePaths(points);
}
