import { GG } from '../../core/registry/GG';
import { AttributeType, RoleShowType, ThingCamp, ThingType } from '../constants/things';
import type { FightEntity } from '../records/fighterData';
import { MonsterDataManager } from '../records/MonsterDataManager';
import { ThingInfo } from '../records/ThingInfo';

const LIFE_PER_LEVEL = 3000;

export interface Place {
  readonly x: number;
  readonly y: number;
}

/** The player's own figure, as it looks now. */
export function describePlayer({ x, y }: Place): FightEntity {
  const { actorID, level, sex, name } = GG.actorModel;
  const life = LIFE_PER_LEVEL * level;
  const shows: number[] = Array(RoleShowType.Formation + 1).fill(0);
  shows[RoleShowType.Ride] = GG.RideModel.ridingId;
  shows[RoleShowType.Title] = GG.UserTitle.getWearId();
  shows[RoleShowType.Halo] = GG.ghModel.currentRingId;
  shows[RoleShowType.Guard] = GG.GuardModel.curGuardId;
  shows[RoleShowType.Fashion] = GG.roleSkinModel.currentSkinId;
  shows[RoleShowType.God] = GG.RoleGodSoldierModel.GetRoleGSWeapon();
  shows[RoleShowType.Formation] = GG.NewZhenFaModel.ridingId;
  return {
    handler: actorID,
    playerid: actorID,
    type: 0,
    camp: ThingCamp.Blue,
    x,
    y,
    attrs: [life, life],
    shows: { sex, name, shows },
  };
}

export function createPlayer(info: FightEntity, { x, y }: Place): ThingInfo {
  return ThingInfo.createHang(info.shows?.sex ?? 0, ThingCamp.Blue, x, y, ThingType.Player, info);
}

/** One of the player's generals, by its kind. */
export function createGeneral(id: number, { x, y }: Place): ThingInfo {
  const shows: number[] = Array(RoleShowType.SkinRef + 1).fill(0);
  shows[RoleShowType.GodWeapon] = GG.GeneralModel.GetWeaponInfo(id);
  shows[RoleShowType.Fashion] = GG.GeneralModel.GetWearSkinId(id);
  shows[RoleShowType.SkinRef] = GG.GeneralModel.GetRefineData(id);
  return ThingInfo.createHang(id, ThingCamp.Blue, x, y, ThingType.General, shows);
}

/** A monster of a wave, in a cell. */
export function createMonster(id: number, handler: number, { x, y }: Place): ThingInfo {
  const config = MonsterDataManager.ins().GetMonInfo(id);
  const attrs = [...(config?.attr ?? [])];
  attrs[AttributeType.atHP] = attrs[AttributeType.atMaxHP] = config?.hp ?? 0;
  const skills = (config?.skill ?? []).map((skill) => ({ id: skill, cd: 0 }));
  const entity = { handler, monid: id, type: config?.type, camp: ThingCamp.Red, attrs, skills, shows: {} };
  return ThingInfo.createHangMonster(handler, entity, x, y);
}
