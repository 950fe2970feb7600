// Installs the packages that package-lock.json names when they are missing or of another version.
import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = join(dirname(fileURLToPath(import.meta.url)), '..');

const readPackages = (path) => JSON.parse(readFileSync(join(root, path), 'utf8')).packages;

function isInstalled() {
  // npm keeps a list of what it really installed beside the packages.
  if (!existsSync(join(root, 'node_modules/.package-lock.json'))) return false;
  const installed = readPackages('node_modules/.package-lock.json');
  // The entry with the empty path is the project itself, and optional packages may rightly be
  // absent on this platform. Looking for package.json also notices a folder deleted after npm
  // wrote its list.
  return Object.entries(readPackages('package-lock.json')).every(
    ([path, wanted]) =>
      path === '' ||
      wanted.optional ||
      (installed[path]?.version === wanted.version && existsSync(join(root, path, 'package.json'))),
  );
}

/**
 * Ends the process on failure, so callers may load packages once it returns; buildPart imports
 * Vite only then.
 */
export function installPackages() {
  const [major, minor] = process.versions.node.split('.').map(Number);
  // 20.18 is refused, while 20.19 and 22.0 pass.
  if (major < 20 || (major === 20 && minor < 19)) {
    console.error(`Node.js 20.19 or later is needed, this is ${process.versions.node}.`);
    process.exit(1);
  }
  if (isInstalled()) return;
  console.log('Installing packages ...');
  // Under an npm script, npm's own file runs with this same Node.js; its path then becomes the
  // first argument.
  const npm = process.env.npm_execpath ? [process.execPath, process.env.npm_execpath] : ['npm'];
  const args = [...npm.slice(1), 'ci', '--no-audit', '--no-fund', '--loglevel=error'];
  const run = spawnSync(npm[0], args, { cwd: root, stdio: 'inherit' });
  // The status is null when npm could not start or a signal ended it, which counts as failure too.
  if (run.status === 0) return;
  console.error('The packages could not be installed: see the messages above.');
  process.exit(1);
}
