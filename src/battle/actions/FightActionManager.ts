/*
 * Builds fight data from the configuration tables and keeps it for later requests. The constructor
 * converts all emitters and copies the base settings into `FightConst`, while avatars are built
 * when first asked for and get their emitters by id. For skills it follows the path from skill to
 * steps to effects to avatars, and lets each `FightInfo` add the animations it needs. `FightInfo`
 * calls `findAvatar` in turn to reach the avatars that its actions lead to.
 */
import { compactField } from '../../config/compact';
import type { ActionDesConfig } from '../../config/records';
import { rowsOf } from '../../config/tables';
import { Output, OutputType } from '../../core/helpers/Output';
import { BaseClass } from '../../core/registry/BaseClass';
import { GG } from '../../core/registry/GG';
import { FightConst, tunable } from '../constants/FightConst';
import { FightGodWeapon } from '../constants/things';
import { EmitterInfo } from './EmitterInfo';
import { FightActionInfo } from './FightActionInfo';
import { FightInfo } from './FightInfo';
import { addNew } from './resourceNames';
import type {} from './tables';

/** Effects that the hits of a god weapon show. */
const godHitEffects: Partial<Record<FightGodWeapon, readonly number[]>> = {
  [FightGodWeapon.Ice]: [40001],
  [FightGodWeapon.Fire]: [40000],
  [FightGodWeapon.Poison]: [40002, 40003],
};

/** Builds what avatars can do from the tables, once each. */
export class FightActionManager extends BaseClass {
  /**
   * Only avatars that were found are kept, so an unknown id is looked up in the table again each
   * time.
   */
  private readonly _avatars = new Map<string, FightInfo>();
  private readonly _emitters = new Map<number, EmitterInfo>();
  private readonly _skillRes = new Map<string, readonly string[]>();

  static get instance(): FightActionManager {
    return FightActionManager.ins();
  }

  constructor() {
    super();
    const store = GG.Config;
    // Must run before the table is removed on the next line. Actions that are built later find
    // their emitters only in this map.
    for (const record of rowsOf(store.EmitterDesConfig)) this._emitters.set(record.id, new EmitterInfo(record));
    store.removeTable('EmitterDesConfig');
    const settings = store.FightBaseConfig ?? {};
    // A setting that is absent or 0 leaves the built-in value in place, so the table cannot set
    // one to 0.
    for (const name of tunable) FightConst[name] = settings[name] || FightConst[name];
    store.removeTable('FightBaseConfig');
  }

  /** What an avatar can do; nothing, and a word in the log, for an unknown one. */
  getPlayerFightInfo(id: string | number | undefined): FightInfo | undefined {
    // An empty id is an ordinary case and stays out of the log.
    if (!id) return undefined;
    const info = this.findAvatar(String(id));
    if (!info) Output.print(OutputType.Error, `Action not find ${id}`);
    return info;
  }

  /**
   * Stays silent about unknown ids, unlike `getPlayerFightInfo`, which suits walks through the ids
   * in effects and actions.
   */
  findAvatar(id: string): FightInfo | undefined {
    const known = this._avatars.get(id);
    const group = known ? undefined : GG.Config.ActionDesConfig[id];
    if (!group) return known;
    const records = group.Keys().map((key) => group.Get(key)!);
    const info = this._build(records);
    if (info) this._avatars.set(id, info);
    return info;
  }

  getEmitter(id: number): EmitterInfo | undefined {
    return this._emitters.get(id);
  }

  /** How far an attack reaches. */
  getAttackSpace(id: string | undefined, key: string): number {
    // The box at number 0 decides, and its width is already scaled: a stored 40 at scale 2 gives
    // 80. An unknown avatar, an unknown action or the lack of that box gives 0.
    const action = this.getPlayerFightInfo(id)?.actions.get(key);
    return action?.toHitRangKeys[0] ? action.findToHitRang(action.toHitRangKeys[0]).rect.width : 0;
  }

  /** Adds what the effects of a skill need. */
  getResBySkill(skillId: number, godType: FightGodWeapon, list: string[], seen?: Set<string>): void {
    const key = `${skillId}_${godType}`;
    let needed = this._skillRes.get(key);
    // The full list is stored before anything is filtered. What the caller has already seen must
    // not reach `_collect`, or later callers would get a shortened list.
    if (!needed) this._skillRes.set(key, (needed = this._collect(this._effectsOf(skillId), godType)));
    addNew(needed, list, seen);
  }

  /** Adds what the hits of a god weapon need. */
  getResBySkillEft(godType: FightGodWeapon, list: string[], seen?: Set<string>): void {
    addNew(this._collect(godHitEffects[godType] ?? [], godType), list, seen);
  }

  /**
   * The avatar's own values come from its first row, and those in the other rows are ignored.
   * Without rows there is no avatar.
   */
  private _build(records: readonly ActionDesConfig[]): FightInfo | undefined {
    const [first] = records;
    if (!first) return undefined;
    const actions = records.map((record) => new FightActionInfo(record, this._emitters.get(record.emitter)));
    const source = {
      id: String(first.id),
      res: first.res ?? '',
      viewName: first.viewName ?? '',
      dirToLeft: first.dirToLeft === 1,
      scale: first.scale || 1,
    };
    return new FightInfo(source, actions, this);
  }

  private _effectsOf(skillId: number): number[] {
    const { SkillsConfig, SkillsConfig_keys, SkillsExeConfig, SkillsExeConfig_keys } = GG.Config;
    // Steps may hold several ids each: `[[1, 2], [3]]` becomes 1, 2, 3. The `id` in the arguments
    // may be one number or a list, and arguments without it add nothing.
    const steps = compactField(SkillsConfig, SkillsConfig_keys, skillId, 'actions') ?? [];
    return steps.flat().flatMap((id) => compactField(SkillsExeConfig, SkillsExeConfig_keys, id, 'args')?.id ?? []);
  }

  private _collect(effects: readonly number[], godType: FightGodWeapon): string[] {
    const { EffectsConfig, EffectsConfig_keys } = GG.Config;
    // Shared by all effects of the call, so an animation that several of them need is listed once.
    const seen = new Set<string>();
    const list: string[] = [];
    for (const effect of effects) {
      const avatar = compactField(EffectsConfig, EffectsConfig_keys, effect, 'effectId');
      if (avatar) this.findAvatar(String(avatar))?.getResList(godType, seen, list);
    }
    return list;
  }
}
