// Finds the browser for the browser run: the setting CHROMIUM, then PATH, then Debian's package.
import { execFileSync, spawnSync } from 'node:child_process';
import { accessSync, constants, existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome', 'microsoft-edge'];

function isProgram(path) {
  try {
    accessSync(path, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}

function findInPath() {
  const folders = (process.env.PATH ?? '').split(delimiter);
  const extensions = process.platform === 'win32' ? ['.exe'] : [''];
  for (const name of names) {
    for (const folder of folders) {
      for (const extension of extensions) {
        const path = join(folder, name + extension);
        if (isProgram(path)) return path;
      }
    }
  }
  return undefined;
}

const mayInstall = () =>
  process.getuid?.() === 0 && existsSync('/etc/debian_version') && spawnSync('apt-get', ['--version']).status === 0;

function installFromDebian() {
  console.log('Installing Chromium ...');
  const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
  const options = { env, stdio: ['ignore', 'ignore', 'inherit'] };
  try {
    execFileSync('apt-get', ['update', '-qq'], options);
    // The game's texts are Chinese: without such a font the pictures of a run would show empty boxes.
    execFileSync(
      'apt-get',
      ['install', '-y', '-qq', '--no-install-recommends', 'chromium', 'fonts-wqy-microhei'],
      options,
    );
  } catch {
    console.error('apt-get could not install it.');
  }
}

/** The path of a browser, or nothing after saying what to do. */
export function findBrowser() {
  const setting = process.env.CHROMIUM;
  if (setting) {
    if (isProgram(setting)) return setting;
    console.error(`CHROMIUM names no program: ${setting}`);
    return undefined;
  }
  const found = findInPath();
  if (found) return found;
  if (mayInstall()) installFromDebian();
  const installed = findInPath();
  if (!installed) console.error('No browser: install Chromium, or set CHROMIUM to the full path of one.');
  return installed;
}
