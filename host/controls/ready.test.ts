import { existsSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';

test.each(['ARCHITECTURE.md', 'host/controls/ready.md'])('the files and folders that %s names exist', (guide) => {
  const paths = [...readFileSync(guide, 'utf8').matchAll(/`(?!test-results)([\w-]+\/[\w./-]*)`/g)].map(
    ([, path]) => path!,
  );
  const missing = paths.filter((path) =>
    ['', 'src/'].every((root) => ['', '.ts'].every((end) => !existsSync(root + path + end))),
  );
  expect(missing).toEqual([]);
});
