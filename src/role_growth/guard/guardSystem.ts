/*
 * Describes the guards to the shared growth windows: names, windows, red dot tags and the message
 * for a new stage, along with functions that forward to GuardModel. Those functions look up
 * GG.GuardModel on each call, so this object can be created before the model is.
 */
import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { TagType } from '../../redpoint/constants/TagType';
import { SkinType } from '../../shared/growth/SkinType';
import { DANTYPE } from '../constants/DANTYPE';
import { UpLvDanType } from '../constants/UpLvDanType';
import type { GrowthSystem } from '../growth_window/GrowthSystem';

export const guard: GrowthSystem = {
  name: '守护',
  type: UpLvDanType.guard,
  elixirs: DANTYPE.Guard,
  skin: SkinType.Guard,
  day: 3,
  skillWindow: 'GuardSkillPanel',
  skinPage: 'GuardSkinPanel',
  tags: { elixirs: TagType.GuardAttrDan, skins: TagType.GuardSkin, pills: TagType.GuardUpLvDan },
  rose: MessageDef.GUARD_UPONELEVEL,
  power: () => GG.GuardModel.GetGuardPower(),
  canStep: () => GG.GuardModel.CheckUpLvRp(),
  buysUnasked: () => GG.GuardModel.isNotTips,
  // Sets the flag that buysUnasked reads; nothing here clears it again.
  buyUnasked() {
    GG.GuardModel.isNotTips = true;
  },

  step: (autoBuy) => GG.GuardModel.SendGuardUpLv(autoBuy),
  // Skills count from 1 here and slots from 0 in the model, so skill 2 becomes slot 1.
  raiseSkill: (skill) => GG.GuardModel.SendGuardUpSkill(skill - 1),
  wearPiece: (handle) => GG.GuardModel.SendWearGuardEquip(handle),
  useElixirs: (count) => GG.GuardModel.SendUseAttrDan(count),
  usePill: (pill) => GG.GuardModel.SendUseUpDan(pill),
};
