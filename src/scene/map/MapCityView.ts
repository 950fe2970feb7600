import { SceneViewType } from '../../battle/constants/kinds';
import { FightDelType } from '../../battle/constants/things';
import { MapData } from '../../battle/map/MapData';
import { type CityListener, CityNotify, type EntityMove } from '../../battle/models/CityNotify';
import { Walk } from '../../battle/motion/Walk';
import type { PlayerDetails } from '../../battle/records/records';
import { ThingInfo } from '../../battle/records/ThingInfo';
import { SCEntityAction } from '../../battle/reports/SCEntityAction';
import type { ThingViewBase } from '../../battle/things/ThingViewBase';
import { rowsOf } from '../../config/tables';
import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { type GameMapParam, GameMapParamType } from '../constants/GameMapType';
import { CityBoxes } from './CityBoxes';
import { GameScene } from './GameScene';
import { MapViewBase } from './MapViewBase';

/** How far from an NPC the player stops, in cells. */
const BESIDE = 5;

/** The main city: its people, its boxes, the statue of the strongest player, and the others who walk there. */
export class MapCityView extends MapViewBase implements Partial<CityListener> {
  private readonly _boxes = new CityBoxes(this.ctlInfo);
  private readonly _walk = new Walk(this.ctlInfo, MessageDef.CITY_GENERAL_MOVE_ROADS_OVER, () => {
    this.moveRoadsOverToNPC();
  });
  /** The NPC or place that the player last came to the city for. */
  private _wish: GameMapParam | undefined;
  /** Whose statue is to be put up. */
  private _strongest = 0;

  constructor() {
    super(GG.CityModel);
    CityNotify.n.register(this);
  }

  get type(): SceneViewType {
    return SceneViewType.City;
  }

  protected override hasGetChild(): boolean {
    return true;
  }

  override addEvents(): void {
    super.addEvents();
    this._boxes.addEvents();
  }

  override delEvents(): void {
    super.delEvents();
    this._boxes.delEvents();
    this._walk.cancel();
    GG.MessageCenter.removeAll(this);
  }

  exitMainCity(): void {
    this.exit();
    this._walk.cancel();
    this._boxes.clean();
  }

  addCityEntitys(players: ThingInfo[]): void {
    this.loadDrbAvatars(players);
  }

  addCityBoxEntitys(boxes: ThingInfo[]): void {
    for (const box of boxes) this.addElement(box);
  }

  delCityEntity({ playerid = 0 }: { playerid?: number }): void {
    this.delEntity(playerid);
  }

  /** A box that the player opened himself leaves in its own way. */
  delCityBoxEntity(box: number, isOwn: boolean): void {
    this.delEntity(box, isOwn ? FightDelType.Special : FightDelType.Del);
  }

  moveCityEntity(move: EntityMove): void {
    this.ctlInfo.hth.actionHandler(SCEntityAction.createCity(move));
  }

  /** With a box the player goes there, without one to the next if he wants that. */
  updateBoxAutoPick(box?: ThingViewBase): void {
    if (box || GG.CityModel.AutoPick) this._boxes.goTo(box);
  }

  /** Puts up the people of the city, and the statue as soon as it is known whose it is. */
  createNpcs(): void {
    const npcs = rowsOf(GG.Config.CityNpcConfig).map((row) => {
      const npc = ThingInfo.createCityNpc(this.model.randomThingID(), row);
      this.model.addThingInfo(npc);
      return npc;
    });
    this.loadDrbAvatars(npcs);
    const strongest = GG.RankingModel.getMaxPower();
    if (!strongest) return;
    this._strongest = strongest.id;
    GG.MessageCenter.addListener(MessageDef.PALYER_INFO, this._addStatue, this);
    GG.PlayerInfoModel.sendOtherId(strongest.id);
  }

  /** The player stands before an NPC, or chose him from a list. */
  moveRoadsOverToNPC(npcId?: number, isChosen = false): void {
    this._walk.cancel();
    const param = GameScene.GetParam();
    const id = npcId ?? param?.param;
    if (id && (param?.auto || isChosen)) GG.MessageCenter.dispatch(MessageDef.MAIN_MAP_NPC_CLICK, id);
  }

  protected override loadComplete(things: readonly ThingInfo[], isUpdate: boolean, stay: object): boolean {
    const isShown = super.loadComplete(things, isUpdate, stay);
    if (isShown) this._goToNpc();
    return isShown;
  }

  protected override clickItems(things: ThingViewBase[]): void {
    GG.MessageCenter.dispatch(MessageDef.CITY_CLICK_ITEMS, things);
  }

  private _addStatue(player: PlayerDetails): void {
    if (player.dbid !== this._strongest || !this.model.isInMap()) return;
    GG.MessageCenter.removeListener(MessageDef.PALYER_INFO, this._addStatue, this);
    const [column, row] = GG.Config.CityBaseConfig.godworsite;
    const statue = ThingInfo.createMaxCity(this.model.randomThingID(), column, row, player);
    this.model.addThingInfo(statue);
    this.loadDrbAvatars([statue]);
  }

  /** The player came to the city to see somebody. */
  private _goToNpc(): void {
    const param = GameScene.GetParam();
    if (param === this._wish || !this.ctlInfo.atr.centerAvatar) return;
    this._wish = param;
    if (param?.type !== GameMapParamType.Npc) return;
    const row = rowsOf(GG.Config.CityNpcConfig).find(({ npcid }) => Number(npcid) === param.param);
    if (!row) throw new Error(`not find npcid=${param.param}`);
    const [column = 0, line = 0] = row.npcpos;
    const site = this.ctlInfo.mapData!.randomSite(column, line, -BESIDE, BESIDE, BESIDE, BESIDE);
    this._walk.begin(MapData.toPixPoints([site])[0]);
  }
}
