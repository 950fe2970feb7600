/*
 * Describes halos to the shared growth window as one plain object: names, tags and events are
 * data, and the actions pass their arguments on to the model. `GG.ghModel` is looked up inside
 * each function, so this object can be built before the model exists and follows a model that is
 * put in its place.
 */
import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { TagType } from '../../redpoint/constants/TagType';
import { SkinType } from '../../shared/growth/SkinType';
import { DANTYPE } from '../constants/DANTYPE';
import { UpLvDanType } from '../constants/UpLvDanType';
import type { GrowthSystem } from '../growth_window/GrowthSystem';

export const halo: GrowthSystem = {
  name: '光环',
  type: UpLvDanType.halo,
  elixirs: DANTYPE.Halo,
  skin: SkinType.Halo,
  day: 2,
  skillWindow: 'ghSkillPanel',
  skinPage: 'HaloSkinPanel',
  tags: { elixirs: TagType.RoleGhAttrDan, skins: TagType.RoleGuanghuanSkin, pills: TagType.HaloLvDan },
  rose: MessageDef.UPDATE_STEP_GH,
  power: () => GG.ghModel.getGhPower(),
  canStep: () => GG.ghModel.ghStepRed(),
  // The consent is stored on the model, and nothing in this object takes it back.
  buysUnasked: () => GG.ghModel.isNotTips,
  buyUnasked() {
    GG.ghModel.isNotTips = true;
  },

  step: (autoBuy) => GG.ghModel.upSteps(autoBuy),
  raiseSkill: (skill) => GG.ghModel.upSkillLevel(skill),
  wearPiece: (handle) => GG.ghModel.changeEquip(handle),
  useElixirs: (count) => GG.ghModel.UseHaloAttrDan(count),
  usePill: (pill) => GG.ghModel.SendUseUpDan(pill),
};
