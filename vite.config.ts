import { defineConfig } from 'vitest/config';
import { bundledTests } from './tools/bundledTests.ts';

/** Far above what any test needs, since a busy machine takes ten times as long. Only what hangs reaches them. */
const patience = { testTimeout: 300_000, hookTimeout: 300_000, expect: { poll: { timeout: 60_000 } } };

/** Each of these constructs the whole client, which exists once in a context. */
const wholeClient = ['test/**/*.test.ts', 'src/app/**/*.test.ts'];

/** One for both projects, so that all sources are compiled once. */
const tests = bundledTests();

const setupFiles = ['tools/sameLuck.ts'];

export default defineConfig({
  root: 'host',
  publicDir: false,
  build: {
    outDir: '../dist/client',
    emptyOutDir: true,
    // For iOS 15, which lacks static blocks; an earlier target would slow every class down by defining its fields one
    // by one. What scripts may call there stands in tsconfig.json and src/lists.d.ts.
    target: 'safari16',
    chunkSizeWarningLimit: 4000,
  },
  test: {
    root: '.',
    projects: [
      {
        plugins: [tests],
        test: {
          name: 'unit',
          include: [
            'src/**/*.test.ts',
            'server/**/*.test.ts',
            'sample/**/*.test.ts',
            'host/**/*.test.ts',
            'tools/**/*.test.ts',
          ],
          exclude: wholeClient,
          setupFiles,
          // One worker runs many files in one context: with thousands of small files, set-up would cost more than
          // the tests. `startKernel()` clears what others left there.
          isolate: false,
          ...patience,
        },
      },
      { plugins: [tests], test: { name: 'journeys', include: wholeClient, setupFiles, ...patience } },
    ],
    // What the game writes to its console helps only where a test failed.
    silent: 'passed-only',
    // Comparing two long lists line by line takes minutes.
    diff: { truncateThreshold: 200 },
  },
});
