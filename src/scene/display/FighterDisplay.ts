/*
 * Puts a skeleton figure, its mount, weapon lights, aura and ring together on the layers of the
 * base display. The refresh step swaps the body or mount only when the thing's player or ride was
 * replaced, renews the lights and forgets the remembered action. The per-frame step follows it in
 * the same update: it moves the mount first, then the body that sits on it, and places the texts
 * last, if action or facing changed. All parts belong to one thing and are given back in the clean
 * step.
 */
import { ResDataPath } from '../../assets/ResDataPath';
import { ThingCamp } from '../../battle/constants/things';
import type { FightAvatarViewBase } from '../../battle/things/FightAvatarViewBase';
import { MovieClip } from '../animation/MovieClip';
import { SlotClip, WeaponClips } from '../animation/SlotClip';
import { SELF_SLOT } from '../animation/slots';
import { BubbleDialogView } from './BubbleDialogView';
import { Figure } from './Figure';
import { Layer } from './Layer';
import { RideDisplay } from './RideDisplay';
import { ThingDisplay } from './ThingDisplay';

/** Transparency of a body behind something, or of one that is invulnerable. */
const FADED = 0.4;
/** Part of the remaining change that is made in one frame. */
const FADE_PACE = 0.2;

const ABOVE_HEAD = 10;

/** Draws whoever has a skeleton: his body, what he rides, the lights on him and the ring under him. */
export class FighterDisplay<Thing extends FightAvatarViewBase = FightAvatarViewBase> extends ThingDisplay<Thing> {
  private _body: Figure | undefined;
  private _ride: RideDisplay | undefined;
  private _circle: MovieClip | undefined;
  private readonly _weapons = new WeaponClips('weaponEffect');
  private readonly _aura = new SlotClip(SELF_SLOT, 'add');
  /**
   * Action and facing for which the texts were last placed.
   */
  private _action: Thing['curActionInfo'] | undefined;
  private _isRight = true;
  private _bubble: BubbleDialogView | undefined;

  protected override refresh(): void {
    const { thing } = this;
    const { fightActionInfo: actionSet, player, rideView, ctl } = thing;
    // A figure reads its pose from one player for life, so another player needs a new figure.
    // Without an action set the old body stays.
    if (actionSet && this._body?.player !== player) {
      this._dropBody();
      this._body = new Figure(actionSet, player);
      if (this._body.armature) this.put(this._body.armature.display, Layer.Body);
    }
    // When the thing has dismounted, rideView is undefined: the old mount is destroyed and the
    // field becomes empty.
    if (this._ride?.ride !== rideView) {
      this._ride?.destory();
      this._ride = rideView && this.put(new RideDisplay(rideView, ctl), Layer.Ride);
    }
    this._showLights();
    // Forces the texts to be placed again: names and titles may be longer now.
    this._action = undefined;
  }

  protected override onFrame(): void {
    const { thing, _body: body, _ride: ride } = this;
    const size = thing.scaleAvatar * thing.getScaleRelative();
    // Must run before the body is placed, because it works out the seat that is read below.
    ride?.update(thing.isPause);
    body?.update(thing.isRight ? size : -size, size);
    const shown = body?.armature?.display;
    if (shown) {
      shown.x = ride?.seatX ?? 0;
      shown.y = ride?.seatY ?? 0;
      shown.visible = !thing.isBodyHidden;
      const alpha = thing.isFaded ? FADED : 1;
      // Going from 1 to 0.4, alpha becomes 0.88, then 0.784, and so on. Within 0.02 of the goal it
      // snaps, otherwise it would only creep closer.
      shown.alpha = Math.abs(alpha - shown.alpha) < 0.02 ? alpha : shown.alpha + (alpha - shown.alpha) * FADE_PACE;
      if (ride) ride.alpha = shown.alpha;
    }
    if (thing.tempState.speaksOf) this._speak();
    if (thing.hasCircle !== (this._circle !== undefined)) this._showCircle(thing.hasCircle);
    if (this._circle) this._circle.y = this.groundY;
    // Everything below is done on a change only, so whatever must follow the thing each frame
    // belongs above this line.
    if (thing.curActionInfo === this._action && thing.isRight === this._isRight) return;
    this._action = thing.curActionInfo;
    this._isRight = thing.isRight;
    this._weapons.visible = this._action?.isGod ?? false;
    this.placeTexts(thing.isRight ? thing.getNameDiffX() : -thing.getNameDiffX(), thing.getNameDiffY() + this.bodyY);
  }

  private _speak(): void {
    // Asked again in each frame while the thing has something to say; one bubble at a time is
    // enough.
    if (this._bubble) return;
    const { thing } = this;
    this._bubble = BubbleDialogView.create();
    const top = thing.getHitRect().y - thing.y - ABOVE_HEAD;
    const { avatarId = '' } = thing.data ?? {};
    // Empties the field when called, so that the next speech can open a new bubble.
    const drop = () => (this._bubble = undefined);
    this._bubble.showId(this, 0, top, avatarId, thing.tempState.speaksOf, thing.isRight, drop);
  }

  /** Hook: facing or action changed. The name goes above this point. */
  protected placeTexts(_x: number, _y: number): void {}

  /** Riders are higher. */
  protected get bodyY(): number {
    return Math.round(this._ride?.seatY ?? 0);
  }

  protected override clean(): void {
    this._dropBody();
    this._ride?.destory();
    this._showCircle(false);
    this._bubble?.hide();
    this._ride = this._action = undefined;
    super.clean();
  }

  private _dropBody(): void {
    // The lights are attached to the armature, so they come off before it is released.
    this._weapons.drop();
    this._aura.drop();
    this._body?.destory();
    this._body = undefined;
  }

  private _showLights(): void {
    const { data, curActionInfo: action, fightActionInfo, hasGlow } = this.thing;
    const armature = this._body?.armature;
    if (!data || !armature || !fightActionInfo) return;
    const { res } = fightActionInfo;
    const { avatar } = data;
    const count = hasGlow ? (action?.godNum ?? 1) : 0;
    // With godIsEqu set, each clip asks for the effect of index 0, so all look alike.
    const pathOf = (index: number) => avatar.getWeaponEffect(res, action?.godIsEqu ? 0 : index, avatar.godLv);
    this._weapons.show(armature, count, pathOf, action?.isGod ?? false);
    this._aura.show(armature, avatar.hasSkinRef() ? avatar.getSkinRefEft(res) : undefined);
  }

  private _showCircle(isShown: boolean): void {
    // The old ring goes first in either case, so a call with true replaces it.
    this._circle?.destory();
    this._circle = undefined;
    if (!isShown) return;
    this._circle = this.put(MovieClip.create(false), Layer.Circle);
    this._circle.loadFile(ResDataPath.GetCircle(this.thing.data?.realCamp ?? ThingCamp.Neutral));
  }
}
