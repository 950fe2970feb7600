import { GG } from '../core/registry/GG';
import './tables';

/** What it takes to raise a skill from a level by one; nothing at the end of the table. */
export function skillCost(sex: number, level: number): { id: number; count: number } | undefined {
  const quality = GG.Config.playerBiographyConfig[sex]?.quality ?? 0;
  const levels = GG.Config.playerSkillsupdate?.[quality];
  return levels?.[level] && levels[level - 1]?.exp;
}
