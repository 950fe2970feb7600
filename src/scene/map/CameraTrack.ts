import { Rectangle } from '../../engine/display/geometry';
import type { MapData } from './MapData';

/** Pixels a millisecond before anybody was followed. */
const FIRST_PACE = 0.25;
/** More than so many steps behind, the camera hurries. */
const FAR_ACROSS = 10;
const FAR_UP = 7;

/** The part of a map that is seen, and how it comes to the point that it should show. */
export class CameraTrack {
  readonly rect = new Rectangle();
  private _pace = FIRST_PACE;
  private _isFollowing = false;
  /** What was cut off to stay on whole pixels. */
  private _restX = 0;
  private _restY = 0;

  /** The next step leads straight to its goal. */
  jump(): void {
    this._isFollowing = false;
  }

  /**
   * Brings a point nearer to the middle. With a time the camera walks after it at the pace of whom it follows, otherwise
   * it is there at once. Answers whether it moved. Only vertical maps move up and down.
   */
  step(map: MapData, x: number, y: number, elapsed: number | undefined, pace?: number): boolean {
    const { rect } = this;
    const left = clampGoal(x - Math.floor(rect.width / 2), map.width - rect.width) - rect.x;
    const top = map.isVertical ? clampGoal(y - Math.floor(rect.height / 2), map.height - rect.height) - rect.y : 0;
    if (!left && !top) return false;
    if (!this._isFollowing || elapsed === undefined) {
      this._isFollowing = true;
      this._pace = pace ?? this._pace;
      this._restX = this._restY = 0;
      rect.x += Math.trunc(left);
      rect.y += Math.trunc(top);
      return true;
    }
    const stride = elapsed * this._pace;
    const across = this._restX + chase(left, stride, Math.trunc(Math.abs(left) / stride), FAR_ACROSS);
    const up = this._restY + chase(top, stride, Math.abs(top) / stride, FAR_UP);
    this._restX = across - Math.trunc(across);
    this._restY = up - Math.trunc(up);
    rect.x += Math.trunc(across);
    rect.y += Math.trunc(up);
    return true;
  }
}

/** On a map that is narrower than the screen the figure decides to which side the map moves. */
function clampGoal(goal: number, most: number): number {
  if (goal < 0) return 0;
  return Math.min(goal, most);
}

/** How far to go of a way of so many strides: one, or about a third of the way when it is long. */
function chase(way: number, stride: number, strides: number, far: number): number {
  if (Math.abs(way) <= stride) return way;
  if (!(stride > 0)) return 0;
  const length = strides > far ? (stride * strides) / 3 : stride;
  return way > 0 ? length : -length;
}
