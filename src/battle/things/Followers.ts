/*
 * Keeps buffs and effects in separate sets and ties each child to the owner: parent, offset, scale
 * and facing are set on joining, then the child is placed. Later turns of the owner are passed on
 * to both sets.
 */
import { FightActionFollowSite } from '../constants/actions';
import { ThingType } from '../constants/things';
import type { FightAvatarViewBase } from './FightAvatarViewBase';
import { ThingSet } from './ThingSet';

/** The effects and buffs that follow one thing. Their positions are relative to it. */
export class Followers {
  readonly effects = new ThingSet<FightAvatarViewBase>();
  readonly buffs = new ThingSet<FightAvatarViewBase>();

  constructor(private readonly _owner: FightAvatarViewBase) {}

  add(child: FightAvatarViewBase, dx: number, dy: number, enterType: number): void {
    const owner = this._owner;
    const list = child.type === ThingType.Buff ? this.buffs : this.effects;
    // A child that is here already keeps its offset, enter type and enter time.
    if (!list.add(child)) return;
    child.parent = owner;
    child.followOffset.x = dx;
    child.followOffset.y = dy;
    child.scaleRelative = owner.getScaleRelative();
    child.enterType = enterType;
    child.enterTime = owner.ctl.now;
    child.setToRight(owner.isRight);
    this.place(child);
    owner.ctl.atr.attend(child);
  }

  remove(child: FightAvatarViewBase): void {
    // The parent is cleared only if the child was in one of the sets.
    if (this.effects.delete(child) || this.buffs.delete(child)) child.parent = undefined;
  }

  turn(isRight: boolean): void {
    for (const child of this.effects.list) if (!child.isClean) child.setToRight(isRight);
    for (const buff of this.buffs.list) if (!buff.isClean) buff.setToRight(isRight);
  }

  place(child: FightAvatarViewBase): void {
    const seat = this._owner.rideView?.getRideSite();
    const site = this._owner.getChildInitSite(child.curActionInfo?.followType ?? FightActionFollowSite.None);
    const { x, y } = child.followOffset;
    // A site of (0, -80), an offset of (5, 0) and a seat of (15, -61) give (20, -141), relative to
    // the owner.
    child.updateSite(site.x + x + (seat?.x ?? 0), site.y + y + (seat?.y ?? 0));
  }
}
