import { Output, OutputType } from '../../core/helpers/Output';
import { SCFightType } from '../constants/kinds';
import type { FightCtrlInfo } from '../engine/FightCtrlInfo';
import { damageOf } from '../hits/damageOf';
import type { EntityDamageMessage } from '../hits/SCEntityDamage';
import type { FightListener } from '../models/FightNotify';
import type { HangListener } from '../models/HangNotify';
import { type EntityActionMessage, SCEntityAction } from './SCEntityAction';

/** Lets happen on a map what was decided elsewhere: by the server, or by the model of the idle field. */
export class Verdicts implements Partial<FightListener & HangListener> {
  constructor(private readonly _ctl: FightCtrlInfo) {}

  /** The server reports joint skills like normal attacks. */
  actionChange(message: EntityActionMessage): void {
    const action = SCEntityAction.create(message);
    const isAttack = action.type === SCFightType.Attack;
    const joint = isAttack && this._ctl.dataCache.findJointSkill(action.handler, Number(action.param));
    if (joint) {
      action.type = SCFightType.Joint;
      action.param = joint.skill;
    }
    this._ctl.hth.actionHandler(action);
  }

  damageEntity(message: EntityDamageMessage): void {
    this._hurt(message);
  }

  damageHangEntity(message: EntityDamageMessage): void {
    if (!this._hurt(message)) Output.print(OutputType.Error, '角色已死亡!');
  }

  /** Answers false when one of the two is gone. */
  private _hurt(message: EntityDamageMessage): boolean {
    const damage = damageOf(message, this._ctl.dataCache);
    if (damage) this._ctl.atr.hurtEntity(damage);
    return damage !== undefined;
  }
}
