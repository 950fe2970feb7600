import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { ArmatureClock } from '../../engine/armature/ArmatureClock';
import { HashObject } from '../../engine/base/identity';
import type { Rectangle } from '../../engine/display/geometry';
import { clock } from '../../engine/time/clock';
import { FightActionManager } from '../actions/FightActionManager';
import { FightPlayerDirection, type FightSpecialState } from '../constants/actions';
import { SceneViewType } from '../constants/kinds';
import type {
  FightCamera,
  FightPorts,
  FightScreen,
  FightView,
  FigureStore,
  IEffectHandler,
  IEmitterHandler,
  IMapProtocolController,
} from '../contracts';
import { AvatarDeaHandler } from '../hits/AvatarDeaHandler';
import { FightDelayActionHandler } from '../hits/FightDelayActionHandler';
import { HurtHandler } from '../hits/HurtHandler';
import { AStarInside } from '../map/AStarInside';
import type { MapData } from '../map/MapData';
import type { MapModelBase } from '../models/MapModelBase';
import type { FightAvatarViewBase } from '../things/FightAvatarViewBase';
import { AvatarHandler } from './AvatarHandler';
import { FightDispatcher } from './FightDispatcher';
import { FightEventBeatingData, FightEventFloatingData } from './FightEventData';
import { FightHitHandler } from './FightHitHandler';
import { FightStateController } from './FightStateController';
import { countFrames } from './frames';
import { standardParts } from './parts';

/** Milliseconds after the last input of the player during which the AI leaves his general alone. */
const MANUAL_TIME = 520;

/** The battle of one map. It holds all parts of the engine, which reach each other through it. */
export class FightCtrlInfo extends HashObject {
  /** Time of all animations of the map. */
  readonly clock = new ArmatureClock();
  readonly dpc = new FightDispatcher();
  readonly stcl = new FightStateController(this.dpc);
  readonly hh = new HurtHandler();
  readonly DAH = new FightDelayActionHandler(this.dpc);
  readonly hth: FightHitHandler;
  readonly atr: AvatarHandler;
  readonly dea: AvatarDeaHandler;
  readonly eft: IEffectHandler;
  readonly emh: IEmitterHandler;
  readonly ptl: IMapProtocolController;
  readonly figures: FigureStore;
  readonly astar = new AStarInside();
  readonly screen: FightScreen | undefined;
  /** The map view gives it once it has one. */
  mh: FightCamera | undefined;
  /** The part of the map that is seen; nothing before the camera has looked. */
  rect: Rectangle | undefined;
  /** Time from which the player's joint skills go off by themselves. */
  FightJointTime = 0;
  private _mapData: MapData | undefined;
  private _leftOrRight = FightPlayerDirection.None;
  private _upOrDown = FightPlayerDirection.None;
  private _manualTime = -Infinity;
  private _frames = 0;
  private _frameTime = 0;

  constructor(
    readonly scene: FightView,
    readonly dataCache: MapModelBase,
    { figures, screen }: FightPorts,
    parts = standardParts,
  ) {
    super();
    dataCache.battle = this;
    this.figures = figures;
    this.screen = screen;
    this.hth = new FightHitHandler(this);
    this.atr = new AvatarHandler(this);
    this.eft = parts.effects(this);
    this.emh = parts.emitters(this);
    this.ptl = parts.reports(this);
    this.dea = new AvatarDeaHandler(this);
  }

  get getType(): SceneViewType {
    return this.scene.type;
  }

  get isBattle(): boolean {
    return this.scene.type === SceneViewType.Fight;
  }

  /** Engine milliseconds: everything in the battle goes by this. It stands still within a frame. */
  get now(): number {
    return clock.frameTime;
  }

  /** What avatars can do. */
  get actions(): FightActionManager {
    return FightActionManager.instance;
  }

  // The map

  get mapData(): MapData | undefined {
    return this._mapData;
  }

  /** Answers false for the map that it has already. */
  updateMapData(map: MapData): boolean {
    if (map.name === this._mapData?.name) return false;
    this._mapData = map;
    this.astar.initFromMap(map);
    return true;
  }

  addEvents(): void {
    this.hth.addEvents();
    this.atr.addEvents();
    this.mh?.addEvents();
    this.DAH.addEvents();
    this._frames = this._frameTime = 0;
  }

  delEvents(): void {
    this.hth.delEvents();
    this.atr.delEvents();
    this.mh?.delEvents();
    this.DAH.delEvents();
    this.clock.clear();
  }

  /** The map view calls this on every frame on which its figures move. They do so on every second one. */
  advanceClock(milliseconds: number): void {
    this._frameTime += milliseconds;
    if (++this._frames % 2) return;
    const steps = countFrames(this._frameTime / 2);
    const seconds = this._frameTime / 1000 / steps;
    this._frameTime = 0;
    for (let step = 0; step < steps; step++) this.clock.advance(seconds);
  }

  // The player's own steering

  get playerLeftOrRight(): FightPlayerDirection {
    return this._leftOrRight;
  }
  set playerLeftOrRight(value: FightPlayerDirection) {
    this._leftOrRight = value;
    if (this.atr.centerAvatar) this.atr.centerAvatar.playerLeftOrRight = value;
  }

  get playerUpOrDown(): FightPlayerDirection {
    return this._upOrDown;
  }
  set playerUpOrDown(value: FightPlayerDirection) {
    this._upOrDown = value;
    if (this.atr.centerAvatar) this.atr.centerAvatar.playerUpOrDown = value;
  }

  get IsRun(): boolean {
    return this._leftOrRight !== FightPlayerDirection.None || this._upOrDown !== FightPlayerDirection.None;
  }

  cleanMove(): void {
    this.playerLeftOrRight = this.playerUpOrDown = FightPlayerDirection.None;
    this.atr.centerAvatar?.cleanMovePaths();
  }

  /** Notes that the player has just steered. */
  updateFightTime(): void {
    this._manualTime = this.now;
  }

  get isManual(): boolean {
    return this.now - this._manualTime < MANUAL_TIME;
  }

  // What hits cause

  floatingAction(
    attacker: FightAvatarViewBase | undefined,
    target: FightAvatarViewBase,
    key: string,
    isOver = false,
    isConversely = false,
  ): void {
    this.DAH.addFloatAction(new FightEventFloatingData(key, attacker, isOver, isConversely), target);
  }

  beatingAction(
    attacker: FightAvatarViewBase | undefined,
    target: FightAvatarViewBase,
    key: string,
    isBeatBack = false,
  ): void {
    this.DAH.addBeatAction(new FightEventBeatingData(key, attacker, isBeatBack), target);
  }

  advanceAction(thing: FightAvatarViewBase): void {
    this.dpc.dispatch('Advance', undefined, thing);
  }

  shaking(): void {
    this.dpc.dispatch('Shake', undefined);
  }

  flopDown(): void {
    this.dpc.dispatch('FlopDown', undefined);
  }

  gravitation(): void {
    this.dpc.dispatch('Gravitation', undefined);
  }

  blackScreen(milliseconds: number): void {
    this.dpc.dispatch('BlackScreen', milliseconds);
  }

  /** Someone came under a control state or out of it. */
  specialChange(handler: number, _state: FightSpecialState): void {
    if (handler === this.dataCache.getMainGeneral()) GG.MessageCenter.dispatch(MessageDef.FIGHT_SPECIAL_CHANGE);
  }

  playFightSoundEffect(name: string): void {
    this.screen?.playSound(name);
  }
}
