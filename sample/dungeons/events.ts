import { bossOf, fieldOf } from '../campaign';
import { bossAs, idOfGeneral } from '../generals/list';
import type { Sample } from '../types';

/** The battles of activities that come and go. */

/** The generals for whom activities are held, and the star up to which their skills are told. */
export const assisted = {
  trial: { id: 1, name: '关羽', star: 12 },
  contest: { id: 2, name: '周瑜', star: 12 },
};

/** The activity in which better generals are recruited. */
export const luckyRecruiting = 802;

/** The stages of the trial, each with its boss and the power that he takes. */
export const trial = {
  instance: 7100,
  stages: [3000, 4500, 6500, 9000, 12_500, 17_000, 23_000, 31_000, 42_000].map((power, at) => {
    const land = 4 * at + 3;
    return { power, ground: fieldOf(land), leader: bossOf(land) };
  }),
};

export const contest = { instance: 7110, seconds: 120 };

/** He cannot be beaten: his damage is what counts. */
export const eventBoss = {
  instance: 7120,
  monster: bossAs(idOfGeneral('吕布')),
  ground: fieldOf(8),
  seconds: 60,
  power: 20_000,
  endurance: 12,
};

export const bossStages = {
  instance: 7130,
  stages: [5000, 9000, 15_000, 24_000, 38_000].map((power, at) => {
    const land = 5 * at + 2;
    return { power, ground: fieldOf(land), leader: bossOf(land) };
  }),
};

export const battles: Sample<'InstanceConfig'> = {
  [trial.instance]: { name: '关卡试炼' },
  [contest.instance]: { name: '演武争锋' },
  [eventBoss.instance]: { name: '讨伐吕布' },
  [bossStages.instance]: { name: '过关斩将' },
};
