import { existsSync, readFileSync } from 'node:fs';
import { SourceMap } from 'node:module';
import { join } from 'node:path';

/** Of the players' page and of the developers'. */
const folders = ['maps', 'dev-client/assets'];
const maps = new Map<string, SourceMap | undefined>();

function findMap(file: string): SourceMap | undefined {
  if (!maps.has(file)) {
    const paths = folders.map((folder) => join(process.cwd(), 'dist', folder, `${file}.map`));
    const path = paths.find((path) => existsSync(path));
    maps.set(file, path ? new SourceMap(JSON.parse(readFileSync(path, 'utf8'))) : undefined);
  }
  return maps.get(file);
}

function sourceOf(place: string, file: string, line: string, column: string): string {
  const found = findMap(file)?.findEntry(Number(line) - 1, Number(column) - 1);
  if (!found || !('originalSource' in found)) return place;
  return `${found.originalSource.replace(/^(\.\.\/)+/, '')}:${found.originalLine + 1}`;
}

/** An error of the page with the places in the source in place of those in the bundle, and without the test's own. */
export const withSources = (text: string): string =>
  text
    .replace(/\n +at [^\n]*<anonymous>[^\n]*/g, '')
    .replace(/https?:\/\/[^\s)]+\/([^\s/)]+\.js):(\d+):(\d+)/g, sourceOf);
