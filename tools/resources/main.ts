// Part of `npm run build`: writes the sample's resources into the folder that it is given.
import { mkdirSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { plainFiles } from './plainFiles';

const [, , folder = ''] = process.argv;
rmSync(folder, { recursive: true, force: true });
for (const [path, make] of plainFiles()) {
  const file = join(folder, path);
  mkdirSync(dirname(file), { recursive: true });
  writeFileSync(file, make());
}
