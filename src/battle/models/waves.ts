import { random } from '../../engine/base/random';
import type { MapData } from '../map/MapData';

/** A whole number, both ends included. */
export const between = (least: number, most: number): number => Math.floor(least + random() * (most - least + 1));

const pick = <T>(list: readonly T[]): T => list[Math.floor(random() * list.length)];

/** Who comes in a wave of that size: everyone on the list in its order, and anyone of it beyond that. */
export function chooseKinds<Kind>(list: readonly Kind[], count: number): Kind[] {
  if (!list.length) return [];
  const isLong = list.length > count;
  return Array.from({ length: count }, (_, index) => (isLong ? pick(list) : (list[index] ?? pick(list))));
}

/** Walks to and fro through the places of a map where monsters appear. */
export class SiteWalk {
  monsterIndex = 0;
  isAddIndex = true;

  reset(): void {
    this.monsterIndex = 0;
    this.isAddIndex = true;
  }

  /** The next place that has room and is no trap; nothing when there is none on the whole map. */
  next(map: MapData): readonly { x: number; y: number }[] | undefined {
    const { monsterSites, monsterTrapTags } = map;
    for (let tries = 2 * monsterSites.size + 2; tries > 0; tries--) {
      this.monsterIndex += this.isAddIndex ? 1 : -1;
      const points = monsterSites.get(this.monsterIndex);
      if (!points) this.isAddIndex = !this.isAddIndex;
      else if (points.length && !monsterTrapTags.get(this.monsterIndex)) return points;
    }
    return undefined;
  }
}
