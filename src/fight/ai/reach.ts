import type { MapData } from '../../scene/map/MapData';
import type { FightAvatarViewBase } from '../../scene/things/FightAvatarViewBase';
import type { ThingSkillInfo } from '../things/ThingSkillInfo';

/** So near, everything reaches. */
const NEAR = 80;

/** Whether a skill would reach the target from where the attacker stands, the way that he looks. */
export function checkIsAtt(
  attacker: FightAvatarViewBase,
  target: FightAvatarViewBase,
  { actionKey }: ThingSkillInfo,
): boolean {
  const [range] = attacker.findAction(actionKey)?.toHitRangs.values() ?? [];
  if (!range) return false;
  if (range.isGlobal) return true;
  const line = attacker.getTargetY();
  const depth = target.curDepth;
  const size = target.getHitInfo()?.depthDown ?? 0;
  if (line - range.depthUp > depth + size || depth - size > line + range.depthDown) return false;
  if (Math.abs(attacker.x - target.x) < NEAR) return true;
  return attacker.getToHitRectByTohit(range).intersects(target.getHitRect());
}

/** A free place on the target's line, as far before it as the attacker's reach allows. */
export function getTargetSite(
  map: MapData,
  x: number,
  y: number,
  isToRight: boolean,
  attackSpace: number,
): { x: number; y: number } {
  return { x: map.getWalkX(x, y, !isToRight, Math.abs(attackSpace * 0.6)), y };
}
