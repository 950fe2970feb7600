import { GG } from '../../core/registry/GG';
import type { GrowthLevels } from '../../shared/growth/GrowthLevels';
import { RoleGodSoldierInfo } from '../../shared/growth/RoleGodSoldierInfo';
import { UpLvDanType } from '../constants/UpLvDanType';

/** Before the server has told of it. */
const noGodSoldier = new RoleGodSoldierInfo();

const levels: Readonly<Record<UpLvDanType, () => GrowthLevels>> = {
  [UpLvDanType.ride]: () => GG.RideModel.levels,
  [UpLvDanType.halo]: () => GG.ghModel.levels,
  [UpLvDanType.guard]: () => GG.GuardModel.levels,
  [UpLvDanType.roleGS]: () => (GG.RoleGodSoldierModel.m_RoleGSInfo ?? noGodSoldier).levels,
  [UpLvDanType.zhenFa]: () => GG.NewZhenFaModel.levels,
};

/** The stages of a growth system, with everything that goes with them. */
export const growthLevelsOf = (system: UpLvDanType): GrowthLevels => levels[system]();
