import type { FightParts } from '../contracts';
import { EffectHandler } from '../things/motion/EffectHandler';
import { EmitterHandler } from '../things/motion/EmitterHandler';
import { ThingEffects } from '../things/ThingEffects';
import { MapProtocolController } from './MapProtocolController';

/** What battles are made of where tests put in something else: hit motions, flying things, reports, and effects. */
export const standardParts: FightParts = {
  effects: (ctl) => new EffectHandler(ctl),
  emitters: (ctl) => new EmitterHandler(ctl),
  reports: (ctl) => new MapProtocolController(ctl),
  thingEffects: (ctl) => new ThingEffects(ctl),
};
