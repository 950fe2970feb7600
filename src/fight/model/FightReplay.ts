/*
 * Turns battle messages into changes of the records held by the fight model and then tells
 * listeners through FightNotify or the message center. A batch enters through `all`, which hands
 * each event to the same methods that also take single messages. Each method looks its record up
 * by handler and stops when there is none, in some cases after printing an error. Apart from the
 * count of hits in a row, the state that changes lives in the records, the reports and the
 * statistics.
 */
import { FightActionState } from '../../battle/constants/actions';
import { AttributeType, ThingType } from '../../battle/constants/things';
import { currentFight } from '../../battle/models/currentFight';
import { FightNotify } from '../../battle/models/FightNotify';
import type { FightEventAssist } from '../../battle/reports/FightEventAssist';
import { SkillsConfig } from '../../battle/skills/SkillsConfig';
import { MessageDef } from '../../core/events/MessageDef';
import { Output, OutputType } from '../../core/helpers/Output';
import { GG } from '../../core/registry/GG';
import type { Sproto } from '../../net/schema';
import type { BattleStatisticsAssist } from '../result/BattleStatisticsAssist';
import type { FightModel } from './FightModel';

/** Types of buffs with an effect outside of the battle engine. */
const [SOUL, ANNOUNCED] = [1, 2];

const kinds = () => ['上次战斗类型:', currentFight.oldFbType, ' 当前战斗类型:', currentFight.fbType];

/** Applies what the server decides during a battle: damage, buffs, and what others do. */
export class FightReplay {
  /** Hits of the player in a row. */
  chops = 0;

  constructor(
    private readonly _fight: FightModel,
    private readonly _reports: FightEventAssist,
    private readonly _statistics: BattleStatisticsAssist,
  ) {}

  /** The events of one batch, in the order in which they happened. */
  all(list: readonly Sproto['event_entity_sc'][]): void {
    // The reports receive the whole batch before the first event changes a record.
    this._reports.AddReports(list);
    for (const { type, damage, leave, superarmor, action, buffadd, buffdel } of list) {
      // The number and its payload must both be present. An event with an unknown number or
      // without its payload is passed over, and the loop goes on.
      if (type === 1 && damage) this.damage(damage);
      else if (type === 2 && leave) this._fight.doLeave(leave);
      else if (type === 3 && superarmor) this.superArmor(superarmor);
      else if (type === 4 && action) this.action(action);
      else if (type === 5 && buffadd) this.addBuff(buffadd);
      else if (type === 6 && buffdel) this.delBuff(buffdel);
    }
  }

  action(message: Sproto['sc_scene_entity_action_request']): void {
    // Outside of a running fight an action is dropped without an error, even if its handler is
    // unknown.
    if (!this._fight.isFighting()) return;
    const { handler = 0, type, param } = message;
    const record = this._fight.findDataByID(handler);
    if (!record) {
      const text = '严重错误=========>场景已经没有这个角色信息了!!!! handler:';
      Output.print(OutputType.Error, text, handler);
    } else if (record.isLeave) {
      const text = '严重错误=========>角色已经离开,依旧派发动作指令!!!!!!handler:';
      Output.print(OutputType.Error, text, handler, ' type: ', type, ' param: ', param);
    } else {
      FightNotify.n.actionChange(message);
      this._reports.AddReport(message);
    }
  }

  damage(message: Sproto['sc_scene_entity_damage_request']): void {
    const { handler = 0, target = 0, realval = 0 } = message;
    const record = this._fight.findDataByID(target);
    if (!record) {
      Output.print(OutputType.Error, '角色:', target, ' 死亡还在掉血.....', ...kinds());
      return;
    }
    const attrs = record.source?.attrs;
    if (attrs) {
      // `realval` is signed, so a hit is negative. With 100 life, -130 gives -30, which is raised
      // to 0; with 90 of 100, +30 gives 120, which is cut to 100.
      const life = record.getAttr(AttributeType.atHP) + realval;
      attrs[AttributeType.atHP] = Math.max(0, Math.min(life, record.getAttr(AttributeType.atMaxHP)));
    }
    this._fight.updateSpecialEntity(target);
    // Only the target is known to exist here. The one who hit is looked up anew and may be
    // undefined.
    this._statistics.CollectData(this._fight.findDataByID(handler), record.type, message);
    FightNotify.n.damageEntity(message);
  }

  addBuff({ handler = 0, buffid = 0, sender = 0 }: Sproto['sc_scene_buff_add_request']): void {
    const record = this._buffed(handler, ' 不存在...尚在添加buff');
    if (!record) return;
    record.buff.add(buffid, sender);
    // The buff itself is added for everyone; only the message is limited to announced buffs that
    // come from the player's own side.
    if (SkillsConfig.GetSpecialBuffType(buffid) !== ANNOUNCED || !this._fight.findDataByID(sender)?.isSelf) return;
    GG.MessageCenter.dispatch(MessageDef.FIGHT_SPECIAL_BUFF_ADD, buffid);
  }

  delBuff({ handler = 0, buffid = 0 }: Sproto['sc_scene_buff_del_request']): void {
    const record = this._buffed(handler, ' 不存在...尚在移除buff');
    if (!record) return;
    record.buff.del(buffid);
    if (SkillsConfig.GetSpecialBuffType(buffid) === SOUL) FightNotify.n.changeSoulEvo(handler);
  }

  /**
   * The common gate of addBuff and delBuff. It gives undefined silently when no fight is running,
   * and with an error when the fight is running but the record is missing.
   */
  private _buffed(handler: number, problem: string) {
    if (!this._fight.isFighting()) return undefined;
    const record = this._fight.findDataByID(handler);
    if (!record) Output.print(OutputType.Error, '角色:', handler, problem, ...kinds());
    return record;
  }

  attribute({ handler = 0, type, value = 0 }: Sproto['sc_scene_entity_attrs_request']): void {
    const record = this._fight.findDataByID(handler);
    if (!record) return;
    if (type === AttributeType.atMoveSpeed) record.updateMoveSpeed(value);
    if (type !== AttributeType.atHP && type !== AttributeType.atMaxHP) return;
    // The value replaces the old one, whereas `damage` adds to it. Types other than speed, life
    // and maximum life change nothing.
    if (record.source?.attrs) record.source.attrs[type] = value;
    if (record.type === ThingType.Boss) FightNotify.n.updateFightBoss();
  }

  superArmor({ handler = 0, superarmor = 0, maxarmor = 0 }: Sproto['sc_scene_entity_superarmor_update_request']): void {
    const record = this._fight.findDataByID(handler);
    if (!record) return;
    if (record.source) Object.assign(record.source, { superarmor, maxarmor });
    // Armor above 0 makes Dam the default state; at 0, which also stands in for a missing value,
    // it goes back to None.
    record.buff.setDefaultState(superarmor > 0 ? FightActionState.Dam : FightActionState.None);
    FightNotify.n.updateFightSuperArmor(handler);
  }

  /** A certain number of hits in a row is followed by a skill. */
  chop({ handler = 0, chopcount = 0 }: Sproto['sc_scene_entity_chopinfo_request']): void {
    // A repeated count is ignored, so the same number of hits cannot set off its skill twice in
    // succession.
    if (!this._fight.findDataByID(handler)?.isSelf || chopcount === this.chops) return;
    this.chops = chopcount;
    const skillId = GG.Config.DamageAdjustConfig?.evenchopskill?.[chopcount];
    const { battle } = this._fight;
    // Without a skill for this count no fighter is searched for, and the message at the end still
    // goes out.
    const fighter = skillId ? battle?.atr.findFighter(this._fight.getMainPlayer()) : undefined;
    const skill = fighter?.data?.isLeave
      ? undefined
      : fighter?.data?.skill?.chopSkills.find(({ id }) => id === skillId);
    // A skill can only have been found through `battle`, so it is defined here.
    if (skill) battle!.dpc.dispatch('Attack', skill, fighter);
    GG.MessageCenter.dispatch(MessageDef.FIGHT_CHOP_NUM_ADD);
  }
}
