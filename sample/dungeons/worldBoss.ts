/*
 * Sets up the world boss's fight and the one over his boxes; `collect` throws if another file of
 * the folder takes either of their instances.
 */
import { fieldOf } from '../campaign';
import { bossAs, idOfGeneral } from '../generals/list';
import type { Sample } from '../types';

export const worldBoss = {
  function: 1019,
  level: 28,
  map: 30003,
  instance: 5750,
  monster: bossAs(idOfGeneral('吕布')),
  ground: fieldOf(6),
  seconds: 45,
};
/** The fights over his boxes. */
export const boxFight = { instance: 5751, ground: fieldOf(3) };

export const battles: Sample<'InstanceConfig'> = {
  [worldBoss.instance]: { name: '世界首领' },
  [boxFight.instance]: { name: '抢夺宝箱' },
};
