import type { MapData } from '../../battle/map/MapData';
import { Container } from '../../engine/display/Container';
import { Tween } from '../../engine/time/tween';
import { MapStay } from './MapStay';
import { SiteGroup } from './SiteGroup';

/** What of a map stands before the things on it. */
export class MapCloseshotView extends Container {
  private readonly _closeshots = new SiteGroup(true);
  private _map: MapData | undefined;
  private _stay: MapStay | undefined;

  constructor() {
    super();
    this.touchEnabled = this.touchChildren = false;
    this.addChild(this._closeshots);
  }

  updateMap(map: MapData): void {
    if (map.name === this._map?.name) return;
    this.clean();
    this._map = map;
    this._stay = new MapStay(map.name);
    this._closeshots.show(map.name, map.closeShotSites ?? [], this._stay);
  }

  setCloseshotVisible(isVisible: boolean): void {
    Tween.removeTweens(this);
    this._closeshots.visible = isVisible;
  }

  hideFor(milliseconds: number): void {
    this.setCloseshotVisible(false);
    Tween.get(this).wait(milliseconds).call(this.setCloseshotVisible, this, true);
  }

  clean(): void {
    this._map = undefined;
    this._closeshots.clean();
    this._stay?.end();
    this._stay = undefined;
  }
}
