import { colors, tone } from '../pictures/ink';
import { drawMapFile, drawView } from './draw';
import { CELL, fileOf, type MapPlan } from './plan';
import { planCamp, planCity } from './town';
import { planWild, type WildTheme } from './wild';

const { amber, rose } = colors;

const spring: WildTheme = {
  name: 'taoyuan',
  meadow: '#93a865',
  earth: '#c9ae7c',
  sky: '#9cb7bd',
  leaves: ['#4f7d55', tone(rose, 0.25), '#5f8a52', tone(rose, 0.1), '#6f9458'],
  trees: 'leafy',
  extras: 'village',
};
const summer: WildTheme = {
  name: 'zhulin',
  meadow: '#88a070',
  earth: '#b9a885',
  sky: '#8fb0ab',
  leaves: ['#4d8062', '#5b8f63', '#6c9a5e'],
  trees: 'bamboo',
};
const autumn: WildTheme = {
  name: 'qiushan',
  meadow: '#b3a062',
  earth: '#cbab78',
  sky: '#c4a27f',
  leaves: ['#a9713a', amber, '#b98a3f', '#8c6b3a'],
  trees: 'leafy',
  extras: 'camp',
};
const battlefield: WildTheme = {
  name: 'zhanchang',
  meadow: '#a39a72',
  earth: '#bda27c',
  sky: '#a99aa0',
  leaves: ['#5f7358', '#6b7d5a', '#57694f'],
  trees: 'pines',
  extras: 'camp',
};

/** By the name of their folder. They are planned when they are first needed. */
const makers: Record<string, () => MapPlan> = {
  ...Object.fromEntries([spring, summer, autumn, battlefield].map((theme) => [theme.name, () => planWild(theme)])),
  zhucheng: () => planCity('zhucheng'),
  juntuan: () => planCamp('juntuan', '#93a468', ['#557f56', '#628b54', '#71965a']),
};

const plans = new Map<string, MapPlan>();

export const mapNames = Object.keys(makers);

export function findPlan(name: string): MapPlan | undefined {
  const make = Object.hasOwn(makers, name) ? makers[name] : undefined;
  if (make && !plans.has(name)) plans.set(name, make());
  return plans.get(name);
}

/** The description of a map, as it lies in the archive. */
export const describeMap = (name: string) => fileOf(findPlan(name)!);

/** A picture of a map; nothing for maps and files that do not exist. */
export function drawMap(name: string, file: string): string | undefined {
  const plan = findPlan(name);
  return plan && drawMapFile(plan, file);
}

/** The palace, the square before it and the houses around, `scale` times as far away as for those who walk there. */
export function drawCity(width: number, height: number, scale: number): string {
  const plan = findPlan('zhucheng')!;
  const left = (plan.columns * CELL - width * scale) / 2;
  return drawView(plan, { left, top: 130, right: left + width * scale, bottom: 130 + height * scale }, width, height);
}
