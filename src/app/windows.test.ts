/*
 * Finds windows that no list mentions, by comparing the window classes exported in the feature
 * folders with those that registerWindows makes known.
 */
import { expect, test } from 'vitest';
import { BaseEuiView } from '../ui/framework/BaseEuiView';
import { registeredWindows } from '../ui/framework/windowClasses';
import { registerWindows } from './windows';

const files = import.meta.glob(['../*/**/*.ts', '!../{app,engine,ui/framework}/**', '!../**/*.test.ts'], {
  eager: true,
}) as Record<string, Record<string, unknown>>;

/**
 * The base class itself does not count, as its own prototype is no instance of it.
 */
const isWindow = (exported: unknown): exported is typeof BaseEuiView =>
  typeof exported === 'function' && exported.prototype instanceof BaseEuiView;

/**
 * Follows the extends chain of the class upwards until the prototype is null.
 */
function ancestorsOf(cls: object): object[] {
  const base = Object.getPrototypeOf(cls) as object | null;
  return base ? [base, ...ancestorsOf(base)] : [];
}

test('every window is listed in the file windows.ts of its folder', () => {
  registerWindows();
  const windows = Object.values(files)
    .flatMap(Object.values<unknown>)
    .filter(isWindow);
  const bases = new Set(windows.flatMap(ancestorsOf));
  const listed = new Set<unknown>(registeredWindows().values());
  // A window that another one extends may be missing from the lists.
  const lost = windows.filter((window) => !listed.has(window) && !bases.has(window));
  expect(lost.map(({ name }) => name)).toEqual([]);
});
