import type { Feature } from '../../../game/feature';
import { experienceDungeon } from './experience';
import { hunt } from './hunt';
import { materialDungeons } from './materials';
import { personalBosses } from './personalBosses';

/** The dungeons that can be entered some times each day. */
export const dailyDungeons: readonly Feature[] = [materialDungeons, experienceDungeon, hunt, personalBosses];
