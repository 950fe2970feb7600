import type { FightParts } from '../contracts';
import { MapProtocolController } from './MapProtocolController';
import { PlainThingEffects, ResultsWithoutMotion, stillEffects } from './plainParts';

/**
 * What battles are made of where there is a choice. Each line gives way to the class that does it in full: hit motions,
 * flying effects, reports to the server, and the things that stand for effects, buffs, hurt and drops.
 */
export const standardParts: FightParts = {
  effects: (ctl) => new ResultsWithoutMotion(ctl),
  emitters: () => stillEffects,
  reports: (ctl) => new MapProtocolController(ctl),
  thingEffects: (ctl) => new PlainThingEffects(ctl),
};
