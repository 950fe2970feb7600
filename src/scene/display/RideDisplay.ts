/*
 * Shows a mount as a figure plus effects that change with its action, and tells the owner where
 * the rider belongs. Each update poses the figure, renews and moves the effects, then works out
 * the seat; the owner reads seatX and seatY afterwards.
 */
import type { FightCtrlInfo } from '../../battle/engine/FightCtrlInfo';
import type { FightRideAvatar } from '../../battle/things/FightRideAvatar';
import type { Slot } from '../../engine/armature/Slot';
import { Container } from '../../engine/display/Container';
import { FollowEffects } from '../animation/FollowEffects';
import { findSlot } from '../animation/slots';
import { FightEftView } from './FightEftView';
import { Figure } from './Figure';

/** What someone rides, with the effects that go with it. */
export class RideDisplay extends Container {
  /** Where the rider sits. */
  seatX = 0;
  seatY = 0;
  private readonly _figure: Figure;
  /**
   * Stays undefined without an armature; the seat then remains at 0, 0.
   */
  private readonly _seat: Slot | undefined;
  private readonly _effects = new FollowEffects((actionSet) => this.addChild(new FightEftView(this._ctl, actionSet)));
  private _action: FightRideAvatar['actionInfo'];

  constructor(
    readonly ride: FightRideAvatar,
    private readonly _ctl: FightCtrlInfo,
  ) {
    super();
    this._figure = new Figure(ride.actionSet, ride.player);
    const { armature } = this._figure;
    if (!armature) return;
    this.addChild(armature.display);
    this._seat = findSlot(armature, 'roleRideSite');
  }

  update(isPaused: boolean): void {
    const { actionInfo, actionSet, isRight, scaleAvatar: size } = this.ride;
    // A mount drawn to the left that faces right has both flags true, so it is mirrored.
    this._figure.update(actionSet.dirToLeft !== isRight ? size : -size, size);
    if (actionInfo !== this._action) {
      this._action = actionInfo;
      this._effects.show(actionInfo, this._ctl.actions);
    }
    for (const effect of this._effects.list) effect?.update(isRight, isPaused);
    if (!this._seat) return;
    // A slot at x 10 with size 1.5 gives 15 facing right and -15 facing left.
    const x = this._seat.x * size;
    this.seatX = isRight ? x : -x;
    this.seatY = this._seat.y * size;
  }

  destory(): void {
    this.removeFromParent();
    this._effects.destory();
    this._figure.destory();
  }
}
