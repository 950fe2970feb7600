import { defineConfig } from 'vitest/config';

/** The browser run. It plays the bundle in dist/client: `npm test` builds it first, or `node tools/build.mjs`. */
export default defineConfig({
  test: {
    root: '.',
    include: ['e2e/**/*.test.ts'],
    testTimeout: 60_000,
    hookTimeout: 60_000,
    // A busy machine draws slowly; the usual second is over before the game has answered.
    expect: { poll: { timeout: 30_000 } },
    // Each file has a browser of its own.
    maxWorkers: 4,
    silent: 'passed-only',
    diff: { truncateThreshold: 200 },
  },
});
