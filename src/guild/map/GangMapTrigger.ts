import { ActionKey } from '../../battle/constants/actions';
import { ThingAvatarType, ThingType } from '../../battle/constants/things';
import { MapData } from '../../battle/map/MapData';
import { Walk } from '../../battle/motion/Walk';
import { ThingInfo } from '../../battle/records/ThingInfo';
import type { ThingViewBase } from '../../battle/things/ThingViewBase';
import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { TimerManager } from '../../core/timer/TimerManager';
import { random } from '../../engine/base/random';
import { MapActivityTriggerBase } from '../../scene/map/MapActivityTriggerBase';

const CHECK_EVERY = 200;

/** A clip on a cell. */
export interface CellClip {
  res: string;
  x: number;
  y: number;
}

/** The map of the guild: bonfires, and the feast from which the members gather while they burn. */
export class GangMapTrigger extends MapActivityTriggerBase {
  /** How near one must be to gather. */
  private readonly checkSpace = 240;
  /** Cells with plants. The server sends none yet, so players gather where they stand. */
  private readonly _pickSpots: { x: number; y: number }[] = [];
  private fires: number[] = [];
  /** Whether the fires that were drawn burn. */
  private fire: boolean | undefined;
  private tx = 0;
  private ty = 0;
  private isPickPlant = false;
  private readonly _walk = new Walk(this.map.ctlInfo, MessageDef.GANG_GENERAL_MOVE_ROADS_OVER, () => {
    this._startPicking();
  });

  addEvents(): void {
    const bus = GG.MessageCenter;
    bus.addListener(MessageDef.GANGMAP_GOTO_PICKLANT_NOTICY, this._goPicking, this);
    bus.addListener(MessageDef.GANGMAP_END_PICKPLANT_NOTICY, this._endPicking, this);
    bus.addListener(MessageDef.GANG_FIRE, this.execFire, this);
    bus.addListener(MessageDef.GANG_EXIT_NOTICE, this._leaveWithGuild, this);
    TimerManager.ins().doTimer(CHECK_EVERY, 0, this.onStep, this);
  }

  delEvents(): void {
    GG.MessageCenter.removeAll(this);
    this._walk.cancel();
    TimerManager.ins().remove(this.onStep, this);
    this.isPickPlant = false;
  }

  createMap(): void {
    this._pickSpots.length = 0;
    GG.GangMapModel.SendGetTasks();
    this.execFire();
  }

  /** The state may have changed while the player was in a battle. */
  override resume(): void {
    this.execFire();
  }

  /** Leaves the map when the player is expelled from his guild. */
  private _leaveWithGuild(): void {
    if (!GG.GangModel.HasGang()) GG.ActivityCityModel.leave();
  }

  exit(): void {
    this.tx = this.ty = 0;
    this.fire = undefined;
    this.fires = [];
  }

  /** A tap on the feast, close enough to it, begins the gathering. */
  clickItems(things: ThingViewBase[]): void {
    const feast = things.find(({ type }) => type === ThingType.Collection);
    if (!feast || !this.map.ctlInfo.atr.centerAvatar) return;
    this.tx = feast.x;
    this.ty = feast.y;
    if (this._distance() < this.checkSpace) this._startPicking();
  }

  private execFire(): void {
    const { FireState: isBurning } = GG.GangModel;
    if (isBurning === this.fire) return;
    this.fire = isBurning;
    for (const handler of this.fires) GG.ActivityCityModel.delEntity(handler);
    const { fireinfos = [], fireinfos2 = [], feastpos } = GG.Config.GuildConfig;
    this.fires = (isBurning ? fireinfos : fireinfos2).map((clip) => this._place(clip, ThingType.Element));
    if (isBurning && feastpos) this.fires.push(this._place(feastpos, ThingType.Collection));
  }

  private _place({ res, x, y }: CellClip, type: ThingType): number {
    const model = GG.ActivityCityModel;
    const handler = model.randomThingID();
    const site = [MapData.cellToPix(x), MapData.cellToPix(y)] as const;
    const thing = ThingInfo.createElement(handler, ThingAvatarType.Dynamics, res, ActionKey.Steady, ...site, type);
    model.addThingInfo(thing);
    this.map.addElement(thing);
    return handler;
  }

  // Gathering

  private _goPicking(): void {
    const figure = this.map.ctlInfo.atr.centerAvatar;
    if (!figure) return;
    const spot = this._pickSpots[Math.floor(random() * this._pickSpots.length)];
    this.tx = spot ? MapData.cellToPix(spot.x) : figure.x;
    this.ty = spot ? MapData.cellToPix(spot.y) : figure.y;
    if (spot) this._walk.begin({ x: this.tx, y: this.ty });
    else this._startPicking();
  }

  private _startPicking(): void {
    this._walk.cancel();
    GG.MessageCenter.dispatch(MessageDef.GANGMAP_START_PICKPLANT_NOTICY);
    this.isPickPlant = true;
  }

  private _endPicking(): void {
    this.isPickPlant = false;
  }

  /** Ends the gathering when the player walks away. */
  private onStep(): void {
    if (!this.isPickPlant || this._distance() <= this.checkSpace) return;
    this.isPickPlant = false;
    GG.MessageCenter.dispatch(MessageDef.GANGMAP_STOP_PICKPLANT_NOTICY);
  }

  private _distance(): number {
    const figure = this.map.ctlInfo.atr.centerAvatar;
    return figure ? Math.hypot(figure.x - this.tx, figure.y - this.ty) : 0;
  }
}
