import type { PointLike } from '../../engine/display/geometry';
import type { MapData } from '../map/MapData';
import type { ThingSkillInfo } from '../skills/ThingSkillInfo';
import type { FightAvatarViewBase } from '../things/FightAvatarViewBase';

/** Within this distance in pixels every skill reaches its target. */
const NEAR = 80;
/** Distance to keep between opponents, and between fighters of one side. */
const GAP = 36;
const SPREAD = 12;
const SPOTS = 4;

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

/**
 * Where someone stands to strike: beside the target and not all on the same spot. What is blocked gives way to his side,
 * as far as his reach allows.
 */
export function getTargetSite(attacker: FightAvatarViewBase, target: FightAvatarViewBase, map: MapData): PointLike {
  const { handler, skill } = attacker.data!;
  const isToRight = target.x > attacker.x;
  const gap = GAP + (handler % SPOTS) * SPREAD;
  const line = target.getTargetY();
  const y = line + ((handler % 3) - 1) * SPREAD;
  const x = isToRight ? target.x - gap : target.x + gap;
  if (map.checkWalkableByPix(x, y)) return { x, y };
  return { x: map.getWalkX(target.x, line, !isToRight, (skill?.attackSpace ?? 0) * 0.6), y: line };
}
