/*
 * Holds a single skill row, keyed by its own level.
 */
import type { Sample } from '../types';

export const baguapaiSkillConfig: Sample<'baguapaiSkillConfig'> = { 1: { level: 1, skill: [41], icon: '41' } };
