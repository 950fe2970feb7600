import { ResDataPath } from '../../assets/ResDataPath';
import { PoolUtil } from '../../core/pool/PoolUtil';
import { Bitmap } from '../../engine/display/Bitmap';
import { clock } from '../../engine/time/clock';
import { Component } from '../../engine/ui/Component';
import { MapStay } from './MapStay';
import { readMap } from './mapArchive';
import { giveBack } from './SiteGroup';

export interface RepeatOptions {
  /** Stands still without. */
  repeat?: boolean;
  /** Pixels a frame. */
  distance?: number;
  /** How far it lies ahead in its direction at first. */
  offset?: number;
  toLeft?: boolean;
}

/** The ground of a map as a strip without end that passes by. It takes itself down when it leaves the stage. */
export class RepeatMapBg extends Component {
  private readonly _step: number;
  private _images: Bitmap[] = [];
  private _stay: MapStay | undefined;
  private _width = 0;
  private _margin = 0;

  constructor(sceneId: number, { repeat = true, distance = 5, offset = 120, toLeft = true }: RepeatOptions = {}) {
    super();
    this.touchEnabled = false;
    this._step = toLeft ? -distance : distance;
    const map = readMap(sceneId);
    if (!map) return;
    this._width = map.bgMapWidth;
    this._margin = 2 * map.chunkw;
    this._stay = new MapStay(map.name);
    for (let row = 0; row * map.chunkh < map.bgMapHeight; row++) {
      for (let column = 0; column * map.chunkw < map.bgMapWidth; column++) {
        const image = PoolUtil.create(Bitmap);
        image.x = column * map.chunkw + map.bgMapSite.x + (toLeft ? -offset : offset);
        image.y = row * map.chunkh + map.bgMapSite.y;
        this._images.push(this.addChild(image));
        this._stay.load(ResDataPath.GetMapPath(map.name, column, row, map.isJpg), (texture) => {
          image.texture = texture;
        });
      }
    }
    if (repeat) clock.addFrame(this._move, this);
  }

  destory(): void {
    clock.removeFrame(this._move, this);
    for (const image of this._images) giveBack(image);
    this._images = [];
    this._stay?.end();
    this._stay = undefined;
  }

  protected override onRemovedFromStage(): void {
    super.onRemovedFromStage();
    this.destory();
  }

  /** What has passed out of sight comes back at the other end. */
  private _move(): void {
    const end = (this.parent?.width ?? 0) + this._margin;
    for (const image of this._images) {
      image.x += this._step;
      if (this._step < 0 && image.x <= -this._margin) image.x += this._width;
      else if (this._step > 0 && image.x >= end) image.x -= this._width;
    }
  }
}
