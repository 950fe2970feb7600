/*
 * Runs a whole battle in memory for tests: the real controller works with a simple map model,
 * figures that are always loaded, and a referee that plays the server. Advancing the kernel moves
 * the shared clock, whose frames drive the controller; a reported hit comes back over the same
 * clock as lost life or death. Seed and server time are set on construction, so equal tests run
 * alike. Clock, random numbers, GG and ownSide are shared by the whole process, so a new battle
 * sets them anew for everyone.
 */
import { plainStore } from '../config/testing';
import { type GameParts, GG } from '../core/registry/GG';
import { type Kernel, startKernel } from '../core/testing';
import { serverClock } from '../core/time/serverClock';
import type { SkeletonFile } from '../engine/armature/format';
import { Skeleton } from '../engine/armature/Skeleton';
import { random, seedRandom } from '../engine/base/random';
import { clock } from '../engine/time/clock';
import { EntityAction } from './constants/battle';
import { SceneViewType } from './constants/kinds';
import { AttributeType, FightDelType } from './constants/things';
import type { FightParts, FightScreen, FigureStore, IMapProtocolController, OwnSide } from './contracts';
import { FightCtrlInfo } from './engine/FightCtrlInfo';
import { standardParts } from './engine/parts';
import { SCEntityDamage } from './hits/SCEntityDamage';
import { drawMap } from './map/testing';
import { MapModelBase } from './models/MapModelBase';
import type { FightEntity } from './records/fighterData';
import { ownSide } from './records/ownSide';
import { ThingInfo } from './records/ThingInfo';
import type { FightAvatarViewBase } from './things/FightAvatarViewBase';
import type { ThingViewBase } from './things/ThingViewBase';

const now = 1_700_000_000;
const answerTime = 50;

/** The player whose client this is, as far as tests need him. */
export const own = 7;

class TestModel extends MapModelBase {
  /**
   * Read while the model is constructed, so the server clock must be set before that.
   */
  readonly beginTime = serverClock.milliseconds;
  mainGeneral = 0;

  getMainGeneral(): number {
    return this.mainGeneral;
  }

  isInMap(): boolean {
    return true;
  }

  override getBeginTime(): number {
    return this.beginTime;
  }
}

/** All figures are there from the start. */
class TestFigures implements FigureStore {
  /** Names of resources that a thing holds. */
  readonly locks = new Map<ThingInfo, string[]>();
  /**
   * Kept by resource name, so fighters with the same figure share one skeleton and the file is
   * read once.
   */
  private readonly _skeletons = new Map<string, Skeleton>();

  constructor(private readonly _read: (res: string) => SkeletonFile) {}

  findSkeleton(res: string, armature: string): Skeleton {
    let known = this._skeletons.get(res);
    if (!known) {
      const { armatures, frameRate } = this._read(res);
      known = new Skeleton(armature, armatures[armature]!, frameRate);
      this._skeletons.set(res, known);
    }
    return known;
  }

  has(): boolean {
    return true;
  }

  load(_names: string[], onReady: () => void): void {
    // Even though nothing has to be loaded, the answer waits for the next frame, so a test must
    // advance the clock before it comes.
    clock.onNextFrame(onReady);
  }

  addLock(thing: ThingInfo): void {
    this.locks.set(thing, thing.getResList());
  }

  delLock(thing: ThingInfo): void {
    this.locks.delete(thing);
  }

  addLockRes(thing: ThingInfo, res: string): void {
    // A resource for a thing without a lock is ignored.
    this.locks.get(thing)?.push(res);
  }
}

/** The server: it hears every report and answers a hit with lost life, and with death when none is left. */
export class TestReferee implements IMapProtocolController {
  /** What was reported, but for steps. */
  readonly reports: string[] = [];

  constructor(private readonly _ctl: FightCtrlInfo) {}

  actionChange(thing: ThingViewBase, _by: unknown, action: EntityAction, outside: boolean, skillId = 0): void {
    if (outside || action === EntityAction.Move) return;
    const { data, x, y } = thing;
    this.reports.push(`${clock.now.toFixed()} ${data?.handler} ${EntityAction[action]} ${skillId} at ${x},${y}`);
  }

  damage(attacker: ThingViewBase, target: ThingViewBase, trigger: number): void {
    const handler = attacker.data?.rootHandler ?? 0;
    const victim = target.data?.handler ?? 0;
    this.reports.push(`${clock.now.toFixed()} ${handler} hits ${victim} with trigger ${trigger}`);
    // Only the handlers are kept for the delayed answer: attacker and target may be gone by then,
    // so _answer looks both up again.
    clock.after(answerTime, () => this._answer(handler, victim));
  }

  damageLock(): void {}

  private _answer(handler: number, target: number): void {
    const { atr, dataCache } = this._ctl;
    const victim = dataCache.findDataByID(target);
    const attrs = victim?.source?.attrs;
    // Several hits can be on their way at once. Those that arrive after the deadly one end here,
    // so nobody dies twice.
    if (!victim || victim.isLeave || !attrs) return;
    const strength = dataCache.findDataByID(handler)?.getAttr(AttributeType.atAttack) ?? 1;
    // The strength varies by a tenth either way and is rounded up: 15 with a random number of 0.25
    // gives 15 × 0.95 = 14.25, so 15 life is lost. An attacker who is gone counts with strength 1.
    const lost = Math.ceil(strength * (0.9 + random() * 0.2));
    // Life stops at 0, while the reported damage keeps its full size: 30 life and a loss of 100
    // leave 0 and tell of -100.
    attrs[AttributeType.atHP] = Math.max(0, attrs[AttributeType.atHP]! - lost);
    atr.hurtEntity(SCEntityDamage.create({ handler, target, damage: -lost }));
    if (attrs[AttributeType.atHP]) return;
    // Set before the removal, because this is the mark that later answers and _think look for.
    victim.isLeave = true;
    atr.delEntity(target, FightDelType.Dea);
  }
}

export interface TestBattleOptions {
  /** Rows by table, such as the sample tables. */
  tables: Record<string, Record<string, unknown>>;
  skeletonOf: (res: string) => SkeletonFile;
  seed?: number;
  /** Drawn with `.` for free cells and `#` for walls; 32 cells wide and 8 high without. */
  map?: string[];
  type?: SceneViewType;
  screen?: FightScreen;
  parts?: Partial<FightParts>;
}

/** A battle in memory: no display, no server, and as fast as the machine allows. */
export class TestBattle {
  /**
   * Field initialisers run before the constructor body, so the kernel has started before anything
   * below uses the clock.
   */
  readonly kernel: Kernel = startKernel();
  readonly model: TestModel;
  readonly ctl: FightCtrlInfo;
  readonly figures: TestFigures;
  readonly referee: TestReferee;

  constructor(options: TestBattleOptions) {
    const { tables, skeletonOf, seed = 1, type = SceneViewType.Fight, screen, parts } = options;
    seedRandom(seed);
    serverClock.set(now);
    // The tables must be in place before the controller and the first records are built, since
    // they look up their rows through GG.
    GG.initModule({ createModules() {}, config: plainStore(tables) } as unknown as GameParts);
    standInForPlayer();
    this.model = new TestModel();
    this.figures = new TestFigures(skeletonOf);
    let referee: TestReferee | undefined;
    // Catches the referee that the controller builds for itself. This has to happen within the
    // controller's constructor, as the field is filled right after it.
    const reports = (ctl: FightCtrlInfo) => (referee = new TestReferee(ctl));
    const view = { type, visible: true, x: 0, y: 0 };
    const ports = { figures: this.figures, screen };
    this.ctl = new FightCtrlInfo(view, this.model, ports, { ...standardParts, reports, ...parts });
    this.referee = referee!;
    this.ctl.hth.init();
    this.ctl.updateMapData(drawMap(options.map ?? Array(8).fill('.'.repeat(32))));
    this.ctl.addEvents();
    let last = clock.now;
    // Frames bring an absolute time, but the controller wants the time that has passed: frames at
    // 100 and 133 advance it by 33.
    clock.addFrame((time) => {
      this.ctl.advanceClock(time - last);
      last = time;
    });
  }

  /** Puts someone there, the way that the server tells of him. */
  add(entity: FightEntity): FightAvatarViewBase {
    const record = ThingInfo.create(entity);
    this.model.addThingInfo(record);
    // The first of the player's own fighters becomes the main general, and later ones don't
    // replace him.
    if (record.isSelf) this.model.mainGeneral ||= record.handler;
    this.ctl.atr.addAvatars([record]);
    return this.ctl.atr.findFighter(record.handler)!;
  }

  advance(milliseconds: number): void {
    this.kernel.advance(milliseconds);
  }

  /** Lets everyone look for the nearest enemy, walk there and use what he has. */
  fightAlone(): void {
    clock.every(300, () => {
      // Goes through a copy of both lists, so a fighter who joins or leaves during the round
      // doesn't disturb the loop.
      for (const thing of [...this.ctl.atr.teamList.list, ...this.ctl.atr.enemyList.list]) this._think(thing);
    });
  }

  private _think(thing: FightAvatarViewBase): void {
    const { atr, dpc } = this.ctl;
    const { data } = thing;
    if (!data?.skill || data.isLeave || thing.isLock) return;
    const foes = (atr.teamList.has(thing) ? atr.enemyList : atr.teamList).list.filter((foe) => !foe.data?.isLeave);
    const distance = (foe: FightAvatarViewBase) => Math.hypot(foe.x - thing.x, foe.y - thing.y);
    const [first] = foes;
    if (!first) return;
    // Of two enemies at the same distance the earlier one in the list is kept.
    const enemy = foes.reduce((near, foe) => (distance(foe) < distance(near) ? foe : near), first);
    const isNear = Math.abs(enemy.x - thing.x) < data.skill.attackSpace && Math.abs(enemy.y - thing.y) < 40;
    if (isNear) {
      const skill = data.skill.getNextSkill(this.model.beginTime);
      // Turns before the attack is dispatched, so that it goes towards the enemy.
      thing.setToRight(enemy.x > thing.x);
      if (skill) dpc.dispatch('Attack', skill, thing, false, skill.isNorAttack ? 'Attack_Nor_Auto' : undefined);
      // Notes the time of use, from which the cooldown runs; without it the same skill would stay
      // ready at the next look.
      if (skill) skill.cd = serverClock.milliseconds;
    } else thing.movePaths([{ x: enemy.x + (thing.x < enemy.x ? -60 : 60), y: enemy.y }]);
  }
}

/** A player without anything special, and nobody beside him. */
export function standInForPlayer(more: Partial<OwnSide> = {}): void {
  const nobody: OwnSide = {
    playerId: () => own,
    describePlayer: () => ({ handler: own, playerid: own }),
    generals: () => [],
    describeGeneral: (kind) => ({ handler: kind }),
  };
  // Changes the shared ownSide in place. The constructor of TestBattle calls this without
  // overrides, so a test that wants its own must call it after creating the battle.
  Object.assign(ownSide, nobody, more);
}
