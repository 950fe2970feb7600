import type { ResLoadData } from '../../assets/ResLoadData';
import { ResLoadManager } from '../../assets/ResLoadManager';
import type { Texture } from '../../engine/display/texture';

/** The pictures that were asked for on a map, and how many layers show the map. */
interface SharedPictures {
  users: number;
  readonly paths: Set<string>;
}

const maps = new Map<string, SharedPictures>();

/**
 * One visit of a view to a map. Visits to the same map share its pictures; when the last one ends, the pictures are
 * released, also those that arrive later.
 */
export class MapStay {
  private _isOver = false;
  private readonly _shared: SharedPictures;

  constructor(private readonly _map: string) {
    this._shared = maps.get(_map) ?? { users: 0, paths: new Set() };
    this._shared.users++;
    maps.set(_map, this._shared);
  }

  /**
   * Calls back when the picture is loaded, or with `onFail` when it failed, unless the visit has ended. Urgent pictures
   * are loaded before all others.
   */
  load(path: string, show: (texture: Texture) => void, isUrgent = false, onFail?: () => void): void {
    this._shared.paths.add(path);
    const take = ({ data }: ResLoadData<Texture>) => {
      const shared = maps.get(this._map);
      if (!this._isOver && data) show(data);
      else if (!this._isOver) onFail?.();
      // Another view shows the map by now: it takes the picture over.
      else if (shared) shared.paths.add(path);
      else ResLoadManager.instance.destoryRes(path);
    };
    ResLoadManager.instance.loadByPath(path, take, [], undefined, 'image', isUrgent);
  }

  end(): void {
    if (this._isOver) return;
    this._isOver = true;
    if (--this._shared.users) return;
    maps.delete(this._map);
    for (const path of this._shared.paths) {
      if (ResLoadManager.instance.hasRes(path)) ResLoadManager.instance.destoryRes(path);
    }
  }
}

/** For tests: how many layers show the map. */
export function countUsers(map: string): number {
  return maps.get(map)?.users ?? 0;
}
