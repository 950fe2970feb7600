import { ResDataPath } from '../../assets/ResDataPath';
import { rowsOf } from '../../config/tables';
import { GG } from '../../core/registry/GG';
import { stoneLimit } from './soulRules';
import type { GeneralSoulRow, SoulTalentLevelRow, SoulTalentRow } from './tables';

/** What the tables say of souls, whether activated or not. */
export const GeneralSoulConst = {
  /** Stars: an empty one, then three tiers. */
  mImgSource: ['xcsf_rwxq_g_xingxing', 'xcsf_rwxq_xingxing01', 'xcsf_rwxq_xingxing02', 'xcsf_rwxq_xingxing03'],

  GetGeneralSoulListConfig: (id: number): GeneralSoulRow | undefined => GG.Config.jianghunListConfig?.[id],

  GetGeneralSoulIcon(id: number): string {
    const { icon } = GeneralSoulConst.GetGeneralSoulListConfig(id) ?? {};
    return icon ? ResDataPath.GetGeneralSoulIconImgPath(icon) : '';
  },

  GetTalentConfig: (id: number): SoulTalentRow | undefined => GG.Config.jianghunTalentConfig?.[id],

  /** What a talent gives and costs at each level, from 0 on. */
  GetTalentEffectConfigs: (id: number): readonly SoulTalentLevelRow[] =>
    rowsOf(GG.Config.jianghunTalenteffectConfig?.[id]),

  GetTalentEffectConfig: (id: number, level: number): SoulTalentLevelRow | undefined =>
    GG.Config.jianghunTalenteffectConfig?.[id]?.[level],

  /** How far stones can rise at a star. */
  GetStoneCurMaxLevel: (star: number): number => stoneLimit(GG.Config, star),

  GetStoneIconBySoulQuality: (quality: number): string => GG.Config.jianghunBaseConfig?.fushiPic?.[quality] ?? '',
};
