/*
 * Maps a race's number to the way its progress is found: either a function that reads the player's
 * current figure from a model, or the type of a ranking that has to supply it. The functions read
 * on each call, so nothing is cached here. Both maps are partial, so a lookup can give undefined
 * and callers must allow for a race without an entry.
 */
import { GG } from '../../core/registry/GG';
import { ForgeType } from '../../items/constants/ForgeType';
import { RankingModel } from '../../pvp/ranking/RankingModel';
import { ActivityKaiFuJiJieType as Race } from '../constants/ActivityKaiFuJiJieType';

/** Races whose value only a ranking tells. */
export const raceRankings: Readonly<Partial<Record<number, number>>> = {
  13: RankingModel.RANK_TYPE_CB,
  [Race.JiangXingPower]: RankingModel.RANK_TYPE_TX,
};

/**
 * Entry 1 of the pair is the level. The optional chain covers the index too, so missing role data
 * gives 0 instead of throwing.
 */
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
  [Race.JiangXingPower]: () => GG.RankingModel.getPetStar(RankingModel.RANK_TYPE_TX),
  [Race.gemPower]: () => GG.SubRoles.GetRoleData()?.getForgeTotalPower(ForgeType.GEM) ?? 0,
  [Race.QH]: () => lowest(ForgeType.BOOST),
  [Race.JL]: () => lowest(ForgeType.REFINE),
  [Race.GemMaster]: () => lowest(ForgeType.GEM),
  [Race.HeCheng]: () => GG.actorModel.comCount,
  // 0 stands for a rank that is not known, for example before the arena info has come.
  [Race.JJC]: () => GG.Arena.getArenaInfoRsp()?.rank ?? 0,
  [Race.ZhaoMu]: () => GG.TreasureHuntModel.mLuckScore,
  [Race.Equipt]: () => GG.SubRoles.GetRoleData()?.getEquiptPower() ?? 0,
  [Race.GuangZhi]: () => GG.UserPosition.lv,
};
