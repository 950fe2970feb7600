import { ResDataPath } from '../../assets/ResDataPath';
import type { MapImage } from '../../battle/map/MapImage';
import { PoolUtil } from '../../core/pool/PoolUtil';
import { Bitmap } from '../../engine/display/Bitmap';
import { Container } from '../../engine/display/Container';
import type { Texture } from '../../engine/display/texture';
import { Tween } from '../../engine/time/tween';
import type { MapStay } from './MapStay';

const DRIFT = 2000;
const REST = 500;

/** The pictures that stand before or behind the ground of a map, in the order of its file. */
export class SiteGroup extends Container {
  private _awaited = 0;

  /** Pictures drift between their place and one side; with `bothWays` to the other side as well. */
  constructor(private readonly _bothWays = false) {
    super();
  }

  /** Whether all pictures have loaded. */
  get isComplete(): boolean {
    return this._awaited === 0;
  }

  show(map: string, sites: readonly MapImage[], stay: MapStay, isUrgent = false): void {
    for (const site of sites) {
      const image = PoolUtil.create(Bitmap);
      image.x = site.point.x;
      image.y = site.point.y;
      image.scaleX = site.flipX && site.scaleX === 1 ? -1 : site.scaleX;
      image.scaleY = site.flipY && site.scaleY === 1 ? -1 : site.scaleY;
      if (site.moveX) this._drift(image, 'x', site.moveX);
      if (site.moveY) this._drift(image, 'y', site.moveY);
      this.addChild(image);
      this._awaited++;
      const take = (texture: Texture | null = null) => {
        this._awaited--;
        image.texture = texture;
      };
      stay.load(ResDataPath.GetMapImagePath(map, site.imagePath), take, isUrgent, take);
    }
  }

  clean(): void {
    this._awaited = 0;
    for (const image of [...this.children]) giveBack(image as Bitmap);
  }

  private _drift(image: Bitmap, axis: 'x' | 'y', distance: number): void {
    const place = image[axis];
    const to = (value: number) => ({ [axis]: value }) as Record<'x' | 'y', number>;
    const tween = Tween.get(image, { loop: true });
    tween.to(to(place + distance), DRIFT).wait(REST);
    if (this._bothWays) tween.to(to(place - distance), DRIFT);
    tween.to(to(place), DRIFT).wait(this._bothWays ? 0 : REST);
  }
}

/** Cleans a picture of a map and returns it to the pool. */
export function giveBack(image: Bitmap): void {
  Tween.removeTweens(image);
  image.texture = null;
  image.scaleX = image.scaleY = 1;
  image.visible = true;
  image.removeFromParent();
  PoolUtil.release(image);
}
