import type { Sample } from '../types';

type Battles = Sample<'InstanceConfig'>;

/** Every other file of this folder belongs to a feature and exports its `battles`, by instance. */
const files = import.meta.glob<Battles>(['./*.ts', '!./index.ts'], { eager: true, import: 'battles' });

export const dungeonBattles: Battles = Object.assign({}, ...Object.values(files));
