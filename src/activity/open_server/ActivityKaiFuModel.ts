/*
 * Holds the activities that the server has announced and turns its pushes into stored state,
 * followed by an event on the message centre. Entries of the initial list go through _take, which
 * installs their tables and creates what is new; later pushes go through _update, which only
 * changes what is known. Both rely on _apply, which changes the stored object in place. Progress
 * with targets and the ranking arrive in one push and are kept in two maps under the same activity
 * id. The request methods only send and return nothing.
 */
import { MessageDef } from '../../core/events/MessageDef';
import { BitUtil } from '../../core/helpers/BitUtil';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { NewActivityShowConfig } from '../../shared/activities/NewActivityShowConfig';
import type { ActivityBaseData, BasicRow } from '../data/ActivityBaseData';
import { ActivityDataFactory } from '../data/ActivityDataFactory';
import { installRow } from '../installRow';
import { showRow } from '../showRow';
import { RaceModel } from './RaceModel';

type Info = Sproto['activity_one_info'];

interface DabiaoRankData {
  name: string;
  numType: number;
}

/** Id of the activity with a general, whose rewards are stored separately. */
const generalsGift = 2;
/**
 * waits is the mark in the record that lights the red dot. allTaken is the highest index GetSSRG
 * looks at, and also its answer while the activity is unknown.
 */
const [waits, allTaken] = [2, 10];

/** Activities that start with a server's opening, and its race. */
export class ActivityKaiFuModel extends RaceModel {
  /** The red dot of the general's gift can be switched off. */
  SSRred = true;
  m_RaceHistory: Sproto['sc_activity_race_history_request'] | undefined;
  records: readonly Sproto['activity_record'][] = [];
  protected m_activityData = new Map<number, ActivityBaseData<BasicRow>>();
  /** By activity: how far the player is with its targets, and who leads. */
  protected readonly m_ReachData = new Map<number, Omit<Sproto['sc_activity_dabiao_info_request'], 'rankInfo'>>();
  readonly m_rankInfoList = new Map<number, readonly DabiaoRankData[]>();

  constructor() {
    super();
    const bus = GG.MessageCenter;
    // A known activity is reported twice: by its own id from _take, then with the whole list and
    // no id. A new one causes only the latter.
    this.regNetMsg(S2cProtocol.sc_activity_init_info, ({ datas = [] }) => {
      for (const entry of datas) this._take(entry);
      bus.dispatch(MessageDef.ACTIVITY_UPDATE);
    });
    this.regNetMsg(S2cProtocol.sc_activity_update_info, ({ index = 0, data }) => {
      this._update(index, data);
      bus.dispatch(MessageDef.ACTIVITY_UPDATE, index);
    });
    // Unlike the update above, a result for an activity that is not stored raises no event.
    this.regNetMsg(S2cProtocol.sc_activity_reward_result, ({ id = 0, data }) => {
      if (this._update(id, data)) bus.dispatch(MessageDef.ACTIVITY_UPDATE, id);
    });
    this.regNetMsg(S2cProtocol.sc_activity_dabiao_info, ({ rankInfo = [], ...reached }) => {
      const { acId = 0 } = reached;
      const ranked = rankInfo.map(({ name = '', value = 0 }) => ({ name, numType: value }));
      this.m_rankInfoList.set(acId, ranked);
      this.m_ReachData.set(acId, reached);
      bus.dispatch(MessageDef.ACTIVITY_DABIAO_UPDATE);
    });
    this.regNetMsg(S2cProtocol.sc_activity_dabiao_reward, () => bus.dispatch(MessageDef.ACTIVITY_IS_GET_AWARDS));
    this.regNetMsg(S2cProtocol.sc_activity_race_history, (history) => {
      this.m_RaceHistory = history;
      bus.dispatch(MessageDef.ACTIVITY_RACE_HISTORY);
    });
    this.regNetMsg(S2cProtocol.sc_activity_luckwheel_ret, (result) => {
      bus.dispatch(MessageDef.ACTIVITY_ADVANCED_ZHUANG_PAN_RULE, result);
    });
    this.regNetMsg(S2cProtocol.sc_activity_reward_ret, (result) => {
      bus.dispatch(MessageDef.ACTIVITY_ADVANCED_CJHD_ZHUANG_PAN, result);
    });
    this.regNetMsg(S2cProtocol.sc_activity_record_list, ({ records = [] }) => {
      this.records = records;
      bus.dispatch(MessageDef.ACTIVITY_ADVANCED_CJHD);
    });
  }

  /** What a record holds first. */
  static GetActivityData<T>(record: Readonly<Record<string, T>> | undefined): T | undefined {
    // Takes the value without knowing its key, so of several fields the first one wins. Undefined
    // and empty records both give undefined.
    return Object.values(record ?? {})[0];
  }

  /** Called by start-up when the tables can be read; there is nothing to prepare. */
  init(): void {}

  GetActivityDataById(id: number): ActivityBaseData<BasicRow> | undefined {
    return this.m_activityData.get(id);
  }

  /** The first of a type, by id. */
  GetActivityDataByType(type: number): ActivityBaseData<BasicRow> | undefined {
    // The map keeps the order of arrival, so its values are copied and sorted; of two activities
    // with one type the lower id wins.
    const sorted = [...this.m_activityData.values()].sort((one, other) => one.id - other.id);
    return sorted.find((data) => data.type === type);
  }

  setSSRred(isOn: boolean): void {
    this.SSRred = isOn;
  }

  /**
   * A record can be a plain number, which has no list to search; then, as for an unknown or closed
   * activity, there is no dot.
   */
  checkSSRRedPoint(): boolean {
    const data = this.GetActivityDataById(generalsGift);
    if (!data?.isOpenActivity() || typeof data.record === 'number') return false;
    return this.SSRred && data.record.includes(waits);
  }

  /** The number of the last reward that was taken. */
  GetSSRG(): number {
    const data = this.GetActivityDataById(generalsGift);
    if (!data) return allTaken;
    // Counts down from 10 and stops at the first index with a record, so gaps below it go
    // unnoticed: with 1, 2 and 4 taken the answer is 4, and with none it is 0.
    let index = allTaken;
    while (index > 0 && !data.GetRecordByIndex(index)) index--;
    return index;
  }

  // Targets of an activity, of which several can be reached

  GetMyReachIndex(activityId: number): number {
    return this.m_ReachData.get(activityId)?.index ?? 0;
  }

  /** A bit for each that was rewarded, from bit 1. */
  GetMyReachDraw(activityId: number): number {
    return this.m_ReachData.get(activityId)?.draw ?? 0;
  }

  getisCangetDabiao(activityId: number): boolean {
    const taken = this.GetMyReachDraw(activityId);
    // Index 3 yields the targets 1, 2 and 3; index 0 yields none, so nothing can be claimed before
    // the first push.
    const reached = Array.from({ length: this.GetMyReachIndex(activityId) }, (_, before) => before + 1);
    return reached.some((index) => !BitUtil.Has(taken, index));
  }

  // Requests. The server answers with its pushes.

  SendLevelInfo(activityID: number): void {
    this.Rpc(C2sProtocol.cs_activity_send_level_info, { activityID });
  }

  SendRaceHistory(): void {
    this.Rpc(C2sProtocol.cs_activity_race_history);
  }

  sendReward(id: number, index: number, type: number): void {
    this.Rpc(C2sProtocol.cs_activity_send_reward, { id, index, type });
  }

  sendDabiaoInfo(activityID: number): void {
    this.Rpc(C2sProtocol.cs_activity_send_dabiao_info, { activityID });
  }

  sendPetFightInfo(activityId: number): void {
    this.Rpc(C2sProtocol.cs_activity_action, { activityId });
  }

  sendInvestment(id: number): void {
    this.Rpc(C2sProtocol.cs_activity_open, { id });
  }

  GetActivityRank(activityId: number): void {
    this.Rpc(C2sProtocol.cs_activity_get_rank, { activityId });
  }

  /** Installs its tables first, since the activity reads them. */
  private _take({ basecfg, btncfg, config, ...body }: Sproto['activity_entry']): void {
    if (basecfg) install(basecfg, btncfg, config);
    const info = ActivityKaiFuModel.GetActivityData(body as Record<string, Info>);
    const id = info?.baseData?.id;
    if (!info || id === undefined) return;
    // A known object is kept and updated, so references to it stay valid. A new one is stored
    // without an event of its own, because the handler sends one after its loop.
    if (this._apply(id, info)) GG.MessageCenter.dispatch(MessageDef.ACTIVITY_UPDATE, id);
    else this.m_activityData.set(id, ActivityDataFactory.create(info) as ActivityBaseData<BasicRow>);
  }

  private _update(id: number, body: Sproto['activity_body'] | undefined): boolean {
    // An absent or empty body becomes {}, which leaves the base data alone but still reaches
    // update.
    return this._apply(id, ActivityKaiFuModel.GetActivityData(body as Record<string, Info>) ?? {});
  }

  /** Answers whether the activity is known. */
  private _apply(id: number, info: Info): boolean {
    const data = this.m_activityData.get(id);
    // The base goes first, so that its new values are in place when update runs.
    if (data && info.baseData) data.UpdateBase(info.baseData);
    data?.update(info);
    return data !== undefined;
  }
}

function install(base: Sproto['activity_basecfg'], btncfg = '', config = ''): void {
  const { Id: id = 0, activityType } = base;
  const { timeType = 0, startTime = '', endTime = '' } = base;
  GG.Config.ActivityConfig[id] = { ...base, timeType, startTime, endTime };
  // The id is written last and so overrides one in the text. The list map is rebuilt only if
  // installRow reports success.
  if (installRow('ActivityShowConfig', id, btncfg, (row) => ({ ...showRow(row), id }))) {
    NewActivityShowConfig.InitShowListMap();
  }
  // Type 60 leads to the table ActivityType60Config. Without a type, or with 0, there is no table
  // to name and the rules are skipped.
  if (!activityType) console.log('not activityType => ', base);
  else if (!config) console.error('no rules came for', base);
  else installRow(`ActivityType${activityType}Config`, id, config, (rows) => rows || {});
}
