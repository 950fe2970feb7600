import type { PointLike } from '../../engine/display/geometry';
import type { MapImageEntry } from './mapFile';

/** A picture that stands before or behind the ground of a map. */
export class MapImage {
  readonly point: PointLike;
  /** Its file in the folder of the map. */
  readonly imagePath: string;
  readonly scaleX: number;
  readonly scaleY: number;
  /** How far it drifts to and fro, in pixels. */
  readonly moveX: number;
  readonly moveY: number;
  readonly flipX: boolean;
  readonly flipY: boolean;

  constructor(entry: MapImageEntry) {
    this.point = { x: entry.point?.x ?? 0, y: entry.point?.y ?? 0 };
    this.imagePath = entry.imagePath ?? '';
    this.scaleX = (entry.scaleX ?? 10) / 10;
    this.scaleY = (entry.scaleY ?? 10) / 10;
    this.moveX = entry.moveX ?? 0;
    this.moveY = entry.moveY ?? 0;
    this.flipX = Boolean(entry.flipX);
    this.flipY = Boolean(entry.flipY);
  }
}
