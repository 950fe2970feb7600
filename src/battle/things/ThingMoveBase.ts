import { HashObject } from '../../engine/base/identity';
import type { PointLike } from '../../engine/display/geometry';
import { FightPlayerDirection } from '../constants/actions';
import { TempFightState } from './TempFightState';

const { None, Left, Right, Up, Down } = FightPlayerDirection;

/**
 * Anything that stands on a map, at its foot point in pixels, and walks along points. It shows nothing: displays read
 * it, the battle moves it.
 */
export class ThingMoveBase extends HashObject {
  x = 0;
  y = 0;
  scaleX = 1;
  scaleY = 1;
  alpha = 1;
  /** Whether it is near enough to be seen. */
  visible = true;
  playerLeftOrRight = None;
  playerUpOrDown = None;
  /** The ground under a thing that is thrown into the air. */
  initY: number | undefined;
  readonly tempState = new TempFightState();
  /** Movement below one pixel, kept for the next step. */
  readonly walked: PointLike = { x: 0, y: 0 };
  private _isClean = false;
  private _paths: PointLike[] | undefined;
  /** Number of path points that were reached or are headed for. */
  private _pathsTaken = 0;
  private _target: PointLike | undefined;

  get isClean(): boolean {
    return this._isClean;
  }

  /** Whether it is told to walk. */
  IsRun(): boolean {
    return this.playerLeftOrRight !== None || this.playerUpOrDown !== None;
  }

  get curTargetPath(): PointLike | undefined {
    return this._target;
  }

  get hasCurTargetPath(): boolean {
    return this._target !== undefined;
  }

  checkTargetPath(x: number, y: number): boolean {
    return this._target !== undefined && this._target.x === x && this._target.y === y;
  }

  /** Takes over the points and heads for the first. */
  movePaths(points: PointLike[]): void {
    this._paths = points;
    this._pathsTaken = 0;
    this.updateMoveDir();
  }

  /** Heads for the next point, past those where it stands already. */
  updateMoveDir(): void {
    while (this._paths) {
      if (this._pathsTaken >= this._paths.length) {
        this.playerLeftOrRight = this.playerUpOrDown = None;
        this.moveRoadsOver();
        return;
      }
      const target = this._paths[this._pathsTaken++];
      this._target = target;
      this.playerLeftOrRight = target.x < this.x ? Left : target.x > this.x ? Right : None;
      this.playerUpOrDown = target.y < this.y ? Up : target.y > this.y ? Down : None;
      if (!this.IsRun()) continue;
      this.updateRunMovieclip();
      return;
    }
  }

  /** Reading it at the end of the path also ends the walk. */
  get hasNextMovePath(): boolean {
    if (!this._paths) return false;
    if (this._pathsTaken < this._paths.length) return true;
    this._paths = undefined;
    this.moveRoadsOver();
    return false;
  }

  /** The way is over. */
  moveRoadsOver(): void {
    this.cleanMovePaths();
    this.updateSteadyMovieclip();
  }

  updateRunMovieclip(): void {}

  updateSteadyMovieclip(): void {}

  cleanMovePaths(): void {
    this._target = this._paths = undefined;
  }

  resetRun(): void {
    this.playerLeftOrRight = this.playerUpOrDown = None;
    this.walked.x = this.walked.y = 0;
    this.cleanMovePaths();
  }

  updateSite(x: number, y: number): void {
    this.updateX(x);
    this.updateY(y);
  }

  updateX(x: number): void {
    this.x = x;
  }

  updateY(y: number): void {
    this.y = y;
  }

  getX(): number {
    return this.x;
  }

  getY(): number {
    return this.y;
  }

  /** The ground that it stands on or flies over. */
  getTargetY(): number {
    return this.initY || this.y;
  }

  /** Moves the ground under it. Whoever is in the air stays as high as he is. */
  updateGround(x: number, y: number): void {
    const height = this.initY === undefined ? 0 : this.y - this.initY;
    if (this.initY !== undefined) this.initY = y;
    this.updateSite(x, y + height);
  }

  hashCodeKey(): number {
    return this.hashCode;
  }

  initData(_data?: unknown): void {
    this._isClean = false;
  }

  /** What it wears changed. */
  updateAvatar(): void {}

  /** Ready for its next use. */
  clean(): void {
    this.alpha = 1;
    this.resetRun();
    this.initY = undefined;
    this.tempState.clean();
    this._isClean = true;
  }

  checkWalk(): boolean {
    return true;
  }

  /** Whether a tap on that point of the map means this thing. */
  hitStageInside(_x: number, _y: number): boolean {
    return false;
  }

  getScaleRelative(): number {
    return 1;
  }
}
