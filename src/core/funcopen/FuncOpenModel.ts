import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import { HashMap } from '../collections/HashMap';
import { Deblocking } from '../deblocking/Deblocking';
import { whenFree } from '../display/whenFree';
import { MessageDef } from '../events/MessageDef';
import { BitUtil } from '../helpers/BitUtil';
import { BaseSystem } from '../registry/BaseSystem';
import { GG } from '../registry/GG';
import { TimerManager } from '../timer/TimerManager';
import { SaveData } from './savedSettings';
import type { FuncNoticeRow } from './tables';

/** After a login, what decides about functions comes in within this time. */
const settleTime = 1000;

const isOpen = ({ id }: FuncNoticeRow) => Deblocking.Check(id, true);

/** Announces functions before they open, and rewards the player who has reached them. */
export class FuncOpenModel extends BaseSystem {
  /** What was still locked at the last look, by function. */
  readonly openFuncList = new HashMap<FuncNoticeRow>();
  /** The announcements whose reward the player has taken. */
  mFuncGetRewards: readonly number[] = [];

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_gongnengyugao_reward, ({ rewards }) => {
      this.mFuncGetRewards = rewards ?? [];
      GG.MessageCenter.dispatch(MessageDef.FUNCTION_GETREWARD);
    });
    GG.MessageCenter.addListener(MessageDef.INIT_ACTOR, this._loggedIn, this);
    GG.MessageCenter.addListener(MessageDef.LEVEL_CHANGE, this.RefFuncOpenList, this);
    GG.MessageCenter.addListener(MessageDef.GAME_SERVER_UPDATE_DAY, this.RefFuncOpenList, this);
  }

  InitFuncOpenList(): void {
    this.openFuncList.clear();
    for (const row of Object.values(GG.Config.FuncNoticeConfig)) {
      if (row && !isOpen(row)) this.openFuncList.push(row.id, row);
    }
    GG.MessageCenter.dispatch(MessageDef.FUNC_OPEN_UPDATE);
  }

  /** Celebrates what has opened since the last look. */
  RefFuncOpenList(): void {
    const opened = this.openFuncList.getList().filter(isOpen);
    for (const { id } of opened) this.openFuncList.del(id);
    GG.MessageCenter.dispatch(MessageDef.FUNC_OPEN_UPDATE);
    if (!opened.length) return;
    const indexes = opened.map(({ index }) => index);
    whenFree(() => GG.ViewManager.open('FateMainPanel', indexes));
  }

  /** Takes the reward of an announcement. */
  SendGetFuncOpen(index: number): void {
    this.Rpc(C2sProtocol.cs_get_gongnengyugao_reward, { index }, (reply) => {
      if (!reply.index) GG.UserTips.showTips('领取错误');
    });
  }

  isOpen(row: FuncNoticeRow): boolean {
    return isOpen(row);
  }

  /** Whether the player can take the reward now. */
  canTake(row: FuncNoticeRow): boolean {
    return isOpen(row) && !this.isTaken(row);
  }

  isTaken({ index }: FuncNoticeRow): boolean {
    return this.mFuncGetRewards.includes(index);
  }

  // Settings that the server keeps for the client

  static HasSaveData(flag: SaveData): boolean {
    return BitUtil.Has(GG.actorModel.mSaveData, flag);
  }

  static SetData(flag: SaveData, isOn: boolean): void {
    const actor = GG.actorModel;
    actor.mSaveData = BitUtil.Set(actor.mSaveData, flag, isOn);
    if (flag === SaveData.SAVE_SYSTEM_SETTING_SY) GG.SoundManager.SetBgOn(!isOn);
    FuncOpenModel.Send();
  }

  static Send(): void {
    const { mSaveData: value, mSaveDataList: list } = GG.actorModel;
    GG.FuncOpenModel.Rpc(C2sProtocol.cs_set_clientvalue, { value, list });
  }

  private _loggedIn(): void {
    TimerManager.ins().doTimer(settleTime, 1, this.InitFuncOpenList, this);
  }
}
