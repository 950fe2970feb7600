/*
 * Keeps one fighter's skills sorted by kind and picks the next one for a fighter who acts by
 * himself. `createSkill` only builds a skill; `addSkill` files it, and `updateAttackSpace` has to
 * follow once the first normal attack is in. `getNextSkill` then tries soul, books, holy swords,
 * the skills in turn and finally the normal attack. Cooldowns are read from the skills themselves,
 * so a choice here starts none.
 */
import { GG } from '../../core/registry/GG';
import { serverClock } from '../../core/time/serverClock';
import { random } from '../../engine/base/random';
import { FightActionManager } from '../actions/FightActionManager';
import { type SkillConfig, ThingSkillInfo } from './ThingSkillInfo';

const SLOTS = 3;
/**
 * The delays between books are configured in seconds, while all times here are milliseconds.
 */
const SECOND = 1000;

/** The skills of one fighter, by what they are, and which comes next when nobody chooses. */
export class ThingSkillHandler {
  readonly norAtks: ThingSkillInfo[] = [];
  /** All skills but normal attacks. */
  readonly skillSums: ThingSkillInfo[] = [];
  /** What is used in turn. */
  readonly randomSkills: ThingSkillInfo[] = [];
  readonly norSkills: ThingSkillInfo[] = [];
  readonly joints = new Map<number, ThingSkillInfo>();
  readonly chopSkills: ThingSkillInfo[] = [];
  /** By slot; a slot may be empty. */
  readonly dunshuSkills: (ThingSkillInfo | undefined)[] = [];
  readonly holyswordSkill: ThingSkillInfo[] = [];
  sprint: ThingSkillInfo | undefined;
  big: ThingSkillInfo | undefined;
  /**
   * The book that was added without a slot; it has a delay of its own.
   */
  actDunshuSkill: ThingSkillInfo | undefined;
  soulEvoSkill: ThingSkillInfo | undefined;
  baGuaSkill: ThingSkillInfo | undefined;
  /**
   * Place in `randomSkills` of the last choice; -1 lets the first call begin at 0.
   */
  skillIndex = -1;
  /** Reach of the first normal attack. */
  attackSpace = 0;
  private readonly _byId = new Map<number, ThingSkillInfo>();
  /**
   * Of two skills with the same action key, the one added later is found.
   */
  private readonly _byKey = new Map<string, ThingSkillInfo>();

  constructor(readonly avatarId: string | undefined) {}

  static create(avatarId: string | undefined): ThingSkillHandler {
    return new ThingSkillHandler(avatarId);
  }

  /** The server may shorten the cooldown, not lengthen it. */
  createSkill(id: number, config: SkillConfig, lastUse = 0, unLock = true, serverCd?: number): ThingSkillInfo {
    const skill = new ThingSkillInfo(id, config);
    skill.cd = lastUse;
    skill.unLock = unLock;
    // With a configured cooldown of 8000, a server value of 5000 gives 5000, but 10000 leaves
    // 8000. A value of 0 counts as not given.
    if (serverCd) skill.cdTime = Math.min(skill.cdTime, serverCd);
    return skill;
  }

  /** The slot counts from 1 and matters for books only. */
  addSkill(skill: ThingSkillInfo, slot = 0): void {
    // Both lookups are filled before the sorting, so normal attacks are found by id and key as
    // well.
    this._byId.set(skill.id, skill);
    this._byKey.set(skill.actionKey, skill);
    if (skill.isNorAttack && !skill.isSprint) {
      this.norAtks.push(skill);
      return;
    }
    this.skillSums.push(skill);
    // The order of these tests decides, as a skill is filed under the first kind that fits. A soul
    // may give a skill of any style, so one with the joint style ends up in `joints` and not as
    // the soul's skill.
    if (skill.isSprint || skill.isBigSkill) {
      this[skill.isSprint ? 'sprint' : 'big'] = skill;
      this.randomSkills.push(skill);
    } else if (skill.isJointSkill) this.joints.set(skill.id, skill);
    else if (skill.isChopSkill) this.chopSkills.push(skill);
    else if (skill.isDunshu) this._addBook(skill, slot);
    else if (skill.isSoulEvo) this.soulEvoSkill = skill;
    else if (skill.isHolySword) this.holyswordSkill.push(skill);
    else if (skill.isBaGuaSkill) this.baGuaSkill = skill;
    else {
      this.randomSkills.push(skill);
      this.norSkills.push(skill);
    }
  }

  updateAttackSpace(): void {
    const [attack] = this.norAtks;
    // Stays as it is until the next call, even if normal attacks are added or removed meanwhile.
    this.attackSpace = attack ? FightActionManager.instance.getAttackSpace(this.avatarId, attack.actionKey) : 0;
  }

  /** What the fighter does next when nobody chooses; `beginTime` is that of the battle, in server milliseconds. */
  getNextSkill(beginTime: number): ThingSkillInfo | undefined {
    const now = serverClock.milliseconds;
    const soul = this.soulEvoSkill;
    // The draw comes before the cooldown check. When either fails, the choice moves on to the
    // other kinds.
    if (soul && random() < soul.config.useRate && !soul.checkIsCoolCD(now)) return soul;
    // `??` stops at the first skill found, so the turn in `randomSkill` advances only when neither
    // a book nor a holy sword was chosen. The normal attack is taken without a look at its
    // cooldown.
    return (
      this.randomDunshuSkill(now, beginTime) ??
      this.randomHolySwordSkill(now) ??
      this.randomSkill(now) ??
      this.getNorAtk()
    );
  }

  /** Each book becomes ready only a delay after the one before it. */
  randomDunshuSkill(now: number, beginTime: number): ThingSkillInfo | undefined {
    const { castCD = [], castCD1 = 0 } = GG.Config.newdunshuBaseConfig ?? {};
    const active = this.actDunshuSkill;
    if (active && now - beginTime >= castCD1 * SECOND && !active.checkIsCoolCD(now)) return active;
    // With delays of 5 and 3 seconds and a battle begun at 10000, the first book is ready from
    // 15000 and the second from 18000. If the first was last used at 16000, the second counts from
    // there and is ready from 19000. An empty slot still adds its delay.
    let ready = beginTime;
    for (let slot = 0; slot < this.dunshuSkills.length; slot++) {
      const skill = this.dunshuSkills[slot];
      ready += (castCD[slot] ?? 0) * SECOND;
      if (skill && !skill.checkIsCoolCD(now) && now >= ready) return skill;
      if (skill?.cd) ready = skill.cd;
    }
    return undefined;
  }

  randomHolySwordSkill(now: number): ThingSkillInfo | undefined {
    // Every sword that is asked makes its own draw, and the first one that passes both tests wins,
    // so earlier swords have precedence.
    return this.holyswordSkill.find((skill) => random() <= skill.config.useRate && !skill.checkIsCoolCD(now));
  }

  /** In turn, as far as they are ready. A round ends at the end of the list. */
  randomSkill(now: number): ThingSkillInfo | undefined {
    // Does not wrap around while searching. With three skills and index 0, the search covers 1 and
    // 2; if both still cool, it answers undefined even when 0 is ready, and index 1 is kept. The
    // next call looks at 2 only, and the one after that begins again at 0.
    if (++this.skillIndex >= this.randomSkills.length) this.skillIndex = 0;
    for (let index = this.skillIndex; index < this.randomSkills.length; index++) {
      if (this.randomSkills[index].checkIsCoolCD(now)) continue;
      this.skillIndex = index;
      return this.randomSkills[index];
    }
    return undefined;
  }

  getNorAtk(): ThingSkillInfo | undefined {
    return this.norAtks[0];
  }

  findSkill(id: number): ThingSkillInfo | undefined {
    return this._byId.get(id);
  }

  findSkillByKey(actionKey: string): ThingSkillInfo | undefined {
    return this._byKey.get(actionKey);
  }

  findSkillIDByKey(actionKey: string): number {
    // 0 stands for no skill; `hasOpenSkillByActionKey` depends on that.
    return this.findSkillByKey(actionKey)?.id ?? 0;
  }

  hasOpenSkillByActionKey(actionKey: string): boolean {
    return this.findSkillIDByKey(actionKey) > 0;
  }

  hasBig(): boolean {
    return this.big !== undefined;
  }

  hasSprint(): boolean {
    return this.sprint !== undefined;
  }

  hasJoint(): boolean {
    return this.joints.size > 0;
  }

  hasJointUnlock(): boolean {
    // Joint skills are filed while still locked, so having one does not mean that it can be used.
    return [...this.joints.values()].some(({ unLock }) => unLock);
  }

  /** No skill is of the kind "throw": throws are done by books. */
  hasThrow(): boolean {
    return false;
  }

  hasAtk(): boolean {
    return this.skillSums.length > 0;
  }

  clean(): void {
    const { norAtks, skillSums, randomSkills, norSkills, chopSkills, dunshuSkills, holyswordSkill } = this;
    for (const list of [norAtks, skillSums, randomSkills, norSkills, chopSkills, dunshuSkills, holyswordSkill]) {
      // The lists are readonly fields and are emptied in place, so anyone who holds one sees it
      // empty too.
      list.length = 0;
    }
    this.joints.clear();
    this._byId.clear();
    this._byKey.clear();
    this.sprint = this.big = this.soulEvoSkill = this.actDunshuSkill = this.baGuaSkill = undefined;
  }

  /**
   * A slot above 3 puts the book in no slot, though `addSkill` has already filed it under its id
   * and key.
   */
  private _addBook(skill: ThingSkillInfo, slot: number): void {
    if (slot <= 0) this.actDunshuSkill = skill;
    else if (slot <= SLOTS) {
      // Filled up to three entries at once: a first book for slot 2 gives an empty slot, the book
      // and another empty slot. `randomDunshuSkill` relies on the position to find the right
      // delay.
      for (let empty = this.dunshuSkills.length; empty < SLOTS; empty++) this.dunshuSkills.push(undefined);
      this.dunshuSkills[slot - 1] = skill;
    }
  }
}
