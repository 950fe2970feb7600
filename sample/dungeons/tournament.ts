import type { Sample } from '../types';

/** The knockout tournament of the arena's best players. */
export const tournament = { function: 43, level: 71, instance: 1801 };

export const battles: Sample<'InstanceConfig'> = {
  [tournament.instance]: { name: '巅峰联赛', desc: '群雄逐鹿，一战封神。', jbutton: 0 },
};
