import type { Feature } from '../../../game/feature';
import { demons } from './demons';
import { expeditions } from './expedition';
import { nightAttack } from './nightAttack';

/** Battles of a time of their own. */
export const events: readonly Feature[] = [expeditions, nightAttack, demons];
