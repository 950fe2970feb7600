import type { Sample } from '../types';

type Battles = Sample<'InstanceConfig'>;

/** Every other file of this folder belongs to a feature and exports its `battles`, by instance. */
const files = import.meta.glob<Battles>(['./*.ts', '!./index.ts'], { eager: true, import: 'battles' });

function collect(): Battles {
  const all: Battles = {};
  for (const [file, battles] of Object.entries(files)) {
    const taken = Object.keys(battles).find((instance) => instance in all);
    if (taken) throw new Error(`${file} takes the instance ${taken}, which another battle has`);
    Object.assign(all, battles);
  }
  return all;
}

export const dungeonBattles = collect();
