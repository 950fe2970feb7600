import { expect, test } from 'vitest';
import { BaseEuiView } from '../ui/framework/BaseEuiView';
import { hasWindow } from '../ui/framework/windowClasses';
import { unlistedWindowNames, windowNames } from '../ui/framework/windowNames';
import { registerWindows } from './windows';

type Exports = Record<string, { prototype?: unknown } | undefined>;

const files = import.meta.glob<Exports>(['../*/**/*.ts', '!../**/*.test.ts']);

test('every window can be opened, wherever its file lies', async () => {
  registerWindows();
  const lost: string[] = [];
  for (const name of [...windowNames, ...unlistedWindowNames].filter((name) => !hasWindow(name))) {
    const file = Object.keys(files).find((file) => file.endsWith(`/${name}.ts`));
    if (file && (await files[file]!())[name]?.prototype instanceof BaseEuiView) lost.push(file);
  }
  expect(lost).toEqual([]);
});
