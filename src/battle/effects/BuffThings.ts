import type { FightCtrlInfo } from '../engine/FightCtrlInfo';
import { ThingInfo } from '../records/ThingInfo';
import type { FightAvatarViewBase } from '../things/FightAvatarViewBase';
import type { ThingBuffEffect } from './ThingBuff';

/** Shows the buffs of everyone on one map, each as a thing that follows its owner. */
export class BuffThings {
  constructor(private readonly _ctl: FightCtrlInfo) {}

  update(thing: FightAvatarViewBase, effects: readonly ThingBuffEffect[]): void {
    const { data } = thing;
    if (!data) return;
    for (const buff of thing.getBuffs()) if (!data.buff.hasBuff(buff.data?.buffId ?? 0)) buff.refBuff();
    for (const effect of effects) if (!thing.getBuffView(effect.buffId)) this._addBuff(thing, data, effect);
    thing.refBuff();
  }

  /** Shows the buff once its figures are loaded. They stay loaded as long as its caster is on the map. */
  private _addBuff(target: FightAvatarViewBase, owner: ThingInfo, effect: ThingBuffEffect): void {
    const { actions, figures, dataCache } = this._ctl;
    const actionSet = actions.getPlayerFightInfo(effect.id);
    if (!actionSet) return;
    const caster = dataCache.findDataByID(effect.sender);
    const names = actionSet.getResList();
    const missing = names.filter((name) => !figures.has(name));
    if (figures.has(actionSet.res)) this._show(target, owner, effect);
    if (missing.length) figures.load(missing, () => this._loadBuffRes(target, owner, effect, caster, actionSet.res));
  }

  private _loadBuffRes(
    target: FightAvatarViewBase,
    owner: ThingInfo,
    effect: ThingBuffEffect,
    caster: ThingInfo | undefined,
    res: string,
  ): void {
    if (!caster || caster.isLeave) return;
    if (caster.addBuffRes(res)) this._ctl.figures.addLockRes(caster, res);
    this._show(target, owner, effect);
  }

  /** The figures may have loaded late: by now the owner may be gone, or the buff over. */
  private _show(target: FightAvatarViewBase, owner: ThingInfo, effect: ThingBuffEffect): void {
    const isThere = !target.isClean && target.data === owner && !owner.isLeave && owner.buff.hasBuff(effect.buffId);
    if (!isThere || target.getBuffView(effect.buffId)) return;
    const { atr, dataCache } = this._ctl;
    const options = {
      rootHandler: owner.handler,
      handler: dataCache.randomThingID(),
      parentHandler: owner.handler,
      playerID: owner.playerID,
      avatarId: String(effect.id),
      key: effect.key,
      camp: owner.realCamp,
      isFollowParent: true,
      isAutoDel: true,
      isSelf: owner.isSelf,
      skillId: target.curSkillID,
    };
    const record = ThingInfo.createBuff(options, effect);
    dataCache.addThingInfo(record);
    if (!atr.addEntity(record, target.isRight)) dataCache.delThingInfo(record.handler);
  }
}
