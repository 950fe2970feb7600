import { readdirSync } from 'node:fs';
import { basename, join } from 'node:path';
import { expect, test } from 'vitest';
import { BaseEuiView } from '../ui/framework/BaseEuiView';
import { hasWindow } from '../ui/framework/windowClasses';
import { unlistedWindowNames, windowNames } from '../ui/framework/windowNames';
import { registerWindows } from './windows';

const nameOf = (file: string) => basename(file, '.ts');

async function isWindow(file: string): Promise<boolean> {
  const path = join(import.meta.dirname, '..', file);
  const { [nameOf(file)]: cls } = await import(path);
  return cls?.prototype instanceof BaseEuiView;
}

test('every window can be opened, wherever its file lies', async () => {
  registerWindows();
  const names = new Set<string>([...windowNames, ...unlistedWindowNames]);
  const files = readdirSync('src', { recursive: true, encoding: 'utf8' });
  const unknown = files.filter((file) => names.has(nameOf(file)) && !hasWindow(nameOf(file)));
  const lost: string[] = [];
  for (const file of unknown) if (await isWindow(file)) lost.push(file);
  expect(lost).toEqual([]);
});
