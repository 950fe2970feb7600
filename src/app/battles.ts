/*
 * Fills the shared `ownSide` with functions that battles call to learn about the player and his
 * generals. They read the models in `GG` at each call, so a changed ride or skin shows in the next
 * description. Looks travel as lists indexed by `RoleShowType`, in which 0 is left wherever
 * nothing is filled in.
 */
import { RoleShowType, ThingCamp } from '../battle/constants/things';
import type { OwnSide } from '../battle/contracts';
import { ownSide } from '../battle/records/ownSide';
import { GG } from '../core/registry/GG';

const lifePerLevel = 3000;

/** Tells battles who the player is, and how he and his generals look. */
export function connectBattles(): void {
  Object.assign(ownSide, {
    playerId: () => GG.actorModel.actorID,
    describePlayer() {
      const { actorID, level, sex, name } = GG.actorModel;
      // Grows with the level alone: level 10 gives 30000, which fills both entries of `attrs`.
      const life = lifePerLevel * level;
      const shows: number[] = Array(RoleShowType.Formation + 1).fill(0);
      shows[RoleShowType.Ride] = GG.RideModel.ridingId;
      shows[RoleShowType.Title] = GG.UserTitle.getWearId();
      shows[RoleShowType.Halo] = GG.ghModel.currentRingId;
      shows[RoleShowType.Guard] = GG.GuardModel.curGuardId;
      shows[RoleShowType.Fashion] = GG.roleSkinModel.currentSkinId;
      shows[RoleShowType.God] = GG.RoleGodSoldierModel.GetRoleGSWeapon();
      shows[RoleShowType.Formation] = GG.NewZhenFaModel.ridingId;
      const who = { handler: actorID, playerid: actorID, type: 0, camp: ThingCamp.Blue };
      return { ...who, attrs: [life, life], shows: { sex, name, shows } };
    },
    generals: () => GG.GeneralModel.GetGeneralOutboundIds(),
    describeGeneral(kind) {
      const { GeneralModel, MagicWeaponModel, actorModel } = GG;
      // One longer than the index `SkinRef`, so that the last slot written here lies within the
      // list.
      const shows: number[] = Array(RoleShowType.SkinRef + 1).fill(0);
      shows[RoleShowType.GodWeapon] = GeneralModel.GetWeaponInfo(kind);
      shows[RoleShowType.Fashion] = GeneralModel.GetWearSkinId(kind);
      shows[RoleShowType.SkinRef] = GeneralModel.GetRefineData(kind);
      const id = GeneralModel.GetDbidFromOutbound(kind);
      const [godweapontp, godweaponlv] = MagicWeaponModel.getGeneralIdLv(kind);
      // A general without an id, or with id 0, goes by his kind instead.
      return { handler: id ? id + actorModel.actorID : kind, shows: { shows, godweapontp, godweaponlv } };
    },
  } satisfies OwnSide);
}
