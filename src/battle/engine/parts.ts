import type { FightParts } from '../contracts';
import { EffectHandler } from '../motion/EffectHandler';
import { EmitterHandler } from '../motion/EmitterHandler';
import { MapProtocolController } from '../reports/MapProtocolController';

/** What battles are made of where tests put in something else: hit motions, flying things, and reports. */
export const standardParts: FightParts = {
  effects: (ctl) => new EffectHandler(ctl),
  emitters: (ctl) => new EmitterHandler(ctl),
  reports: (ctl) => new MapProtocolController(ctl),
};
