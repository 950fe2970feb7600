import { RoleShowType } from '../../src/battle/constants/things';
import type { Actor } from '../game/World';
import { levelOf, vipOf } from './character';
import { lookOf } from './wardrobe';

/** What every ranking tells of a player: who he is, and what he looks like. */
export function seenRanked(actor: Actor) {
  const { id, name, job, sex, serverId: serverid } = actor;
  const { shows } = lookOf(actor);
  return {
    id,
    name,
    job,
    sex,
    serverid,
    level: levelOf(actor),
    vip: vipOf(actor),
    skin: shows[RoleShowType.Fashion],
    outride: shows[RoleShowType.Ride],
    outtiannv: shows[RoleShowType.God],
  };
}
