import { ActivityKaiFuJiJieType as System } from '../activity/constants/ActivityKaiFuJiJieType';
import { GG } from '../core/registry/GG';
import { ItemType } from './constants/itemKinds';

const systems: Readonly<Partial<Record<ItemType, System>>> = {
  [ItemType.RIDE]: System.ride,
  [ItemType.GUARD_EQUIP]: System.Guard,
  [ItemType.GH_EQUIP]: System.halo,
  [ItemType.ROLEGS]: System.roleWeapon,
  [ItemType.ZHENFA_EQUIP]: System.newZhenFa,
};

/** Which of the role's growth systems wears equipment of a kind. */
export const systemOf = (kind: ItemType): System | undefined => systems[kind];

const worn: Readonly<Partial<Record<System, () => readonly number[]>>> = {
  [System.ride]: () => GG.RideModel.levels.pieces,
  [System.Guard]: () => GG.GuardModel.levels.pieces,
  [System.halo]: () => GG.ghModel.levels.pieces,
  [System.roleWeapon]: () => GG.RoleGodSoldierModel.m_RoleGSInfo?.levels.pieces ?? [],
  [System.newZhenFa]: () => GG.NewZhenFaModel.levels.pieces,
};

/** The items that a growth system wears, 0 for an empty slot. */
export const wornBy = (system: System | undefined): readonly number[] => (system && worn[system]?.()) || [];
