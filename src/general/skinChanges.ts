/*
 * Compares a pushed skin with what the general still holds and dispatches an event for each kind
 * of difference. It stores nothing itself, so once the new data is in place the comparison would
 * find no change.
 */
import { MessageDef } from '../core/events/MessageDef';
import { GG } from '../core/registry/GG';
import type { Sproto } from '../net/schema';
import type { NewGeneralInfo } from './NewGeneralInfo';

/** Shows the changes that a message makes to a general's skins. Call it before the new ones are stored. */
export function tellSkinChanges(general: NewGeneralInfo, push: Sproto['sc_pet_update_skin_request']): void {
  const { skinId = 0, skinData = [], adornSkinId = 0 } = push;
  const { mPetDbid: dbid, mSkinData, mSkinId } = general;
  const bus = GG.MessageCenter;
  // Undefined for a skin he did not have, which then counts as neither a change of star nor of
  // refinement.
  const before = general.GetSkinDataById(skinId);
  const { star = 0, refine = 0 } = skinData.findLast((skin) => skin.skinId === skinId) ?? {};
  const isInLine = GG.GeneralModel.HasBattle(dbid);
  if (skinData.length > mSkinData.length) bus.dispatch(MessageDef.PET_UPDATE_SKINACT);
  if (before && (before.star ?? 0) !== star) bus.dispatch(MessageDef.PET_UPDATE_SKINSTAR);
  if (before && (before.refine ?? 0) !== refine) {
    if (refine > (before.refine ?? 0)) bus.dispatch(MessageDef.PET_UPDATE_SKINREFINE, refine, before.maxrefine ?? 0);
    else {
      GG.UserTips.showTips(GG.Config.petbaseConfig?.failtips ?? '');
      bus.dispatch(MessageDef.PET_UPDATE_SKINREFINE);
    }
    if (isInLine) bus.dispatch(MessageDef.PET_UPDATESKIN, dbid);
  }
  // 0 instead of his id when he is not in the battle line.
  if (mSkinId !== adornSkinId) bus.dispatch(MessageDef.PET_UPDATESKIN, isInLine ? dbid : 0);
}
