// `npm run roam [minutes] -- [--seed 7] [--gm "level 60"] [--from MailWin]`: a player who taps everything by itself.
// See test/roam/Roamer.ts.
import { spawn } from 'node:child_process';
import { join } from 'node:path';
import { buildPart, outFolder } from './build.mjs';
import { installPackages, root } from './install.mjs';

installPackages();
console.log('Building the player ...');
await buildPart('roam', true);
const program = join(outFolder('roam', true), 'main.js');
const player = spawn(process.execPath, ['--enable-source-maps', program, ...process.argv.slice(2)], {
  cwd: root,
  stdio: 'inherit',
});
player.on('exit', (code) => {
  process.exitCode = code ?? 1;
});
