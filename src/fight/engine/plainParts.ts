/*
 * Fulfils the battle contracts for motions, flying things and thing effects while showing no
 * movement. Many methods are empty; the others pass the result straight on to `FightCtrlInfo`, its
 * fighters or its screen. Only `delTween` spans time: it keeps one alarm for each fading thing,
 * which `cleanItem` cancels for one and `clean` for all.
 */
import { clock } from '../../engine/time/clock';
import { FightHurtType } from '../../scene/things/constants/battle';
import type { FightAvatarViewBase } from '../../scene/things/FightAvatarViewBase';
import type { ThingViewBase } from '../../scene/things/ThingViewBase';
import type { IEffectHandler, IEmitterHandler, IThingEffects } from '../contracts';
import type { FightCtrlInfo } from './FightCtrlInfo';
import type { FightTriggerEvent } from './FightTriggerInfo';
import type { SCEntityDamage } from './SCEntityDamage';

/** Every motion is over as soon as it begins; only fading takes its time. */
export class ResultsWithoutMotion implements IEffectHandler {
  private readonly _fading = new Map<ThingViewBase, number>();

  constructor(private readonly _ctl: FightCtrlInfo) {}

  beatBack(): void {}
  advance(): void {}
  gravitation(): void {}
  flopDown(): void {}

  floating(
    target: ThingViewBase,
    sender: ThingViewBase | undefined,
    _trigger: FightTriggerEvent,
    _toRight: boolean,
    key: string,
  ): void {
    const attacker = sender as FightAvatarViewBase | undefined;
    this._ctl.floatingAction(attacker, target as FightAvatarViewBase, key, true, true);
  }

  delTween(thing: ThingViewBase, onEnd: () => void, milliseconds = 2000): void {
    // A second fade of the same thing replaces the first, whose `onEnd` then never runs.
    this.cleanItem(thing);
    const alarm = clock.after(milliseconds, () => {
      // Removed before `onEnd` runs: if that starts a new fade of the same thing, deleting
      // afterwards would lose the new alarm, and `clean` could no longer cancel it.
      this._fading.delete(thing);
      onEnd();
    });
    this._fading.set(thing, alarm);
  }

  toHitClean(): void {}
  floatingFraming(): void {}

  hasFloating(): boolean {
    // `floating` hands its action on within the call and keeps nothing, so none is ever under way
    // here.
    return false;
  }

  cleanItem(thing: ThingViewBase): void {
    clock.cancel(this._fading.get(thing));
    this._fading.delete(thing);
  }

  pause(): void {}
  resume(): void {}

  clean(): void {
    for (const thing of [...this._fading.keys()]) this.cleanItem(thing);
  }
}

export const stillEffects: IEmitterHandler = { send() {}, delItem() {}, pause() {}, resume() {}, clean() {} };

/** Only life and numbers. */
export class PlainThingEffects implements IThingEffects {
  constructor(private readonly _ctl: FightCtrlInfo) {}

  addEffects(): void {}
  addEftToEft(): void {}

  onBuffChange(thing: FightAvatarViewBase): void {
    thing.refBuff();
  }

  hurtEntity(damage: SCEntityDamage): void {
    const thing = this._ctl.atr.findFighter(damage.target);
    if (!thing) return;
    // A miss passes 0 to the life, whatever number the damage carries, but the screen still gets
    // the whole record to show.
    thing.refHP(damage.type === FightHurtType.Miss ? 0 : damage.dramage);
    this._ctl.screen?.showHurt(thing, damage);
  }

  forceProtect(handler: number): void {
    const thing = this._ctl.atr.findFighter(handler);
    if (thing) this._ctl.screen?.showProtect(thing);
  }

  fallDowns(): void {}
}
