import { GG } from '../../../core/registry/GG';
import { ActivityType74Data } from './ActivityType74Data';

/** The activity with three targets and a prize for all of them. */
export const heroTargets = { activity: 95, count: 3, prize: 4 } as const;

export function findHeroTargets(): ActivityType74Data | undefined {
  const data = GG.NewActivityModel.GetActivityDataById(heroTargets.activity);
  return data instanceof ActivityType74Data ? data : undefined;
}
