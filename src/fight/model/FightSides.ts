/*
 * Keeps track of the parts in a battle as bare handlers: main player, leading general, current
 * boss, monsters and the player's special skills. Arriving entities pass through addEntitys, which
 * creates and registers a record and then lets _takePart assign it by type and side. When someone
 * leaves, passOn hands his parts to others who are still there. Listeners are told through
 * FightNotify along the way, so fields are set before the notice that concerns them.
 */
import { FightType } from '../../battle/constants/FightType';
import { ThingType } from '../../battle/constants/things';
import { currentFight } from '../../battle/models/currentFight';
import { FightNotify } from '../../battle/models/FightNotify';
import { type JointSkill, MapModelBase } from '../../battle/models/MapModelBase';
import type { FightEntity } from '../../battle/records/fighterData';
import { ThingInfo } from '../../battle/records/ThingInfo';
import type { ThingSkillInfo } from '../../battle/skills/ThingSkillInfo';
import { Output, OutputType } from '../../core/helpers/Output';
import { BattleStatisticsAssist } from '../result/BattleStatisticsAssist';

/**
 * Stands for an empty part in _general and _boss.
 */
const NOBODY = -1;
/** The handle with which the server says that the player's own figure is out of the battle. */
const OUT = -1;
const namedIn: readonly FightType[] = [FightType.GuildFb, FightType.CrossTeamFb];

/** Who fights on which side, and who takes which part: the player's figure, whom he leads, and whom he faces. */
export abstract class FightSides extends MapModelBase {
  /** Monsters and bosses as they came. */
  readonly monsters: number[] = [];
  /** Enemies by their place in the formation, 0 for their player, where that decides whom to attack. */
  readonly mPosEnemyMap = new Map<number, number>();
  baguaSkill: ThingSkillInfo | undefined;
  dunshuSkill: readonly (ThingSkillInfo | undefined)[] = [];
  actDunshuskill: ThingSkillInfo | undefined;
  /**
   * Created while this object is still being built: the fields declared below have no values yet
   * when that constructor runs.
   */
  protected readonly statistics = new BattleStatisticsAssist(this);
  /** Whether this is a replay of an earlier battle. */
  protected isVideo = false;
  private _general = NOBODY;
  private _boss = NOBODY;
  private _hasUnlockedJoint = false;
  /**
   * The key joins handler and skill id, so handler 7 with skill 12 is "7_12" and two figures can
   * hold the same skill.
   */
  private readonly _joints = new Map<string, JointSkill>();

  override getMainGeneral(): number {
    return this._general;
  }

  override getBossHandler(): number {
    return this._boss;
  }

  get bossInfo(): ThingInfo | undefined {
    return this.findDataByID(this._boss);
  }

  GetBattleStatisticsAssist(): BattleStatisticsAssist {
    return this.statistics;
  }

  override hasJoint(): boolean {
    return this._joints.size > 0;
  }

  hasUnlockJoint(): boolean {
    return this._hasUnlockedJoint;
  }

  override getSkillJoint(): ReadonlyMap<string, JointSkill> {
    return this._joints;
  }

  /** The player leads somebody else. */
  updateCurPlayer(handler: number): void {
    // Naming the same leader again is no change and sends no notice.
    if (handler === this._general) return;
    this._general = handler;
    FightNotify.n.updateFightMainPlayer();
  }

  override resetEntitys(): void {
    super.resetEntitys();
    this.clearParts();
  }

  /** Resets the parts. */
  protected clearParts(): void {
    this._general = this._boss = NOBODY;
    this._hasUnlockedJoint = false;
    this._joints.clear();
    this.baguaSkill = this.actDunshuskill = undefined;
    this.dunshuSkill = [];
    this.mPosEnemyMap.clear();
    // The array is emptied in place because the field is readonly; whoever holds a reference sees
    // the same list.
    this.monsters.length = 0;
  }

  /** Marks the player's own figure as out of the battle. */
  protected dropMainPlayer(): void {
    this.mainPlayer = OUT;
    this.generals.clear();
  }

  // Coming

  protected addEntitys(entities: readonly FightEntity[]): void {
    const added: ThingInfo[] = [];
    for (const entity of entities) {
      // A missing handler counts as 0, so a second entity without one would be taken for a
      // duplicate.
      const handler = entity.handler ?? 0;
      // The first record with a handler wins. A duplicate is reported and skipped, and takes no
      // part.
      if (this.hasData(handler)) {
        Output.print(OutputType.Error, '进入的活动体异常重复!!!! handler:', handler);
        continue;
      }
      const record = ThingInfo.create(entity);
      record.showName = namedIn.includes(this.getFightType());
      record.showHP = true;
      // Registration comes before the parts are given, because _takePart stores mere handlers that
      // bossInfo and _isThere resolve through findDataByID.
      this.addThingInfo(record);
      this._takePart(record, entity.stat ?? 0);
      added.push(record);
    }
    // One notice covers the batch, after all its records have taken their parts.
    FightNotify.n.addFightEntitys(added);
  }

  private _takePart(record: ThingInfo, position: number): void {
    const { handler, type, isSelf } = record;
    const isFriend = record.realCamp === this.camp;
    // The player's figure is handled apart, so _takeGeneral only sees others of his own.
    if (type === ThingType.Player) this._takePlayer(record, isFriend);
    else if (isSelf) this._takeGeneral(handler);
    if (!isFriend && (type === ThingType.General || type === ThingType.Boss)) this._takeEnemy(handler, type);
    if (type === ThingType.Statues) this.setSpecialEntity(handler);
    if (type === ThingType.General) this.statistics.InitGeneralParser(record);
    if (type === ThingType.Monster || type === ThingType.Boss) this.monsters.push(handler);
    if (isFriend || !currentFight.hasTargetRules()) return;
    // Place 0 belongs to the enemy player, so a general without a position is left out. A general
    // with `stat` 3 is stored under 3.
    if (type === ThingType.General && position) this.mPosEnemyMap.set(position, handler);
    else if (type === ThingType.Player) this.mPosEnemyMap.set(0, handler);
  }

  /**
   * The cases are tried in order: the own figure, an enemy, a friend in a battle by turns, a
   * friend in a replay. A friend in any other battle gets no part.
   */
  private _takePlayer(record: ThingInfo, isFriend: boolean): void {
    const { handler, isSelf } = record;
    const isInTurns = this.getFightType() === FightType.TaoFaMJ;
    if (isSelf) {
      this.generals.add(handler);
      this._follow(handler);
      if (isInTurns) FightNotify.n.playerExchange();
      this._takeSkills(record);
    } else if (!isFriend) {
      // An enemy player becomes the boss even if there is one already, unlike in _takeEnemy, which
      // only fills the part when it is vacant.
      this._boss = this.enemyPlayer = handler;
      this.enemyGenerals.add(handler);
      FightNotify.n.updateFightBoss();
    } else if (isInTurns) {
      this._follow(handler);
      FightNotify.n.playerExchange();
      FightNotify.n.baguaSkillUpdate();
    } else if (this.isVideo) {
      this.generals.add(handler);
      this._follow(handler);
    }
  }

  private _follow(handler: number): void {
    // Set before updateCurPlayer, whose notice may lead listeners to read it.
    this.mainPlayer = handler;
    this.updateCurPlayer(handler);
  }

  private _takeSkills({ handler, skill: skills }: ThingInfo): void {
    if (!skills) return;
    this._hasUnlockedJoint = skills.hasJointUnlock();
    for (const skill of skills.joints.values()) this._joints.set(`${handler}_${skill.id}`, { handler, skill });
    if (skills.hasJoint()) FightNotify.n.updateFightSkills();
    this.baguaSkill = skills.baGuaSkill;
    if (this.baguaSkill) FightNotify.n.baguaSkillUpdate();
    this.dunshuSkill = skills.dunshuSkills;
    // The list can have gaps, which get no parser.
    for (const skill of this.dunshuSkill) if (skill) this.statistics.InitDunShuParser(skill);
    FightNotify.n.baguaSkillUpdate();
    this.actDunshuskill = skills.actDunshuSkill;
    if (!this.actDunshuskill) return;
    this.statistics.InitDunShuParser(this.actDunshuskill);
    FightNotify.n.baguaSkillUpdate();
  }

  private _takeGeneral(handler: number): void {
    this.generals.add(handler);
    // A newcomer leads only if the present leader has left or has no record.
    if (!this._isThere(this._general)) this.updateCurPlayer(handler);
    FightNotify.n.updateFightRole();
  }

  private _takeEnemy(handler: number, type: ThingType): void {
    if (!this._isThere(this._boss)) this._boss = handler;
    if (type === ThingType.Boss) FightNotify.n.bossComeOn();
    this.enemyGenerals.add(handler);
    FightNotify.n.updateFightBoss();
  }

  /**
   * Comparing with false makes an unknown handler count as absent, since its `isLeave` is
   * undefined. As an arrow function it can be handed to `find` without losing `this`.
   */
  private readonly _isThere = (handler: number): boolean => this.findDataByID(handler)?.isLeave === false;

  // Going

  /** Gives the parts of someone who left to others. */
  protected passOn({ handler, type, isSelf }: ThingInfo): void {
    if (handler === this._general) {
      // Vacated first, so the part stays empty when nobody is left to take over.
      this.updateCurPlayer(NOBODY);
      const next = this.getGenerals().find(this._isThere);
      if (next !== undefined) this.updateCurPlayer(next);
    }
    const isMain = handler === this.mainPlayer;
    // The joint skills go with the player, even when someone else has his turn.
    if (isMain || (isSelf && type === ThingType.Player)) this._dropSkills(handler);
    if (isMain) this.mainPlayer = 0;
    else if (handler === this._boss) this._nextBoss(type);
    const at = this.monsters.indexOf(handler);
    // The check matters because splice with -1 would remove the last monster instead.
    if (at >= 0) this.monsters.splice(at, 1);
  }

  private _dropSkills(handler: number): void {
    // Only joint skills carry a handler and can be told apart by owner; the other special skills
    // below are cleared whoever the owner was.
    const own = [...this._joints].filter(([, joint]) => joint.handler === handler);
    for (const [key] of own) this._joints.delete(key);
    if (own.length) FightNotify.n.updateFightSkills();
    if (this.baguaSkill) {
      this.baguaSkill = undefined;
      FightNotify.n.baguaSkillUpdate();
    }
    this.dunshuSkill = [];
    this.actDunshuskill = undefined;
    FightNotify.n.baguaSkillUpdate();
  }

  private _nextBoss(leaving: ThingType): void {
    this.enemyPlayer = 0;
    // The first enemy still there moves up. If there is none, the part stays empty and no notice
    // is sent.
    this._boss = this.getEnemyGenerals().find(this._isThere) ?? NOBODY;
    if (this._boss === NOBODY) return;
    if (leaving === ThingType.Boss) FightNotify.n.updateCurFightBoss();
    else FightNotify.n.updateFightBoss();
  }
}
