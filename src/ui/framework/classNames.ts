// biome-ignore lint/suspicious/noExplicitAny: classes with any constructor
export type AnyClass<T = object> = abstract new (...args: any[]) => T;

/**
 * The name by which windows and pages are known: in go-to tables, in the window registry and in the log. The build
 * keeps class names out of the minifier's way, so a class is called in the shipped client what it is called here.
 */
export function classNameOf(target: AnyClass | object | string | null | undefined): string {
  if (typeof target === 'string') return target;
  if (!target) return '';
  return typeof target === 'function' ? target.name : target.constructor.name;
}
