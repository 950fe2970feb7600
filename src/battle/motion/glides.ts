import { Ease } from '../../engine/time/ease';
import type { FightTriggerEvent } from '../actions/FightTriggerInfo';
import type { ThingViewBase } from '../things/ThingViewBase';
import { GlideItem } from './GlideItem';
import { TweenType } from './TweenBase';

/** Along the line on which the thing stands. */
abstract class SideItem extends GlideItem {
  protected from = 0;
  /** Distance to go; below 0 to the left. */
  protected way = 0;

  override shift(dx: number): void {
    this.from += dx;
  }

  /** What is blocked gives way back to where the thing came from. */
  protected freeX(x: number, toRight = this.way < 0): number {
    return this.getWalkX(x, this.thing.mapLine, toRight, this.way);
  }
}

/** The way that the one who does it looks. */
abstract class PushItem extends SideItem {
  init(trigger: FightTriggerEvent, toRight: boolean): void {
    const distance = trigger.space * this.thing.getScaleRelative();
    this.from = this.thing.x;
    this.way = toRight ? distance : -distance;
    this.setTimes(trigger);
  }
}

/** Pushes a thing that was hit away. */
export class BeatBackItem extends PushItem {
  readonly type = TweenType.BeatBack;

  protected move(part: number): void {
    this.thing.updateX(this.freeX(Math.trunc(this.from + this.way * Ease.circOut(part))));
  }
}

/** Carries an attacker forward. Without any time he jumps when his action is over. */
export class AdvanceItem extends PushItem {
  readonly type = TweenType.Advance;

  protected move(part: number): void {
    const x = this.freeX(this.from + this.way * Ease.sineInOut(part));
    if (this.time > 0) this.thing.updateX(x);
    else this.thing.actionCompleteTeleporting(x);
  }
}

/** Pulls a thing to a place before the one who does it. */
export class GravitationItem extends SideItem {
  readonly type = TweenType.Gravitation;

  init(sender: ThingViewBase, trigger: FightTriggerEvent, toRight: boolean): void {
    const { x } = this.thing;
    const reach = trigger.space * sender.getScaleRelative();
    const isThere = Math.abs(sender.mapX - x) === reach;
    this.from = x;
    this.way = isThere ? 0 : sender.mapX + (toRight ? reach : -reach) - x;
    this.setTimes(trigger);
    if (isThere) this.delay = 0;
    // The further the way, the longer it takes. Who has no reach pulls at once.
    this.time = isThere || !reach ? 0 : Math.abs(Math.trunc((this.way / reach) * this.time));
  }

  protected move(part: number): void {
    this.thing.updateX(this.freeX(this.from + this.way * Ease.cubicIn(part), this.way <= 0));
  }
}

/** Throws a thing down before the one who does it, on his own line. */
export class FlopDownItem extends GlideItem {
  readonly type = TweenType.FlopDown;
  private readonly _from = { x: 0, y: 0 };
  private readonly _to = { x: 0, y: 0 };
  private _way = 0;
  private _isRight = false;

  protected override get countsDelay(): boolean {
    return true;
  }

  init(sender: ThingViewBase, trigger: FightTriggerEvent, toRight: boolean): void {
    const { space } = trigger;
    this._isRight = toRight;
    this._from.x = this.thing.x;
    this._from.y = this.thing.mapLine;
    this._to.x = sender.mapX + (toRight ? space : -space);
    this._to.y = this._lineBehind(sender);
    const way = this._to.x - this._from.x;
    this._way = toRight ? way : -way;
    this.setTimes(trigger);
    this.time *= this._way / Math.max(space, 1);
  }

  /** A little further back, but never in the wall. */
  private _lineBehind({ mapX, mapLine }: ThingViewBase): number {
    const line = mapLine - 0.01;
    return this.ctl?.mapData?.checkWalkableByPix(mapX, line) === false ? mapLine : line;
  }

  override shift(dx: number, dy: number): void {
    for (const site of [this._from, this._to]) {
      site.x += dx;
      site.y += dy;
    }
  }

  protected move(part: number): void {
    const done = Ease.quartOut(part);
    const y = this._from.y + (this._to.y - this._from.y) * done;
    const x = this._from.x + (this._to.x - this._from.x) * done;
    // What is blocked gives way to the side of the one who throws: beyond it the map may end.
    this.thing.updateGround(this.getWalkX(x, y, !this._isRight, this._way), y);
  }
}
