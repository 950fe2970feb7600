import { defineConfig } from 'vitest/config';

export default defineConfig({
  root: 'host',
  publicDir: false,
  build: {
    outDir: '../dist/client',
    emptyOutDir: true,
    target: 'es2022',
    chunkSizeWarningLimit: 4000,
    // Windows and their pages are known by the names of their classes.
    rolldownOptions: { output: { keepNames: true } },
  },
  test: {
    root: '.',
    // The client has a thousand files: compiling them takes longer than most tests.
    experimental: { fsModuleCache: true },
    projects: [
      {
        test: {
          name: 'unit',
          include: ['src/**/*.test.ts', 'server/**/*.test.ts', 'sample/**/*.test.ts', 'host/**/*.test.ts'],
          // One worker runs many files in one context: with thousands of small files, set-up would cost more than
          // the tests.
          isolate: false,
        },
      },
      // Each of these runs the whole client, which exists once in a context.
      { test: { name: 'client', include: ['test/**/*.test.ts'], testTimeout: 30_000 } },
    ],
    // What the game writes to its console helps only where a test failed.
    silent: 'passed-only',
    // Comparing two long lists line by line takes minutes.
    diff: { truncateThreshold: 200 },
  },
});
