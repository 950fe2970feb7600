/*
 * Keeps the activities that the server announces, with their rankings and match results, and
 * passes the player's requests on to the server. Messages fill the maps first and dispatch an
 * event afterwards, so that listeners can read the new state through the getters. The first record
 * of an activity also installs its rows in the config tables; later ones go to the existing data
 * object. After each batch, a single timer is set for the nearest end among all activities.
 */
import { MessageDef } from '../core/events/MessageDef';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { GameServer } from '../core/time/GameServer';
import { TimerManager } from '../core/timer/TimerManager';
import { C2sProtocol } from '../net/ids/c2s';
import { S2cProtocol } from '../net/ids/s2c';
import type { Sproto } from '../net/schema';
import { NewActivityShowConfig } from '../shared/activities/NewActivityShowConfig';
import type { ActivityBaseData } from './data/ActivityBaseData';
import { ActivityDataFactory } from './data/ActivityDataFactory';
import { installRow } from './installRow';
import { showRow } from './showRow';

type Info = Sproto['activity_one_info'];

/**
 * Activities that the server configures. Their settings are sent once; later messages only update the player's
 * progress.
 */
export class NewActivityModel extends BaseSystem {
  protected readonly mAllActDataMap = new Map<number, ActivityBaseData>();

  /** The last ranking of each race, and the last rivals, by the activity's id. */
  readonly mAllRankDataMap = new Map<number, Sproto['sc_activity_rank_info_request']>();
  readonly mAllmatchMap = new Map<number, Sproto['sc_raid_match_result_request']>();

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_activity_mult_info, this._onActivities);
    this.regNetMsg(S2cProtocol.sc_activity_rank_info, (ranking) => {
      // `type` is the key under which `GetRankData` finds the ranking; one without it is dropped,
      // and no event is sent.
      if (!ranking.type) return;
      this.mAllRankDataMap.set(ranking.type, ranking);
      GG.MessageCenter.dispatch(MessageDef.ACTIVITY_RANK);
    });
    this.regNetMsg(S2cProtocol.sc_activity_rewards, ({ id, rewards }) => {
      // An activity that is not known counts as having no end, so its rewards are shown as
      // ordinary ones, provided the message names an id.
      const { endTime = 0 } = this.mAllActDataMap.get(id ?? 0) ?? {};
      if (endTime && endTime <= GameServer.serverTime) GG.UserTips.showWon(rewards);
      else if (id) GG.UserTips.showGetRewardTips(rewards);
    });
    this.regNetMsg(S2cProtocol.sc_activity_records, (result) => {
      GG.MessageCenter.dispatch(MessageDef.ACTIVITY_RECORDS_RESULT, result);
    });
    this.regNetMsg(S2cProtocol.sc_raid_match_result, (match) => {
      this.mAllmatchMap.set(match.type ?? 0, match);
      GG.MessageCenter.dispatch(MessageDef.ACTIVITY_MATCH_RESULT);
    });
  }

  GetActivityDataById(id: number): ActivityBaseData | undefined {
    return id ? this.mAllActDataMap.get(id) : undefined;
  }

  /** The first of a type, by id, open or not. */
  GetActivityDataByType(
    type: number,
    isWanted: (data: ActivityBaseData) => boolean = () => true,
  ): ActivityBaseData | undefined {
    // The map keeps the order in which activities arrived. Sorting a copy by id makes the choice
    // independent of that: if 12 came before 5, and both fit, 5 is returned.
    const sorted = [...this.mAllActDataMap.values()].sort((a, b) => a.id - b.id);
    return sorted.find((data) => data.type === type && isWanted(data));
  }

  /** The first of a group that has the type and is open. */
  GetActivityDataByGroupType(group: number, type: number): ActivityBaseData | undefined {
    // The group's own order decides here, not the id. Listed activities that the server has not
    // sent are undefined and never match.
    const listed = NewActivityShowConfig.GetActIds(group).map((id) => this.mAllActDataMap.get(id));
    return listed.find((data) => data?.type === type && data.isOpenActivity());
  }

  GetRankData(id: number): Sproto['sc_activity_rank_info_request'] | undefined {
    return this.mAllRankDataMap.get(id);
  }

  GetActMatchById(id: number): Sproto['sc_raid_match_result_request'] | undefined {
    return id ? this.mAllmatchMap.get(id) : undefined;
  }

  // What the indexes mean is up to the activity's type.

  SendBuy(id: number, index: number): void {
    this.Rpc(C2sProtocol.cs_get_activity_buy, { id, index });
  }

  /** Claims a reward. */
  SendReward(id: number, index1: number, index2?: number, index3?: number, index4?: number[]): void {
    this.Rpc(C2sProtocol.cs_get_activity_reward, { id, index1, index2, index3, index4 });
  }

  SendPay(id: number, index1: number, index2?: number): void {
    this.Rpc(C2sProtocol.cs_get_activity_pay, { id, index1, index2 });
  }

  /** Asks for the ranking of a race. */
  SendRank(id: number): void {
    this.Rpc(C2sProtocol.cs_get_activity_rank, { id });
  }

  SendGetInfo(id: number): void {
    this.Rpc(C2sProtocol.cs_get_activity_msg, { id });
  }

  SendComm(id: number, index1?: number, index2?: number): void {
    this.Rpc(C2sProtocol.cs_get_activity_common, { id, index1, index2 });
  }

  private _onActivities({ activitys = [] }: Sproto['sc_activity_mult_info_request']): void {
    // The whole batch is taken in before the timer is set and the event goes out. Otherwise the
    // timer could miss an earlier end, and listeners would see half of the batch.
    for (const record of activitys) this._take(record);
    this._HandleActivityClose();
    GG.MessageCenter.dispatch(MessageDef.ACTIVITY_UPDATE);
  }

  private _take(record: Info): void {
    const { id = 0, type = 0 } = record.baseData ?? {};
    const known = this.mAllActDataMap.get(id);
    // Returning here leaves the tables untouched: `btncfg` and `config` of a later record are not
    // installed again.
    if (known) {
      known.update(record);
      return;
    }
    // `id` comes last so that it overrides any id within the row. The show lists are rebuilt only
    // if `installRow` reports success, because they would otherwise lack the new activity.
    if (installRow('ActivityShowConfig', id, record.btncfg, (row) => ({ ...showRow(row), id }))) {
      NewActivityShowConfig.InitShowListMap();
    }
    // Each type has its own table, the same that `ActivityConst.GetConfigByActityType` reads. Type
    // 0 or none has no table to fill.
    if (type) installRow(`ActivityType${type}Config`, id, record.config, (rows) => rows || {});
    this.mAllActDataMap.set(id, ActivityDataFactory.create(record));
  }

  /** Waits for the next activity that ends. */
  private _HandleActivityClose(): void {
    // Drops the timer of the batch before; without this, each message would add another one and
    // the close event would go out repeatedly.
    TimerManager.ins().removeAll(this);
    const { serverTime } = GameServer;
    const ends = [...this.mAllActDataMap.values()].map((data) => data.GetCloseTime());
    // Ends that have passed are left out. With none to come, `Math.min` gives Infinity and no
    // timer is set. Server time counts in seconds and the timer in milliseconds: at 1000, with
    // ends at 900, 1060 and 1300, the next is 1060 and the wait is 60,000.
    const next = Math.min(...ends.filter((end) => end > serverTime));
    if (next < Infinity) TimerManager.ins().doTimer(1000 * (next - serverTime), 1, this._onClose, this);
  }

  /**
   * Sets the timer anew after each end, so the activities are worked off one end after the other
   * without another message from the server. Those that end at the same second share one event.
   * Closed activities stay in the map, where `GetActivityDataById` still finds them.
   */
  private _onClose(): void {
    GG.MessageCenter.dispatch(MessageDef.ACTIVITY_CLOSE);
    this._HandleActivityClose();
  }
}
