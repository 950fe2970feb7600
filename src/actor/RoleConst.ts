import { compactField } from '../config/compact';
import { MathUtils } from '../core/helpers/MathUtils';
import { GG } from '../core/registry/GG';
import { roleBlow } from './roleBlow';
import './tables';

/** The numbers in the description of a role's skill. */
export class RoleConst {
  /**
   * The share of the attack in percent and the damage on top. `index` is the skill's place among the role's skills, or
   * -1 where their multipliers do not count. Nothing for a skill without numbers.
   */
  static GetRoleSkillArgs(
    sex: number,
    skillId: number,
    level: number,
    growhurt: number,
    index: number,
  ): [percent: number, damage: number] | undefined {
    const { SkillsExeConfig, SkillsExeConfig_keys, playerBiographyConfig, playerSkillsupdate } = GG.Config;
    const args = compactField(SkillsExeConfig, SkillsExeConfig_keys, skillId, 'args');
    const row = playerBiographyConfig[sex];
    if (!args?.a || !row) return undefined;
    const growth = growhurt * (playerSkillsupdate[row.quality]?.[level - 1]?.damage ?? 0);
    const { a, b } = roleBlow(args, row, index, growth);
    return [MathUtils.Floor(100 * a), MathUtils.Floor(b)];
  }
}
