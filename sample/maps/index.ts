import { drawMapFile } from './draw';
import { lands } from './lands';
import { drawPanorama } from './panorama';
import { fileOf, type MapPlan } from './plan';
import { planCamp, planCity } from './town';
import { planWild } from './wild';

/** By the name of their folder. They are planned when they are first needed. */
const makers: Record<string, () => MapPlan> = {
  ...Object.fromEntries(lands.map((theme) => [theme.name, () => planWild(theme)])),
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
  if (name === 'map20002') return drawPanorama(file);
  const plan = findPlan(name);
  return plan && drawMapFile(plan, file);
}
