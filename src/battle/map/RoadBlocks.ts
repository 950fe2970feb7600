import type { ThingInfo } from '../records/ThingInfo';
import type { MapData } from './MapData';

/** Which things block cells of a map, and where they did when they came. Each blocks and frees them once. */
export class RoadBlocks {
  private readonly _free = new Map<number, () => void>();

  add(thing: ThingInfo, map: MapData): void {
    if (!thing.isHinder || this._free.has(thing.handler)) return;
    const { initX, initY, hinderRect } = thing;
    map.updateRoads(initX, initY, hinderRect, true);
    this._free.set(thing.handler, () => map.updateRoads(initX, initY, hinderRect, false));
  }

  remove(handler: number): void {
    this._free.get(handler)?.();
    this._free.delete(handler);
  }

  /** The map itself has forgotten them. */
  clear(): void {
    this._free.clear();
  }
}
