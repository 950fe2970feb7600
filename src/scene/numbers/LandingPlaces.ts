import type { PointLike } from '../../engine/display/geometry';
import { clock } from '../../engine/time/clock';

/** A number in the air, by its middle. */
interface Place {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
  readonly until: number;
}

/** Most numbers above each other; further ones overlap them. */
const highestStack = 6;

const overlap = (a: Place, b: Place): boolean =>
  Math.abs(a.x - b.x) < (a.width + b.width) / 2 && Math.abs(a.y - b.y) < (a.height + b.height) / 2;

/** Where the numbers of a map come to stand: above those that are in the air already, so that all can be read. */
export class LandingPlaces {
  private _taken: Place[] = [];

  /** Answers how far the number has to move up from the wanted place. */
  take(wish: PointLike, width: number, height: number, until: number): number {
    this._taken = this._taken.filter((place) => place.until > clock.now);
    let place: Place = { x: wish.x, y: wish.y, width, height, until };
    for (let level = 1; level < highestStack; level++) {
      const under = this._taken.find((other) => overlap(place, other));
      if (!under) break;
      place = { ...place, y: under.y - (under.height + height) / 2 };
    }
    this._taken.push(place);
    return wish.y - place.y;
  }
}
