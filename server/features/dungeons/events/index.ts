import type { Feature } from '../../../game/feature';
import { demons } from './demons';
import { expeditions } from './expedition';
import { nightAttack } from './nightAttack';

/** Events that take place at certain times or begin anew each day. */
export const events: readonly Feature[] = [expeditions, nightAttack, demons];
