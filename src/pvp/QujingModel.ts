import { Deblocking } from '../core/deblocking/Deblocking';
import { DeblockingType } from '../core/deblocking/DeblockingType';
import { MessageDef } from '../core/events/MessageDef';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { isWithin } from '../core/time/daySpan';
import { C2sProtocol } from '../net/ids/c2s';
import { S2cProtocol } from '../net/ids/s2c';
import type { Sproto } from '../net/schema';
import { EscortBaseInfo, EscortState } from './escort/EscortBaseInfo';
import { EscortInfo } from './escort/EscortInfo';
import { RecordInfo } from './escort/RecordInfo';

/** Of the records: a convoy of the player was robbed. */
const robbed = 2;

/** The escort of convoys. */
export class QujingModel extends BaseSystem {
  /** Absent until the server has told. */
  baseInfo: EscortBaseInfo | undefined;
  /** Who has robbed convoys of the player. */
  recordList: RecordInfo[] = [];
  /** Convoys that can be intercepted. */
  escortList: EscortInfo[] = [];
  private _isRobbed = false;

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_escort_info_update, (info) => {
      this.baseInfo ??= new EscortBaseInfo();
      this.baseInfo.UpdateInfo(info);
      GG.MessageCenter.dispatch(MessageDef.QUJING_UPDATE_BASEINFO);
    });
    this.regNetMsg(S2cProtocol.sc_escort_record_data, ({ records = [] }) => {
      this.recordList = records.filter(({ type }) => type === robbed).map((record) => filled(new RecordInfo(), record));
    });
    this.regNetMsg(S2cProtocol.sc_escort_record_update, ({ record }) => {
      if (record?.type === robbed) this._note(record);
    });
  }

  /** A convoy has arrived, and its goods wait. */
  HasAward(): boolean {
    return this.baseInfo?.mState === EscortState.Done;
  }

  /** One was robbed, which the player has not read yet. */
  HasRobbed(): boolean {
    return this._isRobbed;
  }

  RecordRobbedFlag(isRobbed: boolean): void {
    this._isRobbed = isRobbed;
    GG.MessageCenter.dispatch(MessageDef.QUJING_ROBBEDFLAG_CHANGE);
  }

  private _note(record: Sproto['escort_record']): void {
    const known = this.recordList.find(({ mRecordId }) => mRecordId === record.recordId);
    if (known) known.UpdateInfo(record);
    else {
      this.recordList.push(filled(new RecordInfo(), record));
      this.RecordRobbedFlag(true);
    }
    GG.MessageCenter.dispatch(MessageDef.QUJING_UPDATE_RECORD);
  }

  /** At two times of day convoys bring twice as much. */
  IsDoudleAwardTime(): boolean {
    return GG.Config.EscortBaseConfig?.doubletime.some(isWithin) ?? false;
  }

  /** Whether the player can still send one while it brings twice as much. */
  CheckHuSongRedPoint(): boolean {
    if (!this.baseInfo || !Deblocking.Check(DeblockingType.TYPE_59, true)) return false;
    return this.IsDoudleAwardTime() && GG.Config.EscortBaseConfig.escortnum > this.baseInfo.mEscortCount;
  }

  SendEscortList(): void {
    this.Rpc(C2sProtocol.cs_escort_rob_list, undefined, ({ escortList = [] }) => {
      this.escortList = escortList.map((source) => filled(new EscortInfo(), source));
      GG.MessageCenter.dispatch(MessageDef.QUJING_UPDATE_ESCORTLIST);
    });
  }

  SendEnterEscortView(): void {
    this.Rpc(C2sProtocol.cs_escort_enter);
  }
}

function filled<Source, Info extends { UpdateInfo(source: Source): void }>(info: Info, source: Source): Info {
  info.UpdateInfo(source);
  return info;
}
