import type { FightDispatcher } from './FightDispatcher';

const SLOWEST = 0.1;

/** How a battle runs as a whole. */
export class FightStateController {
  isAuto = true;
  /** The picture of a joint skill, or of a bagua one, fills the screen. */
  isJointing = false;
  isBagua = false;
  private _playSpeed = 1;

  constructor(private readonly _dispatcher: FightDispatcher) {}

  /** 1 is the usual speed. */
  get PlaySpeed(): number {
    return this._playSpeed;
  }
  set PlaySpeed(value: number) {
    this._playSpeed = value > 0 ? value : SLOWEST;
    this._dispatcher.dispatch('PlaySpeed', this._playSpeed);
  }
}
