import { defineConfig } from 'vitest/config';

export default defineConfig({
  root: 'host',
  publicDir: false,
  build: { outDir: '../dist/client', emptyOutDir: true, target: 'es2022', chunkSizeWarningLimit: 4000 },
  test: {
    root: '.',
    include: ['src/**/*.test.ts', 'server/**/*.test.ts', 'sample/**/*.test.ts', 'host/**/*.test.ts'],
    environment: 'node',
    // One worker runs many files in one context: with thousands of small files, set-up would cost more than the tests.
    isolate: false,
  },
});
