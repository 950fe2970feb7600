/*
 * Ties an armature from the factory to a player that someone else advances. The owner puts the
 * armature's display on stage, calls update once a frame and must call destory to give the
 * armature back.
 */
import type { FightInfo } from '../../battle/actions/FightInfo';
import type { ActionPlayer } from '../../battle/things/ActionPlayer';
import type { Armature } from '../../engine/armature/Armature';
import type { Motion } from '../../engine/armature/motion';
import { DragonBoneFactory } from '../animation/DragonBoneFactory';

/** A figure that copies the pose of a thing's player. It is posed only when that changed. */
export class Figure {
  readonly armature: Armature | undefined;
  private _motion: Motion | undefined;
  /**
   * Differs from 0, so a player that stands at its start is still posed the first time.
   */
  private _time = -1;

  constructor(
    actionSet: FightInfo,
    readonly player: ActionPlayer,
  ) {
    this.armature = DragonBoneFactory.ins().create(actionSet.res, actionSet.viewName);
  }

  update(scaleX: number, scaleY: number): void {
    const { armature, player } = this;
    if (!armature) return;
    const { display } = armature;
    display.scaleX = scaleX;
    display.scaleY = scaleY;
    const { motion, time } = player;
    // The scale is already written above, so turning round works even while the pose stands still.
    if (motion === this._motion && time === this._time) return;
    this._motion = motion;
    this._time = time;
    armature.pose(motion, time);
  }

  destory(): void {
    DragonBoneFactory.ins().release(this.armature);
  }
}
