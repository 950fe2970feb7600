import { GG } from '../../core/registry/GG';
import { ForgeType } from '../../items/constants/ForgeType';
import { ActivityKaiFuJiJieType as Race } from '../constants/ActivityKaiFuJiJieType';

/** The race for the power of stars, whose value only the server knows. */
const byStars = 7;

const lowest = (kind: ForgeType): number => GG.SubRoles.GetRoleData()?.GetMinEquipIndexAndLevel(kind)[1] ?? 0;

/** How far the player has come in each race. */
export const raceValues: Readonly<Partial<Record<Race, () => number>>> = {
  [Race.ride]: () => GG.RideModel.GetRideSumLevel(),
  [Race.Gem]: () => GG.SubRoles.GetRoleData()?.getAllGemLv() ?? 0,
  [Race.GuangKa]: () => GG.UserFb.guanqiaID,
  [Race.Power]: () => GG.actorModel.power,
  [Race.Guard]: () => GG.GuardModel.GetGuardLv(),
  [Race.halo]: () => GG.ghModel.getGHSteps(),
  [Race.roleWeapon]: () => GG.RoleGodSoldierModel.GetRoleGSStage(),
  [Race.newZhenFa]: () => GG.NewZhenFaModel.GetRideSumLevel(),
  [Race.JiangXingPower]: () => GG.RankingModel.ranks.get(byStars)?.value ?? 0,
  [Race.gemPower]: () => GG.SubRoles.GetRoleData()?.getForgeTotalPower(ForgeType.GEM) ?? 0,
  [Race.QH]: () => lowest(ForgeType.BOOST),
  [Race.JL]: () => lowest(ForgeType.REFINE),
  [Race.GemMaster]: () => lowest(ForgeType.GEM),
  [Race.HeCheng]: () => GG.actorModel.comCount,
  [Race.JJC]: () => GG.Arena.getArenaInfoRsp()?.rank ?? 0,
  [Race.ZhaoMu]: () => GG.TreasureHuntModel.mLuckScore,
  [Race.Equipt]: () => GG.SubRoles.GetRoleData()?.getEquiptPower() ?? 0,
  [Race.GuangZhi]: () => GG.UserPosition.lv,
};
