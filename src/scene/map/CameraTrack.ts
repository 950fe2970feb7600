import type { MapData } from '../../battle/map/MapData';
import { Rectangle } from '../../engine/display/geometry';

/** Pixels a millisecond before anybody was followed. */
const FIRST_PACE = 0.25;

/** One axis of the camera. */
class Axis {
  private _goal = 0;
  /** Movement below one pixel, kept for the next step. */
  private _rest = 0;

  /** From `_far` strides behind on, the camera hurries. */
  constructor(
    private readonly _far: number,
    private readonly _round: (strides: number) => number,
  ) {}

  /** Where to go at once. */
  jump(at: number, goal: number): number {
    this._goal = goal;
    this._rest = 0;
    return at + Math.trunc(goal - at);
  }

  /**
   * One stride nearer to the goal, or about a third of the way when that is long. Beside a moving goal the camera takes
   * the very same steps: otherwise the followed figure would tremble by a pixel on the screen.
   */
  walk(at: number, goal: number, stride: number): number {
    const way = goal - at;
    const walked = (goal - this._goal) * Math.sign(way);
    this._goal = goal;
    if (!(stride > 0)) return at;
    if (Math.abs(way) <= stride) return this.jump(at, goal);
    const strides = this._round(Math.abs(way) / stride);
    let length = stride;
    if (strides > this._far) length = (stride * strides) / 3;
    else if (walked > stride / 2 && walked < stride * 2) {
      length = walked;
      this._rest = 0;
    }
    const step = this._rest + length * Math.sign(way);
    this._rest = step - Math.trunc(step);
    return at + Math.trunc(step);
  }
}

/** The part of a map that is seen, and how it comes to the point that it should show. */
export class CameraTrack {
  readonly rect = new Rectangle();
  private _pace = FIRST_PACE;
  private _isFollowing = false;
  private readonly _across = new Axis(10, Math.trunc);
  private readonly _up = new Axis(7, (strides) => strides);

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
    const left = clampGoal(x - Math.floor(rect.width / 2), map.width - rect.width);
    const top = map.isVertical ? clampGoal(y - Math.floor(rect.height / 2), map.height - rect.height) : rect.y;
    if (left === rect.x && top === rect.y) return false;
    if (!this._isFollowing || elapsed === undefined) {
      this._isFollowing = true;
      this._pace = pace ?? this._pace;
      rect.x = this._across.jump(rect.x, left);
      rect.y = this._up.jump(rect.y, top);
    } else {
      const stride = elapsed * this._pace;
      rect.x = this._across.walk(rect.x, left, stride);
      rect.y = this._up.walk(rect.y, top, stride);
    }
    return true;
  }
}

/** On a map that is narrower than the screen the figure decides to which side the map moves. */
function clampGoal(goal: number, most: number): number {
  if (goal < 0) return 0;
  return Math.min(goal, most);
}
