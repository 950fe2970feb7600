import { ResDataPath } from '../../assets/ResDataPath';
import type { MapData } from '../../battle/map/MapData';
import { PoolUtil } from '../../core/pool/PoolUtil';
import { Bitmap } from '../../engine/display/Bitmap';
import { Container } from '../../engine/display/Container';
import type { Rectangle } from '../../engine/display/geometry';
import type { Texture } from '../../engine/display/texture';
import { clock } from '../../engine/time/clock';
import type { MapStay } from './MapStay';
import { giveBack } from './SiteGroup';

/** One picture of the ground. */
interface MapArea {
  readonly x: number;
  readonly y: number;
  readonly path: string;
  /** Undefined until it is loaded or loading. */
  image?: Bitmap;
  /** Time from which a failed picture may be requested again. */
  nextTry: number;
}

const TRY_AGAIN_AFTER = 10_000;

/**
 * The ground of a map: at once a small preview of the whole, stretched; then sharp pictures near the screen. The
 * preview is hidden once all visible pictures are sharp, since it would show at soft edges.
 */
export class MapGround extends Container {
  private readonly _thumbnail = new Bitmap();
  private _areas: MapArea[] = [];
  private _map: MapData | undefined;
  private _stay: MapStay | undefined;
  private _seen: Readonly<Rectangle> | undefined;

  constructor() {
    super();
    this.addChild(this._thumbnail);
  }

  show(map: MapData, stay: MapStay): void {
    this._map = map;
    this._stay = stay;
    this._thumbnail.x = map.bgMapSite.x;
    this._thumbnail.y = map.bgMapSite.y;
    const begin = (texture: Texture | null = null) => {
      this._thumbnail.texture = texture;
      this._thumbnail.width = map.bgMapWidth || map.width;
      this._thumbnail.height = map.bgMapHeight || map.height;
      this._areas = listAreas(map);
      if (this._seen) this.update(this._seen);
    };
    stay.load(ResDataPath.GetMapThumbnailPath(map.name), begin, true, begin);
  }

  /** Whether all that is on the screen is sharp. */
  get isSharp(): boolean {
    return this._areas.length > 0 && !this._thumbnail.visible;
  }

  /** Loads what lies near the screen, first what is on it, and hides what is far. */
  update(seen: Readonly<Rectangle>): void {
    this._seen = seen;
    if (!this._map) return;
    const { chunkw, chunkh, width, height } = this._map;
    const left = Math.max(seen.x - chunkw, 0);
    const top = Math.max(seen.y - chunkh, 0);
    const right = Math.min(left + seen.width + 2 * chunkw, width);
    const bottom = Math.min(top + seen.height + 2 * chunkh, height);
    for (const area of this._areas) if (!area.image && this._isOnScreen(area)) this._load(area, true);
    for (const area of this._areas) {
      const isNear = area.x <= right && area.x + chunkw >= left && area.y <= bottom && area.y + chunkh >= top;
      if (area.image) area.image.visible = isNear;
      else if (isNear) this._load(area, false);
    }
    this._updateThumbnail();
  }

  clean(): void {
    this._map = this._stay = undefined;
    for (const { image } of this._areas) if (image) giveBack(image);
    this._areas = [];
    this._thumbnail.texture = null;
    this._thumbnail.visible = true;
  }

  private _load(area: MapArea, isUrgent: boolean): void {
    if (clock.now < area.nextTry) return;
    const image = PoolUtil.create(Bitmap);
    area.image = image;
    const show = (texture: Texture) => {
      image.texture = texture;
      image.x = area.x;
      image.y = area.y;
      this.addChild(image);
      this._updateThumbnail();
    };
    const forget = () => {
      giveBack(image);
      area.image = undefined;
      area.nextTry = clock.now + TRY_AGAIN_AFTER;
    };
    this._stay!.load(area.path, show, isUrgent, forget);
  }

  private _updateThumbnail(): void {
    this._thumbnail.visible = this._areas.some((area) => !area.image?.texture && this._isOnScreen(area));
  }

  private _isOnScreen({ x, y }: MapArea): boolean {
    const { _seen: seen, _map: map } = this;
    if (!seen || !map) return true;
    return x < seen.right && x + map.chunkw > seen.x && y < seen.bottom && y + map.chunkh > seen.y;
  }
}

function listAreas(map: MapData): MapArea[] {
  const { chunkw, chunkh, bgMapSite, name, isJpg } = map;
  const areas: MapArea[] = [];
  for (let row = 0; row * chunkh < (map.bgMapHeight || map.height); row++) {
    for (let column = 0; column * chunkw < (map.bgMapWidth || map.width); column++) {
      const path = ResDataPath.GetMapPath(name, column, row, isJpg);
      areas.push({ x: column * chunkw + bgMapSite.x, y: row * chunkh + bgMapSite.y, path, nextTry: 0 });
    }
  }
  return areas;
}
