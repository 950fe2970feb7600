import { Output, OutputType } from '../../core/helpers/Output';
import { GG } from '../../core/registry/GG';
import type { FightActionEffect } from '../actions/FightActionEffect';
import { ActionKey } from '../constants/actions';
import { FightActionEffectType, FightHurtType } from '../constants/battle';
import { ThingType } from '../constants/things';
import type { FightDrop, IThingEffects } from '../contracts';
import type { FightCtrlInfo } from '../engine/FightCtrlInfo';
import type { SCEntityDamage } from '../hits/SCEntityDamage';
import { hurtEffects } from '../records/resources';
import { ThingInfo } from '../records/ThingInfo';
import type { ThingSkillInfo } from '../skills/ThingSkillInfo';
import type { FightAvatarViewBase } from '../things/FightAvatarViewBase';
import { PlayerView } from '../things/fighters';
import { BuffThings } from './BuffThings';
import { FallDowns } from './FallDowns';
import type { ThingBuffEffect } from './ThingBuff';

interface EffectOptions {
  avatarId: string;
  key: string;
  skillId?: number;
  isFollowParent?: boolean;
  isSelf?: boolean;
  isVitro?: boolean;
  adaptVal?: number;
}

/** Puts things on the map that stand for what happens to others. */
export class ThingEffects implements IThingEffects {
  private readonly _buffs: BuffThings;
  private readonly _drops: FallDowns;

  constructor(private readonly _ctl: FightCtrlInfo) {
    this._buffs = new BuffThings(_ctl);
    this._drops = new FallDowns(_ctl);
  }

  addEffects(handler: number, key: string): void {
    const thing = this._ctl.atr.findFighter(handler);
    for (const effect of thing?.curActionInfo?.findEffect(key) ?? []) this.addEffect(thing!, effect);
  }

  /**
   * Shows an action of another avatar on the thing, if that avatar is loaded. An effect goes when the next one begins,
   * which therefore takes its place.
   */
  addEftToEft(handler: number, actionSetId: number | string, key: string): void {
    const thing = this._ctl.atr.findFighter(handler);
    const actionSet = thing && this._ctl.actions.getPlayerFightInfo(actionSetId);
    if (!actionSet || !this._ctl.figures.has(actionSet.res)) return;
    const owner = thing.isEffect ? (thing.parent as FightAvatarViewBase | undefined) : thing;
    this._add(owner ?? thing, {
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
    const thing = this._ctl.atr.findFighter(damage.target);
    if (!thing) Output.print(OutputType.Error, 'hurtEntity unknow target handler:', damage.target);
    if (!thing || thing.type === ThingType.Sundries) return;
    thing.refHP(damage.type === FightHurtType.Miss ? 0 : damage.dramage);
    this._ctl.screen?.showHurt(thing, damage);
    const effect = hurtEffects[damage.type];
    if (effect) this.addEftToEft(damage.target, effect, ActionKey.Steady);
  }

  forceProtect(handler: number): void {
    const thing = this._ctl.atr.findFighter(handler);
    if (thing) this._ctl.screen?.showProtect(thing);
    else Output.print(OutputType.Error, 'forceProtect unknow target handler:', handler);
  }

  fallDowns(x: number, y: number, drops: readonly FightDrop[]): void {
    this._drops.scatter(x, y, drops);
  }

  addEffect(thing: FightAvatarViewBase, effect: FightActionEffect): void {
    const { data } = thing;
    if (!data) return;
    const own = { avatarId: effect.getID(), key: effect.getKey(), adaptVal: effect.getAdaptVal() };
    switch (effect.type) {
      case FightActionEffectType.Hit:
        this._showHit(thing, own);
        break;
      case FightActionEffectType.Self:
        this._add(thing, { ...own, isFollowParent: true, isSelf: data.isSelf });
        break;
      case FightActionEffectType.SelfVitro:
        this._add(thing, { ...own, isFollowParent: true, isVitro: true });
        break;
      case FightActionEffectType.ToHit:
        thing.updateToHitEffect(effect);
        break;
      case FightActionEffectType.God:
        if (data.avatar.hasGodHitEft()) thing.updateToHitEffect(effect, data.avatar.getWGT());
        break;
      case FightActionEffectType.Vitro:
        this._add(thing, { ...own, adaptVal: 0 });
        break;
      case FightActionEffectType.VitroSend:
        this._send(this._add(thing, { ...own, adaptVal: 0 }));
        break;
      default:
        this._showSkill(thing, effect);
    }
  }

  /** Sparks fly once in a while, and not from someone who comes down already. */
  private _showHit(thing: FightAvatarViewBase, own: EffectOptions): void {
    if ((thing.isFloating && thing.floatingInfo?.isConversely) || thing.hasToEffectTime()) return;
    const { toHitSelfEffect: left, toHitSelfGodType: element } = thing;
    if (!left && !thing.isBeating && !thing.isFloating) return;
    const { avatarId, key } = left ? { avatarId: left.getID(element), key: left.getKey(element) } : own;
    this._add(thing, { avatarId, key, isFollowParent: true });
    thing.refToEffectTime();
  }

  /** The effect of a skill that has an avatar of its own. */
  private _showSkill(thing: FightAvatarViewBase, effect: FightActionEffect): void {
    const add = (skill: ThingSkillInfo | undefined, adaptVal = 0) => {
      return skill && this._add(thing, optionsOf(skill, adaptVal));
    };
    if (effect.type === FightActionEffectType.Joint) add(thing.jointSkillInfo, effect.getAdaptVal());
    else if (effect.type === FightActionEffectType.Throw) {
      const thrown = add(thing.throwSkillInfo);
      if (effect.isSend) this._send(thrown);
    } else if (effect.type === FightActionEffectType.SoulEvo) {
      const skill = thing.soulEvoSkillInfo;
      add(skill);
      const soul = skill && GG.GeneralSoulModel.GetAvatarInfo(skill.id);
      if (soul?.actionId && thing instanceof PlayerView) thing.changeAvatar(String(soul.actionId), soul.scaleRate);
    }
  }

  private _add(thing: FightAvatarViewBase, options: EffectOptions): FightAvatarViewBase | undefined {
    const data = thing.data!;
    const { dataCache, atr } = this._ctl;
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
    if (!isFollowParent || options.isVitro) record.avatar.updateWeapon(data.avatar.Weapon);
    dataCache.addThingInfo(record);
    const effect = atr.addEntity(record, thing.isRight);
    if (!effect) dataCache.delThingInfo(record.handler);
    return effect;
  }

  private _send(effect: FightAvatarViewBase | undefined): void {
    const emitter = effect?.curActionInfo?.emitterInfo;
    if (emitter) this._ctl.emh.send(effect, emitter, effect.isRight);
  }
}

const optionsOf = (skill: ThingSkillInfo, adaptVal: number): EffectOptions => ({
  avatarId: String(skill.actionID),
  key: skill.actionKey,
  skillId: skill.id,
  adaptVal,
});
