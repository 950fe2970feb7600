import { MessageDef } from '../core/events/MessageDef';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { C2sProtocol } from '../net/ids/c2s';
import { S2cProtocol } from '../net/ids/s2c';
import type { Sproto } from '../net/schema';
import type { ActivityBaseData } from './data/ActivityBaseData';
import { ActivityDataFactory } from './data/ActivityDataFactory';
import { NewActivityShowConfig } from './NewActivityShowConfig';

/** Activities that the server sets up. What it has once told of one stays; only the player's progress changes. */
export class NewActivityModel extends BaseSystem {
  protected readonly mAllActDataMap = new Map<number, ActivityBaseData>();

  /** The last ranking of each race, by the activity's id. */
  readonly mAllRankDataMap = new Map<number, Sproto['sc_activity_rank_info_request']>();

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_activity_rank_info, (ranking) => {
      if (!ranking.type) return;
      this.mAllRankDataMap.set(ranking.type, ranking);
      GG.MessageCenter.dispatch(MessageDef.ACTIVITY_RANK);
    });
    this.regNetMsg(S2cProtocol.sc_activity_mult_info, ({ activitys = [] }) => {
      for (const record of activitys) this._take(record);
      GG.MessageCenter.dispatch(MessageDef.ACTIVITY_UPDATE);
    });
  }

  GetActivityDataById(id: number): ActivityBaseData | undefined {
    return this.mAllActDataMap.get(id);
  }

  /** The first of a type, by id, open or not. */
  GetActivityDataByType(
    type: number,
    isWanted: (data: ActivityBaseData) => boolean = () => true,
  ): ActivityBaseData | undefined {
    const sorted = [...this.mAllActDataMap.values()].sort((a, b) => a.id - b.id);
    return sorted.find((data) => data.type === type && isWanted(data));
  }

  /** The first of a group that has the type and is open. */
  GetActivityDataByGroupType(group: number, type: number): ActivityBaseData | undefined {
    const listed = NewActivityShowConfig.GetActIds(group).map((id) => this.mAllActDataMap.get(id));
    return listed.find((data) => data?.type === type && data.isOpenActivity());
  }

  /** Asks for the ranking of a race. */
  SendRank(id: number): void {
    this.Rpc(C2sProtocol.cs_get_activity_rank, { id });
  }

  private _take(record: Sproto['activity_one_info']): void {
    const { id = 0, type } = record.baseData ?? {};
    const known = this.mAllActDataMap.get(id);
    if (known) {
      known.update(record);
      return;
    }
    if (install('ActivityShowConfig', id, record.btncfg)) NewActivityShowConfig.InitShowListMap();
    install(`ActivityType${type}Config`, id, record.config);
    this.mAllActDataMap.set(id, ActivityDataFactory.create(record));
  }
}

/** Puts a row that the server sent as text into its table. */
function install(tableName: string, id: number, text: string | undefined): boolean {
  if (!text) return false;
  try {
    (GG.Config.getTable(tableName) as Record<number, unknown>)[id] = JSON.parse(text);
    return true;
  } catch (error) {
    console.error(`${tableName} ${id}: ${text}`, error);
    return false;
  }
}
