import type { Feature } from '../../game/feature';
import { crossBosses } from './crossBosses';
import { fieldBosses } from './fieldBosses';
import { publicBosses } from './publicBosses';
import { vipBosses } from './vipBosses';

/** Bosses that are fought again and again, alone or by everybody. */
export const bosses: readonly Feature[] = [fieldBosses, publicBosses, crossBosses, vipBosses];
