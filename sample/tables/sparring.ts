/*
 * Holds a single fixed setting, a frequency of 10.
 */
import type { Sample } from '../types';

export const TournamentBaseConfig: Sample<'TournamentBaseConfig'> = { frequency: 10 };
