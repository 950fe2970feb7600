import type { Sample } from '../types';

/** Generals who use a skill together. */
export const PetCombinationConfig: Sample<'PetCombinationConfig'> = {
  1: { id: 1, Combination: [11, 12], skill: [21], icon: 'ui_heji_mz1', character: 1 },
  2: { id: 2, Combination: [13, 11], skill: [22], icon: 'ui_heji_mz2', character: 4 },
};
export const PetCombinationUpgradeConfig: Sample<'PetCombinationUpgradeConfig'> = {};

export const petbaseConfig: Sample<'petbaseConfig'> = {
  zhenrongShow: 1,
  hejiSkill: 21,
  hejiWujiang: 11,
  mjopen: 0,
  campIcon1: 'ui_wjlb_gj_shuguo',
  campIcon2: 'ui_wjlb_gj_wuguo',
  campIcon3: 'ui_wjlb_gj_weiguo',
  campIcon4: 'ui_wjlb_gj_qun',
  campIcon5: 'ui_wjlb_gj_shenguo',
};

export const baguapaiSkillConfig: Sample<'baguapaiSkillConfig'> = { 1: { level: 1, skill: [41], icon: '41' } };

/** The boss whom new players first beat with a joint skill. */
export const GuideBaseConfig: Sample<'GuideBaseConfig'> = { hejiskillShow: 1 };
