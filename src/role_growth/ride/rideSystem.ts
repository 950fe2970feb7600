/*
 * Describes mounts to the shared growth windows, which work with this object instead of with the
 * model. Readings and requests are passed on to `GG.RideModel`, and `rose` names the event that
 * tells of a new stage.
 */
import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { TagType } from '../../redpoint/constants/TagType';
import { SkinType } from '../../shared/growth/SkinType';
import { DANTYPE } from '../constants/DANTYPE';
import { UpLvDanType } from '../constants/UpLvDanType';
import type { GrowthSystem } from '../growth_window/GrowthSystem';

export const ride: GrowthSystem = {
  name: '坐骑',
  type: UpLvDanType.ride,
  elixirs: DANTYPE.Ride,
  skin: SkinType.Ride,
  day: 1,
  skillWindow: 'RideSkillPanel',
  skinPage: 'RideSkinPanel',
  tags: { elixirs: TagType.RideAttrDan, skins: TagType.RideSkinAct, pills: TagType.RideUpLvDan },
  rose: MessageDef.RIDE_UPLEVEL,
  // The model is looked up at each call, so this object can be created before `GG.RideModel` is
  // set.
  power: () => GG.RideModel.GetRideSumPower(),
  canStep: () => GG.RideModel.CheckAnyCanUpLv(),
  buysUnasked: () => GG.RideModel.isNotTips,
  // Nothing here sets the flag back, so it lasts as long as the model keeps it.
  buyUnasked() {
    GG.RideModel.isNotTips = true;
  },

  step: (autoBuy) => GG.RideModel.SendRideUpLevel(autoBuy),
  raiseSkill: (skill) => GG.RideModel.SendRideUpSkill(skill),
  wearPiece: (handle) => GG.RideModel.SendRideEquipWear(handle),
  useElixirs: (count) => GG.RideModel.SendUseAttrDan(count),
  usePill: (pill) => GG.RideModel.SendUseUpDan(pill),
};
