import { nameRules } from './common';
import { folderRules } from './folders';
import { pictures as known } from './functions';
import { colors, drawSign, type Kind, type Pictures, square, unknownMark } from './kinds';

/** Every file in `rules/` brings the pictures of its feature. */
const files = import.meta.glob('./rules/*.ts', { eager: true }) as Record<string, { pictures: Pictures }>;

export const nameOf = (url: string): string => url.replace(/^.*\//, '').replace(/\.[^.]*$/, '');

/** What every feature draws, to look at. */
export const pictureNames: readonly (readonly [feature: string, names: string[]])[] = Object.entries({
  ...files,
  functions: { pictures: known },
}).map(([file, { pictures }]) => [nameOf(file), Object.keys(pictures)]);

const whole = new Map<string, Kind>(Object.entries(known));
const partly: [length: number, pattern: RegExp, kind: Kind][] = [];

for (const { pictures } of Object.values(files)) {
  for (const [name, kind] of Object.entries(pictures)) {
    whole.set(name, kind);
    if (!/[*/]/.test(name)) continue;
    const letters = name.replace(/[^\w*]/g, '\\$&').replaceAll('*', '[^/]*');
    partly.push([name.length, new RegExp(`(^|/)${letters}$`), kind]);
  }
}
// What is said most closely holds.
partly.sort(([one], [other]) => other - one);

const plain = square(90, () => unknownMark + drawSign('scroll', colors.jade));

/** How the picture of an address, or of a bare name, is drawn. */
export function kindOf(url: string): Kind {
  const name = nameOf(url);
  const path = url.replace(/\.[^./]*$/, '');
  return (
    whole.get(name) ??
    partly.find(([, pattern]) => pattern.test(path))?.[2] ??
    folderRules.find(([pattern]) => pattern.test(url))?.[1] ??
    nameRules.find(([pattern]) => pattern.test(name))?.[1] ??
    plain
  );
}
