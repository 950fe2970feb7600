// Bundles the page with the client, and the stand-in server, when a source file is newer than the last bundle.
// As a program: `node tools/build.mjs [--dev]`.
import {
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  utimesSync,
  writeFileSync,
} from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { installPackages, root } from './install.mjs';

const common = ['src', 'package-lock.json', 'vite.config.ts', 'tsconfig.json', 'tools/build.mjs'];
const inputs = {
  client: [...common, 'host'],
  game: common,
  server: [...common, 'server', 'sample'],
  look: [...common, 'server', 'sample', 'tools/look', 'e2e'],
  writer: [...common, 'server', 'sample', 'tools/resources'],
  roam: [...common, 'server', 'sample', 'host', 'test', 'tools/look'],
};
/** What runs in Node.js, and where each begins. */
const programs = {
  server: 'server/main.ts',
  look: 'tools/look/main.ts',
  roam: 'test/roam/main.ts',
  writer: 'tools/resources/main.ts',
};

/** The latest change below a path. Folders count too: their time changes when a file is removed. */
function latestChange(path) {
  const stat = statSync(path, { throwIfNoEntry: false });
  if (!stat) return 0;
  if (!stat.isDirectory()) return stat.mtimeMs;
  return Math.max(stat.mtimeMs, ...readdirSync(path).map((name) => latestChange(join(path, name))));
}

/** Settings that the client takes along: with others it has to be built again. */
const builtIn = JSON.stringify(
  Object.entries(process.env)
    .filter(([name]) => name.startsWith('VITE_'))
    .sort(),
);

export const outFolder = (part, dev) => join(root, 'dist', dev ? `dev-${part}` : part);

function settings(part, dev, outDir) {
  const shared = { root, mode: dev ? 'development' : 'production', logLevel: 'error' };
  const build = { outDir, emptyOutDir: true, sourcemap: dev ? 'inline' : false, minify: !dev && part === 'client' };
  if (part === 'client') {
    const pages = dev ? ['host/index.html', 'host/controls/index.html'] : ['host/index.html'];
    const rolldownOptions = { input: pages.map((page) => join(root, page)) };
    const client = { root: join(root, 'host'), configFile: join(root, 'vite.config.ts') };
    return { ...shared, ...client, build: { ...build, sourcemap: dev || 'hidden', rolldownOptions } };
  }
  const output = { entryFileNames: '[name].js' };
  if (part === 'game') {
    const input = { game: join(root, 'src/app/main.ts') };
    const rolldownOptions = { input, preserveEntrySignatures: 'strict', output };
    return { ...shared, configFile: join(root, 'vite.config.ts'), build: { ...build, minify: true, rolldownOptions } };
  }
  return {
    ...shared,
    configFile: false,
    publicDir: false,
    build: { ...build, ssr: programs[part], target: 'node20', rolldownOptions: { output } },
  };
}

/** What tells where a line of the bundle comes from lies apart: players do not get it. */
function keepMaps(folder) {
  const maps = join(root, 'dist/maps');
  rmSync(maps, { recursive: true, force: true });
  mkdirSync(maps, { recursive: true });
  const files = readdirSync(join(folder, 'assets')).filter((name) => name.endsWith('.map'));
  for (const name of files) renameSync(join(folder, 'assets', name), join(maps, name));
}

/** Answers whether there was anything to do. */
export async function buildPart(part, dev = false) {
  const target = outFolder(part, dev);
  const started = Date.now();
  const stamp = join(target, '.built');
  const isSame = existsSync(stamp) && readFileSync(stamp, 'utf8') === builtIn;
  const built = isSame ? statSync(stamp).mtimeMs : 0;
  if (built > Math.max(...inputs[part].map((path) => latestChange(join(root, path))))) return false;
  // Vite takes its "development" from here, also when it builds.
  process.env.NODE_ENV = dev ? 'development' : 'production';
  const { build } = await import('vite');
  // Built beside the old bundle and put in its place at the end, so that nobody ever sees half of one.
  const fresh = `${target}.${process.pid}`;
  try {
    await build(settings(part, dev, fresh));
    if (part === 'client' && !dev) keepMaps(fresh);
    writeFileSync(join(fresh, '.built'), builtIn);
    utimesSync(join(fresh, '.built'), started / 1000, started / 1000);
    mkdirSync(join(root, 'dist'), { recursive: true });
    rmSync(target, { recursive: true, force: true });
    renameSync(fresh, target);
  } finally {
    rmSync(fresh, { recursive: true, force: true });
  }
  return true;
}

export async function buildAll(dev = false) {
  const started = performance.now();
  const done = [await buildPart('client', dev), await buildPart('server', dev)];
  if (done.includes(true)) console.log(`Built in ${((performance.now() - started) / 1000).toFixed(1)} s`);
  return done.includes(true);
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  installPackages();
  await buildAll(process.argv.includes('--dev'));
}
