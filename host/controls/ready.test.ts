/*
 * Holds the guides to the source tree: paths in backticks must exist, an export that ready.md
 * names must be declared in the folder behind it, and the parts that the examples import must be
 * named in ready.md. Each test gathers the offenders and compares them with an empty list, so that
 * a failure prints them. Paths are relative, so the working directory must be the repository's
 * root.
 */
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';

const guides = [
  'ARCHITECTURE.md',
  'host/controls/ready.md',
  'src/activity/README.md',
  'sample/pictures/README.md',
  'bench/README.md',
];

test.each(guides)('the files and folders that %s names exist', (guide) => {
  // Only a span with a slash counts as a path, and none that begins with test-results or dist.
  const paths = [...readFileSync(guide, 'utf8').matchAll(/`(?!test-results|dist)([\w-]+\/[\w./-]*)`/g)].map(
    ([, path]) => path!,
  );
  // The last root is the guide's own folder: host/controls/ready.md gives host/controls/, and
  // ARCHITECTURE.md an empty text.
  const roots = ['', 'src/', guide.replace(/[^/]*$/, '')];
  const missing = paths.filter((path) =>
    roots.every((root) => ['', '.ts'].every((end) => !existsSync(root + path + end))),
  );
  expect(missing).toEqual([]);
});

const textsIn = (folder: string): string =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('.ts'))
    .map((file) => readFileSync(`${folder}${file}`, 'utf8'))
    .join('');

test('what is ready lies in the folder that is named behind it', () => {
  const named = readFileSync('host/controls/ready.md', 'utf8').matchAll(/`([^`]+)` \(`([\w/]+\/)`/g);
  const lost = [...named].filter(([, code, folder]) => {
    // One declared word of the span is enough, since the words become alternatives of one pattern.
    const names = code!.match(/\w+/g)!.join('|');
    const root = existsSync(folder!) ? '' : 'src/';
    return !new RegExp(`^export (const|(abstract )?class|function) (${names})\\b`, 'm').test(textsIn(root + folder));
  });
  expect(lost.map(([entry]) => entry)).toEqual([]);
});

test('ready.md names whatever the gallery has a picture of', () => {
  const ready = readFileSync('host/controls/ready.md', 'utf8');
  const examples = readFileSync('host/controls/examples.ts', 'utf8');
  const imports = [...examples.matchAll(/^import \{(.+)\} from '..\/..\/src\/(?!core|engine)/gm)];
  const parts = imports.flatMap(([, names]) => names!.match(/\b[a-z]\w+/g) ?? []);
  expect(parts.filter((part) => !ready.includes(`\`${part}`))).toEqual([]);
});
