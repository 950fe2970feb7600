// `npm run build`: what a publisher puts on his own servers. dist/game/game.js is the client as a module, dist/resources
// holds the sample's resources.
import { spawnSync } from 'node:child_process';
import { join } from 'node:path';
import { buildPart, outFolder } from './build.mjs';
import { installPackages, root } from './install.mjs';

installPackages();
try {
  await buildPart('game');
  await buildPart('writer');
} catch (error) {
  console.error(String(error.message ?? error));
  process.exit(1);
}
const writer = join(outFolder('writer'), 'main.js');
const { status } = spawnSync(process.execPath, [writer, 'dist/resources'], { cwd: root, stdio: 'inherit' });
if (status) process.exit(status);
console.log('The client is dist/game/game.js, its resources lie in dist/resources.');
