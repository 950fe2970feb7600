import type { FightType } from '../../battle/constants/FightType';
import { SceneViewType } from '../../battle/constants/kinds';
import { type ActivityListener, ActivityNotify } from '../../battle/models/ActivityNotify';
import type { EntityMove } from '../../battle/models/CityNotify';
import type { ThingInfo } from '../../battle/records/ThingInfo';
import { SCEntityAction } from '../../battle/reports/SCEntityAction';
import type { IActivityEntity } from '../../battle/things/cityThings';
import type { ThingViewBase } from '../../battle/things/ThingViewBase';
import { GG } from '../../core/registry/GG';
import { findTrigger, type MapActivityTriggerBase } from './MapActivityTriggerBase';
import { MapViewBase } from './MapViewBase';

/** The maps of activities. Each kind has a trigger with its rules. */
export class MapActivityView extends MapViewBase implements ActivityListener {
  private readonly _triggers = new Map<FightType, MapActivityTriggerBase>();
  private _trigger: MapActivityTriggerBase | undefined;

  constructor() {
    super(GG.ActivityCityModel);
    ActivityNotify.n.register(this);
  }

  get type(): SceneViewType {
    return SceneViewType.Activity;
  }

  protected override hasGetChild(): boolean {
    return true;
  }

  override addEvents(): void {
    super.addEvents();
    this._trigger?.addEvents();
  }

  override delEvents(): void {
    this._trigger?.delEvents();
    super.delEvents();
  }

  override resume(): void {
    super.resume();
    this._trigger?.resume();
  }

  /** The root of the maps puts the map here afterwards. */
  enterActivityMap(): void {
    this._trigger = this._findTrigger(GG.ActivityCityModel.getMapType());
    if (this.parent) this._trigger.addEvents();
  }

  /** Behind a battle the view stays in place, but it no longer listens to the activity. */
  exitActivityMap(): void {
    this._trigger?.exit();
    this._trigger?.delEvents();
    this._trigger = undefined;
    this.exit();
  }

  /** The map is loaded. */
  createMap(): void {
    this._trigger?.createMap();
  }

  addActivityEntitys(things: ThingInfo[]): void {
    this.loadDrbAvatars(things);
  }

  delActivityEntity({ playerid = 0 }: { playerid?: number }): void {
    this.delEntity(playerid);
  }

  moveActivityEntity(move: EntityMove): void {
    this.ctlInfo.hth.actionHandler(SCEntityAction.createCity(move));
  }

  updateActivityStatus(handler: number): void {
    const thing = this.ctlInfo.atr.findEntity(handler);
    if (!thing) return;
    if (thing.data?.isSelf) this.ctlInfo.cleanMove();
    (thing as ThingViewBase & Partial<IActivityEntity>).updateStatus?.();
  }

  protected override clickItems(things: ThingViewBase[]): void {
    this._trigger?.clickItems(things);
  }

  private _findTrigger(type: FightType): MapActivityTriggerBase {
    let trigger = this._triggers.get(type);
    if (trigger) return trigger;
    const Trigger = findTrigger(type);
    if (!Trigger) throw new Error(`MapActivityView not find getMapType():${type}`);
    trigger = new Trigger(this);
    this._triggers.set(type, trigger);
    return trigger;
  }
}
