import { fieldOf } from '../campaign';
import type { Sample } from '../types';

/** Convoys with grain, which others attack on their way. */
export const escort = {
  function: 59,
  level: 24,
  instance: 5850,
  ground: fieldOf(9),
  /** Seconds that they need. */
  journey: 300,
};

export const battles: Sample<'InstanceConfig'> = { [escort.instance]: { name: '拦截粮队' } };
