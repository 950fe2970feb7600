/*
 * Builds the ThingInfo for fighters at a given place: the player and his generals join the blue
 * side as `ownSide` describes them, monsters the red side with values from their config.
 */
import { AttributeType, ThingCamp, ThingType } from '../constants/things';
import { MonsterDataManager } from '../records/MonsterDataManager';
import { ownSide } from '../records/ownSide';
import { ThingInfo } from '../records/ThingInfo';

export interface Place {
  readonly x: number;
  readonly y: number;
}

/** The player's own figure, as it looks now. */
export function createPlayer({ x, y }: Place): ThingInfo {
  const info = ownSide.describePlayer();
  return ThingInfo.createHang(info.shows?.sex ?? 0, ThingCamp.Blue, x, y, ThingType.Player, info);
}

/** One of the player's generals, by its kind. */
export function createGeneral(kind: number, { x, y }: Place): ThingInfo {
  return ThingInfo.createHang(kind, ThingCamp.Blue, x, y, ThingType.General, ownSide.describeGeneral(kind));
}

/** A monster of a wave, in a cell. */
export function createMonster(id: number, handler: number, { x, y }: Place): ThingInfo {
  const config = MonsterDataManager.ins().GetMonInfo(id);
  // A copy, because hit points are written into it below; otherwise the array that `GetMonInfo`
  // hands out would be changed.
  const attrs = [...(config?.attr ?? [])];
  // It enters with full health; without a config both values are 0.
  attrs[AttributeType.atHP] = attrs[AttributeType.atMaxHP] = config?.hp ?? 0;
  const skills = (config?.skill ?? []).map((skill) => ({ id: skill, cd: 0 }));
  const entity = { handler, monid: id, type: config?.type, camp: ThingCamp.Red, attrs, skills, shows: {} };
  return ThingInfo.createHangMonster(handler, entity, x, y);
}
