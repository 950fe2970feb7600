/*
 * Describes the formation to the windows that growth systems share: its names, kinds, tags and
 * message as plain values, and its state and requests as functions. The functions look up
 * GG.NewZhenFaModel at the call, so this object can exist before the model does and follows a
 * model that is replaced.
 */
import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { TagType } from '../../redpoint/constants/TagType';
import { SkinType } from '../../shared/growth/SkinType';
import { DANTYPE } from '../constants/DANTYPE';
import { UpLvDanType } from '../constants/UpLvDanType';
import type { GrowthSystem } from '../growth_window/GrowthSystem';

export const formation: GrowthSystem = {
  name: '法宝',
  type: UpLvDanType.zhenFa,
  elixirs: DANTYPE.ZhenFa,
  skin: SkinType.ZhenFa,
  day: 5,
  skillWindow: 'NewZhenFaSkillPanel',
  skinPage: 'NewZhenFaSkinPanel',
  tags: { elixirs: TagType.ZhenFaAttrDan, skins: TagType.ZhenFaSkinAct, pills: TagType.ZhenFaUpLvDan },
  rose: MessageDef.NEWZHENFA_UPLEVEL,
  power: () => GG.NewZhenFaModel.GetRideSumPower(),
  canStep: () => GG.NewZhenFaModel.CheckAnyCanUpLv(),
  // The choice is kept in the model, not here, so it lasts when a window closes. buyUnasked can
  // just switch it on.
  buysUnasked: () => GG.NewZhenFaModel.isNotTips,
  buyUnasked() {
    GG.NewZhenFaModel.isNotTips = true;
  },

  step: (autoBuy) => GG.NewZhenFaModel.SendRideUpLevel(autoBuy),
  raiseSkill: (skill) => GG.NewZhenFaModel.SendRideUpSkill(skill),
  wearPiece: (handle) => GG.NewZhenFaModel.SendRideEquipWear(handle),
  useElixirs: (count) => GG.NewZhenFaModel.SendUseAttrDan(count),
  usePill: (pill) => GG.NewZhenFaModel.SendUseUpDan(pill),
};
