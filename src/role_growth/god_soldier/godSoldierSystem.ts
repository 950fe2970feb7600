/*
 * Describes the god soldier to the shared growth windows. Fixed values name its windows, tags and
 * types, while each function fetches the model from GG when it is called and passes the question
 * or request on. The record keeps no state of its own, so the choice to buy without asking lives
 * in the model and outlasts a window.
 */
import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { TagType } from '../../redpoint/constants/TagType';
import { SkinType } from '../../shared/growth/SkinType';
import { DANTYPE } from '../constants/DANTYPE';
import { UpLvDanType } from '../constants/UpLvDanType';
import type { GrowthSystem } from '../growth_window/GrowthSystem';

export const godSoldier: GrowthSystem = {
  name: '神兵',
  type: UpLvDanType.roleGS,
  elixirs: DANTYPE.RoleGS,
  skin: SkinType.GodWeapon,
  day: 4,
  skillWindow: 'SpiritUpSkillPanel',
  skinPage: 'GodWeaponSkinPanel',
  tags: { elixirs: TagType.RoleGSAttrDan, skins: TagType.RoleGSSkin, pills: TagType.RoleGSUpLvDan },
  rose: MessageDef.ROLEGS_UPONESTAGE,
  // Power counts as 0 as long as the model has no info yet.
  power: () => GG.RoleGodSoldierModel.m_RoleGSInfo?.GetPower() ?? 0,
  canStep: () => GG.RoleGodSoldierModel.DoStage(),
  buysUnasked: () => GG.RoleGodSoldierModel.upStageUserYB,
  buyUnasked() {
    GG.RoleGodSoldierModel.upStageUserYB = true;
  },

  step: (autoBuy) => GG.RoleGodSoldierModel._SendUpStage(autoBuy),
  raiseSkill: (skill) => GG.RoleGodSoldierModel._SendUpSkill(skill),
  wearPiece: (handle) => GG.RoleGodSoldierModel._SendWearEquip(handle),
  useElixirs: (count) => GG.RoleGodSoldierModel._SendUserDan(count),
  usePill: (pill) => GG.RoleGodSoldierModel.SendUseUpDan(pill),
};
