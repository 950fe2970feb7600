import { existsSync, readdirSync, rmSync } from 'node:fs';
import { join, relative } from 'node:path';
import { build, type Plugin } from 'vite';
import type { Vitest } from 'vitest/node';

const root = join(import.meta.dirname, '..');
const cache = join(root, 'node_modules/.cache/tests');

const isTest = (id: string) => id.endsWith('.test.ts');
/** Makes copies of the sources, so it cannot be one of them. */
const makesCopies = (id: string) => id.endsWith('/test/clients.ts');
const nameOf = (test: string) => relative(root, test).slice(0, -3).replaceAll('/', '-');

/** Node.js keeps modules for ever: whoever asks for new ones gets another copy of the sources. */
const withCopies = (code: string) =>
  `globalThis.copyOfSources ??= 0; ${code}`
    .replaceAll('vi.resetModules()', 'vi.resetModules(globalThis.copyOfSources++)')
    .replace(/\bimport\(("\.\/\w+\.mjs)"\)/g, 'import($1?" + globalThis.copyOfSources)');

const copies: Plugin = {
  name: 'copies-of-sources',
  generateBundle(_, chunks) {
    const all = Object.values(chunks).filter((chunk) => chunk.type === 'chunk');
    const makers = all.filter(({ code }) => code.includes('vi.resetModules()')).map(({ fileName }) => fileName);
    // A test looks into the copy that its helper has made.
    const usesCopies = all.filter(({ fileName, imports }) =>
      [fileName, ...imports].some((one) => makers.includes(one)),
    );
    for (const chunk of usesCopies) chunk.code = withCopies(chunk.code);
  },
};

/** All tests of a run, and one file with the sources that they need. A module still begins when it is imported. */
async function bundle(tests: readonly string[], outDir: string): Promise<void> {
  await build({
    root,
    configFile: false,
    publicDir: false,
    logLevel: 'warn',
    mode: 'test',
    plugins: [copies],
    build: {
      ssr: true,
      outDir,
      target: 'node20',
      sourcemap: true,
      minify: false,
      rolldownOptions: {
        input: Object.fromEntries(tests.map((test) => [nameOf(test), test])),
        external: /^vitest/,
        // They speak of what a page would load, and of how busy the machine is. Here all sources are one file.
        checks: { ineffectiveChunkOptimization: false, ineffectiveDynamicImport: false, bundlerTimings: false },
        output: {
          entryFileNames: '[name].mjs',
          chunkFileNames: '[name].mjs',
          strictExecutionOrder: true,
          codeSplitting: { groups: [{ name: 'sources', test: (id) => !isTest(id) && !makesCopies(id) }] },
        },
      },
    },
  });
}

function isRunning(pid: number): boolean {
  try {
    return process.kill(pid, 0);
  } catch {
    return false;
  }
}

/** Where a worker still writes, it stays until the next run. */
function removeBundle(pid: string): void {
  try {
    rmSync(join(cache, pid), { recursive: true, force: true });
  } catch {}
}

function removeOldBundles(): void {
  if (existsSync(cache))
    readdirSync(cache)
      .filter((pid) => !isRunning(Number(pid)))
      .forEach(removeBundle);
}

/**
 * Compiles the tests of a run and all that they import at once, in a second or two, and lets Node.js itself load them.
 * One by one, the thousands of files that the client consists of take longer than what is tested. While Vitest watches
 * for changes, it does so nevertheless.
 */
export function bundledTests(): Plugin {
  let vitest: Vitest;
  let bundled: Promise<boolean> | undefined;
  const outDir = join(cache, String(process.pid));
  return {
    name: 'bundled-tests',
    configureVitest(context) {
      vitest = context.vitest;
      const { config } = context.project;
      if (!vitest.config.watch) config.env = { ...config.env, SHARED_FILES: join(outDir, 'files') };
    },
    async load(id) {
      const tests = vitest.state.getPaths();
      if (vitest.config.watch || !tests.includes(id)) return undefined;
      if (!bundled) {
        removeOldBundles();
        process.once('exit', () => removeBundle(String(process.pid)));
      }
      // Where something cannot be compiled, only the tests that need it shall fail.
      bundled ??= bundle(tests, outDir).then(
        () => true,
        () => false,
      );
      if (!(await bundled)) return undefined;
      return `import ${JSON.stringify(join(outDir, `${nameOf(id)}.mjs`))};`;
    },
  };
}
