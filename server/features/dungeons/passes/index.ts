import type { Feature } from '../../../game/feature';
import { redCliff } from './redCliff';
import { sishui } from './sishui';

/** Ways through the ranks of the enemy, on which wounds stay. */
export const passes: readonly Feature[] = [redCliff, sishui];
