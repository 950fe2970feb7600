import type { ThingInfo } from '../records/ThingInfo';
import type { MapData } from './MapData';

/** Remembers which things block which cells, so that each blocks and frees them exactly once. */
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

  /** For a map that has already reset its cells. */
  clear(): void {
    this._free.clear();
  }
}
