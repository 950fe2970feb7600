import type { Sample } from '../types';

export const baguapaiSkillConfig: Sample<'baguapaiSkillConfig'> = { 1: { level: 1, skill: [41], icon: '41' } };

/** The boss whom new players first beat with a joint skill. */
export const GuideBaseConfig: Sample<'GuideBaseConfig'> = { hejiskillShow: 1 };
