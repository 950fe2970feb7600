import { nameRules } from './common';
import { folderRules } from './folders';
import { colors, drawSign, type Kind, type Pictures, square, unknownMark } from './kinds';

type Files = Record<string, { pictures: Pictures }>;

/**
 * Every file in `rules/` brings the pictures of its feature. Those in `known/` hold what no feature has drawn yet.
 */
const features = import.meta.glob('./rules/*.ts', { eager: true }) as Files;
const known = import.meta.glob('./known/*.ts', { eager: true }) as Files;
const files = { ...features, ...known };

export const nameOf = (url: string): string => url.replace(/^.*\//, '').replace(/\.[^.]*$/, '');

const listNames = (of: Files): [file: string, names: string[]][] =>
  Object.entries(of).map(([file, { pictures }]) => [nameOf(file), Object.keys(pictures)]);

/** What every feature draws, and all that is drawn by name. */
export const featureNames = listNames(features);
export const pictureNames = listNames(files);

const whole = new Map<string, Kind>();
const partly: [length: number, pattern: RegExp, kind: Kind][] = [];

for (const { pictures } of Object.values(files)) {
  for (const [name, kind] of Object.entries(pictures)) {
    if (!whole.has(name)) whole.set(name, kind);
    if (!/[*/]/.test(name)) continue;
    const letters = name.replace(/[^\w*]/g, '\\$&').replaceAll('*', '[^/]*');
    partly.push([name.length, new RegExp(`(^|/)${letters}$`), kind]);
  }
}
// The longest pattern wins.
partly.sort(([one], [other]) => other - one);

const plain = square(90, () => unknownMark + drawSign('scroll', colors.jade));

/** Whether some rule knows the name. */
export const isDrawn = (name: string): boolean => kindOf(name) !== plain;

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
