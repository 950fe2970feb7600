/*
 * Keeps the treasure boxes of a map in step with the server and tells views and the message centre
 * about them. Boxes are stored in the same handle map as the players, inherited from the base
 * model, while `boxListCache` remembers which handles came from box lists. Picking up takes two
 * requests, `openBox` and then `rewardBox`. Neither reply removes the box: that waits for the
 * server's message about it, or for a fresh full list.
 */
import { MessageDef } from '../../core/events/MessageDef';
import { noteChange } from '../../core/events/reads';
import { Output, OutputType } from '../../core/helpers/Output';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { MapData } from '../map/MapData';
import { ownSide } from '../records/ownSide';
import { ThingInfo } from '../records/ThingInfo';
import './schema';
import { ActionKey } from '../constants/actions';
import { ThingAvatarType } from '../constants/things';
import { CityNotify } from './CityNotify';
import { MapModelBase } from './MapModelBase';

type BoxList = Sproto['sc_maincity_treasure_box_list_request'];
type BoxInfo = Sproto['sc_maincity_treasure_box_info_request'];
type Box = Sproto['treasure_box'];

const BOX = 'map_tianjiangbaoxiang';
/**
 * Three codes of the same value that belong to different messages: a list that adds to the last
 * one, a box that was taken, and a request to stop opening.
 */
const ADDED = 1;
const TAKEN = 1;
const STOP = 1;

/** Treasure boxes fall on a map in rounds, and players pick them up. */
export abstract class TreasureBoxes extends MapModelBase {
  private boxActState = 0;
  private boxActOpenTime = 0;
  private curRound = 0;
  private myBoxCount = 0;
  private surpBoxCount = 0;
  private isAutoPick = false;
  /** The last full list, and what came to it since. */
  private boxListCache: Box[] = [];

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_maincity_treasure_box_list, this._takeBoxes);
    this.regNetMsg(S2cProtocol.sc_maincity_treasure_box_info, this._takeBox);
    this.regNetMsg(S2cProtocol.sc_maincity_treasure_box_status, ({ status = 0 }) => {
      this.boxActState = status;
      GG.MessageCenter.dispatch(MessageDef.CITY_BOX_REDPOINT);
    });
  }

  /** 1 while boxes fall. */
  get BoxActState(): number {
    return this.boxActState;
  }

  /** When that began, in server seconds. */
  get BoxActOpenTime(): number {
    return this.boxActOpenTime;
  }

  get CurRound(): number {
    return this.curRound;
  }

  /** How many the player has. */
  get MyBoxCount(): number {
    return this.myBoxCount;
  }

  /** How many lie on the map. */
  get SurpBoxCount(): number {
    return this.surpBoxCount;
  }

  /** Whether the player goes to the next box without being told. */
  get AutoPick(): boolean {
    return this.isAutoPick;
  }
  set AutoPick(isOn: boolean) {
    this.isAutoPick = isOn;
    noteChange(this);
    GG.MessageCenter.dispatch(MessageDef.CITY_BOX_AUTOPICK);
  }

  /** Begins to open a box; with 1 stops that. */
  openBox(boxId: number, optype = 0): void {
    this.Rpc(C2sProtocol.cs_maincity_open_treasure_box, { boxid: boxId, optype }, ({ ret }) => {
      // A reply without `ret` counts as a failure. A stop that succeeds dispatches nothing, since
      // no progress bar has to start.
      if (!ret) GG.MessageCenter.dispatch(MessageDef.CITY_BOX_FAILURE);
      else if (optype !== STOP) GG.MessageCenter.dispatch(MessageDef.CITY_BOX_BAR_START, boxId);
    });
  }

  /** The box is open: takes what is in it. */
  rewardBox(boxId: number): void {
    this.Rpc(C2sProtocol.cs_maincity_reward_treasure_box, { boxid: boxId }, ({ ret, rewards = [] }) => {
      // Counted here at once; the next list overwrites it with the server's `receivecnt`.
      if (ret) this.myBoxCount++;
      if (ret) GG.MessageCenter.dispatch(MessageDef.CITY_BOX_SUCCECE, rewards);
      else GG.MessageCenter.dispatch(MessageDef.CITY_BOX_FAILURE);
    });
  }

  private _takeBoxes(message: BoxList): void {
    const added: ThingInfo[] = [];
    if (message.optype !== ADDED) {
      // Boxes taken one by one, or cleared with the map, are still in the cache, so `hasData`
      // skips them; otherwise each would be logged as missing and announced as gone a second time.
      for (const { boxid = 0 } of this.boxListCache) if (this.hasData(boxid)) this._dropBox(boxid, false);
      this.boxListCache = [];
    }
    for (const box of message.box_list ?? []) {
      // A box that is already there stays out of the cache and out of `added`, so the views are
      // not told of it twice.
      if (this.hasData(box.boxid ?? 0)) {
        Output.print(OutputType.Error, '进入的活动体异常重复!!!! boxID:', box.boxid);
        continue;
      }
      const record = createBox(box);
      this.boxListCache.push(box);
      this.addThingInfo(record);
      added.push(record);
    }
    // Lists that only add replace these figures as well, and a field left out becomes 0.
    this.boxActState = message.status ?? 0;
    this.surpBoxCount = message.boxcnt ?? 0;
    this.myBoxCount = message.receivecnt ?? 0;
    this.boxActOpenTime = message.starttime ?? 0;
    this.curRound = message.round ?? 0;
    CityNotify.n.addCityBoxEntitys(added);
    GG.MessageCenter.dispatch(MessageDef.CITY_BOX_ACT_UPDATE);
  }

  private _takeBox({ optype, box_info: box, operator, boxcnt = 0 }: BoxInfo): void {
    const id = box?.boxid ?? 0;
    if (optype === TAKEN) this._dropBox(id, operator === ownSide.playerId());
    else Output.print(OutputType.Error, 'onSCMainCityBoxInfo 无处理');
    // Set for an unhandled `optype` too: the count does not depend on whether a box was removed
    // here.
    this.surpBoxCount = boxcnt;
    GG.MessageCenter.dispatch(MessageDef.CITY_BOX_COUNT_UPDATE);
  }

  private _dropBox(id: number, isOwn: boolean): void {
    if (!this.delThingInfo(id)) Output.print(OutputType.Error, '活动体离开异常,未发现 boxID:', id);
    // The views are told even if no record was found.
    CityNotify.n.delCityBoxEntity(id, isOwn);
  }
}

function createBox(box: Box): ThingInfo {
  // The server counts in cells, while the record is placed in pixels.
  const [x, y] = [MapData.cellToPix(box.x ?? 0), MapData.cellToPix(box.y ?? 0)];
  return ThingInfo.createBox(box.boxid ?? 0, ThingAvatarType.Statics, BOX, ActionKey.Steady, x, y, { status: 0 });
}
