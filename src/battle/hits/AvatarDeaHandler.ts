import { MessageDef } from '../../core/events/MessageDef';
import { Output, OutputType } from '../../core/helpers/Output';
import { GG } from '../../core/registry/GG';
import { defaultFloating } from '../actions/FightTriggerInfo';
import { ActionKey } from '../constants/actions';
import { FightTriggerType } from '../constants/battle';
import { SceneViewType } from '../constants/kinds';
import { DeaType, FightDelType } from '../constants/things';
import type { FightCtrlInfo } from '../engine/FightCtrlInfo';
import type { AnyFightEvent } from '../engine/FightEventData';
import type { ThingInfo } from '../records/ThingInfo';
import type { FightAvatarViewBase } from '../things/FightAvatarViewBase';

const FADING = 3000;
/** A late hit can still toss someone who is already dying: he dies again when he has landed. */
const dying = [DeaType.Will, DeaType.Movie];

/** Removes things from the battle: lets them die by an action, fade, or leave. */
export class AvatarDeaHandler {
  constructor(private readonly _ctl: FightCtrlInfo) {}

  delEntity(thing: FightAvatarViewBase, type = FightDelType.Del): ThingInfo | undefined {
    const { data } = thing;
    if (!data) return undefined;
    if (type === FightDelType.Del) return this._ctl.atr.delEntity(data.handler);
    data.isLeave = true;
    thing.resetRun();
    if (type === FightDelType.Tween) {
      // Nobody should run on the spot while he fades.
      if (thing.isRun) thing.steady();
      this._fade(thing);
    } else {
      thing.deaType = DeaType.Will;
      // Whoever is in the air dies when he lands.
      if (!thing.isFloating) this._die(thing);
    }
    return data;
  }

  fightEvent(event: AnyFightEvent, thing: FightAvatarViewBase | undefined): void {
    if (!thing) {
      Output.print(OutputType.Error, 'AvatarDeaHandler.fightEvent param send:{FightAvatarViewBase} is null!');
    } else if (event.type === 'PlayerActionComplete') this._complete(thing);
    else if (event.type === 'ChildsReset') this._ctl.atr.delChildren(event.data);
    else if (event.type === 'Floating') {
      if (!event.data.isOver) thing.floating(event.data.act, event.data);
      else if (!this._playDeath(thing)) this._fade(thing);
    }
  }

  private _complete(thing: FightAvatarViewBase): void {
    if (thing.isDea) {
      this._tellProfit(thing);
      this.delEntity(thing);
    } else if (!dying.includes(thing.deaType)) return;
    else if (!thing.isFloating || thing.hasAction(ActionKey.Death)) this._die(thing);
    else if (!this._ctl.eft.hasFloating(thing)) this._fade(thing);
  }

  /** By its own action; else it is tossed away, or only fades. */
  private _die(thing: FightAvatarViewBase): void {
    if (this._playDeath(thing)) return;
    if (thing.curActionInfo?.checkIsIgnoreTrigger(FightTriggerType.Floating)) this._fade(thing);
    else this._toss(thing);
  }

  private _playDeath(thing: FightAvatarViewBase): boolean {
    return thing.hasAction(ActionKey.Death) && thing.dea();
  }

  private _toss(thing: FightAvatarViewBase): void {
    const { attackView: attacker } = thing;
    const toRight = !attacker || thing.x > attacker.mapX;
    thing.cleanBuffs();
    this._ctl.floatingAction(attacker, thing, ActionKey.Floating1, false, true);
    this._ctl.eft.floating(thing, attacker, defaultFloating, toRight, ActionKey.Floating1);
  }

  /** Things are pooled: after the fade this one may already stand for someone else. */
  private _fade(thing: FightAvatarViewBase): void {
    const { data } = thing;
    thing.deaType = DeaType.Tween;
    this._ctl.eft.delTween(thing, () => thing.data === data && this.delEntity(thing), FADING);
  }

  /** On the idle field the income is shown where a monster died. */
  private _tellProfit(thing: FightAvatarViewBase): void {
    const { scene, getType } = this._ctl;
    if (getType !== SceneViewType.Hang) return;
    const site = { x: thing.x + scene.x, y: thing.getTargetY() + scene.y };
    GG.MessageCenter.dispatch(MessageDef.HANG_PROFIT_PLAY, site);
  }
}
