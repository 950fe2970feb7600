/*
 * Turns whatever is to be seen on a fighter into further things on the same map. Effects of
 * actions are sorted by type in `addEffect`, and those that need a thing of their own end in
 * `_addThing`, which registers a record and has the subclass build the thing from it. Effects that
 * fly are then handed to the emitter handler. Buffs and drops go to two helpers, which share the
 * same control object and data cache.
 */
import { Output, OutputType } from '../../core/helpers/Output';
import type { FightActionEffect } from '../actions/FightActionEffect';
import { ActionKey } from '../constants/actions';
import { FightActionEffectType, FightHurtType } from '../constants/battle';
import { ThingType } from '../constants/things';
import type { FightDrop } from '../contracts';
import type { FightCtrlInfo } from '../engine/FightCtrlInfo';
import { ViewHandlerBase } from '../engine/ViewHandlerBase';
import type { SCEntityDamage } from '../hits/SCEntityDamage';
import { hurtEffects } from '../records/resources';
import { ThingInfo } from '../records/ThingInfo';
import { findSoul } from '../skills/souls';
import type { ThingSkillInfo } from '../skills/ThingSkillInfo';
import type { FightAvatarViewBase } from '../things/FightAvatarViewBase';
import { PlayerView } from '../things/fighters';
import { BuffThings } from './BuffThings';
import { FallDowns } from './FallDowns';
import type { ThingBuffEffect } from './ThingBuff';

/**
 * Left out, `skillId` falls back to the skill the thing is using, the flags to false and
 * `adaptVal` to 0.
 */
interface EffectOptions {
  avatarId: string;
  key: string;
  skillId?: number;
  isFollowParent?: boolean;
  isSelf?: boolean;
  isVitro?: boolean;
  adaptVal?: number;
}

/** What happens to the things of a map, as it is seen there: lost life, and things that stand for effects and drops. */
export abstract class ThingEffects extends ViewHandlerBase {
  private readonly _buffs: BuffThings;
  private readonly _drops: FallDowns;

  constructor(protected readonly ctl: FightCtrlInfo) {
    super();
    this._buffs = new BuffThings(ctl);
    this._drops = new FallDowns(ctl);
  }

  abstract findFighter(handler: number): FightAvatarViewBase | undefined;

  /**
   * Called when the record is already in the data cache. Undefined means that no thing was made,
   * and the caller then takes the record out again.
   */
  abstract addEntity(record: ThingInfo, toRight?: boolean): FightAvatarViewBase | undefined;

  addEffects(handler: number, key: string): void {
    const thing = this.findFighter(handler);
    // An unknown handler or a thing without a current action gives an empty list, so `thing` is
    // certain to exist inside the loop.
    for (const effect of thing?.curActionInfo?.findEffect(key) ?? []) this.addEffect(thing!, effect);
  }

  /** Shows an action of another avatar on the thing, if that avatar is loaded. It replaces the effect before it. */
  addEftToEft(handler: number, actionSetId: number | string, key: string): void {
    const thing = this.findFighter(handler);
    // Stays undefined for an unknown thing as well, so the next line covers both cases.
    const actionSet = thing && this.ctl.actions.getPlayerFightInfo(actionSetId);
    if (!actionSet || !this.ctl.figures.has(actionSet.res)) return;
    // An effect passes the new one on to its parent, so that it follows the fighter and not the
    // effect. An effect without a parent carries it itself, and the new one then stands free. The
    // skill is still that of the thing that was asked for.
    const owner = thing.isEffect ? (thing.parent as FightAvatarViewBase | undefined) : thing;
    this._addThing(owner ?? thing, {
      avatarId: String(actionSetId),
      key,
      skillId: thing.usedSkillID,
      isFollowParent: owner !== undefined,
      isSelf: thing.data?.isSelf,
    });
  }

  onBuffChange(thing: FightAvatarViewBase, effects: readonly ThingBuffEffect[]): void {
    this._buffs.update(thing, effects);
  }

  hurtEntity(damage: SCEntityDamage): void {
    const thing = this.findFighter(damage.target);
    if (!thing) Output.print(OutputType.Error, 'hurtEntity unknow target handler:', damage.target);
    if (!thing || thing.type === ThingType.Sundries) return;
    // A miss takes no life, whatever amount the damage carries, but it is still shown on the
    // screen.
    thing.refHP(damage.type === FightHurtType.Miss ? 0 : damage.dramage);
    this.ctl.screen?.showHurt(thing, damage);
    const effect = hurtEffects[damage.type];
    // The target's own handler is used, so the effect follows whoever was hit. Damage types
    // without an entry in the table add nothing.
    if (effect) this.addEftToEft(damage.target, effect, ActionKey.Steady);
  }

  forceProtect(handler: number): void {
    const thing = this.findFighter(handler);
    if (thing) this.ctl.screen?.showProtect(thing);
    else Output.print(OutputType.Error, 'forceProtect unknow target handler:', handler);
  }

  fallDowns(x: number, y: number, drops: readonly FightDrop[]): void {
    this._drops.scatter(x, y, drops);
  }

  addEffect(thing: FightAvatarViewBase, effect: FightActionEffect): void {
    const { data } = thing;
    if (!data) return;
    // Shared by the cases below. Where `adaptVal: 0` comes after the spread, it overrides the
    // value of the effect: what stands free ignores it.
    const own = { avatarId: effect.getID(), key: effect.getKey(), adaptVal: effect.getAdaptVal() };
    switch (effect.type) {
      case FightActionEffectType.Hit:
        this._showHit(thing, own);
        break;
      case FightActionEffectType.Self:
        this._addThing(thing, { ...own, isFollowParent: true, isSelf: data.isSelf });
        break;
      case FightActionEffectType.SelfVitro:
        this._addThing(thing, { ...own, isFollowParent: true, isVitro: true });
        break;
      case FightActionEffectType.ToHit:
        // Adds no thing now; the effect is only handed to the thing. The God case does the same,
        // but only if the avatar has such a hit effect, and passes the avatar's `getWGT()` along.
        thing.updateToHitEffect(effect);
        break;
      case FightActionEffectType.God:
        if (data.avatar.hasGodHitEft()) thing.updateToHitEffect(effect, data.avatar.getWGT());
        break;
      case FightActionEffectType.Vitro:
        this._addThing(thing, { ...own, adaptVal: 0 });
        break;
      case FightActionEffectType.VitroSend:
        this._send(this._addThing(thing, { ...own, adaptVal: 0 }));
        break;
      default:
        this._showSkill(thing, effect);
    }
  }

  /** Shows the effect of a hit, but not too often, and not on someone who is already coming down. */
  private _showHit(thing: FightAvatarViewBase, own: EffectOptions): void {
    // Both checks come first, so they hold for an effect left on the thing as well as for the
    // attacker's own.
    if ((thing.isFloating && thing.floatingInfo?.isConversely) || thing.hasToEffectTime()) return;
    const { toHitSelfEffect: left, toHitSelfGodType: element } = thing;
    // Without an effect left on it, the thing must be reacting to the hit, either beaten or
    // floating; otherwise nothing is shown.
    if (!left && !thing.isBeating && !thing.isFloating) return;
    // The effect left on the thing replaces the given one entirely, with avatar and key picked by
    // its element. `adaptVal` is not taken over in either case.
    const { avatarId, key } = left ? { avatarId: left.getID(element), key: left.getKey(element) } : own;
    this._addThing(thing, { avatarId, key, isFollowParent: true });
    // Reached only past the checks above, so a hit that was turned away does not renew the time.
    thing.refToEffectTime();
  }

  /** The effect of a skill that has an avatar of its own. */
  private _showSkill(thing: FightAvatarViewBase, effect: FightActionEffect): void {
    // Answers undefined if the thing has no such skill, which `_send` accepts.
    const add = (skill: ThingSkillInfo | undefined, adaptVal = 0) => {
      return skill && this._addThing(thing, optionsOf(skill, adaptVal));
    };
    if (effect.type === FightActionEffectType.Joint) add(thing.jointSkillInfo, effect.getAdaptVal());
    else if (effect.type === FightActionEffectType.Throw) {
      const thrown = add(thing.throwSkillInfo);
      if (effect.isSend) this._send(thrown);
    } else if (effect.type === FightActionEffectType.SoulEvo) {
      const skill = thing.soulEvoSkillInfo;
      add(skill);
      const soul = skill && findSoul(skill.id);
      // Only a `PlayerView` changes its figure, and only if the soul names an action. For others
      // the effect added above is all that happens.
      if (soul?.actionId && thing instanceof PlayerView) thing.changeAvatar(String(soul.actionId), soul.scaleRate);
    }
  }

  /**
   * The thing must have data. The new record keeps its root but takes the thing itself as parent:
   * from a thing with root 7 and handler 20 comes an effect with root 7 and parent 20. So an
   * effect of an effect still leads back to the same root.
   */
  private _addThing(thing: FightAvatarViewBase, options: EffectOptions): FightAvatarViewBase | undefined {
    const data = thing.data!;
    const { dataCache } = this.ctl;
    const isFollowParent = options.isFollowParent ?? false;
    const record = ThingInfo.createEffect({
      rootHandler: data.rootHandler,
      handler: dataCache.randomThingID(),
      parentHandler: data.handler,
      playerID: data.playerID,
      avatarId: options.avatarId,
      key: options.key,
      camp: data.realCamp,
      isFollowParent,
      isAutoDel: true,
      isSelf: options.isSelf ?? false,
      isVitro: options.isVitro,
      skillId: options.skillId ?? thing.usedSkillID,
      // What stands by itself is as large as who sent it.
      param: isFollowParent ? undefined : dataCache.findDataByID(data.rootHandler)?.param,
    });
    record.adaptVal = options.adaptVal ?? 0;
    // What stands free or is marked `isVitro` gets the weapon of its sender; other followers go
    // without.
    if (!isFollowParent || options.isVitro) record.avatar.updateWeapon(data.avatar.Weapon);
    dataCache.addThingInfo(record);
    const effect = this.addEntity(record, thing.isRight);
    // Without a thing nobody would remove the record later, so it goes at once.
    if (!effect) dataCache.delThingInfo(record.handler);
    return effect;
  }

  /**
   * Takes undefined, so that the result of `_addThing` can be passed straight in. An effect whose
   * current action has no emitter is not sent. It flies the way it faces, which it took from its
   * sender.
   */
  private _send(effect: FightAvatarViewBase | undefined): void {
    const emitter = effect?.curActionInfo?.emitterInfo;
    if (emitter) this.ctl.emh.send(effect, emitter, effect.isRight);
  }
}

/**
 * Leaves `isFollowParent` out, so the effect of a skill stands by itself, with the size of its
 * root and the weapon of its sender.
 */
const optionsOf = (skill: ThingSkillInfo, adaptVal: number): EffectOptions => ({
  avatarId: String(skill.actionID),
  key: skill.actionKey,
  skillId: skill.id,
  adaptVal,
});
