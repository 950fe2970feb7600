// `npm start`: installs and builds what is missing, then serves the game. `npm run dev`: builds again and reloads
// the page on every change. Settings: PORT (8080), DATA_DIR (.data).
import { spawn } from 'node:child_process';
import { watch } from 'node:fs';
import { createServer } from 'node:net';
import { join } from 'node:path';
import { buildAll, outFolder } from './build.mjs';
import { installPackages, root } from './install.mjs';

const dev = process.argv.includes('--dev');

const isFree = (port) =>
  new Promise((resolve) => {
    const probe = createServer();
    probe.once('error', () => resolve(false));
    probe.listen(port, () => probe.close(() => resolve(true)));
  });

async function findPort() {
  let port = 8080;
  while (!(await isFree(port))) port++;
  if (port > 8080 && !process.env.DATA_DIR) {
    console.log('Port 8080 is in use. If another server of this game uses it, give this one its own DATA_DIR.');
  }
  return String(port);
}

/** A new bundle and a new server process after each burst of changes; a build that fails leaves the old ones. */
async function serveChanges() {
  const program = join(outFolder('server', true), 'main.js');
  let server;
  const restart = () => {
    const next = () => {
      server = spawn(process.execPath, ['--enable-source-maps', program], { cwd: root, stdio: 'inherit' });
    };
    if (!server || server.exitCode !== null) return next();
    server.once('exit', next);
    server.kill('SIGTERM');
  };
  let building = false;
  let changed = false;
  const rebuild = async () => {
    changed = true;
    if (building) return;
    building = true;
    while (changed) {
      changed = false;
      try {
        if (await buildAll(true)) restart();
      } catch (error) {
        console.error(String(error.message ?? error));
      }
    }
    building = false;
  };
  let timer;
  for (const folder of ['src', 'host', 'server', 'sample']) {
    watch(join(root, folder), { recursive: true }, () => {
      clearTimeout(timer);
      timer = setTimeout(rebuild, 100);
    });
  }
  restart();
  for (const signal of ['SIGINT', 'SIGTERM']) {
    process.once(signal, () => {
      server?.kill('SIGTERM');
      process.exit(0);
    });
  }
}

installPackages();
try {
  await buildAll(dev);
} catch (error) {
  console.error(String(error.message ?? error));
  process.exit(1);
}
process.env.PORT ||= await findPort();
if (dev) await serveChanges();
else await import(`file://${join(outFolder('server'), 'main.js')}`);
