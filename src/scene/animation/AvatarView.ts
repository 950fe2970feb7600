/*
 * Shows a figure in a window and keeps it in step with the look that was requested. A request is
 * compared with the present look: a single changed part is updated in place, while another figure,
 * another first action or several changes at once clear the view and load anew. When the files are
 * there, the body is built, the waiting action starts and the worn parts follow. The current
 * action drives body, following effects and ride together. Its marks start child views as effects,
 * and its end leads back to standing or, in a child, to the next effect of the chain.
 */
import { ResLoadManager } from '../../assets/ResLoadManager';
import type { FightActionInfo } from '../../battle/actions/FightActionInfo';
import { FightActionManager } from '../../battle/actions/FightActionManager';
import type { FightInfo } from '../../battle/actions/FightInfo';
import { ActionKey } from '../../battle/constants/actions';
import { FightActionEffectType } from '../../battle/constants/battle';
import { compactField } from '../../config/compact';
import { DisplayObjectUtil } from '../../core/display/DisplayObjectUtil';
import { MathUtils } from '../../core/helpers/MathUtils';
import { PoolUtil } from '../../core/pool/PoolUtil';
import { GG } from '../../core/registry/GG';
import { DelayCallback } from '../../core/timer/DelayCallback';
import { Container } from '../../engine/display/Container';
import type { DisplayObject } from '../../engine/display/DisplayObject';
import { clock } from '../../engine/time/clock';
import type { UiAvatar } from '../../ui/widgets/avatars';
import { AvatarBody, type BodyListener } from './AvatarBody';
import { AvatarEftView } from './AvatarEftView';
import { FollowEffects } from './FollowEffects';
import { putOnLayer } from './layers';
import { RideAvatarView } from './RideAvatarView';
import { GuardClip, HaloClips } from './wornClips';

/** A finite action of the body ended; it stands again. */
export const Avatar_Action_Play_Over = 'Avatar_Action_Play_Over';

/** From the bottom to the top. */
enum Layer {
  HaloBelow,
  Ride,
  Body,
  Effects,
  HaloAbove,
  Guard,
  Children,
}

/** What was requested. 0, -1 and undefined all mean "none". */
class AvatarLook {
  avatar: number | string = 0;
  dfKey = '';
  weaponSkin = 0;
  godLv = 0;
  spotSkin = -1;
  ride: number | string = 0;
  halo = 0;
  guard = 0;
  isRole = false;
  skinRef = 0;
}

type Key = keyof AvatarLook;
/**
 * Taken from an instance, so that a field with a default value joins the comparison in loadAvatar
 * by itself.
 */
const KEYS_CHECK = Object.keys(new AvatarLook()) as Key[];

/** A figure in a window, with all that it wears. */
export class AvatarView extends Container implements UiAvatar, BodyListener {
  private _look = new AvatarLook();
  /** Number of the latest full load; results of earlier ones are ignored. */
  private randomID = 0;
  private _isAutoDestory = true;
  /**
   * Set by _load before the files arrive, so that play can look up an action while the figure is
   * still loading.
   */
  private actionInfo: FightInfo | undefined;
  /**
   * What play chose last. It can be set while there is no body yet; _create then starts from it.
   */
  private curAction: FightActionInfo | undefined;
  private _body: AvatarBody | undefined;
  private rideView: RideAvatarView | undefined;
  private readonly _halo = new HaloClips(
    (clip) => this._put(clip, Layer.HaloAbove),
    (clip) => this._put(clip, Layer.HaloBelow),
  );
  private readonly _guard = new GuardClip((clip) => this._put(clip, Layer.Guard));
  private readonly _effects = new FollowEffects((actionSet) => this._put(new AvatarEftView(actionSet), Layer.Effects));
  /** What the current action started. */
  private childs: AvatarView[] = [];
  /** Whose effect this one is; it goes when its chain of actions is over. */
  private _owner: AvatarView | undefined;

  /** Functions that update one part each. */
  private readonly _parts: Partial<Record<Key, () => void>> = {
    // These three go into one showGlows call, so a change of one of them passes on all three.
    weaponSkin: () => this._showGlows(),
    godLv: () => this._showGlows(),
    isRole: () => this._showGlows(),
    spotSkin: () => this.curAction && this._body?.showFlashes(this.curAction, this._look.spotSkin),
    ride: () => this._createRide(),
    halo: () => this._halo.show(this._look.halo),
    guard: () => this._createGuard(),
    skinRef: () => this._body?.showAura(this._look.skinRef),
  };

  /** Destroys itself, if it is to, when it leaves the stage. */
  static create(autoDestroy = true): AvatarView {
    const view = PoolUtil.create(AvatarView);
    DisplayObjectUtil.reset(view);
    view.touchEnabled = view.touchChildren = false;
    // destory leaves this flag off, so a view that comes from the pool needs it set again.
    view._isAutoDestory = autoDestroy;
    return view;
  }

  get isLoading(): boolean {
    return Boolean(this._look.avatar) && !this._body;
  }

  setAutoDestory(isOn: boolean): void {
    this._isAutoDestory = isOn;
  }

  /** Loads only what differs from what is shown. */
  loadAvatar(
    avatar: number | string,
    dfKey: string = ActionKey.Steady,
    weaponSkin = 0,
    godLv = 0,
    spotSkin = -1,
    ride: number | string = 0,
    halo = 0,
    guard = 0,
    isRole = false,
    skinRef = 0,
  ): void {
    const next: AvatarLook = { avatar, dfKey, weaponSkin, godLv, spotSkin, ride, halo, guard, isRole, skinRef };
    const changed = KEYS_CHECK.filter((key) => !DisplayObjectUtil.checkIsUpdate(this._look, [key], [next[key]]));
    if (!changed.length) return;
    // If only halo goes from 0 to 5, its function alone runs. If halo and guard both change, or
    // only avatar or dfKey, which have no function, everything is loaded again.
    const change = changed.length === 1 ? this._parts[changed[0]] : undefined;
    if (!change) this.clean();
    // Has to follow clean, which replaces the look with an empty one.
    this._look = next;
    if (!change) this._load();
    else if (this._body) change();
  }

  /** Without an action the general shows one of his attacks. */
  updateGeneral(
    generalId: number,
    random = false,
    weaponSkin?: number,
    godLv?: number,
    spotSkin?: number,
    ride?: number | string,
    action?: string,
    halo?: number,
    guard?: number,
    isRole?: boolean,
  ): void {
    const row = GG.Config.petBiographyConfig[generalId];
    if (!row) {
      console.log(`武将ID: ${generalId}不存在，请检查配置`);
      // Whoever waits for the end of the action is told at once; the figure on show stays as it
      // is.
      this.dispatchEventWith(Avatar_Action_Play_Over);
      return;
    }
    // The last entry of the list is left out: from [11, 12, 13] only 11 or 12 can be drawn.
    // Without a list, or without random, the result is 0 and AttackNormal is next in line.
    const blow = (random && MathUtils.randomArray(row.attack?.slice(0, -1) ?? [])) || 0;
    const { SkillsConfig, SkillsConfig_keys } = GG.Config;
    const blowKey = blow && compactField(SkillsConfig, SkillsConfig_keys, blow, 'actionkey');
    const key = action || blowKey || ActionKey.AttackNormal;
    this.loadAvatar(row.actionid, key, weaponSkin, godLv, spotSkin, ride, halo, guard, isRole);
  }

  play(key: string): void {
    const { actionInfo: actionSet, _body: body } = this;
    // A figure that has no standing action of its own stands with the one for riders.
    const isRider = key === ActionKey.Steady && !actionSet?.hasAction(key);
    const action = actionSet?.actions.get(isRider ? ActionKey.SteadyRide : key);
    // The action that is already current is not started again; a caller who wants that clears
    // curAction first, as onActionEnd and _create do.
    if (!action || action.key === this.curAction?.key) return;
    // Without a body this only records the wish, which _create prefers to dfKey. With one, it has
    // to be set before the action runs, because onMark looks up its effects here.
    this.curAction = action;
    body?.play(action);
    this._effects.show(action, FightActionManager.instance);
    this.rideView?.play(action.key);
  }

  stop(): void {
    // curAction remains, so a later play with the same key changes nothing.
    this._body?.display.animation.stop();
  }

  getNameDiffY(): number {
    return this.curAction?.nameY ?? 0;
  }

  clean(): void {
    // Makes a load that is still under way outdated: its callback holds the old number and does
    // nothing.
    this.randomID++;
    this._dropBody();
    this._halo.show(0);
    this._guard.show(0);
    this._dropRide();
    // With the look emptied, a request for the same figure counts as a change and loads it again.
    this._look = new AvatarLook();
    this.actionInfo = undefined;
  }

  destory(): void {
    // Must come first: leaving the stage calls onRemovedFromStage, which would otherwise enter
    // this method a second time.
    this._isAutoDestory = false;
    this.removeFromParent();
    this.clean();
    this._owner = undefined;
    this.removeListeners();
    DelayCallback.callback(PoolUtil.release, PoolUtil, [this]);
  }

  /** Takes touches only if it has listeners for them. */
  override hitTest(x: number, y: number): DisplayObject | null {
    return this.touchEnabled || this.touchChildren ? super.hitTest(x, y) : null;
  }

  onActionEnd(): void {
    const { curAction: action, _owner: owner } = this;
    if (owner) {
      if (action?.nextActionKey && action.nextActionid) {
        // The successor belongs to the owner, not to this view, which is about to go.
        owner._addChild(String(action.nextActionid), action.nextActionKey);
      }
      owner.childs = owner.childs.filter((child) => child !== this);
      this.destory();
      return;
    }
    // Cleared first, so that a listener can start the same action again.
    this.curAction = undefined;
    this.play(ActionKey.Steady);
    // If the figure cannot stand either, the ended action is put back, so that getNameDiffY and
    // the glows still have one to read.
    this.curAction ??= action;
    this.dispatchEventWith(Avatar_Action_Play_Over);
  }

  onMark(name: string): void {
    if (!/^effect/i.test(name)) return;
    // Effects of an earlier mark give way to those of the new one, even if they have not finished.
    this._dropChildren();
    for (const effect of this.curAction?.findEffect(name) ?? []) {
      if (effect.type === FightActionEffectType.Self) this._addChild(effect.getID(), effect.getKey());
    }
  }

  protected override onRemovedFromStage(): void {
    super.onRemovedFromStage();
    if (this._isAutoDestory) this.destory();
  }

  private _put<T extends DisplayObject>(child: T, layer: Layer): T {
    return putOnLayer(this, child, layer);
  }

  private _load(): void {
    const { avatar, ride } = this._look;
    const actions = FightActionManager.instance;
    this.actionInfo = actions.getPlayerFightInfo(avatar);
    const names = this.actionInfo?.getResList() ?? [];
    // The files of the ride are requested along with those of the figure, so one callback covers
    // both.
    if (ride) names.push(...(actions.getPlayerFightInfo(ride)?.getResList() ?? []));
    const load = this.randomID;
    ResLoadManager.instance.loadDragonbonesList(names, () => load === this.randomID && this._create());
  }

  private _create(): void {
    this._body = this.actionInfo && AvatarBody.create(this.actionInfo, this);
    if (this._body) this._put(this._body.display, Layer.Body);
    // Another action may have been requested while the figure was loading.
    const key = this.curAction?.key ?? this._look.dfKey;
    // play ignores the action that is current, so the remembered one would not start on the new
    // body.
    this.curAction = undefined;
    if (this._body) this.play(key);
    // The figure lacks the action: reports its end, so that nobody waits for it.
    if (!this.curAction) this.onActionEnd();
    // Asked again because onActionEnd destroys a view that has an owner, and a listener may have
    // cleaned this one.
    if (!this._body) return;
    for (const show of Object.values(this._parts)) show();
  }

  private _showGlows(): void {
    const { weaponSkin, isRole, godLv } = this._look;
    if (this.curAction) this._body?.showGlows(this.curAction, weaponSkin, isRole, godLv);
  }

  private _createRide(): void {
    this._dropRide();
    const { ride } = this._look;
    if (ride) {
      // The ride joins in the action that is running; later changes reach it through play.
      this.rideView = this._put(new RideAvatarView(ride, this.curAction?.key ?? ActionKey.SteadyRide), Layer.Ride);
      clock.addFrame(this._followSeat, this);
    }
    // Seats the body without waiting for the clock and, when the ride was taken off, puts it back
    // at 0, 0.
    this._followSeat();
  }

  private _followSeat(): void {
    const { x, y } = this.rideView?.getRideSite() ?? { x: 0, y: 0 };
    if (this._body) {
      this._body.display.x = x;
      this._body.display.y = y;
    }
    // The guard moves up with the rider: a nameY of -150 and a seat at -40 place it at -190.
    this._guard.place(this.getNameDiffY() + y);
  }

  private _createGuard(): void {
    this._guard.show(this._look.guard);
    // Without a ride nothing calls _followSeat regularly, so a new guard has to be placed here.
    this._followSeat();
  }

  /** An effect that plays its actions one after the other and then goes. */
  private _addChild(avatar: string, key: string): void {
    const child = this._put(AvatarView.create(), Layer.Children);
    // Set before loading, since onActionEnd uses it to tell an effect from an ordinary figure.
    child._owner = this;
    child.y = this.rideView?.getRideSite().y ?? 0;
    child.loadAvatar(avatar, key);
    this.childs.push(child);
  }

  private _dropChildren(): void {
    for (const child of this.childs.splice(0)) child.destory();
  }

  private _dropBody(): void {
    this._dropChildren();
    this._effects.destory();
    this._body?.destory();
    this._body = this.curAction = undefined;
  }

  private _dropRide(): void {
    // Needs the same function and object as addFrame. Does no harm without a ride, so clean and
    // _createRide call it unconditionally.
    clock.removeFrame(this._followSeat, this);
    this.rideView?.destory();
    this.rideView = undefined;
  }
}
