import { ResDataPath } from '../assets/ResDataPath';
import { GG } from '../core/registry/GG';
import type { Sproto } from '../net/schema';
import './tables';

type Right = 'examine' | 'expel' | 'notice';

/** A right is granted unless the table has a 0 for it. */
const hasRight = (right: Right, office: number): boolean => GG.Config.GuildConfig?.[right]?.[office] !== 0;

/** The offices of a guild, their rights, and what its level brings. */
export const GangConst = {
  MEMBER_OFFICE: 0,
  DEPUTY_OFFICE: 1,
  MASTER_OFFICE: 2,
  OFFICE_TO_TEXT: ['成员', '副盟主', '盟主'] as readonly string[],

  GetMaxMemberCount: (level: number): number => GG.Config.GuildLevelConfig?.[level]?.people ?? 0,

  /** The funds that the next level needs; 0 for the highest level. */
  GetMaxCapital: (level: number): number => GG.Config.GuildLevelConfig?.[level]?.upExp ?? 0,

  /** May accept new members. */
  GetAuditingRight: (office: number): boolean => hasRight('examine', office),

  GetKickOutRight: (office: number): boolean => hasRight('expel', office),

  GetModifyNoticeRight: (office: number): boolean => hasRight('notice', office),

  sortSkill: ({ posId: one = 0 }: Sproto['guild_skill'], { posId: other = 0 }: Sproto['guild_skill']): number =>
    one - other,

  /** The path of a skill's picture. */
  GetSkillIcon(posId: number, level = 1): string | undefined {
    const icon = GG.Config.GuildCommonSkillConfig?.[level]?.[posId]?.icon;
    return icon === undefined ? undefined : ResDataPath.GetSkillImgPath(icon);
  },

  /** The activity that a level needs; -1 beyond the last. */
  GetProtectorUpgradeExp: (level: number): number => GG.Config.GuildActiveConfig?.[level]?.exp ?? -1,
};
