import { FightResultType } from '../../battle/constants/battle';
import type { SceneViewType } from '../../battle/constants/kinds';
import { FightDelType } from '../../battle/constants/things';
import type { FightParts, FightView } from '../../battle/contracts';
import { FightCtrlInfo } from '../../battle/engine/FightCtrlInfo';
import type { MapData } from '../../battle/map/MapData';
import { RoadBlocks } from '../../battle/map/RoadBlocks';
import type { MapModelBase } from '../../battle/models/MapModelBase';
import type { ThingInfo } from '../../battle/records/ThingInfo';
import type { ThingViewBase } from '../../battle/things/ThingViewBase';
import { GameUtil } from '../../core/display/GameUtil';
import { GlobalCache } from '../../core/display/GlobalCache';
import { Output, OutputType } from '../../core/helpers/Output';
import type { GameEvent } from '../../engine/base/events';
import { Container } from '../../engine/display/Container';
import type { PointLike } from '../../engine/display/geometry';
import { Touch, type TouchEvent } from '../../engine/input/touch';
import { clock } from '../../engine/time/clock';
import { figureStore } from '../animation/figureStore';
import { MapBgView } from './MapBgView';
import { MapCloseshotView } from './MapCloseshotView';
import { MapMove } from './MapMove';
import { MapScreen } from './MapScreen';

const TAP_GAP = 800;

/**
 * A map with everything that stands on it: the ground, the things, and what is before them. Each has a battle of its own,
 * which lives as long as the view; things come and go with what the model of the map tells.
 */
export abstract class MapViewBase extends Container implements FightView {
  readonly mapView = new MapBgView();
  readonly mapCloseshotView = new MapCloseshotView();
  readonly ctlInfo: FightCtrlInfo;
  protected readonly camera: MapMove;
  private readonly _screen: MapScreen;
  private readonly _blocks = new RoadBlocks();
  /** Identifies the current visit to the map. Results of requests from an earlier visit are ignored. */
  private _stay: object | undefined;
  /** The figures of each thing's latest load. An earlier load may still finish after it. */
  private readonly _loads = new WeakMap<ThingInfo, Set<string>>();
  private _lastTap = -TAP_GAP;
  private _lastFrame = 0;

  constructor(
    protected readonly model: MapModelBase,
    parts?: FightParts,
  ) {
    super();
    this.touchEnabled = this.hasGetChild();
    this.touchChildren = false;
    this._screen = new MapScreen(this);
    for (const layer of [this.mapView, this._screen, this.mapCloseshotView]) this.addChild(layer);
    this.ctlInfo = new FightCtrlInfo(this, model, { figures: figureStore, screen: this._screen }, parts);
    this.camera = new MapMove(this, this.mapView, this.ctlInfo);
    this.ctlInfo.mh = this.camera;
    this.ctlInfo.hth.init();
  }

  abstract get type(): SceneViewType;

  /** Whether things of the map can be tapped. */
  protected hasGetChild(): boolean {
    return false;
  }

  // On the screen and off

  addEvents(): void {
    this.ctlInfo.addEvents();
    this._lastFrame = clock.now;
    clock.addFrame(this._onFrame, this);
    if (this.hasGetChild()) this.addEventListener(Touch.TAP, this._onTap, this);
  }

  delEvents(): void {
    this.ctlInfo.delEvents();
    clock.removeFrame(this._onFrame, this);
    this.removeEventListener(Touch.TAP, this._onTap, this);
  }

  /** Out of sight; what happens on the map goes on. */
  hangup(): void {
    this.visible = false;
  }

  resume(): void {
    this.visible = true;
  }

  // The map

  /** The map that it has already stays as it is. */
  updateMapData(map: MapData): void {
    if (!this.ctlInfo.updateMapData(map)) return;
    this.mapView.updateMap(map);
    this.mapCloseshotView.updateMap(map);
    this.camera.initData();
  }

  /** Whether the ground on the screen and the first things on it are there. */
  get isComplete(): boolean {
    return this.mapView.isSharp && this.ctlInfo.atr.isInitAvatar;
  }

  exit(): void {
    const { atr, hh, eft, emh, mapData } = this.ctlInfo;
    for (const handler of [atr, hh, eft, emh]) handler.clean();
    mapData?.cleanRoads();
    this._blocks.clear();
    this._stay = undefined;
  }

  // Things

  /** Shows things as soon as their figures are loaded; with `isUpdate` they are there and look different now. */
  loadDrbAvatars(things: readonly ThingInfo[], isUpdate = false): void {
    this._stay ??= {};
    const stay = this._stay;
    const names = new Set<string>(this._listJointFigures());
    for (const thing of things) {
      for (const name of thing.getResList()) names.add(name);
      if (!isUpdate) this._loads.set(thing, names);
      if (this.ctlInfo.mapData) this._blocks.add(thing, this.ctlInfo.mapData);
    }
    const isCurrent = (thing: ThingInfo) => isUpdate || this._loads.get(thing) === names;
    const complete = () => void this.loadComplete(things.filter(isCurrent), isUpdate, stay);
    // Updates things that were shown before this figure had loaded.
    const dress = (name: string) => {
      const isBare = (thing: ThingInfo) => isCurrent(thing) && thing.getResList().includes(name);
      if (stay === this._stay) this.ctlInfo.atr.updateAvatars(things.filter(isBare));
    };
    figureStore.load([...names], complete, dress);
  }

  protected loadComplete(things: readonly ThingInfo[], isUpdate: boolean, stay: object): boolean {
    if (stay !== this._stay) {
      Output.print(OutputType.Error, '场景Entity加载已失效!');
      return false;
    }
    const result = this.model.getFightState();
    if (result === FightResultType.Win || result === FightResultType.Fail) {
      for (const { handler } of things) this._blocks.remove(handler);
      return false;
    }
    const { atr } = this.ctlInfo;
    const isFirst = !atr.isInitAvatar;
    if (isUpdate) atr.updateAvatars(things);
    else atr.addAvatars(things);
    if (isFirst) {
      this.camera.initData();
      this.initComplete();
    }
    return true;
  }

  /** Hook: the first things of a stay are there. */
  protected initComplete(): void {}

  /** Adds something that needs no figure. */
  addElement(thing: ThingInfo): void {
    this.ctlInfo.atr.addElementEntity(thing);
  }

  delEntity(handler: number, type = FightDelType.Del): void {
    this.ctlInfo.atr.delEntity(handler, type);
    this._blocks.remove(handler);
  }

  /** Lets a thing walk along points in pixels. */
  movePaths(handler: number, points: PointLike[]): void {
    const thing = this.ctlInfo.atr.findEntity(handler);
    if (thing) thing.movePaths(points);
    else Output.print(OutputType.Error, 'movePaths handler:', handler, ',已经丢失!');
  }

  /** Shows other players or does not. */
  hidePlayers(isHidden: boolean): void {
    this._screen.arePlayersHidden = isHidden;
  }

  /** Everything but the things goes dark for a while. */
  toBlackScreen(milliseconds: number): void {
    this.mapView.toBlackScreen(milliseconds);
    this.mapCloseshotView.hideFor(milliseconds);
  }

  GetCenter(): PointLike {
    return this.camera.GetCenter();
  }

  GetRightMiddle(): PointLike {
    return this.camera.GetRightMiddle();
  }

  /** Hook: things were tapped, the most important first. */
  protected clickItems(_things: ThingViewBase[]): void {}

  /** Whether the figures stand still. */
  protected isResting(): boolean {
    return GlobalCache.HAS_FULL_UI || !this.visible;
  }

  /** The whole map takes taps, not only its pictures. */
  protected override hitsSelf(): boolean {
    return this.touchEnabled;
  }

  private _onFrame(now: number): void {
    const elapsed = now - this._lastFrame;
    this._lastFrame = now;
    if (!this.isResting()) this.ctlInfo.advanceClock(elapsed);
    if (this.visible && !GlobalCache.HAS_FULL_UI) this._screen.update();
  }

  private _onTap(event: GameEvent): void {
    if (clock.now - this._lastTap < TAP_GAP || !this.ctlInfo.rect) return;
    this._lastTap = clock.now;
    const { stageX, stageY } = event as TouchEvent;
    const { x, y } = this.globalToLocal(stageX, stageY);
    const things = this.ctlInfo.atr.hitTest(x, y).filter((thing) => !this._screen.isHidden(thing));
    GameUtil.sort(things, 'type');
    this.clickItems(things);
  }

  /** Joint skills belong to no single fighter, so their figures are loaded separately. */
  private _listJointFigures(): string[] {
    const skills = this.model.hasJoint() ? this.model.getSkillJoint() : undefined;
    return [...(skills?.values() ?? [])].flatMap(({ skill }) => {
      return this.ctlInfo.actions.getPlayerFightInfo(skill.actionID)?.getResList() ?? [];
    });
  }
}
