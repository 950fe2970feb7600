/*
 * Holds the action, scale and facing of a mount and drives one ActionPlayer on the battle clock.
 * Steady and run both go through play, which looks the action up and hands it to the player. The
 * seat is read from that player, then scaled and mirrored by the same state.
 */
import type { PointLike } from '../../engine/display/geometry';
import type { FightActionInfo } from '../actions/FightActionInfo';
import type { FightInfo } from '../actions/FightInfo';
import { ActionKey } from '../constants/actions';
import type { FightCtrlInfo } from '../engine/FightCtrlInfo';
import { ActionPlayer } from './ActionPlayer';

const SEAT = 'roleRideSite';

/** What a fighter rides. Its follow effects are only for the eye: displays take them from the current action. */
export class FightRideAvatar {
  actionInfo: FightActionInfo | undefined;
  scaleAvatar = 1;
  isRight = true;
  readonly player: ActionPlayer;
  private _isPause = false;
  private _prevKey = '';

  constructor(
    private readonly _ctl: FightCtrlInfo,
    readonly actionSet: FightInfo,
    isRunning: boolean,
  ) {
    this.player = new ActionPlayer(_ctl.figures.findSkeleton(actionSet.res, actionSet.viewName));
    _ctl.clock.add(this.player);
    if (isRunning) this.run();
    else this.steady();
  }

  steady(): boolean {
    this.play(ActionKey.SteadyRide);
    return true;
  }

  run(): boolean {
    this.play(ActionKey.RunRide);
    return true;
  }

  /** An endless action that runs already is not begun again. */
  play(key: string): void {
    const action = this.actionSet.actions.get(key);
    if (!action) return;
    this.actionInfo = action;
    this.scaleAvatar = action.scale;
    // The rounds are part of the key, so the same action with another number of rounds starts
    // anew. An unknown key has already returned and changed nothing.
    const playKey = `${action.actionKey}${action.rounds}`;
    if (playKey === this._prevKey && action.rounds === 0) return;
    this._prevKey = playKey;
    this.player.timeScale = action.timeScale;
    this.player.play(action.actionKey, action.rounds);
  }

  setToRight(isRight: boolean): void {
    this.isRight = isRight;
  }

  /** Where the rider sits. */
  getRideSite(): PointLike {
    const seat = this.player.findSite(SEAT);
    if (!seat) return { x: 0, y: 0 };
    const x = seat.x * this.scaleAvatar;
    // At scale 1.5 a seat at (10, -41) gives (15, -61) facing right and (-15, -61) facing left.
    return { x: this.isRight ? x : -Math.trunc(x), y: Math.trunc(seat.y * this.scaleAvatar) };
  }

  pause(): void {
    if (this._isPause) return;
    this._isPause = true;
    this._ctl.clock.remove(this.player);
  }

  resume(): void {
    // Without this check, a resume with no pause before it would add the player to the clock
    // again.
    if (!this._isPause) return;
    this._isPause = false;
    this._ctl.clock.add(this.player);
  }

  destory(): void {
    this._ctl.clock.remove(this.player);
  }
}
