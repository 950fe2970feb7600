import type { ItemConfig } from '../config/records';
import type { Skeleton } from '../engine/armature/Skeleton';
import type { EmitterInfo } from './actions/EmitterInfo';
import type { FightTriggerEvent } from './actions/FightTriggerInfo';
import type { EntityAction } from './constants/battle';
import type { SceneViewType } from './constants/kinds';
import type { FightCtrlInfo } from './engine/FightCtrlInfo';
import type { SCEntityDamage } from './hits/SCEntityDamage';
import type { MapModelBase } from './models/MapModelBase';
import type { FightEntity } from './records/fighterData';
import type { ThingInfo } from './records/ThingInfo';
import type { ThingViewBase } from './things/ThingViewBase';

/**
 * What the battle of a map needs from outside. The battle itself knows no display, no file and no server: it runs in
 * Node.js from records, a seed and inputs. Everything here is a type; the parts at the end are made in
 * `engine/parts.ts`.
 */

/** The player whose client this is, and his generals, as they are at the moment. */
export interface OwnSide {
  playerId(): number;
  describePlayer(): FightEntity;
  /** The kinds of those who fight beside him, in the order of the formation. */
  generals(): readonly number[];
  describeGeneral(kind: number): FightEntity;
}

/** The map view that a battle runs for. */
export interface FightView {
  readonly type: SceneViewType;
  readonly visible: boolean;
  /** Where the map lies on the stage. */
  readonly x: number;
  readonly y: number;
}

/** Skeletal animations: how figures move, and what is loaded and held. */
export interface FigureStore {
  /** Nothing while the resource is not loaded. */
  findSkeleton(res: string, armature: string): Skeleton | undefined;
  has(res: string): boolean;
  /** Calls back after a while even if some are missing; `onLate` is called for each of those when it arrives. */
  load(names: string[], onReady: () => void, onLate?: (name: string) => void): void;
  /** Keeps all resources of the thing in memory until `delLock`. */
  addLock(thing: ThingInfo): void;
  delLock(thing: ThingInfo): void;
  /** Keeps one more resource for the thing, until `delLock`. */
  addLockRes(thing: ThingInfo, res: string): void;
}

/**
 * What the player sees and hears of a battle; tests run without it. Displays read the things by themselves, each frame.
 */
export interface FightScreen {
  /** The thing stands on the map or, when it has a parent, follows that one. */
  thingAdded(thing: ThingViewBase): void;
  thingRemoved(thing: ThingViewBase): void;
  /** The thing was moved at once to where the server reports it. Its display glides there. */
  thingCorrected(thing: ThingViewBase, dx: number, dy: number): void;
  /** The visible things that stand on the map themselves, from the back to the front. */
  thingsSorted(things: readonly ThingViewBase[]): void;
  /** The thing leaves by an animation of its own, which ends with the call. */
  playExit(thing: ThingViewBase, onEnd: () => void): void;
  showHurt(thing: ThingViewBase, damage: SCEntityDamage): void;
  /** The thing takes hits without reacting for a while. */
  showProtect(thing: ThingViewBase): void;
  /** A dropped item has reached one of the player's generals. */
  showCaught(item: ItemConfig): void;
  shake(): void;
  toBlackScreen(milliseconds: number): void;
  /** The end of a won battle in slow motion: dark background, no foreground, figures in close-up. */
  setCloseUp(isOn: boolean): void;
  playSound(name: string): void;
  /** Fills the screen before the skill is played. Answers false when such a picture is shown already. */
  showSplash(kind: 'joint' | 'bagua', skillId: number, onClose: () => void): boolean;
}

/** Keeps `ctl.rect`, the part of the map that is seen. */
export interface FightCamera {
  addEvents(): void;
  delEvents(): void;
}

/** Everything that a map view hands to its battle. */
export interface FightPorts {
  readonly figures: FigureStore;
  readonly screen?: FightScreen;
}

/** Moves things that were hit, lifts them, pulls them, and lets them fade. A thing has one motion of each kind. */
export interface IEffectHandler {
  beatBack(target: ThingViewBase, sender: ThingViewBase, trigger: FightTriggerEvent, toRight: boolean): void;
  advance(mover: ThingViewBase, sender: undefined, trigger: FightTriggerEvent, toRight: boolean): void;
  gravitation(target: ThingViewBase, sender: ThingViewBase, trigger: FightTriggerEvent, toRight: boolean): void;
  flopDown(target: ThingViewBase, sender: ThingViewBase, trigger: FightTriggerEvent, toRight: boolean): void;
  floating(
    target: ThingViewBase,
    sender: ThingViewBase | undefined,
    trigger: FightTriggerEvent,
    toRight: boolean,
    key: string,
  ): void;
  /** Fades the thing out, then calls back. */
  delTween(thing: ThingViewBase, onEnd: () => void, milliseconds?: number): void;
  /** Drops an advance where it is. */
  toHitClean(thing: ThingViewBase): void;
  /** Holds a float for a moment. */
  floatingFraming(thing: ThingViewBase): void;
  hasFloating(thing: ThingViewBase): boolean;
  /** The thing was put elsewhere, and its motions go on from there. */
  shift(thing: ThingViewBase, dx: number, dy: number): void;
  /** Ends every motion of the thing without calling back. */
  cleanItem(thing: ThingViewBase): void;
  pause(): void;
  resume(): void;
  clean(): void;
}

/** Lets effects fly. */
export interface IEmitterHandler {
  send(thing: ThingViewBase, emitter: EmitterInfo, toRight: boolean): void;
  delItem(thing: ThingViewBase): void;
  pause(): void;
  resume(): void;
  clean(): void;
}

/** The records of a battle that the server decides, as far as its fighters and reports ask them. */
export interface ServedBattle extends MapModelBase {
  /** This client tells the server what happens to everybody. */
  readonly isLeader: boolean;
  readonly monsters: Iterable<number>;
  /** The enemies by their place in the formation. */
  readonly mPosEnemyMap: ReadonlyMap<number, number>;
  updateAction(handler: number, type: EntityAction, param: number, x: number, y: number, isRight: boolean): void;
  damage(handler: number, target: number, skillId: number, trigger: number, targets?: readonly number[]): void;
  /** A skill of the player's was used and cools now. */
  updateSkillCDTime(handler: number, skillId: number): void;
}

/** Decides what of the battle the server is told. */
export interface IMapProtocolController {
  /** `outside` marks what came from the server and is not reported back. */
  actionChange(
    thing: ThingViewBase,
    attacker: ThingViewBase | undefined,
    action: EntityAction,
    outside: boolean,
    skillId?: number,
  ): void;
  damage(attacker: ThingViewBase, target: ThingViewBase, trigger: number): void;
  /** All damage between a call with true and one with false goes into one report. */
  damageLock(isOpen: boolean): void;
}

/** An item that fell. */
export interface FightDrop {
  dropid?: number;
  reward?: { id?: number };
}

/** Makers of the exchangeable parts of a battle. */
export interface FightParts {
  effects(ctl: FightCtrlInfo): IEffectHandler;
  emitters(ctl: FightCtrlInfo): IEmitterHandler;
  reports(ctl: FightCtrlInfo): IMapProtocolController;
}
