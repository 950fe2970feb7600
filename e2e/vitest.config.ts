import { defineConfig } from 'vitest/config';
import { bundledTests } from '../tools/bundledTests.ts';

/** The browser run. It plays the bundles in dist/client and dist/game, which `npm test` builds first. */
export default defineConfig({
  plugins: [bundledTests()],
  test: {
    root: '.',
    include: ['e2e/**/*.test.ts'],
    // Far above what any test needs: a busy machine draws slowly. Only what hangs reaches them.
    testTimeout: 300_000,
    hookTimeout: 300_000,
    expect: { poll: { timeout: 120_000 } },
    // Each file has a browser of its own.
    maxWorkers: 4,
    silent: 'passed-only',
    diff: { truncateThreshold: 200 },
  },
});
