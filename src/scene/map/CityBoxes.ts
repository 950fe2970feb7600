/*
 * Leads the player's figure from one treasure box to the next. `goTo` picks a box and walks there,
 * `_reach` reports the arrival as a click on the box, and a timer reports when the figure leaves
 * it again. With automatic picking on, the events about a box that was picked or failed lead back
 * to `goTo`.
 */
import { ThingType } from '../../battle/constants/things';
import type { FightCtrlInfo } from '../../battle/engine/FightCtrlInfo';
import { Walk } from '../../battle/motion/Walk';
import type { ThingViewBase } from '../../battle/things/ThingViewBase';
import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { TimerManager } from '../../core/timer/TimerManager';
import type { PointLike } from '../../engine/display/geometry';

/** From so near a box can be opened. */
const NEARBY = 120;
const CHECK_EVERY = 200;
const NOTHING = -1;

/** Walks the player to treasure boxes of the main city, and notices when he leaves the one that he opens. */
export class CityBoxes {
  /**
   * Stays set after the box was reached, so that `goTo` can pass over it when it looks for the
   * next one.
   */
  private _target = NOTHING;
  /**
   * A copy of the box's place, so the distance can be checked without the box itself.
   */
  private readonly _site: PointLike = { x: 0, y: 0 };
  private readonly _walk: Walk;
  private _isPicking = false;
  /** There was no other box to go to. */
  private _isWaiting = false;

  constructor(private readonly _ctl: FightCtrlInfo) {
    this._walk = new Walk(_ctl, MessageDef.CITY_GENERAL_MOVE_ROADS_OVER, () => this._reach());
  }

  addEvents(): void {
    const bus = GG.MessageCenter;
    TimerManager.ins().doTimer(CHECK_EVERY, 0, this._checkDistance, this);
    for (const event of [MessageDef.CITY_BOX_AUTOPICK, MessageDef.CITY_BOX_SUCCECE, MessageDef.CITY_BOX_FAILURE]) {
      bus.addListener(event, this._goOn, this);
    }
    // This event matters just to someone who found no box. While a box is the goal, an update must
    // not send him to another.
    bus.addListener(MessageDef.CITY_BOX_ACT_UPDATE, () => this._isWaiting && this._goOn(), this);
  }

  delEvents(): void {
    this._walk.cancel();
    TimerManager.ins().removeAll(this);
    GG.MessageCenter.removeAll(this);
  }

  clean(): void {
    this._target = NOTHING;
    this._walk.cancel();
    this._isPicking = false;
  }

  /** Goes to a box that the player chose, or else to the nearest one but the last. */
  goTo(chosen?: ThingViewBase): void {
    const figure = this._ctl.atr.centerAvatar;
    if (!figure) return;
    const distance = (box: ThingViewBase) => Math.hypot(box.x - figure.x, box.y - figure.y);
    let nearest = chosen;
    if (!chosen) {
      for (const thing of this._ctl.atr.mapElements.list) {
        // The last box is left out even if it is the only one. Then `nearest` stays empty and the
        // class waits for an update.
        if (thing.type !== ThingType.BoxCity || thing.data?.handler === this._target) continue;
        if (!nearest || distance(thing) < distance(nearest)) nearest = thing;
      }
    }
    this._isWaiting = !nearest;
    if (!nearest?.data) return;
    // Must be set before `_reach` can run, which sends this number.
    this._target = nearest.data.handler;
    this._site.x = nearest.x;
    this._site.y = nearest.y;
    if (distance(nearest) >= NEARBY) this._walk.begin(nearest);
    else {
      // An earlier walk may still be under way, and its end would call `_reach` a second time.
      this._walk.cancel();
      this._reach();
    }
  }

  private _goOn(): void {
    if (GG.CityModel.AutoPick) this.goTo();
  }

  private _reach(): void {
    this._isPicking = true;
    GG.MessageCenter.dispatch(MessageDef.CITY_BOX_CLICK, this._target);
  }

  private _checkDistance(): void {
    const figure = this._ctl.atr.centerAvatar;
    if (!this._isPicking || !figure) return;
    if (Math.hypot(this._site.x - figure.x, this._site.y - figure.y) <= NEARBY) return;
    // Cleared before the event goes out, so leaving is told once for each arrival.
    this._isPicking = false;
    GG.MessageCenter.dispatch(MessageDef.CITY_BOX_CANEL);
  }
}
